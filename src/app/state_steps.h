// Leads from the menu into a match, a lesson and back until these do that. Each shows how it should look until the player taps; one match
// follows the other until he does not win or presses the back key (Escape). Without a window each state lasts half a second.
#pragma once
#include "engine/flows/task.h"

#include <string>

namespace App {

class StateSteps : public Engine::TaskOwner {
public:
    explicit StateSteps(bool isWatched, bool beginsWithMatch = false) : isWatched_(isWatched) { Run(beginsWithMatch).Forget(); }
    bool HasBegun() const { return hasBegun_; }  // the game has come to its menu

private:
    Engine::Task<> Run(bool beginsWithMatch);
    template <class State> Engine::Task<> Enter();
    Engine::Task<> Show(std::string design);
    Engine::Task<> Play();
    Engine::Task<> SeeTheEnd();

    bool isWatched_;
    bool hasBegun_ = false;
};

}  // namespace App

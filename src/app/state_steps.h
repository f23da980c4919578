// Leads from a cup back to the menu until the match does that. Without a window somebody plays who wins each match after a few seconds.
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
    Engine::Task<> PlayCup(bool startsIt);
    Engine::Task<> SeeTheEnd();
    Engine::Task<> GoBack();

    bool isWatched_;
    bool hasBegun_ = false;
};

}  // namespace App

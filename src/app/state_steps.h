// Leads from state to state until the menus and matches do that. Each shows how it should look until the player taps; without a window it
// lasts half a second.
#pragma once
#include "engine/flows/task.h"

#include <string>

namespace App {

class StateSteps : public Engine::TaskOwner {
public:
    explicit StateSteps(bool isWatched) : isWatched_(isWatched) { Run().Forget(); }

private:
    Engine::Task<> Run();
    template <class State> Engine::Task<> Enter();
    Engine::Task<> Show(std::string design);

    bool isWatched_;
};

}  // namespace App

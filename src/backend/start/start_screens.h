// What the player sees when the way into the game is barred. The system's screens implement it.
#pragma once
#include "engine/flows/task.h"

namespace Tarnwick::Backend {

struct IStartScreens {
    virtual ~IStartScreens() = default;
    virtual Engine::Task<bool> AskToTryAgain() = 0;  // after a failure; the answer of the player
    virtual void ShowForceUpdate() = 0;              // this version of the game is too old, and that is the end of it
};

}  // namespace Tarnwick::Backend

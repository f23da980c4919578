#pragma once
#include "engine/values/vector.h"

namespace Tarnwick::Pellaro::Ingame {

// Whoever holds a ball. The ball follows him, and tells him when it is kicked, taken or destroyed.
struct IBallHolder {
    virtual ~IBallHolder() = default;
    virtual Engine::Vector3 Position() const = 0;
    virtual Engine::Vector3 BallControlPosition() const = 0;
    virtual void LoseBall() = 0;
};

}  // namespace Tarnwick::Pellaro::Ingame

#pragma once
#include "engine/values/vector.h"

namespace Tarnwick::Pellaro::Ingame {

// Something that can hold a ball. The ball follows it, and calls LoseBall when it is kicked, stopped or taken by another holder.
struct IBallHolder {
    virtual ~IBallHolder() = default;
    virtual Engine::Vector3 Position() const = 0;
    virtual Engine::Vector3 BallControlPosition() const = 0;
    virtual void LoseBall() = 0;
};

}  // namespace Tarnwick::Pellaro::Ingame

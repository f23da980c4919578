// Where something is drawn when a frame ends between two steps of a match: on its last movement, up to half a step further or back.
#pragma once
#include "engine/values/vector.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

class InBetween {
public:
    explicit InBetween(Engine::Vector3 value = Engine::Vector3(0)) : value_(value), before_(value) {}

    bool Step(Engine::Vector3 value)  // after each step; returns whether it has jumped
    {
        bool hasLeapt = glm::distance(value, value_) > farthest;
        before_ = hasLeapt ? value : value_;
        value_ = value;
        return hasLeapt;
    }
    Engine::Vector3 At(float share) const { return value_ + (value_ - before_) * share; }

private:
    static constexpr float farthest = 0.5f;  // no figure runs further in a step

    Engine::Vector3 value_, before_;
};

}  // namespace Tarnwick::Pellaro::Ingame

// Moves a disc that is pushed, not thrown: in short parts, each time out of whatever it has run into, so that it slides along.
#pragma once
#include "match/pitch/physics/body.h"

#include <glm/geometric.hpp>

#include <cmath>

namespace Tarnwick::Pellaro::Ingame::Physics {

// Moves `target` out of a body by the shortest way; returns false if it had to. A disc that was already deep in the body, because it was
// put there, is only kept from going deeper.
bool IsClear(Vector2& target, Vector2 from, float radius, const Body& other);

// Returns where the disc gets to; without room it stays. `isClear(target, from)` must call IsClear for all bodies that may be in the way.
template <class Ask> Vector2 Slide(Vector2 from, Vector2 displacement, float radius, Ask&& isClear)
{
    float length = glm::length(displacement), longest = radius * 0.5f;  // of a part: too short to jump over anything
    if (!(length > 0) || !std::isfinite(length)) return from;
    float parts = length <= longest ? 1 : std::ceil(length / longest);
    for (float part = 0; part < parts; ++part) {
        Vector2 target = from + displacement / parts;
        int attempts = 8;
        while (attempts && !isClear(target, from)) --attempts;
        if (!attempts) break;
        from = target;
    }
    return from;
}

}  // namespace Tarnwick::Pellaro::Ingame::Physics

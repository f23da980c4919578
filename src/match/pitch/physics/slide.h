// How a disc moves that is pushed and not thrown: in short parts, each time out of whatever it has run into, so that it slides along.
#pragma once
#include "match/pitch/physics/body.h"

#include <glm/geometric.hpp>

#include <cmath>

namespace Tarnwick::Pellaro::Ingame::Physics {

// Moves `target` out of a body, by the shortest way; answers whether it was clear of it before. A disc that already stood deep in the
// body, because it did not get there by moving, is only kept from going deeper.
bool IsClear(Vector2& target, Vector2 from, float radius, const Body& other);

// Answers where it gets to. `isClear(target, from)` asks IsClear of all bodies that may be in the way. Where there is no room it stays.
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

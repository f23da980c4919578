/*
 * Tells whether a disc may stand at its target beside another body, and if not, moves the target
 * out by the shortest way.
 */
#include "match/pitch/physics/slide.h"

namespace Tarnwick::Pellaro::Ingame::Physics {

bool IsClear(Vector2& target, Vector2 from, float radius, const Body& other)
{
    constexpr float tolerance = 1e-5f, deep = 0.01f;
    auto gapAt = [&](Vector2 point) {
        auto distance = DistanceTo(other.GetShape(), other.GetPlace(), point);
        distance.length -= radius;
        return distance;
    };
    auto gap = gapAt(target);
    if (gap.length >= -tolerance) return true;
    float before = gapAt(from).length;
    // A disc that starts more than 0.01 deep may leave gradually but not sink further: from -0.3,
    // a target at -0.5 is put back to -0.3. Any other must end up clear.
    float least = before < -deep ? before : 0;
    if (gap.length >= least - tolerance) return true;
    target += gap.away * (least - gap.length);
    return false;
}

}  // namespace Tarnwick::Pellaro::Ingame::Physics

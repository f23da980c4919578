/*
 * Measures a curve by adding up chords between points at equal steps of t, for example 0.25, 0.5,
 * 0.75 and 1 for a resolution of 4. A resolution below 1 gives 0.
 */
#include "toolkit/math/bezier.h"

#include <glm/geometric.hpp>

namespace Tarnwick::inline Utilities {
namespace Math {

float Bezier::ApproximatedLength() const
{
    float length = 0;
    auto last = start_;
    for (int i = 1; i <= approximationResolution_; ++i) {
        auto next = GetPosition(static_cast<float>(i) / static_cast<float>(approximationResolution_));
        length += glm::distance(last, next);
        last = next;
    }
    return length;
}

}  // namespace Math
}  // namespace Tarnwick::inline Utilities

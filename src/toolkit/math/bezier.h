// A curve from a start to an end, pulled towards a point between them.
#pragma once
#include "engine/values/vector.h"

namespace Tarnwick::inline Utilities {
namespace Math {

class Bezier {
public:
    using Vector3 = Engine::Vector3;

    Bezier(Vector3 start, Vector3 middle, Vector3 end, int approximationResolution)
        : start_(start),
          middle_(middle),
          end_(end),
          approximationResolution_(approximationResolution)
    {
    }
    Vector3 StartPosition() const { return start_; }
    Vector3 MidPosition() const { return middle_; }
    Vector3 EndPosition() const { return end_; }
    Vector3 GetPosition(float t) const { return GetPosition(start_, middle_, end_, t); }
    static Vector3 GetPosition(Vector3 start, Vector3 middle, Vector3 end, float t)
    {
        return (1 - t) * (1 - t) * start + 2 * (1 - t) * t * middle + t * t * end;
    }
    float ApproximatedLength() const;  // measured in `approximationResolution` straight pieces

private:
    Vector3 start_, middle_, end_;
    int approximationResolution_;
};

}  // namespace Math
}  // namespace Tarnwick::inline Utilities

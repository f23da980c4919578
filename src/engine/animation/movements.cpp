/*
 * Builds the tweens that move, scale, turn, punch and shake a Transform. Each one is a TweenState
 * with callbacks: `begin` returns a distance and, except along a path, notes the start value, and
 * `move` writes the value for a share. TweenTo heads for a target, while TweenAbout adds an offset
 * to the start value and finally restores it. Punches and shakes differ just in the offset
 * function that OffsetOf makes for them.
 */
#include "engine/animation/tween_state.h"
#include "engine/objects/object.h"
#include "engine/values/random.h"

#include <glm/common.hpp>
#include <glm/geometric.hpp>

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Engine {

namespace {

// The callbacks hold the transform by reference and must not run after it is gone; its object is
// handed to the TweenState here.
Tween Start(Transform& transform, float seconds, Movement movement)
{
    return TweenState::Start(std::make_shared<TweenState>(std::move(movement), seconds), nullptr, &transform.GetObject());
}

// A getter and setter pair, so that one tween function serves position, scale and rotation.
template <class Value> struct Property {
    Value (Transform::*read)() const;
    void (Transform::*write)(Value);
};
constexpr Property<Vector3> localPosition{&Transform::LocalPosition, &Transform::SetLocalPosition};
constexpr Property<Rotation> localRotation{&Transform::LocalRotation, &Transform::SetLocalRotation};
constexpr Property<Vector3> localScale{&Transform::LocalScale, &Transform::SetLocalScale};
constexpr Property<Vector3> worldPosition{&Transform::Position, &Transform::SetPosition};

// `begin` and `move` are separate closures, so they share the start value through a pointer. At
// share 1 the target itself is written, which rounding in the sum could miss.
Tween TweenTo(Transform& transform, Property<Vector3> property, Vector3 to, float seconds)
{
    auto from = std::make_shared<Vector3>();
    return Start(transform, seconds,
                 {.begin =
                      [&transform, property, from, to] {
                          *from = (transform.*property.read)();
                          return glm::length(to - *from);
                      },
                  .move = [&transform, property, from,
                           to](float share) { (transform.*property.write)(share == 1 ? to : *from + (to - *from) * share); }});
}

// Adds offsets to the start value and returns to it at the end.
using Offset = std::function<Vector3(float share)>;
Vector3 Moved(Vector3 start, Vector3 offset, bool snapping) { return snapping ? glm::round(start + offset) : start + offset; }
// Rotations combine by multiplication, and snapping is ignored; the parameter is there so that
// TweenAbout can call either overload.
Rotation Moved(Rotation start, Vector3 offset, bool) { return start * FromEuler(offset); }

template <class Value> Tween TweenAbout(Transform& transform, Property<Value> property, float seconds, bool snapping, Offset offset)
{
    auto start = std::make_shared<Value>();
    auto rest = [&transform, property, start] { (transform.*property.write)(*start); };
    return Start(transform, seconds,
                 {.begin =
                      [&transform, property, start] {
                          *start = (transform.*property.read)();
                          return 0.0f;
                      },
                  .move =
                      [&transform, property, start, rest, snapping, offset = std::move(offset)](float share) {
                          // Writes the stored value itself, so no rounding error stays behind and
                          // a fractional start is not snapped.
                          if (share == 1) rest();
                          else (transform.*property.write)(Moved(*start, offset(share), snapping));
                      },
                  .undo = rest});
}

// At 10 each second, 0.5 s gives 5 swings; 0.1 s would give 1 and is raised to 2, so that a shake
// has at least one point away from rest.
int Swings(float seconds, int eachSecond) { return std::max(2, static_cast<int>(std::round(seconds * static_cast<float>(eachSecond)))); }

Offset OffsetOf(const Punch& punch)
{
    return [punch, swings = static_cast<float>(Swings(punch.seconds, punch.vibrato))](float share) {
        // Each swing is half a sine wave, so the sign alternates, and a whole number of them ends
        // at 0. With 4 swings, share 0.375 gives -1 * 0.625; an elasticity of 0.5 halves that to
        // -0.3125.
        float swing = std::sin(share * swings * std::numbers::pi_v<float>) * (1 - share);
        return punch.strength * (swing < 0 ? swing * punch.elasticity : swing);
    };
}

Offset OffsetOf(const Shake& shake)
{
    auto& random = Random::Current();
    int leaps = Swings(shake.seconds, shake.vibrato);
    std::vector<Vector3> points(static_cast<std::size_t>(leaps) + 1, Vector3(0));  // first and last: at rest
    Vector3 direction = random.InsideUnitBall();
    for (int i = 1; i < leaps; ++i) {
        // Subtracting the last direction sends each leap roughly the opposite way. With a
        // randomness of 0 it swings along one line; larger values turn it further aside.
        direction = random.InsideUnitBall() * (shake.randomness / 90) - direction;
        // A vector of almost no length has no usable direction, so it stays as it is.
        if (glm::length(direction) > 1e-3f) direction = glm::normalize(direction);
        // With 4 leaps, the points between have strengths 0.75, 0.5 and 0.25.
        float strength = shake.fadeOut ? 1 - static_cast<float>(i) / static_cast<float>(leaps) : 1;
        points[static_cast<std::size_t>(i)] = direction * shake.strength * strength;
    }
    return [points = std::move(points)](float share) {
        float place = share * static_cast<float>(points.size() - 1);
        // At share 1 the place is the last point, which has no successor; the limit keeps `before
        // + 1` in range and the blend then reaches that point.
        auto before = std::min(static_cast<std::size_t>(place), points.size() - 2);
        return glm::mix(points[before], points[before + 1], glm::smoothstep(0.0f, 1.0f, place - static_cast<float>(before)));
    };
}

}  // namespace

Tween MoveTo(Transform& transform, Vector3 position, float seconds) { return TweenTo(transform, worldPosition, position, seconds); }
Tween MoveLocallyTo(Transform& transform, Vector3 position, float seconds) { return TweenTo(transform, localPosition, position, seconds); }
Tween ScaleTo(Transform& transform, Vector3 scale, float seconds) { return TweenTo(transform, localScale, scale, seconds); }

Tween MoveAlong(Transform& transform, Path path, float seconds)
{
    // Taken first, because the path is moved into the second callback. The transform's own
    // position plays no part.
    float length = path.Length();
    return Start(transform, seconds,
                 {.begin = [length] { return length; },
                  .move = [&transform, path = std::move(path)](float share) { transform.SetPosition(path.At(share)); }});
}

Tween PunchPosition(Transform& transform, Punch punch)
{
    return TweenAbout(transform, localPosition, punch.seconds, punch.snapping, OffsetOf(punch));
}
// The strength serves as Euler angles here, applied on top of the start rotation.
Tween PunchRotation(Transform& transform, Punch punch)
{
    return TweenAbout(transform, localRotation, punch.seconds, false, OffsetOf(punch));
}
Tween PunchScale(Transform& transform, Punch punch) { return TweenAbout(transform, localScale, punch.seconds, false, OffsetOf(punch)); }

Tween ShakePosition(Transform& transform, Shake shake)
{
    return TweenAbout(transform, localPosition, shake.seconds, shake.snapping, OffsetOf(shake));
}
Tween ShakeRotation(Transform& transform, Shake shake)
{
    return TweenAbout(transform, localRotation, shake.seconds, false, OffsetOf(shake));
}
// Passes false for snapping: in whole numbers, a scale of 1 shaken by 0.3 would stay 1.
Tween ShakeScale(Transform& transform, Shake shake) { return TweenAbout(transform, localScale, shake.seconds, false, OffsetOf(shake)); }

}  // namespace Engine

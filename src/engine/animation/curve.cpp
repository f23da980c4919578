/*
 * Evaluates curves and gradients between the keys on either side of a time. Both use the same
 * search, which needs at least one key and keys sorted by time. Text for a curve goes through the
 * KeyFrames parser and becomes straight segments.
 */
#include "engine/animation/curve.h"

#include "engine/animation/key_frames.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {
// The keys before and after a time, and how far it is from one to the other. Outside the keys, both are the same.
template <class Key> struct Neighbours {
    const Key& before;
    const Key& after;
    float share;
};
template <class Key> Neighbours<Key> Find(const std::vector<Key>& keys, float time)
{
    // Takes the first key that is strictly later, so the division below never has a zero span.
    auto after = std::ranges::upper_bound(keys, time, {}, &Key::time);
    if (after == keys.begin()) return {keys.front(), keys.front(), 0};
    if (after == keys.end()) return {keys.back(), keys.back(), 0};
    auto before = after - 1;
    return {*before, *after, (time - before->time) / (after->time - before->time)};
}
}  // namespace

float Curve::At(float time) const
{
    if (keys.empty()) return 0;
    auto [before, after, t] = Find(keys, time);
    // An infinite tangent must not reach the formula, where it would give an infinite value or
    // NaN.
    if (t == 0 || std::isinf(before.outTangent) || std::isinf(after.inTangent)) return before.value;
    // Tangents are per unit of time while t runs from 0 to 1, hence the factor.
    float span = after.time - before.time;
    float t2 = t * t, t3 = t2 * t;
    return (2 * t3 - 3 * t2 + 1) * before.value + (t3 - 2 * t2 + t) * span * before.outTangent + (3 * t2 - 2 * t3) * after.value +
           (t3 - t2) * span * after.inTangent;
}

Curve Curve::Linear(float fromTime, float from, float toTime, float to)
{
    float slope = toTime == fromTime ? 0 : (to - from) / (toTime - fromTime);
    return {{{fromTime, from, slope, slope}, {toTime, to, slope, slope}}};
}

std::optional<Curve> Curve::Parse(std::string_view text)
{
    auto frames = KeyFrames::Parse(text);
    if (!frames) return std::nullopt;
    Curve curve;
    for (auto& frame : frames->Keys()) {
        // A CurveKey has no place for several numbers or an easing.
        if (frame.count != 1 || frame.easing) return std::nullopt;
        CurveKey key{frame.time, frame.value.x};
        if (!curve.keys.empty()) {
            auto& before = curve.keys.back();
            // Both ends get the slope of the segment, which makes it straight: "0: 0, 0.5: 1"
            // gives 2. Parse has ensured rising times.
            before.outTangent = key.inTangent = (key.value - before.value) / (key.time - before.time);
        }
        curve.keys.push_back(key);
    }
    return curve;
}

Color Gradient::At(float time) const
{
    Color color;
    if (!colors.empty()) {
        auto [before, after, share] = Find(colors, time);
        color = Mix(before.color, after.color, share);
    }
    float alpha = 1;
    if (!alphas.empty()) {
        auto [before, after, share] = Find(alphas, time);
        alpha = before.alpha + (after.alpha - before.alpha) * share;
    }
    return color.WithAlpha(alpha);
}

}  // namespace Engine

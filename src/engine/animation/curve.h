// A value over time: cubic Hermite pieces between keys, held at the first and last key's value outside them.
#pragma once
#include "engine/description/fields.h"
#include "engine/values/color.h"

#include <vector>

namespace Engine {

struct CurveKey {
    float time = 0;
    float value = 0;
    float inTangent = 0;  // change of the value per unit of time; an infinite one holds the value up to the next key
    float outTangent = 0;
    FIELDS(CurveKey, time, value, inTangent, outTangent)
    friend bool operator==(const CurveKey&, const CurveKey&) = default;
};

struct Curve {
    std::vector<CurveKey> keys;  // by time

    float At(float time) const;  // 0 without keys
    float Length() const { return keys.empty() ? 0 : keys.back().time; }

    static Curve Constant(float value) { return {{{0, value}}}; }
    static Curve Linear(float fromTime, float from, float toTime, float to);
    static Curve Smooth(float fromTime, float from, float toTime, float to) { return {{{fromTime, from}, {toTime, to}}}; }

    FIELDS(Curve, keys)
    friend bool operator==(const Curve&, const Curve&) = default;
};

// A colour over time, from 0 to 1. Colour and alpha have keys of their own.
struct Gradient {
    struct ColorKey {
        float time = 0;
        Color color;  // its alpha does not count
        FIELDS(ColorKey, time, color)
    };
    struct AlphaKey {
        float time = 0;
        float alpha = 1;
        FIELDS(AlphaKey, time, alpha)
    };
    std::vector<ColorKey> colors;  // by time; white without keys
    std::vector<AlphaKey> alphas;  // by time; opaque without keys

    Color At(float time) const;

    FIELDS(Gradient, colors, alphas)
};

}  // namespace Engine

// A value over time: cubic Hermite segments between keys, constant before the first and after the last key. Templates can write a curve of
// straight lines as text: "0: 0.35, 0.2: 0.8, 1: 1".
#pragma once
#include "engine/description/type.h"
#include "engine/values/color.h"

#include <optional>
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
    static std::optional<Curve> Parse(std::string_view text);  // empty if the text is invalid or its times do not rise
    static Curve Smooth(float fromTime, float from, float toTime, float to) { return {{{fromTime, from}, {toTime, to}}}; }

    FIELDS(Curve, keys)
    friend bool operator==(const Curve&, const Curve&) = default;
};

template <> struct TypeExtension<Curve> {
    static void Describe(Type& type)
    {
        Detail::DescribeRecord<Curve>(type);
        type.read = [](void* curve, std::string_view text) {
            auto parsed = Curve::Parse(text);
            if (parsed) *static_cast<Curve*>(curve) = std::move(*parsed);
            return parsed.has_value();
        };
    }
};

// A color over time, from 0 to 1. Color and alpha have keys of their own.
struct Gradient {
    struct ColorKey {
        float time = 0;
        Color color;  // its alpha is ignored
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

// Pairs of a minimum and a maximum, which designers set in templates and settings.
#pragma once
#include "engine/description/fields.h"
#include "engine/values/random.h"
#include "toolkit/math/floats.h"

#include <fmt/format.h>

#include <algorithm>

namespace Tarnwick::inline Utilities {

// Both ends belong to the range. Neither the constructor nor the setters put them in order, so a
// range can be inverted until IsValid is checked.
template <class T> class Range {
public:
    Range() = default;
    Range(T minimum, T maximum) : _min(minimum), _max(maximum) {}

    T Minimum() const { return _min; }
    T Maximum() const { return _max; }
    void SetMinimum(T minimum) { _min = minimum; }
    void SetMaximum(T maximum) { _max = maximum; }

    bool IsValid() const { return _min <= _max; }
    bool ContainsValue(T value) const { return _min <= value && value <= _max; }
    bool ContainsRange(const Range& other) const
    {
        // Checking the ends alone would let the inverted [4 - 2] pass as part of [0 - 5].
        return IsValid() && other.IsValid() && ContainsValue(other._min) && ContainsValue(other._max);
    }
    bool IsInsideRange(const Range& other) const { return other.ContainsRange(*this); }
    // Unlike std::clamp, this is also defined for an inverted range. In [2 - 5], 1 becomes 2 and 7
    // becomes 5.
    T Clamp(T value) const { return _min < value ? std::min(value, _max) : _min; }
    std::string ToString() const { return fmt::format("[{} - {}]", _min, _max); }

private:
    T _min{};
    T _max{};

public:
    FIELDS(Range, _min, _max)
};

struct FloatRange : Range<float> {
    using Range::Range;
    float GetRandom(Engine::Random& random = Engine::Random::Current()) const { return random.Between(Minimum(), Maximum()); }
    float GetRandomGaussian(Engine::Random& random = Engine::Random::Current()) const
    {
        // Without the qualifier the name would find this method instead of the free function.
        return Utilities::GetRandomGaussian(Minimum(), Maximum(), random);
    }
    // Shares outside 0 to 1 give the ends; 0.25 of [10 - 20] is 12.5.
    float Evaluate(float share) const { return Minimum() + std::clamp(share, 0.0f, 1.0f) * (Maximum() - Minimum()); }
};
struct IntRange : Range<int> {
    using Range::Range;
    // [1 - 3] gives 1 or 2, although ContainsValue accepts 3.
    int GetRandom() const { return Engine::Random::Current().Below(Minimum(), Maximum()); }  // never the maximum, unless both are equal
};

}  // namespace Tarnwick::inline Utilities

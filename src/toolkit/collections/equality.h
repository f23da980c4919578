// When two values count as the same.
#pragma once
#include <concepts>

namespace Tarnwick::inline Utilities {

// Compares with ==, except that NaN equals itself, also within vectors and rotations. Values of a class without == are never equal.
struct EngineEqualityComparer {
    template <class T> static bool Equals(const T& a, const T& b)
    {
        if constexpr (std::floating_point<T>) return a == b || (a != a && b != b);
        else if constexpr (requires {
                               requires std::floating_point<typename T::value_type>;
                               T::length();
                           }) {
            for (auto i = T::length(); i-- > 0;)
                if (!Equals(a[i], b[i])) return false;
            return true;
        } else if constexpr (std::equality_comparable<T>) return a == b;
        else return false;
    }
};

}  // namespace Tarnwick::inline Utilities

// The values of enumerations listed with ENUMERATORS.
#pragma once
#include "engine/description/names.h"
#include "engine/log/console.h"
#include "engine/values/random.h"

#include <fmt/format.h>

#include <algorithm>
#include <vector>

namespace Tarnwick::inline Utilities {

struct EnumHelpers {
    // Sorted by their numbers as unsigned, not in the order of declaration.
    template <Engine::HasEnumerators T> static std::vector<T> GetValues()
    {
        std::vector<T> values;
        for (auto& enumerator : EnumeratorsOf(T{})) values.push_back(static_cast<T>(enumerator.number));
        using Unsigned = std::make_unsigned_t<std::underlying_type_t<T>>;
        std::ranges::sort(values, {}, [](T value) { return static_cast<Unsigned>(value); });
        return values;
    }

    // A number of up to nine digits for a new enumerator.
    template <Engine::HasEnumerators T> static int FindUnusedIntValue(int digitsCount)
    {
        auto isUsed = [](int number) { return !Engine::NameOf(static_cast<T>(number)).empty(); };
        int end = 1;
        for (int i = 0; i < std::clamp(digitsCount, 1, 9); ++i) end *= 10;
        int number = Engine::Random::Current().Below(0, end);
        for (int draws = 0; isUsed(number) && draws < 100; ++draws) number = Engine::Random::Current().Below(0, end);
        if (isUsed(number))
            Engine::Console::Warning(
                fmt::format("Failed to find an unique value for enum type {}. Returning value {}", Engine::FullName<T>(), number));
        return number;
    }
};

}  // namespace Tarnwick::inline Utilities

// One line of a page: something to read, to change or to press.
#pragma once
#include "engine/description/names.h"

#include <functional>
#include <limits>
#include <string>
#include <variant>
#include <vector>

namespace Tarnwick::Pellaro::DebugOptions {

struct OptionLimits {
    int order = 0;                                // smaller ones come first
    int least = std::numeric_limits<int>::min();  // of a number
    int most = std::numeric_limits<int>::max();
};

struct DebugOption {
    using Value = std::variant<bool, int, std::string>;

    std::string name;
    OptionLimits limits = {};
    std::function<Value()> read = nullptr;       // null: it is a button
    std::function<void(Value)> write = nullptr;  // null: it can only be read
    std::function<void()> press = nullptr;       // of a button
    std::vector<std::string> choices = {};       // the only texts allowed; empty: any
};

// Enumerators are shown by their names.
template <class T> DebugOption::Value ToShown(const T& value)
{
    if constexpr (Engine::HasEnumerators<T>) return Engine::TextOf(value);
    else return value;
}
template <class T> T FromShown(const DebugOption::Value& shown)
{
    if constexpr (Engine::HasEnumerators<T>) return Engine::EnumeratorFrom<T>(std::get<std::string>(shown)).value_or(T{});
    else return std::get<T>(shown);
}
template <class T> std::vector<std::string> ChoicesOf()
{
    std::vector<std::string> names;
    if constexpr (Engine::HasEnumerators<T>)
        for (auto& enumerator : EnumeratorsOf(T{})) names.emplace_back(enumerator.name);
    return names;
}

}  // namespace Tarnwick::Pellaro::DebugOptions

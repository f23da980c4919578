// The names that classes and enumerators have in text. A class has its full name, with dots.
#pragma once
#include "engine/description/fields.h"

#include <array>
#include <charconv>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>

namespace Engine {

struct Enumerator {
    std::string_view name;
    std::int64_t number;
};

// Satisfied by enumerations that have ENUMERATORS beside them, at namespace scope:
//     enum class RarityType : std::int32_t { None = 0, Common = 19713 };
//     ENUMERATORS(RarityType, None, Common)
template <class T>
concept HasEnumerators = std::is_enum_v<T> && requires { EnumeratorsOf(T{}); };

template <HasEnumerators T> std::string_view NameOf(T value)
{
    for (auto& enumerator : EnumeratorsOf(T{}))
        if (enumerator.number == static_cast<std::int64_t>(value)) return enumerator.name;
    return {};
}
template <HasEnumerators T> std::optional<T> EnumeratorNamed(std::string_view name)
{
    for (auto& enumerator : EnumeratorsOf(T{}))
        if (enumerator.name == name) return static_cast<T>(enumerator.number);
    return std::nullopt;
}

// TextOf returns the enumerator's name, or the number if the value has no name; EnumeratorFrom reads both.
template <HasEnumerators T> std::string TextOf(T value)
{
    auto name = NameOf(value);
    return name.empty() ? std::to_string(static_cast<std::int64_t>(value)) : std::string(name);
}
template <HasEnumerators T> std::optional<T> EnumeratorFrom(std::string_view text)
{
    if (auto named = EnumeratorNamed<T>(text)) return named;
    std::underlying_type_t<T> number{};
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (text.empty() || error != std::errc{} || end != text.data() + text.size()) return std::nullopt;
    return static_cast<T>(number);
}

std::string DottedName(std::string_view prettyFunction);

// "Tarnwick.Pellaro.Talents.TalentsFacade"
template <class T> const std::string& FullName()
{
    static const std::string name = DottedName(__PRETTY_FUNCTION__);
    return name;
}
std::string FullName(const std::type_info& type);

}  // namespace Engine

#define ENUMERATORS_EACH(Type, x, ...)                                                                                                     \
    ::Engine::Enumerator{#x, static_cast<std::int64_t>(Type::x)} __VA_OPT__(, ENUMERATORS_AGAIN FIELDS_PARENS(Type, __VA_ARGS__))
#define ENUMERATORS_AGAIN() ENUMERATORS_EACH
#define ENUMERATORS(Type, ...)                                                                                                             \
    constexpr auto EnumeratorsOf(Type) { return std::array{FIELDS_EXPAND(ENUMERATORS_EACH(Type, __VA_ARGS__))}; }

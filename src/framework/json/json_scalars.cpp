#include "framework/json/json_scalars.h"

#include <algorithm>
#include <charconv>
#include <cstring>
#include <limits>

namespace Halvene::Serialization::Json {

namespace {
using Engine::Kind;
using Engine::Type;

std::string_view Trimmed(std::string_view text)
{
    constexpr std::string_view blanks = " \t\n\v\f\r";
    auto first = std::min(text.find_first_not_of(blanks), text.size());
    text.remove_prefix(first);
    return text.substr(0, text.find_last_not_of(blanks) + 1);
}

template <class Number> bool ParseNumber(std::string_view text, Number& number)
{
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    bool isWhole = error == std::errc() && end == text.data() + text.size();
    if (!isWhole) number = 0;
    return isWhole;
}

bool ParseBoolean(std::string_view text, bool& value)
{
    auto is = [&](std::string_view word) {
        return std::ranges::equal(Trimmed(text), word, [](char a, char b) { return (a | 0x20) == b; });
    };
    value = is("true");
    return value || is("false");
}

bool ParseInteger(const Type& type, std::string_view text, void* target)
{
    std::uint64_t large = 0;
    if (type.size == sizeof large && !type.isSigned) {
        bool isParsed = ParseNumber(text, large);
        std::memcpy(target, &large, sizeof large);
        return isParsed;
    }
    std::int64_t number = 0;
    return ParseNumber(text, number) && Engine::WriteInteger(type, target, number);
}

template <class Number> bool ParseReal(std::string_view text, void* target)
{
    std::string digits(Trimmed(text));
    std::erase(digits, ',');
    Number number = 0;
    constexpr auto infinity = std::numeric_limits<Number>::infinity();
    bool isParsed = true;
    if (digits == "Infinity") number = infinity;
    else if (digits == "-Infinity") number = -infinity;
    else isParsed = ParseNumber(digits, number);
    std::memcpy(target, &number, sizeof number);
    return isParsed;
}

bool ParseEnumerator(const Type& type, std::string_view text, void* target)
{
    if (ParseInteger(type, Trimmed(text), target)) return true;
    auto found = std::ranges::find(type.enumerators, text, &Engine::Enumerator::name);
    return found != type.enumerators.end() && Engine::WriteInteger(type, target, found->number);
}
}  // namespace

bool IsScalar(const Type& type) { return type.kind <= Kind::Enumeration || type.kind == Kind::Written; }

bool TryParseValueType(const Type& type, std::string_view text, void* target)
{
    switch (type.kind) {
    case Kind::Boolean:
        return ParseBoolean(text, *static_cast<bool*>(target));
    case Kind::Integer:
        Engine::WriteInteger(type, target, 0);
        return ParseInteger(type, Trimmed(text), target);
    case Kind::Real:
        return type.size == sizeof(float) ? ParseReal<float>(text, target) : ParseReal<double>(text, target);
    case Kind::Enumeration:
        return ParseEnumerator(type, text, target);
    case Kind::Written:
        return type.read(target, text);
    case Kind::Text:
        *static_cast<std::string*>(target) = text;
        return true;
    default:
        return false;
    }
}

}  // namespace Halvene::Serialization::Json

// A 128-bit identifier. Its text has 36 characters, in lower-case hexadecimal with hyphens.
#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

struct Type;
template <class T> struct TypeExtension;

struct Guid {
    std::array<std::uint8_t, 16> bytes{};

    static Guid New();  // random
    static std::optional<Guid> Parse(std::string_view text);
    std::string ToText() const;
    bool operator==(const Guid&) const = default;
};

template <> struct TypeExtension<Guid> {
    static void Describe(Type& type);
};

}  // namespace Engine

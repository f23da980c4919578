#include "engine/values/guid.h"

#include "engine/description/type.h"

#include <charconv>
#include <cstring>
#include <random>

namespace Engine {

namespace {
constexpr std::string_view form = "xxxxxxxx-xxxx-xxxx-xxxx-xxxxxxxxxxxx";
}

Guid Guid::New()
{
    thread_local std::mt19937_64 generator{(std::uint64_t{std::random_device{}()} << 32) | std::random_device{}()};
    Guid guid;
    std::uint64_t halves[] = {generator(), generator()};
    std::memcpy(guid.bytes.data(), halves, sizeof halves);
    guid.bytes[6] = static_cast<std::uint8_t>((guid.bytes[6] & 0x0f) | 0x40);  // version 4: random
    guid.bytes[8] = static_cast<std::uint8_t>((guid.bytes[8] & 0x3f) | 0x80);
    return guid;
}

std::optional<Guid> Guid::Parse(std::string_view text)
{
    if (text.size() != form.size()) return std::nullopt;
    Guid guid;
    auto* byte = guid.bytes.data();
    for (std::size_t i = 0; i < form.size();) {
        if (form[i] == '-') {
            if (text[i++] != '-') return std::nullopt;
            continue;
        }
        auto* end = text.data() + i + 2;
        if (std::from_chars(text.data() + i, end, *byte++, 16).ptr != end) return std::nullopt;
        i += 2;
    }
    return guid;
}

std::string Guid::ToText() const
{
    std::string text(form);
    auto* byte = bytes.data();
    for (std::size_t i = 0; i < form.size(); ++i) {
        if (form[i] == '-') continue;
        text[i] = "0123456789abcdef"[*byte >> 4];
        text[++i] = "0123456789abcdef"[*byte++ & 15];
    }
    return text;
}

void TypeExtension<Guid>::Describe(Type& type)
{
    type.kind = Kind::Written;
    type.name = "Engine.Guid";
    type.write = [](const void* guid) { return static_cast<const Guid*>(guid)->ToText(); };
    type.read = [](void* guid, std::string_view text) {
        auto parsed = Guid::Parse(text);
        if (parsed) *static_cast<Guid*>(guid) = *parsed;
        return parsed.has_value();
    };
}

}  // namespace Engine

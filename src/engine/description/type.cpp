/*
 * Moves integers of any described size through 64 bits and works out which types contain shared
 * pointers.
 */
#include "engine/description/type.h"

#include <algorithm>
#include <cstring>

namespace Engine {

namespace {
template <class Signed> std::int64_t Load(const Type& type, const void* value)
{
    Signed number;
    std::memcpy(&number, value, sizeof number);
    // An unsigned byte 255 loads as -1; the cast through the unsigned type restores 255 before
    // widening.
    return type.isSigned ? number : static_cast<std::int64_t>(static_cast<std::make_unsigned_t<Signed>>(number));
}
}  // namespace

std::int64_t ReadInteger(const Type& type, const void* value)
{
    switch (type.size) {
    case 1:
        return Load<std::int8_t>(type, value);
    case 2:
        return Load<std::int16_t>(type, value);
    case 4:
        return Load<std::int32_t>(type, value);
    default:
        return Load<std::int64_t>(type, value);
    }
}

bool Shares(const Type& type)
{
    return type.kind == Kind::Shared || (type.element && type.element->shares) ||
           std::ranges::any_of(type.fields, [](const FieldInfo& field) { return field.type->shares; });
}

bool WriteInteger(const Type& type, void* value, std::int64_t number)
{
    // Eight-byte values skip the check, since shifting by 64 would be undefined. For one signed
    // byte, span is 256 and least -128, so -128 to 127 pass.
    if (type.size < sizeof number) {
        auto span = std::int64_t{1} << (type.size * 8);
        auto least = type.isSigned ? -span / 2 : 0;
        if (number < least || number >= least + span) return false;
    }
    // Copying the first bytes keeps the low ones, which relies on little-endian order.
    std::memcpy(value, &number, type.size);
    return true;
}

}  // namespace Engine

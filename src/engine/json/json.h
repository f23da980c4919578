// JSON for every value that has a description. Empty optionals and pointers are written as null, enumerations as their numbers. Numbers are
// read back exactly as they were.
#pragma once
#include "engine/description/type.h"

#include <stdexcept>

namespace Engine {

struct JsonError : std::runtime_error {  // the message names the member
    using std::runtime_error::runtime_error;
};

std::string ToJson(const Type& type, const void* value);

// Missing members keep their value and unknown ones are skipped. Null clears optionals and shared pointers, is an error for numbers,
// enumerations and booleans, and leaves everything else as it is.
// After an error, the value is only partly read, so read into a new one.
void ReadJson(const Type& type, void* value, std::string_view text);

template <class T> std::string ToJson(const T& value) { return ToJson(TypeOf<T>(), &value); }

template <class T> T FromJson(std::string_view text)
{
    T value{};
    ReadJson(TypeOf<T>(), &value, text);
    return value;
}

}  // namespace Engine

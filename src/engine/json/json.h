// The system's JSON, for every value that has a description. Absent values are null and written, enumerations are their numbers;
// numbers come back exactly as they were.
#pragma once
#include "engine/description/type.h"

#include <stdexcept>

namespace Engine {

struct JsonError : std::runtime_error {  // its text names the member
    using std::runtime_error::runtime_error;
};

std::string ToJson(const Type& type, const void* value);

// Missing members keep what the value holds and unknown ones are passed over. Null does the same to what cannot be absent, except for
// numbers, enumerations and booleans, where it is an error.
// After an error the value is half read, so read into a new one.
void ReadJson(const Type& type, void* value, std::string_view text);

template <class T> std::string ToJson(const T& value) { return ToJson(TypeOf<T>(), &value); }

template <class T> T FromJson(std::string_view text)
{
    T value{};
    ReadJson(TypeOf<T>(), &value, text);
    return value;
}

}  // namespace Engine

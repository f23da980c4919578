// Texts as numbers, booleans, enumerators and values with a text form of their own.
#pragma once
#include "engine/description/type.h"

namespace Halvene::Serialization::Json {

// Whether one text holds a value of the type. Only these can be keys of a dictionary.
bool IsScalar(const Engine::Type& type);

// False when the text is no such value; then the target is 0 or empty. Blanks around numbers and "," between digits are passed over.
bool TryParseValueType(const Engine::Type& type, std::string_view text, void* target);

}  // namespace Halvene::Serialization::Json

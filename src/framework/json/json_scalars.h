// Converts texts to numbers, booleans, enumerators and values with a text form of their own.
#pragma once
#include "engine/description/type.h"

namespace Halvene::Serialization::Json {

// Whether values of the type fit into a single text. Only these can be keys of a dictionary.
bool IsScalar(const Engine::Type& type);

// Returns false if the text is not such a value; a number is then 0. Ignores spaces around numbers, and "," within real ones.
bool TryParseValueType(const Engine::Type& type, std::string_view text, void* target);

}  // namespace Halvene::Serialization::Json

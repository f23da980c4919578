// Converts objects to JSON and back by their field lists: configuration nodes, stored data and the bodies of web requests.
//
// An object held by shared pointer is written with its class, under "core_InstanceType", if that is not the declared one; reading only
// creates classes that are registered for the declared role. Unknown members are skipped. A text that does not fit its field is logged and
// read as 0, but an unknown enumerator throws std::invalid_argument. null clears texts, lists and optional values; all others keep the
// default of their class.
#pragma once
#include "engine/description/type.h"
#include "framework/json/json_parser.h"

namespace Halvene::Serialization::Json {

inline constexpr std::string_view EncodedTypeKey = "core_InstanceType";

std::string SerializeToString(const Engine::Type& type, const void* value);
std::shared_ptr<void> DeserializeFromPropertyTree(const Engine::Type& type, const PropertyTree& tree);

template <class T> std::string SerializeToString(const T& value) { return SerializeToString(Engine::TypeOf<T>(), &value); }
template <class T> std::string SerializeToString(const T& value, bool prettyPrint)
{
    return prettyPrint ? PrettyPrintJson(SerializeToString(value)) : SerializeToString(value);
}
template <class T> std::shared_ptr<PropertyTree> SerializeToPropertyTree(const T& value)
{
    return GetPropertyTreeFromJson(SerializeToString(value));
}
template <class T> std::shared_ptr<T> DeserializeFromPropertyTree(const PropertyTree& tree)
{
    return std::static_pointer_cast<T>(DeserializeFromPropertyTree(Engine::TypeOf<T>(), tree));
}
template <class T> std::shared_ptr<T> DeserializeFromString(std::string_view text)
{
    return DeserializeFromPropertyTree<T>(*GetPropertyTreeFromJson(text));
}

// For code that changes objects in use.
void ReadInto(const Engine::Type& type, void* target, const PropertyTree& tree);
void ReadInto(const Engine::Type& type, void* target, const std::shared_ptr<PropertyTree>& tree);  // a field may keep the tree itself
void ReadInto(const Engine::Type& type, void* target, const PropertyText& text, std::string_view fieldName);
const Engine::FieldInfo* GetFieldForKey(const Engine::Type& type, std::string_view key);  // by name, else by alias; null if it is skipped
std::shared_ptr<void> ReadKey(const Engine::Type& map, const std::string& name);          // null, with an error logged, if it is not a key

}  // namespace Halvene::Serialization::Json

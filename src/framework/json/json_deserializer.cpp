/*
 * Fills described objects from property trees, guided by the kind and the fields of their Type.
 * The ReadInto overloads are the centre: they choose a reader by kind, and the readers of lists,
 * maps, shared pointers and records call ReadInto again for their parts, so nested data is written
 * straight into its place. Single values end in TryParseValueType. Some misfits are only logged,
 * but a repeated dictionary key or an unknown enumerator throws and can leave the target partly
 * filled.
 */
#include "engine/description/classes.h"
#include "framework/json/json.h"
#include "framework/json/json_interfaces.h"
#include "framework/json/json_marks.h"
#include "framework/json/json_scalars.h"
#include "framework/log/log.h"
#include "framework/tree/elements.h"

namespace Halvene::Serialization::Json {

namespace {
using Engine::FieldInfo;
using Engine::Kind;
using Engine::Type;

void ReadList(const Type& type, void* list, const PropertyTree& tree)
{
    type.clear(list);
    for (auto& [index, property, subtree] : ElementsOf(tree)) {
        while (type.count(list) <= index) type.add(list);
        // Fetched only after the list has grown, since growing can move the elements.
        auto* element = type.item(list, index);
        if (property) ReadInto(*type.element, element, *property, "array");
        else ReadInto(*type.element, element, *subtree);
    }
}

void ReadMap(const Type& type, void* map, const PropertyTree& tree)
{
    type.clear(map);
    auto valueUnder = [&](const std::string& name) -> void* {
        auto key = ReadKey(type, name);
        // ReadKey has logged the bad name; the entry is left out and the others are still read.
        if (!key) return nullptr;
        auto count = type.count(map);
        auto* value = type.addEntry(map, key.get());
        // An unchanged count means that the key was there already. This also catches a name that
        // stands once with a single value and once with a subtree, as both loops below come
        // through here.
        if (type.count(map) == count) throw std::invalid_argument(fmt::format("The key '{}' stands twice in a dictionary", name));
        return value;
    };
    for (auto& [name, property] : tree.Properties())
        if (auto* value = valueUnder(name)) ReadInto(*type.element, value, property, "value");
    for (auto& [name, subtree] : tree.PropertyTrees())
        if (auto* value = valueUnder(name)) ReadInto(*type.element, value, subtree);
}

// The class that the text names, if it may be used in place of the declared one.
const Engine::ClassInfo* NamedClass(const Type& declared, std::string_view name)
{
    auto* named = Engine::Classes::Known().Find(name);
    // The name comes from the JSON text, so the class must have a maker, a description and a role
    // for the declared type. ReadShared uses all three without further checks.
    if (named && named->make && named->type && named->FindRole(*declared.info)) return named;
    Log::ErrorFormat("'{0}' is no class that can be read as {1}", name, declared.name);
    return nullptr;
}

void ReadShared(const Type& type, void* pointer, const PropertyTree& tree)
{
    auto& declared = *type.element;
    auto* className = tree.Properties().Find(EncodedTypeKey);
    if (className && !className->Value().empty()) {
        // Cleared before the class is checked, so that a refused name does not leave the previous
        // object in place.
        type.clear(pointer);
        auto* named = NamedClass(declared, className->Value());
        if (!named) return;
        auto object = named->make();
        ReadInto(*named->type, object.get(), tree);
        // The declared base may lie at another address within the object, so the pointer has to be
        // converted. This must happen before the object is moved from.
        auto* asDeclared = named->FindRole(*declared.info)->cast(object.get());
        // The shared pointer owns the whole object but points to its declared part.
        type.share(pointer, {std::move(object), asDeclared});
    } else if (type.add) {
        // Without a class name the declared class is used, provided that the type can make one.
        ReadInto(declared, type.add(pointer), tree);
    } else {
        type.clear(pointer);
        Log::ErrorFormat("An object of {0} does not say its class", declared.name);
    }
}

void ReadRecord(const Type& type, void* record, const PropertyTree& tree)
{
    auto* described = type.described ? type.described(record) : nullptr;
    // A class that reads itself gets the whole tree and skips the listener call at the end.
    if (auto* custom = dynamic_cast<ICustomJsonSerialization*>(described)) return custom->Deserialize(tree);
    // The tree keeps single values and subtrees apart, so nested fields are read last, wherever
    // they stand in the text.
    for (auto& [name, property] : tree.Properties())
        if (auto* field = GetFieldForKey(type, name)) ReadInto(*field->type, field->in(record), property, name);
    for (auto& [name, subtree] : tree.PropertyTrees())
        if (auto* field = GetFieldForKey(type, name)) ReadInto(*field->type, field->in(record), subtree);
    if (auto* listener = dynamic_cast<IDeserializationListener*>(described)) listener->OnDeserialization();
}

void ReadNull(const Type& type, void* target)
{
    // A target that has no clear function and is no text keeps its present value.
    if (type.clear) type.clear(target);
    else if (type.kind == Kind::Text) static_cast<std::string*>(target)->clear();
}
}  // namespace

const FieldInfo* GetFieldForKey(const Type& type, std::string_view key)
{
    // A field's own name goes before an alias: with a field userId that has the alias user_id,
    // both keys lead to it, unless another field is itself named user_id.
    auto* field = type.FindField(key);
    for (std::size_t i = 0; !field && i < type.fields.size(); ++i)
        if (auto* alias = type.fields[i].Get<SerializeToJsonAs>(); alias && alias->Alias == key) field = &type.fields[i];
    // Checked last, so the mark hides a field under its name and its alias alike.
    return field && !field->Get<DontSerializeToJson>() ? field : nullptr;
}

std::shared_ptr<void> ReadKey(const Type& map, const std::string& name)
{
    auto key = map.key->make();
    if (IsScalar(*map.key) && TryParseValueType(*map.key, name, key.get())) return key;
    Log::ErrorFormat("Can't parse and match type for field: {0} with value '{1}'", "key", name);
    return nullptr;
}

void ReadInto(const Type& type, void* target, const PropertyTree& tree)
{
    switch (type.kind) {
    case Kind::List:
        return ReadList(type, target, tree);
    case Kind::Map:
        return ReadMap(type, target, tree);
    case Kind::Shared:
        return ReadShared(type, target, tree);
    case Kind::Record:
        return ReadRecord(type, target, tree);
    // Adding first gives the optional a value to read into.
    case Kind::Optional:
        return ReadInto(*type.element, type.add(target), tree);
    default:
        Log::ErrorFormat("An object or a list stands where {0} expects a single value", type.name);
    }
}

void ReadInto(const Type& type, void* target, const std::shared_ptr<PropertyTree>& tree)
{
    // The field shares the tree instead of copying it, so later changes to the tree show in both
    // places.
    if (type.kind == Kind::Shared && *type.element->info == typeid(PropertyTree)) type.share(target, tree);
    else ReadInto(type, target, *tree);
}

void ReadInto(const Type& type, void* target, const PropertyText& text, std::string_view fieldName)
{
    // Must come before the check for Optional, or null would add a value instead of emptying it.
    if (text.IsNull()) return ReadNull(type, target);
    if (type.kind == Kind::Optional) return ReadInto(*type.element, type.add(target), text, fieldName);
    if (TryParseValueType(type, text.Value(), target)) return;
    Log::ErrorFormat("Can't parse and match type for field: {0} with value '{1}'", fieldName, text.Value());
    if (type.kind == Kind::Enumeration)
        throw std::invalid_argument(fmt::format("'{}' is no value of {} ({})", text.Value(), type.name, fieldName));
}

std::shared_ptr<void> DeserializeFromPropertyTree(const Type& type, const PropertyTree& tree)
{
    auto object = type.make();
    ReadInto(type, object.get(), tree);
    return object;
}

}  // namespace Halvene::Serialization::Json

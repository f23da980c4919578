/*
 * Walks a patch and the description of an object's type side by side. UpdateInPlace chooses the
 * procedure for a list, map or record; these read single values directly and pass subtrees to
 * Update, which looks inside pointers and optionals and returns to UpdateInPlace. Existing objects
 * are thus changed where they are, and pointers to them stay valid. At each level, the object is
 * asked before the change and notified after it.
 */
#include "framework/configuration/node_update.h"

#include "engine/description/classes.h"
#include "framework/configuration/config_node.h"
#include "framework/json/json.h"
#include "framework/log/log.h"
#include "framework/tree/elements.h"

namespace Halvene::Config {

namespace {
namespace Json = Serialization::Json;
using Engine::Kind;
using Engine::Type;

void Update(const Type& type, void* value, const std::shared_ptr<PropertyTree>& patch)
{
    bool isHolder = type.kind == Kind::Shared || type.kind == Kind::Optional;
    if (!isHolder) return UpdateInPlace(type, value, *patch);
    // An empty holder has no object to change, and a raw property tree has no fields to walk, so
    // both are read as a whole.
    if (!type.count(value) || *type.element->info == typeid(PropertyTree)) return Json::ReadInto(type, value, patch);
    auto [own, object] = Engine::WholeOf(*type.element, type.item(value, 0));
    if (own) UpdateInPlace(*own, object, *patch);
}

void Shorten(const Type& type, void* list, std::size_t length)
{
    // Builds a list of the elements to keep and assigns it back, using just the add and assign
    // operations of the type. The length must not exceed the present count.
    auto kept = type.make();
    for (std::size_t i = 0; i < length; ++i) type.element->assign(type.add(kept.get()), type.item(list, i));
    type.assign(list, kept.get());
}

void UpdateList(const Type& type, void* list, const PropertyTree& patch)
{
    // The most a patch without gaps can need: a list of 3 and a patch with 2 entries give 5.
    const auto length = type.count(list) + patch.Properties().size() + patch.PropertyTrees().size();
    auto element = [&](std::string_view name) -> void* {
        auto index = ElementIndex(name, length);
        if (!index) return nullptr;
        while (type.count(list) <= *index) type.add(list);
        // The address is fetched after growing, and again for each entry, because adding elements
        // may move the others.
        return type.item(list, *index);
    };
    for (auto& [name, text] : patch.Properties())
        if (auto* value = element(name)) Json::ReadInto(*type.element, value, text, name);
    for (auto& [name, tree] : patch.PropertyTrees())
        if (auto* value = element(name)) Update(*type.element, value, tree);

    auto isNull = [&](std::size_t index) {
        auto* text = patch.Properties().Find(std::to_string(index));
        return text && text->IsNull();
    };
    // Runs after the entries are written. For 4 elements and nulls at 2 and 3, the count drops to
    // 2; a null before an element that stays does not remove anything.
    auto count = type.count(list);
    while (count > 0 && isNull(count - 1)) --count;
    if (count < type.count(list)) Shorten(type, list, count);
}

void UpdateMap(const Type& type, void* map, const PropertyTree& patch)
{
    struct Search {
        const Type& key;
        std::string wanted;
        void* found = nullptr;
    };
    auto valueUnder = [&](const std::string& name) -> void* {
        auto key = Json::ReadKey(type, name);
        if (!key) return nullptr;
        // A name in the patch and a key in the map are compared in their serialized form, since
        // the keys' own type offers no comparison here. The name is read as a key first, so that
        // both sides are written in the same way.
        Search search{*type.key, Json::SerializeToString(*type.key, key.get())};
        // Captures nothing, so that it can be passed as a plain function; its state travels
        // through the pointer to Search.
        auto compare = [](void* place, const void* present, const void* value) {
            auto& [keyType, wanted, found] = *static_cast<Search*>(place);
            // The map itself was passed as changeable, so the value found may be written to.
            if (!found && Json::SerializeToString(keyType, present) == wanted) found = const_cast<void*>(value);
        };
        type.each(map, compare, &search);
        return search.found;
    };
    for (auto& [name, text] : patch.Properties())
        if (auto* value = valueUnder(name)) Json::ReadInto(*type.element, value, text, name);
    for (auto& [name, tree] : patch.PropertyTrees())
        if (auto* value = valueUnder(name)) Update(*type.element, value, tree);
}

// null undoes what a patch has set: a field that cannot be empty gets the default of its class.
void Reset(const Type& record, const Engine::FieldInfo& field, void* target)
{
    // Types that cannot be created or assigned keep their present value.
    auto fresh = record.make ? record.make() : nullptr;
    if (fresh && field.type->assign) field.type->assign(target, field.in(fresh.get()));
}

void UpdateRecord(const Type& type, void* record, const PropertyTree& patch)
{
    auto find = [&](const std::string& name) {
        auto* field = Json::GetFieldForKey(type, name);
        if (!field) Log::ErrorFormat("Could not find field `{0}` for object of type <{1}>", name, type.name);
        return field;
    };
    for (auto& [name, text] : patch.Properties()) {
        auto* field = find(name);
        if (!field) continue;
        // Types that can be cleared, and texts, take the null through ReadInto; a number, for
        // example, has no empty state and is reset.
        if (text.IsNull() && !field->type->clear && field->type->kind != Kind::Text) Reset(type, *field, field->in(record));
        else Json::ReadInto(*field->type, field->in(record), text, name);
    }
    for (auto& [name, tree] : patch.PropertyTrees())
        if (auto* field = find(name)) Update(*field->type, field->in(record), tree);
}
}  // namespace

void UpdateInPlace(const Type& type, void* object, const PropertyTree& patch)
{
    // Stays null for types without this interface. The casts below then give null as well, so such
    // objects are updated without being asked or notified.
    auto* described = type.described ? type.described(object) : nullptr;
    if (auto* controller = dynamic_cast<IExternalUpdateController*>(described); controller && !controller->WantsExternalUpdates()) return;
    if (type.kind == Kind::List) UpdateList(type, object, patch);
    else if (type.kind == Kind::Map) UpdateMap(type, object, patch);
    else if (type.kind != Kind::Record || patch.Properties().Contains(Json::EncodedTypeKey)) return;
    else UpdateRecord(type, object, patch);
    // Comes last, so that the object sees its new values. Inner objects have been notified by
    // then, within their own calls.
    if (auto* notifier = dynamic_cast<IExternalUpdateNotifier*>(described)) notifier->UpdatedExternally();
}

}  // namespace Halvene::Config

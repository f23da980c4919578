/*
 * Writes YAML nodes into memory whose layout is known only from a Type. Read chooses by the kind
 * of the type, and lists, maps, records and optionals call it again for their parts, passing the
 * address of each part. ReadField and AddEntries keep fields_ in step with that descent, so that
 * Fail can name the exact value. A mismatch throws at once, and whatever was written before it
 * stays written. Subject and FindObject are the points where a derived reader supplies its
 * objects.
 */
#include "engine/templates/value_reader.h"

#include "engine/description/classes.h"
#include "engine/templates/data_files.h"
#include "engine/templates/templates.h"

#include <fmt/ranges.h>

#include <algorithm>
#include <charconv>

namespace Engine {

namespace {
// Succeeds only if the number takes up the whole text: for "12px" the conversion stops at the p,
// so the end does not match and the text is refused. Empty text, leading spaces and a leading plus
// fail as well.
template <class Number> bool Parse(std::string_view text, Number& number)
{
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size();
}
}  // namespace

void ValueReader::Fail(const YamlNode& node, std::string_view problem) const
{
    std::string place = fmt::format("{}:{}: ", file_, node.line);
    if (auto subject = Subject(); !subject.empty()) place += subject + ": ";
    if (!fields_.empty()) place += fmt::format("{}: ", fmt::join(fields_, "."));
    throw ContentError(place.append(problem));
}

void ValueReader::Expect(bool met, const YamlNode& node, std::string_view wanted) const
{
    if (met) return;
    // Only a text node has something to quote; for other kinds the message just says what is
    // needed.
    Fail(node, node.kind == YamlNode::Kind::Text ? fmt::format("'{}' is not {}", node.text, wanted) : fmt::format("needs {}", wanted));
}

void ValueReader::Read(const Type& type, void* value, const YamlNode& node)
{
    bool isEmpty = node.kind == YamlNode::Kind::Empty;
    bool isText = node.kind == YamlNode::Kind::Text;
    switch (type.kind) {
    case Kind::Boolean:
        Expect(isText && (node.text == "true" || node.text == "false"), node, "true or false");
        *static_cast<bool*>(value) = node.text == "true";
        break;
    case Kind::Integer:
    case Kind::Real:
        ReadNumber(type, value, node);
        break;
    case Kind::Text:
        Expect(isText || isEmpty, node, "a string");
        *static_cast<std::string*>(value) = node.text;
        break;
    case Kind::Enumeration:
        ReadEnumerator(type, value, node);
        break;
    case Kind::List:
        // Clearing is left to Read and not done in AddItems, because a field written with a plus
        // calls AddItems directly to keep the old items. Maps work the same way.
        type.clear(value);
        AddItems(type, value, node);
        break;
    case Kind::Map:
        type.clear(value);
        AddEntries(type, value, node);
        break;
    case Kind::Optional:
        if (isEmpty) return type.clear(value);
        // A value that is already there is read in place, so fields of a record that the node does
        // not name survive. An empty optional first gets a new element to read into.
        Read(*type.element, type.count(value) ? type.item(value, 0) : type.add(value), node);
        break;
    case Kind::Record:
        // The short text form needs a type with its own read function. Without one, text goes on
        // to ReadRecord, which refuses it.
        if (isText && type.read) Expect(type.read(value, node.text), node, "a " + type.name);
        else ReadRecord(type, value, node);
        break;
    case Kind::Shared:
        ReadShared(type, value, node);
        break;
    case Kind::Reference:
        ReadReference(type, value, node);
        break;
    case Kind::Written:
        Expect(isText && type.read(value, node.text), node, "a " + type.name);
        break;
    }
}

void ValueReader::ReadNumber(const Type& type, void* value, const YamlNode& node)
{
    if (type.kind == Kind::Integer) {
        std::int64_t number = 0;
        Expect(Parse(node.text, number), node, "a whole number");
        // Parsing uses 64 bits whatever the field's width; WriteInteger then reports whether the
        // number fits the actual type.
        if (!WriteInteger(type, value, number)) Fail(node, fmt::format("{} is out of range", number));
    } else {
        double number = 0;
        Expect(Parse(node.text, number), node, "a number");
        // Float and double share one kind, so the size tells which of them the memory holds.
        if (type.size == sizeof(float)) *static_cast<float*>(value) = static_cast<float>(number);
        else *static_cast<double*>(value) = number;
    }
}

void ValueReader::ReadEnumerator(const Type& type, void* value, const YamlNode& node)
{
    auto named = std::ranges::find(type.enumerators, node.text, &Enumerator::name);
    std::int64_t number = named == type.enumerators.end() ? 0 : named->number;
    // The text is parsed as a number only if no enumerator has that name. Such a number need not
    // belong to an enumerator, it only has to fit.
    Expect(named != type.enumerators.end() || Parse(node.text, number), node, "in " + type.name);
    if (!WriteInteger(type, value, number)) Fail(node, fmt::format("{} is out of range", number));
}

void ValueReader::AddItems(const Type& list, void* value, const YamlNode& node)
{
    Expect(node.kind == YamlNode::Kind::List || node.kind == YamlNode::Kind::Empty, node, "a list");
    for (auto& item : node.items) Read(*list.element, list.add(value), item);
}

void ValueReader::AddEntries(const Type& map, void* value, const YamlNode& node)
{
    Expect(node.kind == YamlNode::Kind::Map || node.kind == YamlNode::Kind::Empty, node, "a map");
    for (auto& item : node.items) {
        fields_.push_back(item.key);
        // The key is wrapped in a text node so that it passes through Read like any value; this is
        // how keys can be numbers or enumerators. It takes the entry's line for error messages.
        YamlNode text{.kind = YamlNode::Kind::Text, .line = item.line, .text = item.key};
        auto key = map.key->make();
        Read(*map.key, key.get(), text);
        Read(*map.element, map.addEntry(value, key.get()), item);
        fields_.pop_back();
    }
}

void ValueReader::ReadRecord(const Type& type, void* value, const YamlNode& node)
{
    if (node.kind == YamlNode::Kind::List) {
        // Values are matched to fields by position alone, so a shorter list is refused rather than
        // filled up: a record of three fields takes [1, 2, 3] but not [1, 2].
        if (node.items.size() != type.fields.size()) Fail(node, fmt::format("needs {} values", type.fields.size()));
        for (std::size_t i = 0; i < node.items.size(); ++i) Read(*type.fields[i].type, type.fields[i].in(value), node.items[i]);
        return;
    }
    Expect(node.kind == YamlNode::Kind::Map || node.kind == YamlNode::Kind::Empty, node, "fields");
    for (auto& entry : node.items) ReadField(type, value, entry);
}

void ValueReader::ReadField(const Type& record, void* object, const YamlNode& entry)
{
    bool adds = entry.key.starts_with('+');
    // For "+items" the lookup uses "items", while fields_ keeps the plus, so errors show the key
    // as written.
    auto* field = record.FindField(std::string_view(entry.key).substr(adds ? 1 : 0));
    if (!field) Fail(entry, fmt::format("there is no field {}", entry.key));
    fields_.push_back(entry.key);
    auto& type = *field->type;
    if (!adds) Read(type, field->in(object), entry);
    else if (type.kind == Kind::List) AddItems(type, field->in(object), entry);
    else if (type.kind == Kind::Map) AddEntries(type, field->in(object), entry);
    else Fail(entry, "only lists and maps can be added to");
    fields_.pop_back();
}

void ValueReader::ReadShared(const Type& type, void* value, const YamlNode& node)
{
    // A type without an add function cannot create its element itself, so the node has to name a
    // class.
    if (!type.add) return ReadDerived(type, value, node);
    if (node.kind == YamlNode::Kind::Empty) return type.clear(value);
    if (node.kind == YamlNode::Kind::Text) return type.share(value, DataFiles::Current().Load(*type.element, node.text));
    // Reads into a newly added element, not the one held so far, so others that share the old one
    // see no change.
    Read(*type.element, type.add(value), node);
}

void ValueReader::ReadDerived(const Type& type, void* value, const YamlNode& node)
{
    Expect(node.kind == YamlNode::Kind::Map && node.items.size() == 1, node, "one class with its fields");
    auto& entry = node.items.front();
    for (auto* known : Classes::Known().WithRole(*type.element->info)) {
        // Matches the full name or an ending that starts after a dot: "Shop.Price" finds
        // "Game.Shop.Price" but not "Game.MyShop.Price". The first match decides, and if it cannot
        // be created or has no described type, the search ends in the error below.
        if (known->name != entry.key && !known->name.ends_with("." + entry.key)) continue;
        if (!known->make || !known->type) break;
        auto object = known->make();
        Read(*known->type, object.get(), entry);
        auto* asRole = known->FindRole(*type.element->info)->cast(object.get());
        // The role may lie at another address than the object itself. The new pointer therefore
        // points to the role but shares ownership of the whole object. The cast has to come first,
        // since `object` is moved from here.
        return type.share(value, std::shared_ptr<void>(std::move(object), asRole));
    }
    Fail(node, fmt::format("the class {} cannot be used here", entry.key));
}

void ValueReader::ReadReference(const Type& type, void* value, const YamlNode& node)
{
    if (node.kind == YamlNode::Kind::Empty) return void(type.refer(value, nullptr));
    auto* path = node.kind == YamlNode::Kind::Map && node.items.size() == 1 ? node.Find("template") : nullptr;
    Expect(path || node.kind == YamlNode::Kind::Text, node, "the path of an object");
    auto& object = path ? FindTemplate(*path) : FindObject(node);
    // The object itself is offered first, then its components in order; the first one that the
    // handle accepts is taken.
    if (type.refer(value, &object)) return;
    for (auto& component : object.Components())
        if (type.refer(value, component.get())) return;
    Fail(node, fmt::format("{} has no {}", object.Path(), type.name));
}

Object& ValueReader::FindObject(const YamlNode& path) { Fail(path, "there are no objects to refer to here"); }

// Unlike AddCopy this does not ask whether the template is still being read, so a field within a
// template can refer to that same template.
Object& ValueReader::FindTemplate(const YamlNode& path)
{
    Expect(path.kind == YamlNode::Kind::Text, path, "the path of a template");
    if (auto* found = Templates::Current().Find(path.text)) return *found;
    Fail(path, fmt::format("there is no template {}", path.text));
}

}  // namespace Engine

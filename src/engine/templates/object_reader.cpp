/*
 * Builds objects from parsed YAML in two passes. AddObject walks the nodes recursively, creates or
 * copies objects, applies words to them at once and queues the components that entries name, with
 * their nodes, in pending_. ReadFields then works through that queue, once the whole tree exists
 * and paths into it can be resolved. In both passes current_ is the object at hand: errors name it
 * and relative paths start there, so code that has descended into other objects must set it again.
 */
#include "engine/templates/object_reader.h"

#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "engine/templates/vocabulary.h"

#include <fmt/ranges.h>

#include <algorithm>

namespace Engine {

using NodeKind = YamlNode::Kind;

Object& ObjectReader::AddObject(const YamlNode& node, Object* parent)
{
    // Until the new object exists, errors name its parent.
    current_ = parent;
    auto* name = node.Find("object");
    auto* original = node.Find("template");
    if (!name && !original) Fail(node, "an object needs `object: Name` or `template: Path`");
    Object* object = nullptr;
    if (original) {
        object = &AddCopy(*original, parent);
        if (name) object->SetName(Read<std::string>(*name));
    } else {
        auto text = Read<std::string>(*name);
        object = parent ? &parent->AddChild(std::move(text)) : &scene_.Add(std::move(text));
        // Set before Describe, so that a `layer` word in the node overrides it. Children are read
        // after the words and thus inherit the new value.
        if (parent) object->SetLayer(parent->Layer());
    }
    Describe(*object, node);
    return *object;
}

Object& ObjectReader::AddCopy(const YamlNode& path, Object* parent)
{
    // Must precede FindTemplate, which also returns a template that is still being read, and so an
    // unfinished tree. Loops through other files are caught too: if A copies B and B copies A, A
    // is still marked as being read when B asks for it.
    if (Templates::Current().IsBeingRead(path.text)) Fail(path, fmt::format("the template {} contains itself", path.text));
    auto& original = FindTemplate(path);
    auto& copy = CopyObject(original, parent, scene_);
    // The copy starts inactive, so the template's own flag is carried over; an `active` word can
    // still change it in Describe.
    copy.SetActive(original.IsActiveSelf());
    return copy;
}

// Inner objects come last, since they may refer to this object's components as soon as they exist.
void ObjectReader::Describe(Object& object, const YamlNode& node)
{
    auto isInner = [](const YamlNode& entry) { return entry.key == "inside" || entry.key == "children"; };
    current_ = &object;
    for (auto& entry : node.items)
        if (!isInner(entry)) ReadWord(object, entry);
    // `inside` runs before `children`, wherever they stand in the file, so its paths cannot reach
    // objects that this node's `children` adds.
    if (auto* inside = node.Find("inside")) ReadInside(object, *inside);
    if (auto* children = node.Find("children")) {
        current_ = &object;
        if (children->kind != NodeKind::List) Fail(*children, "children must be a list");
        for (auto& child : children->items) AddObject(child, &object);
    }
}

// Built-in words win over registered ones, and these over component classes.
void ObjectReader::ReadWord(Object& object, const YamlNode& entry)
{
    auto& word = entry.key;
    auto& place = object.GetTransform();
    if (word == "object" || word == "template") return;
    if (word == "active") object.SetActive(Read<bool>(entry));
    else if (word == "layer") {
        int layer = Read<int>(entry);
        if (layer < 0 || layer > 31) Fail(entry, "a layer must be a number from 0 to 31");
        object.SetLayer(layer);
    } else if (word == "position") place.SetLocalPosition(Read<Vector3>(entry));
    else if (word == "rotation") place.SetLocalRotation(FromEuler(Read<Vector3>(entry)));
    else if (word == "scale") place.SetLocalScale(Read<Vector3>(entry));
    else if (auto read = Vocabulary::Known().FindWord(word)) read(object, entry, *this);
    else AddComponents(object, entry);
}

void ObjectReader::ReadInside(Object& object, const YamlNode& entry)
{
    if (entry.kind != NodeKind::Map) Fail(entry, "`inside` must name objects by their paths");
    for (auto& inner : entry.items) {
        current_ = &object;
        auto* found = object.FindChild(inner.key);
        if (!found) Fail(inner, fmt::format("there is no object {}", inner.key));
        // ReadWord skips both `template` and `object`, so the first has to be refused here and the
        // second applied here.
        if (inner.kind != NodeKind::Map || inner.Find("template")) Fail(inner, "an existing object can only be changed, not replaced");
        if (auto* name = inner.Find("object")) found->SetName(Read<std::string>(*name));
        Describe(*found, inner);
    }
}

void ObjectReader::AddComponents(Object& object, const YamlNode& entry)
{
    auto classes = Vocabulary::Known().FindClasses(entry.key);
    if (classes.empty()) Fail(entry, fmt::format("there is no component class {} in any words.cpp", entry.key));
    if (classes.size() > 1) {
        std::vector<std::string> names;
        for (auto* one : classes) names.push_back(one->name);
        Fail(entry, fmt::format("{} is ambiguous: it could be {}", entry.key, fmt::join(names, " or ")));
    }
    if (entry.kind != NodeKind::List) return AddComponent(object, *classes.front(), 0, entry);
    // The position in the list picks the component: on a copy that has two of this class, a list
    // of three changes both and adds the third.
    for (int ordinal = 0; auto& item : entry.items) AddComponent(object, *classes.front(), ordinal++, item);
}

void ObjectReader::AddComponent(Object& object, const ComponentClass& description, int ordinal, const YamlNode& node)
{
    if (node.kind != NodeKind::Map && node.kind != NodeKind::Empty) Fail(node, fmt::format("{} needs fields", description.name));
    auto* known = object.Find(description, ordinal);
    // The component is added now, though its fields wait, so that fields read before its own can
    // already refer to it.
    pending_.push_back({known ? *known : object.Add(description), node});
}

void ObjectReader::ReadFields()
{
    // Used for a class without a described type, so that any entry but `enabled` fails as an
    // unknown field.
    static const Type none;
    for (auto& [component, node] : pending_) {
        auto& description = component.GetClass();
        current_ = &component.GetObject();
        component_ = description.name;
        for (auto& entry : node.items) {
            auto& type = description.type ? *description.type : none;
            if (entry.key == "enabled" && !type.FindField("enabled")) component.SetEnabled(Read<bool>(entry));
            else ReadField(type, description.described(component), entry);
        }
        // This component's fields are complete here, but those of components further back in the
        // queue are not written yet.
        component.OnFieldsWritten();
    }
}

std::string ObjectReader::Subject() const
{
    if (!current_) return {};
    return component_.empty() ? current_->Path() : fmt::format("{}: {}", current_->Path(), component_);
}

Object& ObjectReader::FindObject(const YamlNode& path)
{
    Object* object = path.text.starts_with('/') ? nullptr : current_;  // null: the top of the file, above its first objects
    for (std::string_view rest = path.text; !rest.empty();) {
        auto name = rest.substr(0, rest.find('/'));
        // For "Title/Label" this removes 6 characters at first; then the minimum limits the last
        // step to the 5 that are left.
        rest.remove_prefix(std::min(name.size() + 1, rest.size()));
        // Above a root lies null, the top of the scene, and further ".." steps stay there. A path
        // that ends there names no object and fails.
        if (name == "..") object = object ? object->Parent() : nullptr;
        else if (!name.empty() && name != "." && !(object = FindBelow(object, name))) break;
    }
    if (!object) Fail(path, fmt::format("there is no object {}", path.text));
    return *object;
}

Object* ObjectReader::FindBelow(const Object* parent, std::string_view name) const
{
    for (auto& child : parent ? parent->Children() : scene_.Roots())
        if (child->Name() == name) return child.get();
    return nullptr;
}

}  // namespace Engine

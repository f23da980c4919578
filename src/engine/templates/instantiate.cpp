/*
 * Copies an object with its components and children, and makes references within the original lead
 * to the matching parts of the copy. The Copier first builds the whole tree while noting which
 * copy belongs to which original, and only then copies fields, because a field may refer to a part
 * that comes later in the tree. The root of the copy is created inactive and is left so for the
 * caller to activate.
 */
#include "engine/templates/instantiate.h"

#include "engine/scenes/scenes.h"

#include <unordered_map>

namespace Engine {

namespace {

class Copier {
public:
    void Copy(const Object& original, Object& copy)
    {
        CopyTree(original, copy);
        for (auto& [from, to] : components_) CopyFields(*from, *to);
        // A separate pass, so each component is told only when the fields of all the others are
        // written as well.
        for (auto& [from, to] : components_) to->OnFieldsWritten();
    }

private:
    void CopyTree(const Object& original, Object& copy)
    {
        copies_.emplace(&original, &copy);
        copy.SetLayer(original.Layer());
        auto& place = copy.GetTransform();
        place.SetLocalPosition(original.GetTransform().LocalPosition());
        place.SetLocalRotation(original.GetTransform().LocalRotation());
        place.SetLocalScale(original.GetTransform().LocalScale());
        for (auto& component : original.Components()) {
            if (component->IsDestroyed()) continue;
            // If adding A also adds B, the copy already has B when the loop reaches it. Reusing it
            // avoids a second B.
            auto* broughtAlong = copy.Find(component->GetClass(), component->Ordinal());  // added by another component
            auto& added = broughtAlong ? *broughtAlong : copy.Add(component->GetClass());
            added.SetEnabled(component->IsEnabled());
            copies_.emplace(component.get(), &added);
            components_.emplace_back(component.get(), &added);
        }
        for (auto& child : original.Children()) {
            auto& added = copy.AddInactiveChild(child->Name());
            CopyTree(*child, added);
            // Sets only the child's own state for now, since the root of the copy is still
            // inactive.
            added.SetActive(child->IsActiveSelf());
        }
    }

    void CopyFields(Component& from, Component& to)
    {
        auto& description = from.GetClass();
        if (!description.type) return;
        for (auto& field : description.type->fields) {
            void* value = field.in(description.described(to));
            // The plain assignment still refers to the original's parts; LeadToCopies then
            // corrects the value in place.
            field.type->assign(value, field.in(description.described(from)));
            LeadToCopies(*field.type, value);
        }
    }

    void LeadToCopies(const Type& type, void* value)
    {
        switch (type.kind) {
        case Kind::Reference:
            // A target outside the copied tree is not in `copies_`, so the copy goes on sharing it
            // with the original.
            if (auto copy = copies_.find(type.referred(value)); copy != copies_.end()) type.refer(value, copy->second);
            break;
        case Kind::Record:
            for (auto& field : type.fields) LeadToCopies(*field.type, field.in(value));
            break;
        case Kind::List:
        case Kind::Optional:
            if (!MayHoldReferences(*type.element)) break;
            for (std::size_t i = 0; i < type.count(value); ++i) LeadToCopies(*type.element, type.item(value, i));
            break;
        case Kind::Map: {
            // The visitor captures nothing and gets the Copier and the element type through this
            // pair. It handles the entries' values; keys stay as they were assigned.
            std::pair<Copier&, const Type&> context{*this, *type.element};
            auto visit = [](void* known, const void*, const void* entry) {
                auto& [self, element] = *static_cast<decltype(context)*>(known);
                self.LeadToCopies(element, const_cast<void*>(entry));  // the map itself is not const here
            };
            if (MayHoldReferences(*type.element)) type.each(value, visit, &context);
            break;
        }
        default:
            break;  // records held by shared pointer stay shared
        }
    }
    // Depends on the order of the enumerators in Kind: List and whatever follows it may hold
    // references, except Written. It spares a walk through lists of plain values.
    static bool MayHoldReferences(const Type& type) { return type.kind >= Kind::List && type.kind != Kind::Written; }

    std::unordered_map<const Entity*, Entity*> copies_;
    std::vector<std::pair<Component*, Component*>> components_;
};

}  // namespace

Object& CopyObject(const Object& original, Object* parent, Scene& scene)
{
    // When A is copied under its own child B, building the copy there would add to the children
    // being walked. It is built at the top of the scene and moved under B afterwards, keeping its
    // local placement.
    bool grows = parent && parent->IsBelow(original);  // then the copy must not be among the objects that are copied
    auto& copy = parent && !grows ? parent->AddInactiveChild(original.Name()) : scene.AddInactive(original.Name());
    Copier().Copy(original, copy);
    if (grows) copy.SetParent(parent, Placement::KeepLocal);
    return copy;
}

Object& Instantiate(const Object& original, Object* parent, Container* container)
{
    auto& copy = CopyObject(original, parent, parent ? parent->GetScene() : Scenes::Current().Active());
    if (container) copy.Inject(*container);
    return copy;
}

Component& InstantiateWith(const Component& original, Object* parent, Container* container)
{
    // Copies the whole object and picks the counterpart by class and ordinal. The original must
    // not be destroyed, since CopyTree skips destroyed components.
    return *Instantiate(original.GetObject(), parent, container).Find(original.GetClass(), original.Ordinal());
}

}  // namespace Engine

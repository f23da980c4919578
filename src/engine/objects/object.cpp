/*
 * Keeps the tree of objects and passes activity and destruction down it. Each object in the tree
 * is owned by one list, its parent's children or its scene's roots, and moving it means taking it
 * from one list and appending it to another. Refresh compares the wanted activity with the current
 * one and tells the components, then the children. Hooks may change the tree, so the loops that
 * call them run over snapshots, and destroyed objects are buried rather than deleted at once.
 */
#include "engine/objects/object.h"

#include "engine/log/guard.h"
#include "engine/objects/component_updates.h"
#include "engine/objects/scene.h"
#include "engine/objects/snapshot.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

namespace Engine {

Object::Object(std::string name, Scene& scene) : name_(std::move(name)), scene_(&scene) {}
Object::~Object() = default;

Object& Object::AddChild(std::string name)
{
    auto& child = AddInactiveChild(std::move(name));
    child.SetActive(true);
    return child;
}

Object& Object::AddInactiveChild(std::string name)
{
    auto& child = *children_.emplace_back(std::make_unique<Object>(std::move(name), *scene_));
    child.parent_ = this;
    child.activeSelf_ = false;
    return child;
}

std::string Object::Path() const { return parent_ ? parent_->Path() + '/' + name_ : name_; }

Component& Object::Add(const ComponentClass& description)
{
    auto& component = *components_.emplace_back(description.make());
    component.object_ = this;
    component.class_ = &description;
    // The component is already listed and knows its object and class, so the hook may use them.
    component.OnAdded();
    component.Refresh();
    return component;
}

Component* Object::Find(const ComponentClass& description, int ordinal) const
{
    // The ordinal counts down only on live matches: with 1, the first match lowers it to 0 and the
    // second is returned.
    for (auto& component : components_)
        if (&component->GetClass() == &description && !component->IsDestroyed() && ordinal-- == 0) return component.get();
    return nullptr;
}

void Object::SetActive(bool active)
{
    if (activeSelf_ != active) transform_.ArrangementChanges();
    activeSelf_ = active;
    Refresh();
}

void Object::Refresh()
{
    bool active = !IsDestroyed() && activeSelf_ && (parent_ ? parent_->active_ : scene_->IsOpen());
    if (active == active_) return;
    // Set before the hooks, so that they see the new state and the loops below can tell when a
    // nested Refresh has changed it.
    active_ = active;
    for (auto* component : Snapshot(components_)) {
        if (active_ != active) return;  // a hook has changed it back
        component->Refresh();
    }
    for (auto* child : Snapshot(children_)) {
        if (active_ != active) return;
        child->Refresh();
    }
}

void Object::Destroy()
{
    if (IsDestroyed()) return;
    transform_.ArrangementChanges();
    End();
    // The object stays in memory until ReleaseDestroyed, so a hook that has destroyed its own
    // object can still return into it.
    if (auto self = Detach()) ComponentUpdates::Current().Bury(std::move(self));
}

void Object::End()
{
    if (IsDestroyed()) return;
    EndLife();  // so that a second call, from one of the hooks, does nothing
    // Being destroyed counts as inactive, so this deactivates the whole subtree before the loops
    // below end its components.
    Refresh();
    for (auto* component : Snapshot(components_)) component->End();
    for (auto* child : Snapshot(children_)) child->End();
}

Object::List& Object::Siblings() const { return parent_ ? parent_->children_ : scene_->roots_; }

int Object::SiblingIndex() const
{
    auto& siblings = Siblings();
    return static_cast<int>(std::ranges::find(siblings, this, &std::unique_ptr<Object>::get) - siblings.begin());
}

void Object::SetSiblingIndex(int index)
{
    if (IsDestroyed()) return;
    auto& siblings = Siblings();
    auto from = siblings.begin() + SiblingIndex();
    auto to = siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size()) - 1);
    // With [A, B, C, D], moving B to 3 gives [A, C, D, B]; the other branch moves D to 1 and gives
    // [A, D, B, C].
    if (from < to) std::rotate(from, from + 1, to + 1);
    else std::rotate(to, from, from + 1);
    transform_.ArrangementChanges();
}

std::unique_ptr<Object> Object::Detach()
{
    auto& siblings = Siblings();
    auto place = std::ranges::find(siblings, this, &std::unique_ptr<Object>::get);
    if (place == siblings.end()) return nullptr;
    auto self = std::move(*place);
    siblings.erase(place);
    return self;
}

void Object::SetParent(Object* parent, Placement placement)
{
    if (parent == parent_ || IsDestroyed()) return;
    if (parent && parent->IsBelow(*this)) throw std::logic_error("an object cannot be placed below itself: " + name_);
    // World values must be read while the old parent still applies; KeepWorld restores them below.
    Vector3 position = transform_.Position();
    Rotation rotation = transform_.WorldRotation();
    Vector3 scale = transform_.WorldScale();

    transform_.ArrangementChanges();
    // Must precede the changes of parent_ and scene_, from which Siblings finds the owning list.
    auto self = Detach();
    parent_ = parent;
    if (parent) EnterScene(*parent->scene_);
    Siblings().push_back(std::move(self));
    // The cached matrix still contains the old parent's share, and with KeepLocal no setter
    // follows that would discard it.
    transform_.Changed();
    transform_.ArrangementChanges();
    if (placement == Placement::KeepWorld) {
        transform_.SetPosition(position);
        transform_.SetRotation(rotation);
        transform_.SetWorldScale(scale);
    }
    Refresh();
}

void Object::MoveToScene(Scene& scene)
{
    if (IsDestroyed()) return;
    SetParent(nullptr);
    if (IsDestroyed() || parent_) return;  // a hook has destroyed it meanwhile or moved it elsewhere
    auto self = Detach();
    EnterScene(scene);
    scene.roots_.push_back(std::move(self));
    Refresh();
}

void Object::EnterScene(Scene& scene)
{
    // The whole subtree must agree on the scene, because a child that later becomes a root joins
    // this scene's list and follows its IsOpen.
    scene_ = &scene;
    for (auto& child : children_) child->EnterScene(scene);
}

bool Object::IsBelow(const Object& other) const
{
    for (auto* object = this; object; object = object->parent_)
        if (object == &other) return true;
    return false;
}

Object* Object::FindChild(std::string_view path) const
{
    auto name = path.substr(0, path.find('/'));
    // "Panel/Title" matches Panel, then looks for "Title" below it. Only the first child of that
    // name is searched.
    for (auto& child : children_)
        if (child->name_ == name) return name.size() == path.size() ? child.get() : child->FindChild(path.substr(name.size() + 1));
    return nullptr;
}

Object& Object::GetChild(std::string_view path) const
{
    if (auto* found = FindChild(path)) return *found;
    ThrowLacks(path);
}

void Object::ThrowLacks(std::string_view wanted) const { throw std::logic_error(fmt::format("{} has no {}", Path(), wanted)); }

bool Object::Call(std::string_view operation)
{
    bool found = false;
    for (auto* component : Snapshot(components_))
        for (auto& known : component->class_->operations)
            if (known.name == operation && !component->IsDestroyed()) {
                // Set before the call, so the result tells whether a component has the operation,
                // not whether it succeeded.
                found = true;
                Guarded([&] { known.call(*component); });
            }
    return found;
}

void Object::Inject(Container& container)
{
    for (auto* component : Snapshot(components_)) component->Connect(container);
    for (auto* child : Snapshot(children_)) child->Inject(container);
}

}  // namespace Engine

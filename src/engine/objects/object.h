// A named thing in a scene. Objects form a tree; each has a transform, components, a layer and an active flag.
#pragma once
#include "engine/objects/component_class.h"
#include "engine/objects/transform.h"

#include <span>
#include <string>
#include <vector>

namespace Engine {

class Scene;

enum class Placement { KeepLocal, KeepWorld };
enum class Inactive { Skip, Include };

class Object final : public Entity {
public:
    using List = std::vector<std::unique_ptr<Object>>;

    Object(std::string name, Scene& scene);  // use Scene::Add or AddChild instead
    ~Object() override;

    Object& AddChild(std::string name);
    Object& AddInactiveChild(std::string name);  // nothing runs on it until it is activated
    void Destroy();                              // with its children; may be called from any callback, even its own

    const std::string& Name() const { return name_; }
    void SetName(std::string name) { name_ = std::move(name); }
    std::string Path() const;  // the names from its root down: "Canvas/Panel/Title"
    int Layer() const { return layer_; }
    void SetLayer(int layer) { layer_ = layer; }
    Scene& GetScene() const { return *scene_; }
    Transform& GetTransform() { return transform_; }
    const Transform& GetTransform() const { return transform_; }

    bool IsActiveSelf() const { return activeSelf_; }
    bool IsActive() const { return active_; }  // and so is everything above it
    void SetActive(bool active);               // calls the hooks of its components and its children's at once

    Object* Parent() const { return parent_; }
    void SetParent(Object* parent, Placement placement = Placement::KeepWorld);  // null: a root of its scene; it becomes the last sibling
    void MoveToScene(Scene& scene);                                              // as a root
    const List& Children() const { return children_; }
    int SiblingIndex() const;
    void SetSiblingIndex(int index);          // clamped to the valid range
    bool IsBelow(const Object& other) const;  // also true for itself

    template <class T> T& Add() { return static_cast<T&>(Add(ComponentClassOf<T>())); }
    Component& Add(const ComponentClass& description);
    std::span<const std::unique_ptr<Component>> Components() const { return components_; }
    Component* Find(const ComponentClass& description, int ordinal) const;  // 0: the first of exactly that class

    // Calls an operation on every component that has it; returns whether any has.
    bool Call(std::string_view operation);

    // Look-ups by class or interface; null if there is no such component.
    template <class T> T* Find() const
    {
        for (auto& component : components_)
            if (auto* found = dynamic_cast<T*>(component.get()); found && !component->IsDestroyed()) return found;
        return nullptr;
    }
    template <class T> T* FindAbove() const  // this object first
    {
        for (auto* object = this; object; object = object->parent_)
            if (auto* found = object->Find<T>()) return found;
        return nullptr;
    }
    template <class T> T* FindBelow(Inactive inactive = Inactive::Skip) const  // this object first, then depth first
    {
        T* found = nullptr;
        Visit<T>(inactive, [&](T& component) { return (found = &component, false); });
        return found;
    }
    template <class T> std::vector<T*> FindAllBelow(Inactive inactive = Inactive::Skip) const
    {
        std::vector<T*> all;
        Visit<T>(inactive, [&](T& component) { return (all.push_back(&component), true); });
        return all;
    }
    Object* FindChild(std::string_view path) const;  // names separated by "/"

    // The same for what the object's template must contain: these throw an error that names the object and what is missing.
    template <class T> T& Get() const
    {
        if (auto* found = Find<T>()) return *found;
        ThrowLacks(FullName<T>());
    }
    template <class T> T& GetBelow(Inactive inactive = Inactive::Skip) const
    {
        if (auto* found = FindBelow<T>(inactive)) return *found;
        ThrowLacks(FullName<T>());
    }
    Object& GetChild(std::string_view path) const;

    // Injects what they ask for into all components on this object and below, even inactive ones.
    void Inject(Container& container);

private:
    friend class Component;
    friend class Scene;
    // Calls visit for each component until it returns false; returns whether it reached the end.
    template <class T, class Visitor> bool Visit(Inactive inactive, Visitor&& visit) const
    {
        for (auto& component : components_)
            if (auto* found = dynamic_cast<T*>(component.get()); found && !component->IsDestroyed() && !visit(*found)) return false;
        for (auto& child : children_)
            if ((inactive == Inactive::Include || child->activeSelf_) && !child->Visit<T>(inactive, visit)) return false;
        return true;
    }
    [[noreturn]] void ThrowLacks(std::string_view wanted) const;
    List& Siblings() const;
    std::unique_ptr<Object> Detach();
    void Refresh();  // call it when its own activity or its parent's has changed
    void EnterScene(Scene& scene);
    void End();

    std::string name_;
    Scene* scene_;
    Object* parent_ = nullptr;
    List children_;
    std::vector<std::unique_ptr<Component>> components_;
    Transform transform_{*this};
    int layer_ = 0;
    bool activeSelf_ = true;
    bool active_ = false;
};

}  // namespace Engine

// Base of everything that can be placed on an object. Override the hooks that are needed; the others cost nothing.
#pragma once
#include "engine/description/operations.h"
#include "engine/description/type.h"
#include "engine/flows/flow.h"
#include "engine/objects/handle.h"

#include <array>
#include <memory>

namespace Engine {

class Container;
class Object;
class Transform;

class Component : public Entity, public virtual TaskOwner {
public:
    ~Component() override = default;

    Object& GetObject() const { return *object_; }
    Transform& GetTransform() const;
    const struct ComponentClass& GetClass() const { return *class_; }
    int Ordinal() const;  // how many of its class stand before it on its object
    // Gives it what it asks for, before its first hook; an error names the object and the class.
    void Connect(Container& container);
    bool IsEnabled() const { return enabled_; }  // its own flag
    void SetEnabled(bool enabled);
    bool IsActive() const { return active_; }  // enabled, on an object that is active with all above it
    void Destroy();                            // this component alone

    virtual void OnAdded() {}          // at once, on an inactive object too
    virtual void OnFieldsWritten() {}  // by a template, a copy or a debug page, past its own functions
    virtual void OnCreated() {}        // once, at the first activation, after injection
    virtual void OnEnabled() {}
    virtual void OnStarted() {}  // once, before the first update
    virtual void OnUpdate() {}
    virtual void OnLateUpdate() {}
    virtual void OnFixedUpdate() {}
    virtual void OnDisabled() {}
    virtual void OnDestroyed() {}  // only after OnCreated
    virtual void OnRemoved() {}    // the last, also without OnCreated

private:
    friend class Object;
    friend class ComponentUpdates;
    void Refresh();  // runs the hooks that follow from the flags
    void End();

    Object* object_ = nullptr;
    const ComponentClass* class_ = nullptr;
    std::array<std::uint32_t, 4> places_{};  // in the lists of ComponentUpdates
    bool enabled_ = true;
    bool active_ = false;
    bool created_ = false;
    bool started_ = false;
};

// What objects, scenes and templates must know of a component's class.
struct ComponentClass {
    std::string name;
    const Type* type = nullptr;                // its fields; none when it lists none
    void* (*described)(Component&) = nullptr;  // the component, as the functions of `type` want it
    std::vector<Operation<Component>> operations;
    const std::type_info* info = nullptr;
    std::unique_ptr<Component> (*make)() = nullptr;
    void (*inject)(Component&, Container&) = nullptr;  // none when it asks for nothing
    bool updates = false;
    bool lateUpdates = false;
    bool fixedUpdates = false;
};

template <class T> const ComponentClass& ComponentClassOf();

}  // namespace Engine

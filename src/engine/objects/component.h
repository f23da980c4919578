// Base of everything that can be placed on an object. Override the hooks you need; the others cost nothing.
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
    int Ordinal() const;  // how many components of its class precede it on its object
    // Calls its Inject function; must come before OnCreated. An error names the object and the class.
    void Connect(Container& container);
    bool IsEnabled() const { return enabled_; }  // its own flag
    void SetEnabled(bool enabled);
    bool IsActive() const { return active_; }  // enabled, on an object that is active
    void Destroy();                            // only this component, not its object

    virtual void OnAdded() {}          // at once, even on an inactive object
    virtual void OnFieldsWritten() {}  // when a template, a copy or an animation has set its fields directly
    virtual void OnCreated() {}        // once, at the first activation, after injection
    virtual void OnEnabled() {}
    virtual void OnStarted() {}  // once, before the first update
    virtual void OnUpdate() {}
    virtual void OnLateUpdate() {}
    virtual void OnFixedUpdate() {}
    virtual void OnDisabled() {}
    virtual void OnDestroyed() {}  // only if OnCreated was called
    virtual void OnRemoved() {}    // the last hook, called even without OnCreated

private:
    friend class Object;
    friend class ComponentUpdates;
    void Refresh();  // calls the hooks that are due when a flag has changed
    void End();

    Object* object_ = nullptr;
    const ComponentClass* class_ = nullptr;
    std::array<std::uint32_t, 4> places_{};  // in the lists of ComponentUpdates
    bool enabled_ = true;
    bool active_ = false;
    bool created_ = false;
    bool started_ = false;
};

// What objects, scenes and templates need to know about a component's class.
struct ComponentClass {
    std::string name;
    const Type* type = nullptr;                // describes its fields; null if it lists none
    void* (*described)(Component&) = nullptr;  // the pointer that the functions of `type` expect
    std::vector<Operation<Component>> operations;
    const std::type_info* info = nullptr;
    std::unique_ptr<Component> (*make)() = nullptr;
    void (*inject)(Component&, Container&) = nullptr;  // null if it asks for nothing
    bool updates = false;
    bool lateUpdates = false;
    bool fixedUpdates = false;
};

template <class T> const ComponentClass& ComponentClassOf();

}  // namespace Engine

// Calls the update hooks of active components, and keeps destroyed objects until nothing can run on them any more.
#pragma once
#include "engine/objects/component.h"

#include <vector>

namespace Engine {

// Logs any error of the hook, with the component's object and class unless the error names the object.
void CallHook(Component& component, void (Component::*hook)());

class ComponentUpdates {
public:
    static ComponentUpdates& Current();
    ~ComponentUpdates() { ReleaseDestroyed(); }

    void Start(Component& component);  // call it when the component has become active
    void Stop(Component& component);
    void Bury(std::unique_ptr<Entity> destroyed) { destroyed_.push_back(std::move(destroyed)); }

    void Update();  // calls OnStarted on new components first
    void LateUpdate() { lateUpdates_.Run(&Component::OnLateUpdate); }
    void FixedUpdate() { fixedUpdates_.Run(&Component::OnFixedUpdate); }
    void ReleaseDestroyed();  // between frames, in the order of the Bury calls

private:
    // In the order of activation. Each component knows its place; one that has stopped leaves a gap until the next run.
    struct List {
        std::size_t number;
        std::vector<Component*> components = {};

        void Add(Component& component);
        void Remove(Component& component) { components[component.places_[number]] = nullptr; }
        void Run(void (Component::*hook)());
    };
    List starts_{0};
    List updates_{1};
    List lateUpdates_{2};
    List fixedUpdates_{3};
    std::vector<std::unique_ptr<Entity>> destroyed_;
};

}  // namespace Engine

// Calls the components that want to be called every frame, and keeps what was destroyed until nothing can run on it any more.
#pragma once
#include "engine/objects/component.h"

#include <array>
#include <vector>

namespace Engine {

class ComponentUpdates {
public:
    static ComponentUpdates& Current();
    ~ComponentUpdates() { ReleaseDestroyed(); }

    void Start(Component& component);  // it has become active
    void Stop(Component& component);
    void Bury(std::unique_ptr<Entity> destroyed) { destroyed_.push_back(std::move(destroyed)); }

    void Update();  // components that are new start first
    void LateUpdate() { Run(lateUpdates_, &Component::OnLateUpdate); }
    void FixedUpdate() { Run(fixedUpdates_, &Component::OnFixedUpdate); }
    void ReleaseDestroyed();  // between frames, in the order of burial

private:
    using List = std::vector<Component*>;  // in the order of activation; stopped ones leave an empty place until the next run
    void Run(List& components, void (Component::*hook)());

    List starts_;
    List updates_;
    List lateUpdates_;
    List fixedUpdates_;
    std::vector<std::unique_ptr<Entity>> destroyed_;
};

}  // namespace Engine

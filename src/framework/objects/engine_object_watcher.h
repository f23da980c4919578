#pragma once
#include "engine/objects/component.h"
#include "framework/primitives/event.h"

namespace Halvene {

// Raises events when its object is enabled, disabled or destroyed.
struct EngineObjectWatcher final : Engine::Component {
    Event<> Destroyed;
    Event<> Enabled;
    Event<> Disabled;

    void OnEnabled() override { Enabled.Raise(); }
    void OnDisabled() override { Disabled.Raise(); }
    void OnDestroyed() override { Destroyed.Raise(); }
};

}  // namespace Halvene

#pragma once
#include "engine/objects/component.h"
#include "framework/primitives/event.h"

namespace Halvene {

// Tells others what happens to its object.
struct EngineObjectWatcher final : Engine::Component {
    Event<> Destroyed;
    Event<> Enabled;
    Event<> Disabled;

    void OnEnabled() override { Enabled.Raise(); }
    void OnDisabled() override { Disabled.Raise(); }
    void OnDestroyed() override { Destroyed.Raise(); }
};

}  // namespace Halvene

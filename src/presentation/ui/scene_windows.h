// How a scene brings windows along: they stand below a WindowGroup, and are taken out of the scene when it has been loaded.
#pragma once
#include "engine/objects/component_class.h"

namespace Halvene::UI {

class Window;

class WindowGroup final : public Engine::Component {
public:
    std::vector<Window*> GetWindows() const;  // not those within others
    void OnCreated() override;                // they stay switched off until they are shown
    FIELDS(WindowGroup)
};

// What only holds the windows of a scene, and goes when they are taken.
class PurgeableUIHierarchy final : public Engine::Component {
public:
    void Purge();
    FIELDS(PurgeableUIHierarchy)
};

}  // namespace Halvene::UI

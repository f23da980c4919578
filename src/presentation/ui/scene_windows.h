// How a scene provides windows: they are below a WindowGroup, and are moved out of the scene once it is loaded.
#pragma once
#include "engine/objects/component_class.h"

namespace Halvene::UI {

class Window;

class WindowGroup final : public Engine::Component {
public:
    std::vector<Window*> GetWindows() const;  // without those inside other windows
    void OnCreated() override;                // deactivates them until they are shown
    FIELDS(WindowGroup)
};

// Marks an object that only holds the windows of a scene; it is destroyed once they have been moved out.
class PurgeableUIHierarchy final : public Engine::Component {
public:
    void Purge();
    FIELDS(PurgeableUIHierarchy)
};

}  // namespace Halvene::UI

/*
 * Finds the windows below a scene's group, deactivates them on creation, and destroys their
 * emptied holder when asked to.
 */
#include "presentation/ui/scene_windows.h"

#include "framework/primitives/extension_methods.h"
#include "presentation/ui/window.h"

namespace Halvene::UI {

std::vector<Window*> WindowGroup::GetWindows() const { return GetFirstComponents<Window>(GetObject()); }

void WindowGroup::OnCreated()
{
    for (auto* window : GetWindows()) window->GetObject().SetActive(false);
}

void PurgeableUIHierarchy::Purge() { GetObject().Destroy(); }

}  // namespace Halvene::UI

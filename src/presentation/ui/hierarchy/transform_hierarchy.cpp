#include "presentation/ui/hierarchy/transform_hierarchy.h"

namespace Halvene::UI {

void TransformHierarchy::AssignWindow(Window& window)
{
    window.GetObject().SetParent(&root_, Engine::Placement::KeepLocal);
    SetCanvas(window, canvas_);
}

void TransformHierarchy::SortWindow(Window& window, int index) { window.GetObject().SetSiblingIndex(index); }

void TransformHierarchy::ParkWindow(Window& window) { window.GetObject().SetSiblingIndex(static_cast<int>(VisibleWindows().size())); }

}  // namespace Halvene::UI

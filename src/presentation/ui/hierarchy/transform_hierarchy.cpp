/*
 * Keeps the drawing order of windows on the one canvas through sibling indices: a lower index is
 * drawn earlier, so it lies further back.
 */
#include "presentation/ui/hierarchy/transform_hierarchy.h"

namespace Halvene::UI {

TransformHierarchy::TransformHierarchy(Engine::Object& root, Engine::Camera* camera, const UIConfigNode& config)
    : Hierarchy(config),
      canvas_(CreateCanvasFromConfig(root, camera, config.mainCanvas, config))
{
    isShrankToSafeArea_ = canvas_.isShrank;
}

void TransformHierarchy::SortWindow(Window& window, int index) { window.GetObject().SetSiblingIndex(index); }

// With three visible windows the parked one gets index 3, past 0 to 2.
void TransformHierarchy::ParkWindow(Window& window) { window.GetObject().SetSiblingIndex(static_cast<int>(VisibleWindows().size())); }

}  // namespace Halvene::UI

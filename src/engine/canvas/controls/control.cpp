/*
 * Lets a control react only if its own switch, its activity and the groups above agree.
 */
#include "engine/canvas/controls/control.h"

#include "engine/canvas/canvas_group.h"

namespace Engine {

bool Control::IsInteractable() const { return interactable && IsActive() && AllowsInteraction(GetRect()); }

}  // namespace Engine

#include "engine/canvas/controls/button.h"

#include "engine/canvas/canvas_group.h"

namespace Engine {

bool Control::IsInteractable() const { return interactable && IsActive() && AllowsInteraction(GetRect()); }

void Button::OnPointerClick(const PointerEvent&)
{
    if (isMeant_ && IsInteractable()) clicked.Raise();
}

}  // namespace Engine

/*
 * Raises a click only if the button has stayed enabled since the finger went down and is
 * interactable.
 */
#include "engine/canvas/controls/button.h"

namespace Engine {

void Button::OnPointerClick(const PointerEvent&)
{
    if (isMeant_ && IsInteractable()) clicked.Raise();
}

}  // namespace Engine

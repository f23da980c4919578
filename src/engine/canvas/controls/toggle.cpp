/*
 * Flips on a click while interactable and shows the object of the new state before listeners hear
 * of it; setting the same state does nothing.
 */
#include "engine/canvas/controls/toggle.h"

namespace Engine {

void Toggle::SetOn(bool value)
{
    if (isOn == value) return;
    isOn = value;
    Show();
    changed.Raise(isOn);
}

void Toggle::OnPointerClick(const PointerEvent&)
{
    if (IsInteractable()) SetOn(!isOn);
}

void Toggle::Show()
{
    if (on) on->SetActive(isOn);
    if (off) off->SetActive(!isOn);
}

}  // namespace Engine

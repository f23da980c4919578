/*
 * Keeps the value within its bounds and shows it as a share from 0 to 1 in whichever parts are
 * set. Touches reach SetValue through Follow; listeners are told last, when the parts already show
 * the new value.
 */
#include "engine/canvas/controls/slider.h"

#include <algorithm>
#include <cmath>

namespace Engine {

void Slider::SetValue(float wanted)
{
    // The upper bound is never below the lower one here, which std::clamp requires.
    wanted = std::clamp(wholeNumbers ? std::round(wanted) : wanted, minimum, std::max(minimum, maximum));
    if (wanted == value) return;
    value = wanted;
    Show();
    changed.Raise(value);
}

void Slider::SetMaximum(float wanted)
{
    maximum = wanted;
    SetValue(value);
    // SetValue returns early if the value still fits, but its share has changed: 5 of 10 is 0.5, 5
    // of 20 is 0.25.
    Show();
}

void Slider::Follow(const PointerEvent& event)
{
    if (!IsInteractable()) return;
    auto area = GetRect().Area();
    auto point = GetRect().FromScreen(event.position);
    // Between 0 and 10, a touch 50 units into a width of 200 gives 2.5. The least width of 1
    // prevents a division by zero.
    SetValue(minimum + (maximum - minimum) * std::clamp((point.x - area.x) / std::max(area.width, 1.0f), 0.0f, 1.0f));
}

void Slider::Show()
{
    float share = maximum > minimum ? std::clamp((value - minimum) / (maximum - minimum), 0.0f, 1.0f) : 0;
    if (fill) fill->SetAnchors(fill->AnchorMin(), {share, fill->AnchorMax().y});
    if (handle) handle->SetAnchors({share, handle->AnchorMin().y}, {share, handle->AnchorMax().y});
    if (picture) picture->SetFillAmount(share);
}

}  // namespace Engine

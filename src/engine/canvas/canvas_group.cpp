/*
 * Marks the drawing as changed when a group's alpha really differs, and searches upward for an
 * enabled group that forbids interaction.
 */
#include "engine/canvas/canvas_group.h"

namespace Engine {

void CanvasGroup::SetAlpha(float value)
{
    if (alpha == value) return;
    alpha = value;
    GetTransform().Rect()->DrawingChanged();
}

bool AllowsInteraction(const RectTransform& rect)
{
    for (auto* at = &rect; at; at = at->Above())
        if (auto* group = at->group.Get(); group && group->IsEnabled() && !group->IsInteractable()) return false;
    return true;
}

}  // namespace Engine

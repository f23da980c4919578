#pragma once
#include "engine/animation/tween.h"
#include "engine/canvas/canvas_group.h"

namespace Tarnwick::Pellaro::UI {

// Lets a part of a screen appear or vanish within so many seconds. What vanishes lets touches pass from the start.
inline Engine::Tween Fade(Engine::CanvasGroup& group, bool isVisible, float seconds)
{
    group.SetInteractable(isVisible);
    group.SetBlocksTouches(isVisible);
    return Engine::TweenValue(group, group.Alpha(), isVisible, seconds, [&group](float alpha) { group.SetAlpha(alpha); }).Unscaled();
}

}  // namespace Tarnwick::Pellaro::UI

#pragma once
#include "engine/animation/tween.h"
#include "engine/canvas/canvas_group.h"

namespace Tarnwick::Pellaro::UI {

// Fades a part of a screen in or out. When it fades out, touches pass through it from the start.
inline Engine::Tween Fade(Engine::CanvasGroup& group, bool isVisible, float seconds)
{
    group.SetInteractable(isVisible);
    group.SetBlocksTouches(isVisible);
    return Engine::TweenValue(group, group.Alpha(), isVisible, seconds, [&group](float alpha) { group.SetAlpha(alpha); }).Unscaled();
}

}  // namespace Tarnwick::Pellaro::UI

/*
 * Plays the dot's clip only when its state changes, and stops whatever clip is still running
 * before the new one starts.
 */
#include "screens/common/views/indicator_view.h"

#include "toolkit/animation/clips.h"

namespace Tarnwick::Pellaro::UI {

void IndicatorView::Set(bool isShown, bool instant)
{
    if (std::exchange(isShowing_, isShown) == isShown) return;
    auto& animation = GetObject().Get<Engine::Animation>();
    animation.Stop();
    Play(animation, isShown ? "Show" : "Hide", instant);
}

}  // namespace Tarnwick::Pellaro::UI

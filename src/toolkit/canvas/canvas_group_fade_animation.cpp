#include "toolkit/canvas/canvas_group_fade_animation.h"

#include "engine/time/clock.h"

#include <cmath>

namespace Tarnwick::inline Ui {

void CanvasGroupFadeAnimation::OnUpdate()
{
    if (!_canvasGroup || _duration <= 0) return;
    // With a duration of 2, progress 1.9 reads the curve at 0.95; a frame of 0.3 then wraps it to
    // 0.2.
    _canvasGroup->SetAlpha(_curve.At(progress_ / _duration));
    progress_ = std::fmod(progress_ + Engine::Clock::Current().Delta(), _duration);
}

}  // namespace Tarnwick::inline Ui

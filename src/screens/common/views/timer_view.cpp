/*
 * Turns the time left into a fixed end moment, from which each update works out the remaining time
 * anew.
 */
#include "screens/common/views/timer_view.h"

namespace Tarnwick::Pellaro::UI {

void TimerView::SetupLeftTicks(Engine::Ticks left)
{
    // Without an end, later updates leave the "-" alone.
    end_ = std::nullopt;
    if (left < 0) return _timerText->SetTextDirectly("-");
    end_ = Engine::Clock::Current().RealSeconds() + static_cast<double>(left) / Engine::ticksPerSecond;
    OnUpdate();
}

void TimerView::OnUpdate()
{
    if (end_) _timerText->SetText(_format, TimeLeft(*end_ - Engine::Clock::Current().RealSeconds(), *this));
}

}  // namespace Tarnwick::Pellaro::UI

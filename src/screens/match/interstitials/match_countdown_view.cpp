/*
 * Shows a countdown in whole seconds with a ticking sound. UpdateTimeLeft is meant to be called
 * repeatedly: it starts Show for the first number and Replace for each later one, one flow at a
 * time. Write always takes the latest time, so a slow animation may skip a number.
 */
#include "screens/match/interstitials/match_countdown_view.h"

#include "engine/audio/audio_source.h"

#include <cmath>

namespace Tarnwick::Pellaro::UI {

namespace {
// Rounds up and stops at zero: 2.1 gives 3, and -0.5 gives 0.
int InWholeSeconds(float timeLeft) { return static_cast<int>(std::ceil(std::max(timeLeft, 0.0f))); }
}  // namespace

void MatchCountdownView::OnCreated()
{
    // Without an audio facade ticking_ stays empty, and the countdown runs silently.
    if (auto* audio = AudioFacade::Instance()) ticking_ = audio->GetSource(_timerLoop);
}

void MatchCountdownView::UpdateTimeLeft(float timeLeft)
{
    timeLeft_ = timeLeft;
    // The time is already stored above, so a later call catches up once the animation has ended.
    if (changing_.IsRunning()) return;
    if (!isVisible_) changing_.Start(this, &MatchCountdownView::Show);
    else if (InWholeSeconds(timeLeft) != currentTime_) changing_.Start(this, &MatchCountdownView::Replace);
}

Engine::Task<> MatchCountdownView::Show()
{
    isVisible_ = true;
    Write();
    co_await Engine::PlayToEnd(_animation, _showAnimation);
}

Engine::Task<> MatchCountdownView::Replace()
{
    co_await Engine::PlayToEnd(_animation, _replaceAnimationBegin);
    Write();
    co_await Engine::PlayToEnd(_animation, _replaceAnimationEnd);
}

void MatchCountdownView::Write()
{
    currentTime_ = InWholeSeconds(timeLeft_);
    _timeText->SetTextDirectly(std::to_string(currentTime_));
}

void MatchCountdownView::Hide()
{
    // Only the first call after a showing has an effect, so the hide animation does not restart.
    if (!std::exchange(isVisible_, false)) return;
    // Otherwise the running flow could play its next animation over the hiding.
    changing_.End();
    HandleSound(false);
    _animation->Restart(_hideAnimation);
}

void MatchCountdownView::HandleSound(bool isRunning)
{
    bool isHeard = isRunning && isVisible_;
    // Does nothing if the sound is already in the wanted state, so repeated calls do not restart
    // it.
    if (!ticking_ || ticking_->IsPlaying() == isHeard) return;
    if (!isHeard) return ticking_->Stop();
    ticking_->Play();
    auto* output = ticking_->Output();
    // Skips ahead so that the clip ends when the time does: with a clip of 10 seconds and 3 left,
    // it starts at 7.
    if (output && output->Clip()) output->SetTime(output->Clip()->Length() - timeLeft_);
}

}  // namespace Tarnwick::Pellaro::UI

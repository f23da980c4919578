#include "screens/match/interstitials/match_interstitials_window.h"

#include "engine/actions/at_end.h"
#include "engine/flows/waits.h"
#include "engine/time/clock.h"

namespace Tarnwick::Pellaro::UI {

using Engine::Animation;
using Engine::CancellationToken;
using Engine::Handle;
using Engine::Task;
using Ingame::MatchMoment;

// The countdown is silent while time stands still, as during a pause or a super shot.
void MatchInterstitialsWindow::OnUpdate()
{
    _countdown->HandleSound(match_->IsGameInProgress().Value() && Engine::Clock::Current().Scale() > 0);
}

// The countdown also hides when the next match begins, which has more time left.
void MatchInterstitialsWindow::HandleTimePassed(const float& timeLeft)
{
    if (timeLeft >= _secondsLeftToShowCountDown) return _countdown->Hide();
    _countdown->UpdateTimeLeft(timeLeft);
}

Handle<Animation> MatchInterstitialsWindow::PictureOf(MatchMoment moment) const
{
    switch (moment) {
    case MatchMoment::Start:
        return _start;
    case MatchMoment::Go:
        return _go;
    case MatchMoment::ExtraTime:
        return _extraTime;
    case MatchMoment::End:
        return _whistle;
    case MatchMoment::KnockOut:
        return _knockOut;
    }
    return {};
}

Task<> MatchInterstitialsWindow::ShowAnimationAsync(MatchMoment moment, CancellationToken cancellation)
{
    auto picture = PictureOf(moment);
    _countdown->Hide();
    co_await Play(picture, {}, cancellation);
    if (cancellation.IsCancelled()) co_return;
    picture->GetObject().SetActive(false);
    if (moment == MatchMoment::Go) HandleTimePassed(match_->DurationLeftInPart().Value());
}

Task<> MatchInterstitialsWindow::ShowGoalScoredAnimationAsync(Ingame::GoalData goal, float delay, CancellationToken cancellation)
{
    _countdown->Hide();
    if (!co_await Engine::Delay(delay, cancellation)) co_return;
    co_await Play(_goal->GetAnimation(), _goal->Prepare(goal), cancellation);
}

Task<> MatchInterstitialsWindow::HideGoalScoredAnimationAsync(CancellationToken cancellation)
{
    co_await Play(_goal->GetAnimation(), _goal->HideAnimation(), cancellation);
    if (!cancellation.IsCancelled()) _goal->GetObject().SetActive(false);
}

// A cancellation hides the picture immediately, since another one, or the same one again, may follow in the same frame.
Task<> MatchInterstitialsWindow::Play(Handle<Animation> picture, std::string clip, CancellationToken cancellation)
{
    if (cancellation.IsCancelled()) co_return;
    auto taken = cancellation.OnCancel([picture] {
        if (picture) picture->GetObject().SetActive(false);
    });
    ++playing_;
    Engine::AtEnd played([this] { --playing_; });
    picture->GetObject().SetActive(true);
    co_await Engine::PlayToEnd(picture, clip);
}

}  // namespace Tarnwick::Pellaro::UI

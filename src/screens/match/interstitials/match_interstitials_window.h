// The animations between stretches of play: 3, 2, 1, GO, a goal, extra time, the end. The window stays open during the match, since it also
// counts down the last seconds.
#pragma once
#include "match/flow/match_screens.h"
#include "match/records/ingame_state.h"
#include "screens/common/windows.h"
#include "screens/match/interstitials/match_countdown_view.h"
#include "screens/match/interstitials/match_goal_interstitial_view.h"

namespace Tarnwick::Pellaro::UI {

class MatchInterstitialsWindow final : public StandardWindow, public IBackRequestHandler {
public:
    void Inject(Ingame::IIngameStateFacade& match) { match_ = &match; }

    // Each ends with its clip. The picture of a goal stays until it is hidden; a cancellation hides any picture at once.
    Engine::Task<> ShowAnimationAsync(Ingame::MatchMoment moment, Engine::CancellationToken cancellation);
    Engine::Task<> ShowGoalScoredAnimationAsync(Ingame::GoalData goal, float delay, Engine::CancellationToken cancellation);
    Engine::Task<> HideGoalScoredAnimationAsync(Engine::CancellationToken cancellation);
    bool IsAnimationPlaying() const { return playing_ > 0; }

    void OnEnabled() override { match_->DurationLeftInPart().Subscribe({shown_, this, &MatchInterstitialsWindow::HandleTimePassed}); }
    void OnDisabled() override { shown_.End(); }
    void OnUpdate() override;
    void ProcessBackRequest() override {}

private:
    Engine::Task<> Play(Engine::Handle<Engine::Animation> picture, std::string clip, Engine::CancellationToken cancellation);
    Engine::Handle<Engine::Animation> PictureOf(Ingame::MatchMoment moment) const;
    void HandleTimePassed(const float& timeLeft);

    Ingame::IIngameStateFacade* match_ = nullptr;
    Engine::Subscriptions shown_;
    int playing_ = 0;

    Engine::Handle<Engine::Animation> _start, _go, _extraTime, _whistle, _knockOut;  // hidden unless they play
    Engine::Handle<MatchGoalInterstitialView> _goal;
    Engine::Handle<MatchCountdownView> _countdown;
    float _secondsLeftToShowCountDown = 10;

public:
    FIELDS_OF(StandardWindow, MatchInterstitialsWindow, _start, _go, _extraTime, _whistle, _knockOut, _goal, _countdown,
              _secondsLeftToShowCountDown)
};

}  // namespace Tarnwick::Pellaro::UI

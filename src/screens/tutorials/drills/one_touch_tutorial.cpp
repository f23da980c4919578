/*
 * Repeats attempts until enough goals have come from one-touch shots. Any other goal is a failure,
 * with a short effect and now and then the explanation again. Each attempt limits steering to the
 * hero, and Cleanup lifts that limit.
 */
#include "screens/tutorials/drills/one_touch_tutorial.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Task;

namespace {
constexpr int failuresUntilHelp = 3;
}

void OneTouchTutorial::Setup(const DrillPoses& poses)
{
    BringOn(hero_, *poses.Hero);
    BringOnDriven(FindOther(TeamId::TeamA), *poses.Others.at(0));
    match_.teams.SteerOnlyHero(true);
}

void OneTouchTutorial::Cleanup()
{
    IngameTutorialBase::Cleanup();
    match_.teams.SteerOnlyHero(false);
}

Task<> OneTouchTutorial::RunNow()
{
    auto& shots = match_.kicks.FinishedShots();
    for (;; co_await ResetWithFadeAsync()) {
        auto before = shots.Count();
        // A ball out of reach leads straight to the next attempt and does not count as a failure.
        if (!co_await WaitForGoal()) continue;
        // The count must have grown since the attempt began; otherwise the last shot is from an
        // earlier attempt and could pass for this goal.
        if (shots.Count() > before && shots[shots.Count() - 1]->ShotType == ShotType::OneTouch) {
            CompleteStep();
            co_await Celebrate({.ShotType = ShotType::OneTouch});
        } else {
            co_await HandleFailedFlow();
        }
        // Holds the hero until this round of the loop ends, so he is free again before the reset.
        StandStill hero({&hero_});
        co_await WaitForPlay(0.3f);
        if (IsDone()) co_return;
    }
}

Task<> OneTouchTutorial::HandleFailedFlow()
{
    if (ball_) ball_->DoGoalEffect({.ScoreTeam = TeamId::TeamA, .DamageTeam = TeamId::TeamB, .ShotType = ShotType::Default});
    co_await WaitForPlay(0.3f);
    if (ball_) match_.balls.DestroyBall(*ball_);
    // Explains after failures 3, 6, 9 and so on; a success in between does not restart the count.
    if (++failedAttempts_ % failuresUntilHelp == 0) co_await Explain();
}

}  // namespace Tarnwick::Pellaro::Ingame

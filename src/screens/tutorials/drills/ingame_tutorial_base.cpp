/*
 * Carries one drill from its set-up to its clearing. Run covers the pitch, sets up an attempt,
 * uncovers it and hands over to the drill's own RunNow, which asks for further attempts with
 * ResetWithFadeAsync. SetupNext and Cleanup are the two halves of an attempt: what one brings on,
 * in ball_ and onPitch_, the other takes away. Beside RunNow, a second flow in helping_ explains
 * the drill again to a player who makes no progress.
 */
#include "screens/tutorials/drills/ingame_tutorial_base.h"

#include "engine/time/clock.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Task;

Task<> IngameTutorialBase::Run(bool isLastStep)
{
    co_await service_.WindowFadeInAsync();
    SetupNext();
    co_await service_.WindowFadeOutAsync();
    if (Settings().ShowPopupOnStart) co_await Explain();
    {
        Engine::Subscriptions running;
        // The first call starts the help timer for the first step too; later calls come with
        // completed steps. The subscription ends with this block, before helping_ does, so that no
        // late step can start the timer again.
        completedSteps_.Subscribe({running, this, &IngameTutorialBase::AwaitNextStep}, withCall);
        co_await RunNow();
    }
    helping_.End();
    if (!isLastStep) co_await Leave();
}

Task<> IngameTutorialBase::Leave()
{
    // Needed although Run ends it too: after an error in RunNow, Run never gets that far, and help
    // would appear over a cleared pitch.
    helping_.End();
    co_await service_.WindowFadeInAsync();
    co_await service_.HideInfoWindowAsync();
    Cleanup();
}

Task<> IngameTutorialBase::ResetWithFadeAsync()
{
    co_await service_.WindowFadeInAsync();
    Cleanup();
    SetupNext();
    co_await service_.WindowFadeOutAsync();
}

void IngameTutorialBase::SetupNext()
{
    // Moves on to the next set of places with each attempt: two sets are used in the order 0, 1,
    // 0. The ball is made and the pitch enabled before Setup, so a drill can rely on both there.
    auto& poses = pitch_.TakePoses();
    ball_ = match_.balls.CreateBall(poses.Ball->GetTransform().Position());
    pitch_.SetBall(ball_);
    pitch_.SetEnabled(true);
    Setup(poses);
}

void IngameTutorialBase::Cleanup()
{
    // The list is emptied before the loop starts, so a repeated Cleanup touches no figure twice
    // and the next attempt collects its figures afresh.
    for (auto* figure : std::exchange(onPitch_, {})) {
        figure->SetEnable(false);
        match_.minds.GetAi(*figure).SetDefaultAi();
    }
    if (ball_) match_.balls.DestroyBall(*ball_);
    match_.kicks.ClearPasses();
    pitch_.SetEnabled(false);
}

void IngameTutorialBase::BringOn(Figure& figure, const Engine::Object& place)
{
    auto forward = place.GetTransform().Forward();
    figure.Reset();
    figure.SetPose({place.GetTransform().Position(), forward});
    figure.InputController().SetDirection(forward);  // a mere tap then kicks this way, wherever the figure ran before
    figure.InputController().SetDirection({});
    figure.OverrideMaxVigorDuration(Settings().MaxCharacterVigor);
    figure.SetEnable(true);
    // Cleanup switches off, and Explain holds still, just the figures in this list, so bring
    // figures on through here.
    onPitch_.push_back(&figure);
}

void IngameTutorialBase::BringOnDriven(Figure& figure, const Engine::Object& place)
{
    BringOn(figure, place);
    auto& mind = match_.minds.GetAi(figure);
    mind.ReplaceAi(Settings().TreeSetup, mind.DefaultConfig());
}

IngameCharacterFacade& IngameTutorialBase::FindOther(TeamId team) const
{
    for (auto* member : match_.teams.GetTeam(team).Members())
        if (member != &hero_ && !member->IsGoalie()) return *member;
    // Thrown during a set-up, this ends Run with an error, and the runner goes on to the next
    // drill.
    throw std::out_of_range("nobody is there for this drill");
}

Task<> IngameTutorialBase::Explain()
{
    // Works on a copy of the list, so the same figures are unlocked when the window has closed,
    // even if onPitch_ has changed by then.
    StandStill everybody(onPitch_);
    co_await service_.ShowAnimationInfoWindowAsync(Settings());
}

void IngameTutorialBase::AwaitNextStep(const int&)
{
    if (Settings().ShowPopupAfterTime) helping_.Start(this, &IngameTutorialBase::HelpAfterTime);
}

Task<> IngameTutorialBase::HelpAfterTime()
{
    constexpr float longestRun = 5;  // seconds; players who never lift their finger need the help most
    constexpr float moment = 0.25f;  // seconds of play: nothing is explained during a pause
    co_await WaitForPlay(Settings().PopUpDelayTime);
    auto isSteering = [this] { return match_.input.IsTouched() && match_.input.Direction() != Engine::Vector3(0); };
    // Every round adds to waited, whatever caused it. A player who keeps steering is interrupted
    // after 20 rounds of 0.25 seconds, but a rolling or absent ball puts the help off without
    // limit.
    for (float waited = 0; IsBallOnItsWay() || (isSteering() && waited < longestRun); waited += moment)
        co_await WaitForPlay(moment);  // it may become a goal
    co_await Explain();
}

Task<> IngameTutorialBase::WaitForPlay(float seconds)
{
    for (; seconds > 0; seconds -= Engine::Clock::Current().Delta()) co_await Engine::NextFrame{};
}

Task<bool> IngameTutorialBase::WaitInPlay(std::function<bool()> condition)
{
    constexpr float patience = 2;  // seconds
    // The ball must stay out of reach for two seconds on end: 1.5 seconds followed by a bounce
    // back count as nothing. The condition is checked first, so a goal within that time still
    // succeeds.
    for (float outOfReach = 0; outOfReach < patience; co_await Engine::NextFrame{}) {
        if (condition()) co_return true;
        outOfReach = IsBallOutOfReach() ? outOfReach + Engine::Clock::Current().Delta() : 0;
    }
    co_return false;
}

Task<bool> IngameTutorialBase::WaitForGoal()
{
    Engine::Subscriptions watching;
    bool isScored = false;
    auto& goal = match_.goals.GetGoalForTeam(TeamId::TeamB);
    goal.OnGoalScored().Subscribe({watching, [&isScored](const IngameGoalScoreData&) { isScored = true; }});
    co_return co_await WaitInPlay([&isScored] { return isScored; });
}

// In a goal, or too deep in the safe zone in front of one: the hero has to stay outside and only reaches over its edge.
bool IngameTutorialBase::IsBallOutOfReach() const
{
    constexpr float reach = 0.45f;  // metres
    if (!ball_) return true;
    if (ball_->HasOwner().Value()) return false;
    auto place = Physics::OnGround(ball_->Position());
    float length = std::abs(place.y);
    if (length > match_.pitch.GetMax().y) return true;
    // Looks from the middle line straight towards the ball, no further than the ball itself, so a
    // zone is found only if it begins before the ball.
    auto zone = match_.pitch.Ground().Cast({place.x, 0}, {0, place.y < 0 ? -1 : 1}, length, Physics::Layer::SafeZones);
    // The distance is negative inside the zone: 0.3 metres deep gives -0.3 and can still be
    // reached, 0.6 metres deep gives -0.6 and cannot.
    return zone && Physics::DistanceTo(zone->body.GetShape(), zone->body.GetPlace(), place).length < -reach;
}

// Also true between two attempts, when there is no ball.
bool IngameTutorialBase::IsBallOnItsWay() const { return !ball_ || IsRolling(*ball_); }

// Callers fill in what is special about the goal, such as its shot type; teams, goal type, actor
// and goal are overwritten here.
Task<> IngameTutorialBase::Celebrate(GoalData goal)
{
    goal.ScoreTeam = TeamId::TeamA;
    goal.DamageTeam = TeamId::TeamB;
    goal.GoalType = GoalType::DefaultGoal;
    goal.ActorId = hero_.ActorId();
    goal.GoalId = match_.goals.GetGoalForTeam(TeamId::TeamB).GoalId();
    match_.goalEffects.PlayGoalEffects(goal, false);
    co_await match_.screens.ShowGoal(goal, 0, {});
    // Removed while the goal screen is up, before HideGoal shows the pitch again.
    if (ball_) match_.balls.DestroyBall(*ball_);
    co_await match_.screens.HideGoal({});
}

}  // namespace Tarnwick::Pellaro::Ingame

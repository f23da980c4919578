/*
 * Carries out the calls on a figure that involve several of its parts. The model and the view are
 * held directly, the other parts lazily, because some of them, such as IngameCharacterKickTarget,
 * ask for this facade themselves. New create data, disabling and Reset all go through ComeToRest,
 * so whatever a figure can newly be busy with has to be ended there.
 */
#include "match/character/ingame_character_facade.h"

#include "match/character/goalkeeper/ingame_goalie_character_facade.h"
#include "match/character/running/actor_path_run_system.h"
#include "match/kicks/character/character_kicks.h"
#include "match/records/lock_keys.h"
#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::Ingame {

IngameCharacterFacade::IngameCharacterFacade(IngameCharacterModel& model, IngameCharacterView& view, MatchSteps& steps,
                                             Engine::Lazy<IngameCharacterControlService> control, Engine::Lazy<ActorBallService> ball,
                                             Engine::Lazy<ActorStatsService> stats, Engine::Lazy<ActorMoveService> move,
                                             Engine::Lazy<ActorPathRunSystem> pathRun, Engine::Lazy<CharacterKicks> kicks,
                                             Engine::Lazy<IngameCharacterKickTarget> myTarget,
                                             Engine::Lazy<IngameGoalieCharacterFacade> goalie)
    : model_(model),
      view_(view),
      steps_(steps),
      control_(control),
      ball_(ball),
      stats_(stats),
      move_(move),
      pathRun_(pathRun),
      kicks_(kicks),
      myTarget_(myTarget),
      goalie_(goalie)
{
    view.Body().SetOwner(*this);
}

bool IngameCharacterFacade::HasIngameFlowLock() const
{
    // One matching key is enough. Locks with other keys don't count, so a figure can be locked
    // while this returns false.
    return std::ranges::any_of(model_.Locks,
                               [](auto& key) { return std::ranges::find(IngameFlowLockKeys, key) != IngameFlowLockKeys.end(); });
}

std::optional<Engine::Vector3> IngameCharacterFacade::TryGetPredictedPosition(float distance, const IngameBallFacade& ball,
                                                                              float kickForce) const
{
    auto time = ball.TryGetEstimatedTimeToReachDistance(distance, kickForce);
    if (!time) return std::nullopt;
    // FrameVelocity is metres per step, so dividing by the step's duration gives metres a second.
    // If a step took 0.02 s, 0.1 m per step would be 5 m/s, and a ball arriving in 0.8 s would
    // meet the figure 4 m ahead. This assumes that it keeps its direction and speed.
    return BallCatchingPosition() + FacingDirection() * (FrameVelocity() / MatchSteps::Duration * *time);
}

IngameGoalieCharacterFacade& IngameCharacterFacade::Goalie() const { return *goalie_; }

void IngameCharacterFacade::SetCreateData(const IngameCharacterCreateData& data)
{
    // The old activity ends and the timed lists are emptied before the data changes, so
    // subscribers of CreateData find none of the last match's stuns or move locks.
    ComeToRest();
    model_.Stuns.Clear();
    model_.MoveLocks.Clear();
    model_.InvincibilityData.Clear();
    model_.SetCreateData(data);
}

void IngameCharacterFacade::SetEnable(bool isEnabled)
{
    model_.IsEnabled = isEnabled;  // first, so that no subscriber can give it anything new while it lets go of everything
    if (!isEnabled) {
        ComeToRest();
        EndControllingBall();
        kicks_->DefineKickTarget(Engine::Vector3(0));
    }
    // Enabling only sets the flag and activates the body; what was dropped on disabling, such as
    // the ball or a path, does not come back.
    view_.Body().SetActive(isEnabled);
}

void IngameCharacterFacade::Reset()
{
    // Rest comes before the pose, or a path or push still under way could carry the figure off its
    // place again.
    ComeToRest();
    SetPose(model_.InitialPose);
}

void IngameCharacterFacade::ComeToRest()
{
    // A pending RunOnPathAsync returns false through this, so its caller must expect that when a
    // figure is reset, disabled or given new data.
    pathRun_->Stop();
    move_->StopMoving();
    model_.PushDataList.clear();
    SetSafely(model_.Tackle.IsTackling, false);
    StopFall();
}

Engine::Task<bool> IngameCharacterFacade::RunOnPathAsync(std::vector<Engine::Vector3> path) { return pathRun_->Run(std::move(path)); }

void IngameCharacterFacade::Push(const ActorPushData& push)
{
    // Goalkeepers have no ActorPushSystem to work off the list, so a push must not get into it.
    if (!Enabled() || IsGoalie()) return;
    // The lock takes the push's own duration: a push of 0.4 s brings a move lock of 0.4 s. Pushes
    // add up in the list, and a new one does not replace those before it.
    AddMoveLock(PushMoveLockId, push.LeftDuration);
    model_.PushDataList.push_back(push);
}

void IngameCharacterFacade::OverrideMaxVigorDuration(float seconds)
{
    // The maximum is set before the observable value, so subscribers of VigorLeft already see the
    // new maximum. The figure starts with full vigor.
    model_.VigorData.MaxVigorDuration = seconds;
    model_.VigorData.VigorLeft.SetValue(seconds);
}

void IngameCharacterFacade::EndControllingBall()
{
    // Cleared before the ball service acts, so whatever reacts to the loss of the ball no longer
    // finds the passer.
    model_.LastPassProviderId = 0;
    ball_->EndControllingBall();
}

void IngameCharacterFacade::ForceDefineKickDirection(Engine::Vector3 direction) { kicks_->DefineKickTarget(direction); }

void IngameCharacterFacade::SetShotOrders(bool isSaveForced, float extraChanceToScore)
{
    model_.IsShotSaveForced = isSaveForced;
    model_.ExtraChanceToScore = extraChanceToScore;
}

void IngameCharacterFacade::SetFallen(bool isFallen)
{
    // The model changes before the body hears of it. The body is told even if the value stays the
    // same, as when a standing figure comes to rest.
    SetSafely(model_.IsFallen, isFallen);
    Engine::Guarded([&] { model_.Body->SetFallen(isFallen); });
}

}  // namespace Tarnwick::Pellaro::Ingame

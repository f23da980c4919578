// The public interface of a figure in a match. It lives as long as the pitch; each match of a cup gives it new create data.
#pragma once
#include "match/character/ingame_character_kick_target.h"
#include "match/character/ingame_character_model.h"
#include "match/character/services/actor_ball_service.h"
#include "match/character/services/actor_stats_service.h"
#include "match/character/services/control_service.h"

namespace Tarnwick::Pellaro::Ingame {

class ActorMoveService;
class ActorPathRunSystem;
class CharacterKicks;
class IngameGoalieCharacterFacade;

class IngameCharacterFacade : public Engine::TaskOwner {
public:
    IngameCharacterFacade(IngameCharacterModel& model, IngameCharacterView& view, MatchSteps& steps,
                          Engine::Lazy<IngameCharacterControlService> control, Engine::Lazy<ActorBallService> ball,
                          Engine::Lazy<ActorStatsService> stats, Engine::Lazy<ActorMoveService> move,
                          Engine::Lazy<ActorPathRunSystem> pathRun, Engine::Lazy<CharacterKicks> kicks,
                          Engine::Lazy<IngameCharacterKickTarget> myTarget, Engine::Lazy<IngameGoalieCharacterFacade> goalie);
    IngameCharacterFacade(const IngameCharacterFacade&) = delete;
    IngameCharacterFacade& operator=(const IngameCharacterFacade&) = delete;

    // Who it is
    Ingame::ActorId ActorId() const { return model_.ActorId(); }
    IReadOnlyObservableProperty<IngameCharacterCreateData>& CreateData() const { return model_.CreateData; }
    const IngameTeamData& TeamData() const { return model_.TeamData(); }
    CharacterPosition PitchPosition() const { return model_.PitchPosition(); }
    bool IsGoalie() const { return model_.CreateData.Value().IsGoalie(); }
    IngameGoalieCharacterFacade& Goalie() const;  // for goalkeepers only
    bool IsMinion() const { return model_.CreateData.Value().IsMinion(); }
    IReadOnlyObservableProperty<bool>& IsHero() const { return model_.IsHero; }
    IReadOnlyObservableProperty<bool>& IsSelected() const { return model_.IsSelected; }
    bool IsLocalHero() const { return model_.IsLocalHero(); }
    bool Enabled() const { return model_.IsEnabled; }
    const CharacterStatisticsData& Statistics() const { return model_.Statistics; }
    Tarnwick::InputController& InputController() const { return model_.InputController; }

    // Where it is and how it runs
    Engine::Vector3 Position() const { return view_.Position(); }
    Engine::Vector3 FacingDirection() const { return view_.FacingDirection(); }
    Engine::Vector3 BallCatchingPosition() const { return view_.BallCatchingPosition(); }
    const Pose& InitialPose() const { return model_.InitialPose; }
    float FrameVelocity() const { return model_.FrameVelocity; }              // metres in a step
    float LastCoveredDistance() const { return model_.LastCoveredDistance; }  // how many of them it really covered
    float MoveDiversity() const { return model_.MoveDiversity; }
    IReadOnlyObservableProperty<bool>& IsMoving() const { return model_.IsMoving; }
    IReadOnlyObservableList<ActorVelocityMultiplierData>& VelocityMultipliers() const { return model_.VelocityMultipliers; }
    float GetMoveVelocity() const { return stats_->GetBaseVelocity(); }  // metres a second

    // What stops it
    IReadOnlyObservableProperty<bool>& IsLocked() const { return model_.IsLocked; }
    bool HasIngameFlowLock() const;  // a kick-off, a goal or the end
    IReadOnlyObservableProperty<bool>& HasStun() const { return model_.HasStun; }
    double GetStunTimeLeft() const { return LongestTimeLeft(model_.Stuns, steps_.Now()); }
    IReadOnlyObservableList<CharacterLockMoveData>& MoveLocks() const { return model_.MoveLocks; }
    double GetMoveLocksLeftDuration() const { return LongestTimeLeft(model_.MoveLocks, steps_.Now()); }
    bool IsInvincibility() const { return model_.IsInvincibility(); }
    bool IsIdle() const { return model_.BusyUntil <= steps_.Now(); }  // a goalkeeper gets up before deciding again

    // Ball and kicks
    IReadOnlyObservableProperty<bool>& HasBall() const { return model_.BallData.HasBall; }
    IngameBallFacade* OwnedBall() const { return model_.BallData.BallFacade.Get(); }  // the last one it held, while that exists
    IReadOnlyObservableProperty<double>& ReceiveBallTime() const { return model_.BallData.BallReceiveTime; }
    bool JustKickBall() const { return model_.BallData.JustKickedBall.Value(); }
    IReadOnlyObservableProperty<const PassData*>& LastReceivedPass() const { return model_.LastReceivedPass; }
    Ingame::ActorId LastPassProviderId() const { return model_.LastPassProviderId; }
    KickTarget& MyTarget() const { return *myTarget_; }                         // where teammates pass to
    KickTarget* CurrentKickTarget() const { return model_.CurrentKickTarget; }  // where it would kick now
    float GetShotRange() const { return stats_->GetShotRange(); }
    float GetJustStatsShotRange() const { return stats_->GetStatsShotRange(); }
    // Where it will meet a ball kicked with this force from this distance; empty if the ball stops first.
    std::optional<Engine::Vector3> TryGetPredictedPosition(float distance, const IngameBallFacade& ball, float kickForce) const;

    // Winning the ball
    IReadOnlyObservableEvent<>& OnSuccessfulTacklePerformed() const { return model_.Tackle.OnSuccessfulTacklePerformed; }
    IReadOnlyObservableProperty<bool>& IsPerformingPress() const { return model_.PressingModel.IsPerformingPress; }
    float GetStandingTackleResistance() const { return stats_->GetStandingTackleResistance(); }
    float GetSlidingTacklePower() const { return stats_->GetSlidingTacklePower(); }
    float GetSlidingTackleResistance() const { return stats_->GetSlidingTackleResistance(); }

    // For its team and the flow of the match
    bool DoesBeginFromCenter = false;
    void SetCreateData(const IngameCharacterCreateData& data);  // for the next match
    void SetCharacterStats(const CharacterStatisticsData& statistics) { model_.Statistics = statistics; }
    void SetEnable(bool isEnabled);
    void SetSelected(bool isSelected) { SetSafely(model_.IsSelected, isSelected); }
    void SetIsHero(bool isHero) { SetSafely(model_.IsHero, isHero); }
    void SetPose(const Pose& pose) { view_.SetPose(pose); }
    void Reset();  // to where it stands at the kick-off
    void Lock(std::string_view key) { control_->Lock(key); }
    void Unlock(std::string_view key) { control_->Unlock(key); }
    Engine::Task<bool> RunOnPathAsync(std::vector<Engine::Vector3> path);  // returns false if anything else ends the run
    void ShowVictory() { model_.Body->ShowVictory(); }
    void SetPressingEnabled(bool isEnabled) { model_.IsPressingEnabled = isEnabled; }
    void OverrideMaxVigorDuration(float seconds);

    // What happens to it
    void AddStun(std::string_view id, double duration, bool isBoosted = false) { control_->AddStun(id, duration, isBoosted); }
    void AddMoveLock(std::string_view id, double duration) { control_->AddMoveLock(id, duration); }
    void SetInvincibility(double duration, std::string_view id) { control_->SetInvincibility(duration, id); }
    void TakeControlOverBall(IngameBallFacade& ball) { ball_->TakeControlOverBall(ball); }
    void EndControllingBall();
    void Push(const ActorPushData& push);  // ignored by goalkeepers
    void DoFall() { SetFallen(true); }
    void StopFall() { SetFallen(false); }

    // For the computer when it steers the figure, in addition to its input
    void SetFocusTarget(IngameBallFacade* ball) { model_.FocusTarget = ball; }
    void ForceFacingDirection(Engine::Vector3 direction) { view_.SetFacingDirection(direction); }
    void ForceLookDirection(Engine::Vector3 direction) { model_.LookDirection = direction; }
    void ForceDefineKickDirection(Engine::Vector3 direction);
    void SetPassAccuracy(float accuracy) { model_.PassAccuracy = accuracy; }  // 1: exact
    void SetShotOrders(bool isSaveForced, float extraChanceToScore);          // for its next shot

    // For whatever shows it; null: nothing does any more
    void SetBody(ICharacterBody* body) { model_.Body = body ? body : &noCharacterBody; }
    void SetShotStage(IShotStage* stage) { model_.ShotStage = stage ? stage : &noShotStage; }
    const IngameCharacterModel& Model() const { return model_; }

private:
    void ComeToRest();  // whatever it was doing
    void SetFallen(bool isFallen);

    IngameCharacterModel& model_;
    IngameCharacterView& view_;
    MatchSteps& steps_;
    Engine::Lazy<IngameCharacterControlService> control_;
    Engine::Lazy<ActorBallService> ball_;
    Engine::Lazy<ActorStatsService> stats_;
    Engine::Lazy<ActorMoveService> move_;
    Engine::Lazy<ActorPathRunSystem> pathRun_;
    Engine::Lazy<CharacterKicks> kicks_;
    Engine::Lazy<IngameCharacterKickTarget> myTarget_;
    Engine::Lazy<IngameGoalieCharacterFacade> goalie_;
};

}  // namespace Tarnwick::Pellaro::Ingame

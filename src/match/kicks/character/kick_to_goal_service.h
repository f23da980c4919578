/*
 * Declares the kick for goal targets, which ends in a shot some time after PerformKick has been
 * called. The aiming test and the shot both use Goal(), so they mean the same goal. ChooseType
 * settles the type, and MakeShot and GetDamage then take it as given.
 */
#pragma once
#include "match/character/ingame_character_view.h"
#include "match/character/services/actor_stats_service.h"
#include "match/kicks/character/kick_service.h"
#include "match/kicks/kick_facade.h"
#include "match/kicks/super_shot/super_shots_facade.h"
#include "match/pitch/goals/ingame_goals_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// Shots. They fly to the goal's moving target, whichever of its targets the figure aims at; super shots fly to the middle of the goal.
class IngameCharacterKickToGoalService : public IngameCharacterKickServiceBase<IngameGoalKickTarget>, public Engine::TaskOwner {
public:
    IngameCharacterKickToGoalService(IngameCharacterModel& model, IngameCharacterView& view, ActorStatsService& stats,
                                     const AthleteSharedSettings& settings, KickFacade& kicks, IngameGoalsFacade& goals,
                                     SuperShotsFacade& superShots, IngameBoostsFacade& boosts, MatchTeams& teams, MatchSteps& steps,
                                     const CurrentMatch& match);

    bool IsTargetValid(const KickTarget* target, Engine::Vector3 from, Engine::Vector3 direction) const override;
    // Nobody waits for the task, so callers cannot tell from the return whether the ball has been
    // shot.
    void PerformKick() override { Shoot(model_.BallData.BallFacade).Forget(); }

private:
    // Takes the handle by value: it has to last through the wait and show whether the ball still
    // exists.
    Engine::Task<> Shoot(Engine::Handle<IngameBallFacade> ball);
    void PullOffTheLine(IngameBallFacade& ball) const;
    ShotData MakeShot(IngameBallFacade& ball, ShotType type) const;
    ShotType ChooseType() const;
    bool ShouldBeCritical() const;
    int GetDamage(ShotType type) const;
    // Looked up through the opponents' team at each call rather than stored.
    IngameGoalFacade& Goal() const { return goals_.GetGoalForTeam(teams_.Opponent(model_.TeamData().ID).data.ID); }

    IngameCharacterModel& model_;
    IngameCharacterView& view_;
    ActorStatsService& stats_;
    // The whole settings, not just the kick part, since weak shots need the vigor settings.
    const AthleteSharedSettings& settings_;
    KickFacade& kicks_;
    IngameGoalsFacade& goals_;
    SuperShotsFacade& superShots_;
    IngameBoostsFacade& boosts_;
    MatchTeams& teams_;
    // Supplies the random number for critical shots.
    MatchSteps& steps_;
    const CurrentMatch& match_;
};

}  // namespace Tarnwick::Pellaro::Ingame

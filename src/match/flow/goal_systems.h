/*
 * Two systems that decide what counts as a goal and what it costs. One steps with the match rules
 * and, while the game is in progress, fires a score on a team's goal once the main ball is beyond
 * the pitch. The other subscribes to the scores of all goals, takes the damage from the conceding
 * team and starts the goal flow, so both ways of scoring share one path.
 */
#pragma once
#include "match/character/boosts/ingame_boosts_facade.h"
#include "match/flow/match_flow_service.h"
#include "match/kicks/kick_facade.h"
#include "match/pitch/goals/ingame_goals_facade.h"

#include <glm/common.hpp>

namespace Tarnwick::Pellaro::Ingame {

// Handles goals: each takes health from the team that conceded it.
class MatchObserveScoredGoalsSystem : public Engine::IInitializable {
public:
    MatchObserveScoredGoalsSystem(IngameMatchModel& model, MatchFlowService& flows, MatchTeams& teams, const IngameBoostsFacade& boosts,
                                  IngameGoalsFacade& goals, BallsFacade& balls, const KickFacade& kicks, MatchSteps& steps);
    void Initialize() override;

private:
    void Handle(const IngameGoalScoreData& score);
    void Ignore(const IngameGoalScoreData& score);
    // Reads the current health, so it must be called before the damage is applied.
    int GetDealtDamage(TeamId scoring, TeamId conceding, int damage);
    const IngameCharacterFacade* FindScorer(ActorId actor) const;
    // Expects that the goal is not yet in the team's list and that the last scoring time is still
    // that of the goal before.
    GoalType GetGoalType(TeamId scoring, const IngameCharacterFacade* scorer) const;
    int CountPassesBeforeGoal(TeamId team) const;

    IngameMatchModel& model_;
    MatchFlowService& flows_;
    MatchTeams& teams_;
    const IngameBoostsFacade& boosts_;
    IngameGoalsFacade& goals_;
    BallsFacade& balls_;
    const KickFacade& kicks_;
    MatchSteps& steps_;
};

// A ball that has left the field is a goal against the team on whose half it was.
class MatchObserveBallOutOfFieldSystem : public Engine::IInitializable {
public:
    MatchObserveBallOutOfFieldSystem(const IngameMatchModel& model, IngameGoalsFacade& goals, const BallsFacade& balls,
                                     const PitchFacade& pitch, MatchSteps& steps)
        : model_(model),
          goals_(goals),
          balls_(balls),
          pitch_(pitch),
          steps_(steps)
    {
    }
    void Initialize() override { steps_.Join(MatchPhase::Rules, {this, &MatchObserveBallOutOfFieldSystem::Step}); }

private:
    static constexpr float margin = 0.75f;  // metres; a ball in a net is still inside

    void Step(float)
    {
        auto* ball = model_.IsGameInProgress.Value() ? balls_.TryGetMainBall() : nullptr;
        if (!ball) return;
        auto position = ball->Position(), beyond = glm::abs(position - pitch_.GetCenterPosition());
        // The pitch size is flat, so its y is the length along the world's z, and height plays no
        // part. A length of 40 gives 20.75 metres from the centre to either end.
        auto half = pitch_.GetSize() / 2.0f + margin;
        if (beyond.x <= half.x && beyond.z <= half.y) return;
        // Negative z is the half of TeamA, which then concedes; a ball that left at exactly 0
        // counts against TeamB.
        goals_.GetGoalForTeam(position.z < 0 ? TeamId::TeamA : TeamId::TeamB).FireGoalScored(*ball, ShotType::Default);
    }

    const IngameMatchModel& model_;
    IngameGoalsFacade& goals_;
    const BallsFacade& balls_;
    const PitchFacade& pitch_;
    MatchSteps& steps_;
};

}  // namespace Tarnwick::Pellaro::Ingame

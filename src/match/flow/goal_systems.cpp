/*
 * Turns a ball in a goal into damage, a goal record and the flow that follows. The goal's owner
 * concedes and the other team scores, whoever kicked the ball. The kind of goal and the damage are
 * worked out from the state before the goal, then health, goal list and scoring time are updated,
 * and only then are listeners told and the flow started. Goals outside of play get just an effect.
 */
#include "match/flow/goal_systems.h"

#include "framework/log/log.h"

namespace Tarnwick::Pellaro::Ingame {

using Halvene::Log;

namespace {
constexpr double soloGoalDuration = 6;  // seconds with the ball
constexpr int teamGoalPasses = 4;
}  // namespace

MatchObserveScoredGoalsSystem::MatchObserveScoredGoalsSystem(IngameMatchModel& model, MatchFlowService& flows, MatchTeams& teams,
                                                             const IngameBoostsFacade& boosts, IngameGoalsFacade& goals, BallsFacade& balls,
                                                             const KickFacade& kicks, MatchSteps& steps)
    : model_(model),
      flows_(flows),
      teams_(teams),
      boosts_(boosts),
      goals_(goals),
      balls_(balls),
      kicks_(kicks),
      steps_(steps)
{
}

void MatchObserveScoredGoalsSystem::Initialize()
{
    for (auto& goal : goals_.AllGoals()) goal.OnGoalScored().Subscribe({this, &MatchObserveScoredGoalsSystem::Handle});
}

void MatchObserveScoredGoalsSystem::Handle(const IngameGoalScoreData& score)
{
    if (!model_.IsGameInProgress.Value()) return Ignore(score);
    auto& conceding = model_.Get(goals_.GetGoal(score.GoalId)->TeamId());
    auto& scoring = model_.Opponent(conceding.ID);
    auto ball = score.Ball;
    auto* scorer = FindScorer(ball ? ball->LastKickingCharacterId() : 0);

    // Built before anything changes: the goal type counts the goals stored so far and the passes
    // since the previous goal, and the damage depends on the health still left.
    GoalData goal{.ScoreTeam = scoring.ID,
                  .DamageTeam = conceding.ID,
                  .ShotType = score.ShotType,
                  .GoalType = GetGoalType(scoring.ID, scorer),
                  .ActorId = ball ? ball->LastKickingCharacterId() : 0,
                  .Damage = {score.Damage, GetDealtDamage(scoring.ID, conceding.ID, score.Damage)},
                  .GoalId = score.GoalId,
                  .ScoreMatchTime = model_.TotalTimePassed.Value()};
    conceding.Health.ApplyDamage(goal.Damage.DealtDamage);
    // Has to come after the damage, or the deciding goal would not count as a knockout.
    goal.IsKo = model_.IsAnybodyKnockedOut();
    scoring.GoalsData.push_back(goal);
    model_.LastScoringTime = steps_.Now();
    model_.Fire(model_.OnScored, scoring.ID);
    model_.Fire(model_.OnNewGoalData, goal);

    if (ball) ball->RollOut();
    flows_.DoGoalFlow(goal);
}

void MatchObserveScoredGoalsSystem::Ignore(const IngameGoalScoreData& score)
{
    Log::Warning("goal scored but ignored since the game is finished");
    auto ball = score.Ball;
    if (!ball) return;
    // The teams are fixed here whichever goal was hit, as this only feeds the effect; no health or
    // goal list changes.
    ball->DoGoalEffect({.ScoreTeam = TeamId::TeamA,
                        .DamageTeam = TeamId::TeamB,
                        .ShotType = ShotType::Default,
                        .GoalType = GoalType::DefaultGoal,
                        .Damage = {ball->CurrentDamage(), ball->CurrentDamage()}});
    if (ball) balls_.DestroyBall(*ball);
}

int MatchObserveScoredGoalsSystem::GetDealtDamage(TeamId scoring, TeamId conceding, int damage)
{
    auto* blessing = boosts_.FindBoost(conceding, BoostType::GoalLostBless);
    // The blessing of the conceding team goes first: when it takes effect, the goal costs nothing,
    // even if the scorers have a finishing bonus.
    if (blessing && steps_.Random().Value() < blessing->ValueOne) return 0;
    auto& health = model_.Get(conceding).Health;
    int rest = health.CurrentHealth().Value() - damage;
    auto* finishing = boosts_.FindBoost(scoring, BoostType::FinishingBonus);
    if (!finishing || rest < 1) return damage;
    float share = static_cast<float>(rest) / static_cast<float>(health.MaxHealth().Value());
    // The bonus finishes off a team that would be left with too small a share of its maximum. With
    // 30 of 100 health, 20 damage and a threshold of 0.15, 10 would remain; that is a share of
    // 0.1, so all 30 are taken.
    return share <= finishing->ValueOne ? health.CurrentHealth().Value() : damage;
}

// If nobody kicked the ball, the player's hero is the scorer.
const IngameCharacterFacade* MatchObserveScoredGoalsSystem::FindScorer(ActorId actor) const
{
    for (auto& team : teams_)
        for (auto* member : team.members)
            if (member->ActorId() == actor) return member;
    // An id of 0 is the ordinary case of a ball nobody kicked, so only other ids are logged.
    if (actor != 0) Log::ErrorFormat("Failed to find actor with id {0}. Returning local hero as a safety.", actor);
    return teams_.Get(TeamId::TeamA).hero;
}

GoalType MatchObserveScoredGoalsSystem::GetGoalType(TeamId scoring, const IngameCharacterFacade* scorer) const
{
    // Own goals stop here, since their scorer belongs to the conceding team.
    if (!scorer || scorer->TeamData().ID != scoring) return GoalType::DefaultGoal;
    auto goals = model_.Get(scoring).GoalsData.size() + 1;
    // Counts the goals of the whole team, not of one scorer, so its third, sixth and ninth
    // qualify. This goal is not stored yet, hence the 1 added above.
    if (scoring == TeamId::TeamA && goals % 3 == 0) return GoalType::Hattrick;
    double played = model_.TotalTimePassed.Value() - model_.LastKickOffTime;  // the scorer may have got the ball long before the kick-off
    // With the ball received 9 seconds ago but the kick-off 4 seconds ago, 4 counts and this is no
    // solo goal.
    if (std::min(steps_.Now() - scorer->ReceiveBallTime().Value(), played) > soloGoalDuration) return GoalType::SoloGoal;
    return CountPassesBeforeGoal(scoring) >= teamGoalPasses ? GoalType::TeamGoal : GoalType::DefaultGoal;
}

// Completed passes in a row since the last goal of either team.
int MatchObserveScoredGoalsSystem::CountPassesBeforeGoal(TeamId team) const
{
    int count = 0;
    auto& passes = kicks_.SucceedPasses().List();
    // Goes back from the newest pass and stops at the first that breaks the row: after passes by
    // A, B, A and A, team A has 2.
    for (auto pass = passes.rbegin(); pass != passes.rend(); ++pass, ++count)
        if ((*pass)->KickTeamId != team || (*pass)->CreateTime < model_.LastScoringTime) break;
    return count;
}

}  // namespace Tarnwick::Pellaro::Ingame

/*
 * Derives the result from the model each time it is asked and stores nothing, so the answer can
 * change as long as health and clock do. GetResult compares the health of both teams,
 * CanStartExtraTime builds on it, and GetMatchResult adds the lead and the player's statistics.
 */
#include "match/flow/match_result_service.h"

#include "framework/log/log.h"

#include <cmath>

namespace Tarnwick::Pellaro::Ingame {

namespace {
float GetPercent(const IngameTeamHealthData& health)
{
    auto most = static_cast<float>(health.MaxHealth().Value());
    // A maximum of 0 gives 0 percent instead of a division by zero.
    return most > 0 ? static_cast<float>(health.CurrentHealth().Value()) / most * 100 : 0;
}
}  // namespace

MatchResultData MatchResultService::GetMatchResult()
{
    return {match_.roundIndex, GetResult(), model_.IsAnybodyKnockedOut(), GetMatchDiff(), GetDetails()};
}

bool MatchResultService::CanStartExtraTime()
{
    // Extra time is not on offer at tournament index 0, nor twice in a match. A walkover is ruled
    // out below, where only a loss or a draw passes.
    if (model_.IsGameFinished.Value() || model_.IsExtraTimeStarted.Value() || match_.tournamentIndex < 1) return false;
    auto result = GetResult();
    return result == MatchResult::Lose || result == MatchResult::Draw;
}

MatchResult MatchResultService::GetResult()
{
    // Comes first, since ForceMatchOver also damages the losing team, and comparing health would
    // hide the walkover.
    if (model_.IsWalkover) return MatchResult::Walkover;
    int player = model_.Get(TeamId::TeamA).Health.CurrentHealth().Value();
    int opponent = model_.Get(TeamId::TeamB).Health.CurrentHealth().Value();
    return player > opponent ? MatchResult::Win : player < opponent ? MatchResult::Lose : MatchResult::Draw;
}

int MatchResultService::GetMatchDiff()
{
    float player = GetPercent(model_.Get(TeamId::TeamA).Health), opponent = GetPercent(model_.Get(TeamId::TeamB).Health);
    float time = model_.TotalTimePassed.Value();
    // With 80% against 50% after 120 seconds, 30 / 120 * 10 gives 2.5, which the default rounding
    // to even turns into 2. It is negative when the player is behind, and 0 before any time has
    // passed.
    int difference = time > 0 ? static_cast<int>(std::nearbyint((player - opponent) / time * 10)) : 0;
    Halvene::Log::InfoFormat("our magic value for bot's = {0} (player hp % = {1}, opp hp % = {2}, with time {3}", difference, player,
                             opponent, time);
    return difference;
}

MatchDetailedResults MatchResultService::GetDetails()
{
    auto& goals = model_.Get(TeamId::TeamA).GoalsData;
    // Goals of types not asked for here still count in ScoredGoals.
    auto count = [&](GoalType type) { return static_cast<int>(std::ranges::count(goals, type, &GoalData::GoalType)); };
    auto& stats = model_.IngameStats;
    return {.TeamGoalScored = count(GoalType::TeamGoal),
            .HattrickScored = count(GoalType::Hattrick),
            .Assists = count(GoalType::Assists),
            .WallPasses = stats.CompletedWallPasses.CountOf(TeamId::TeamA),
            .Passes = stats.CompletedPasses.CountOf(TeamId::TeamA),
            .KickOuts = stats.KickOuts.CountOf(TeamId::TeamA),
            .ShotAttempts = stats.CompletedShots.CountOf(TeamId::TeamA),
            .SoloGoalsScored = count(GoalType::SoloGoal),
            .MatchDuration = model_.TotalTimePassed.Value(),
            .Ko = model_.IsAnybodyKnockedOut(),
            .ScoredGoals = static_cast<int>(goals.size()),
            .LostGoals = static_cast<int>(model_.Get(TeamId::TeamB).GoalsData.size())};
}

}  // namespace Tarnwick::Pellaro::Ingame

// Backend functions of the match.
#pragma once
#include "data/records/general/request_parameters.h"
#include "data/records/league/league_messages.h"
#include "data/records/match/match_result.h"

namespace Tarnwick::BackendModel::Match {

namespace MatchConstants {
inline constexpr char HandleResultMethodName[] = "MatchHandleResult";
inline constexpr char StartExtraTimeMethodName[] = "MatchStartExtraTime";
}  // namespace MatchConstants

// The counters start at 0 and are filled in one by one. A new member also has to be added to the
// FIELDS list below, which is written by hand.
struct MatchDetailedResults {
    int TeamGoalScored = 0;
    int HattrickScored = 0;
    int Assists = 0;
    int WallPasses = 0;
    int Passes = 0;
    int KickOuts = 0;
    int ShotAttempts = 0;
    int HeroGoals = 0;
    int SoloGoalsScored = 0;
    float MatchDuration = 0;  // seconds
    bool Ko = false;
    int ScoredGoals = 0;
    int LostGoals = 0;
    FIELDS(MatchDetailedResults, TeamGoalScored, HattrickScored, Assists, WallPasses, Passes, KickOuts, ShotAttempts, HeroGoals,
           SoloGoalsScored, MatchDuration, Ko, ScoredGoals, LostGoals)
};

struct HandleResultParameters : RequestParameters {
    int TournamentRoundIndex = 0;
    // The type is qualified because the member has the same name: inside this struct, plain
    // MatchResult means the field. The default is None, the enumerator with the value 0.
    BackendModel::MatchResult MatchResult{};
    int MatchDiff = 0;  // how strong the result was, from both teams' health and the time played
    MatchDetailedResults Details;

    // Has to be declared, because the constructor below would otherwise suppress it and an empty
    // request could not be created and then filled.
    HandleResultParameters() = default;
    HandleResultParameters(int roundIndex, BackendModel::MatchResult result, int diff, const MatchDetailedResults& details)
        : TournamentRoundIndex(roundIndex),
          MatchResult(result),
          MatchDiff(diff),
          Details(details)
    {
    }
    FIELDS_OF(RequestParameters, HandleResultParameters, TournamentRoundIndex, MatchResult, MatchDiff, Details)
};
struct HandleResultResponse {
    // Null until the rewards are assigned, unlike the two optionals below.
    std::shared_ptr<Rewards::AllRewardsData> ProvidedAllRewards;
    // Both optionals start out present with default contents. If the match has no league status or
    // no league result to report, reset the one concerned, or the receiver sees a default record
    // as if it were real.
    std::optional<League::LeagueStatusData> StatusData{std::in_place};
    std::optional<League::LeagueResultData> ResultData{std::in_place};
    FIELDS(HandleResultResponse, ProvidedAllRewards, StatusData, ResultData)
};

}  // namespace Tarnwick::BackendModel::Match

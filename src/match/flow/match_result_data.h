#pragma once
#include "data/records/match/match_messages.h"

namespace Tarnwick::Pellaro::Ingame {

using BackendModel::MatchResult;
using BackendModel::Match::MatchDetailedResults;

// How a match stands, or has ended, from the player's point of view.
struct MatchResultData {
    int TournamentRoundIndex = 0;
    MatchResult Result = MatchResult::None;
    bool Ko = false;
    int MatchDiff = 0;  // the player's lead in health: percentage points per 10 seconds played
    MatchDetailedResults Details;

    BackendModel::Match::HandleResultParameters ToParameters() const { return {TournamentRoundIndex, Result, MatchDiff, Details}; }
};

}  // namespace Tarnwick::Pellaro::Ingame

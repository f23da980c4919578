#pragma once
#include "data/records/match/match_messages.h"

namespace Tarnwick::Pellaro::Ingame {

using BackendModel::MatchResult;
using BackendModel::Match::MatchDetailedResults;

// How a match stands, or has ended, for the player.
struct MatchResultData {
    int TournamentRoundIndex = 0;
    MatchResult Result = MatchResult::None;
    bool Ko = false;
    int MatchDiff = 0;  // the lead in health, the greater the sooner it was reached
    MatchDetailedResults Details;

    BackendModel::Match::HandleResultParameters ToParameters() const { return {TournamentRoundIndex, Result, MatchDiff, Details}; }
};

}  // namespace Tarnwick::Pellaro::Ingame

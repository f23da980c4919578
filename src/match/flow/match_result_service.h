#pragma once
#include "match/flow/ingame_match_model.h"
#include "match/flow/match_result_data.h"
#include "match/records/current_match.h"

namespace Tarnwick::Pellaro::Ingame {

// Works out who has won, how clearly, and whether extra time could still change that.
class MatchResultService {
public:
    MatchResultService(IngameMatchModel& model, const CurrentMatch& match) : model_(model), match_(match) {}

    MatchResultData GetMatchResult();
    bool CanStartExtraTime();

private:
    MatchResult GetResult();
    int GetMatchDiff();
    MatchDetailedResults GetDetails();

    IngameMatchModel& model_;
    const CurrentMatch& match_;
};

}  // namespace Tarnwick::Pellaro::Ingame

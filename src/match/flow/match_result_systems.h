// What follows from the end of a match: first the player is rewarded, then the cup may be over.
#pragma once
#include "match/flow/match_result_service.h"
#include "meta/match/match_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class MatchProvideArenaRewardsSystem : public Engine::IInitializable {
public:
    MatchProvideArenaRewardsSystem(IngameMatchModel& match, MatchResultService& results, Engine::Optional<Match::MatchFacade> matches)
        : match_(match),
          results_(results),
          matches_(matches)
    {
    }
    void Initialize() override { match_.IsGameFinished.Subscribe({this, &MatchProvideArenaRewardsSystem::Follow}); }

private:
    void Follow(const bool& isFinished)
    {
        if (isFinished && matches_) matches_->HandleMatchResultAsync(results_.GetMatchResult().ToParameters()).Forget();
    }

    IngameMatchModel& match_;
    MatchResultService& results_;
    Engine::Optional<Match::MatchFacade> matches_;  // empty in matches without the player's data
};

// Ends the cup, unless the player has won a round before the final: that leads to the next one.
class MatchObserveTournamentEndSystem : public Engine::IInitializable {
public:
    MatchObserveTournamentEndSystem(IngameMatchModel& match, MatchResultService& results, Tournament::IIngameTournament& tournament)
        : match_(match),
          results_(results),
          tournament_(tournament)
    {
    }
    void Initialize() override { match_.IsGameFinished.Subscribe({this, &MatchObserveTournamentEndSystem::Follow}); }

private:
    void Follow(const bool& isFinished)
    {
        if (isFinished && (tournament_.IsCurrentRoundFinal() || results_.GetMatchResult().Result != MatchResult::Win))
            tournament_.FinishTournament();
    }

    IngameMatchModel& match_;
    MatchResultService& results_;
    Tournament::IIngameTournament& tournament_;
};

}  // namespace Tarnwick::Pellaro::Ingame

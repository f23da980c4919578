// What follows from the end of a match: first the rules pay for it, then its cup may be over.
#pragma once
#include "match/flow/ingame_match_facade.h"
#include "meta/match/match_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class MatchProvideArenaRewardsSystem : public Engine::IInitializable {
public:
    MatchProvideArenaRewardsSystem(const IngameMatchFacade& rules, Engine::Optional<Match::MatchFacade> matches)
        : rules_(rules),
          matches_(matches)
    {
    }
    void Initialize() override { rules_.IsGameFinished().Subscribe({this, &MatchProvideArenaRewardsSystem::Follow}); }

private:
    void Follow(const bool& isFinished)
    {
        if (isFinished && matches_) matches_->HandleMatchResultAsync(rules_.GetMatchResult().ToParameters()).Forget();
    }

    const IngameMatchFacade& rules_;
    Engine::Optional<Match::MatchFacade> matches_;  // none for matches without a player's things
};

// A won round that is not the final one leads to the next instead.
class MatchObserveTournamentEndSystem : public Engine::IInitializable {
public:
    MatchObserveTournamentEndSystem(const IngameMatchFacade& rules, Tournament::IIngameTournament& tournament)
        : rules_(rules),
          tournament_(tournament)
    {
    }
    void Initialize() override { rules_.IsGameFinished().Subscribe({this, &MatchObserveTournamentEndSystem::Follow}); }

private:
    void Follow(const bool& isFinished)
    {
        if (isFinished && (rules_.GetMatchResult().Result != MatchResult::Win || tournament_.IsCurrentRoundFinal()))
            tournament_.FinishTournament();
    }

    const IngameMatchFacade& rules_;
    Tournament::IIngameTournament& tournament_;
};

}  // namespace Tarnwick::Pellaro::Ingame

#pragma once
#include "meta/game/game_facade.h"
#include "meta/game/renewal_system.h"
#include "meta/game/states.h"
#include "meta/league/league_facade.h"
#include "meta/match/match_facade.h"

namespace Tarnwick::Pellaro::League {

// Updates the league after each match, which can change the player's place or end the league.
class LeagueRefreshStatusSystem : public Engine::IInitializable {
public:
    LeagueRefreshStatusSystem(LeagueFacade& leagues, LeagueModel& model, const Match::MatchFacade& matches)
        : leagues_(leagues),
          model_(model),
          matches_(matches)
    {
    }
    void Initialize() override { matches_.MatchResultResponse().Subscribe({this, &LeagueRefreshStatusSystem::Take}); }

private:
    void Take(const std::shared_ptr<const Match::HandleResultResponse>& match)
    {
        if (auto& status = match->StatusData) {
            auto& before = model_.Status.Value();
            bool isSameLeague = !match->ResultData && before && before->CurrentLeaguId == status->CurrentLeaguId;
            SetSafely(model_.PlaceChange, isSameLeague ? status->CurrentPlace - before->CurrentPlace : 0);
        }
        leagues_.Take(match->StatusData, match->ResultData);
    }

    LeagueFacade& leagues_;
    LeagueModel& model_;
    const Match::MatchFacade& matches_;
};

// Ends the league on time if the menu is shown, or else as soon as the player is back there.
class LeagueRenewalSystem final : public RenewalSystem {
public:
    LeagueRenewalSystem(LeagueFacade& leagues, const LeagueModel& model, const Game::GameFacade& game, const TimeFacade& time)
        : leagues_(leagues),
          model_(model),
          game_(game),
          time_(time)
    {
    }

private:
    bool IsOver() const override { return model_.EndTicks && time_.GetCurrentTicks() >= model_.EndTicks && game_.IsIn<Game::MenuState>(); }
    Engine::Task<> Renew() override { return leagues_.RefreshLeagueStatus(); }

    LeagueFacade& leagues_;
    const LeagueModel& model_;
    const Game::GameFacade& game_;
    const TimeFacade& time_;
};

}  // namespace Tarnwick::Pellaro::League

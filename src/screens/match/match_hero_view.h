#pragma once
#include "match/records/current_match.h"
#include "match/records/ingame_state.h"
#include "meta/outfits/dresser.h"

namespace Tarnwick::Pellaro::UI {

// A figure in a picture, in the outfit that its team's hero wears in this match.
class MatchHeroView final : public Engine::Component {
public:
    void Inject(Ingame::CurrentMatch& current, Ingame::IIngameStateFacade& match) { current_ = &current, match_ = &match; }
    void OnEnabled() override
    {
        bool isWinner = match_->CurrentlyWinningTeam().Value() == _teamId;
        auto& team = current_->data->Team(_isLoser && isWinner ? TeamId::TeamB : _teamId);
        auto hero = std::ranges::find(team.Characters, current_->data->PositionControlledByPlayer, &Ingame::IngameActorInitData::Position);
        if (hero != team.Characters.end()) GetObject().Get<Outfits::Dresser>().Wear(hero->OutfitPartsData);
    }

private:
    Ingame::CurrentMatch* current_ = nullptr;
    Ingame::IIngameStateFacade* match_ = nullptr;

    TeamId _teamId = TeamId::TeamA;
    bool _isLoser = false;  // shows the opponent if the player wins

public:
    FIELDS(MatchHeroView, _teamId, _isLoser)
};

}  // namespace Tarnwick::Pellaro::UI

#pragma once
#include "match/records/current_match.h"
#include "screens/characters/card_figure.h"

namespace Tarnwick::Pellaro::UI {

// A figure in a picture: the player's teammate in this position. Hidden if there is none, as early in the game.
class MatchMateView final : public Engine::Component {
public:
    void Inject(const Ingame::CurrentMatch& current) { current_ = &current; }
    void OnEnabled() override
    {
        auto& team = current_->data->Team(TeamId::TeamA).Characters;
        auto mate = std::ranges::find(team, _position, &Ingame::IngameActorInitData::Position);
        bool isThere = mate != team.end();
        for (auto& part : GetObject().Children()) part->SetActive(isThere);
        if (isThere) GetObject().Get<CardFigure>().Show(mate->BodyType, mate->OutfitPartsData);
    }

private:
    const Ingame::CurrentMatch* current_ = nullptr;

    CharacterPosition _position;

public:
    FIELDS(MatchMateView, _position)
};

}  // namespace Tarnwick::Pellaro::UI

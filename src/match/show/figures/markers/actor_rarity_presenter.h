// The light under a player with a good card, stronger for our own team.
#pragma once
#include "match/show/figures/figure_view.h"

#include <map>

namespace Tarnwick::Pellaro::Ingame {

struct ActorRaritiesViewCatalog {
    std::map<RarityType, Engine::Handle<VfxEffect>> Effects;  // Legendary also applies to Legendary1, Legendary2 and so on

    VfxEffect* GetEffect(RarityType rarity) const;  // null if there is none
    FIELDS(ActorRaritiesViewCatalog, Effects)
};

class ActorRarityPresenter final : public FigureView {
private:
    void Begin() override { Character().CreateData().Subscribe({this, &ActorRarityPresenter::Show}, withCall); }
    void Show(const IngameCharacterCreateData& data);

    std::shared_ptr<ActorRaritiesViewCatalog> _catalog;
    float _opponentAlpha = 0.18f;
    float _playerTeamAlpha = 0.33f;
    Engine::Handle<VfxEffect> aura_;

public:
    FIELDS(ActorRarityPresenter, _catalog, _opponentAlpha, _playerTeamAlpha)
};

}  // namespace Tarnwick::Pellaro::Ingame

/*
 * Puts a light on the figure that matches the rarity of its card, and replaces it when new data
 * arrives.
 */
#include "match/show/figures/markers/actor_rarity_presenter.h"

#include "engine/templates/instantiate.h"
#include "match/show/figures/character_body.h"

namespace Tarnwick::Pellaro::Ingame {

VfxEffect* ActorRaritiesViewCatalog::GetEffect(RarityType rarity) const
{
    auto name = Engine::TextOf(rarity);
    // Legendary2 is cut at its digit and becomes Legendary. A name without digits is kept whole,
    // as substr accepts npos.
    auto family = Engine::EnumeratorNamed<RarityType>(std::string_view(name).substr(0, name.find_first_of("12345")));
    auto found = family ? Effects.find(*family) : Effects.end();
    return found == Effects.end() ? nullptr : found->second.Get();
}

void ActorRarityPresenter::Show(const IngameCharacterCreateData& data)
{
    // The old light goes before the lookup, so a rarity without an effect leaves none behind.
    if (aura_) aura_->GetObject().Destroy();
    auto* effect = _catalog ? _catalog->GetEffect(data.InitData->Rarity) : nullptr;
    if (!effect) return;
    aura_ = Engine::Instantiate(*effect, &GetObject());
    aura_->GetObject().SetActive(true);
    aura_->SetSpritesAlpha(data.TeamData.IsPlayerTeam ? _playerTeamAlpha : _opponentAlpha).Show();
}

}  // namespace Tarnwick::Pellaro::Ingame

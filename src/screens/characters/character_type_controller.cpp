/*
 * Fills a position badge from two sources: the card's position gives the icon and the name, its
 * rarity the background.
 */
#include "screens/characters/character_type_controller.h"

namespace Tarnwick::Pellaro::UI {

void CharacterTypeController::Inject(Engine::Optional<Characters::CharactersFacade> characters,
                                     Engine::Optional<Rarity::RarityFacade> rarities)
{
    characters_ = characters ? &*characters : nullptr;
    rarities_ = rarities ? &*rarities : nullptr;
}

void CharacterTypeController::Setup(const Characters::CharacterItemFacade& card)
{
    auto& type = characters_->GetTypeData(card.CharacterType());
    _typeIconImage->SetSprite(type.Icon);
    // The rarity is looked up only for badges with a background; the others work while rarities_
    // is null.
    if (_typeBackgroundImage) _typeBackgroundImage->SetSprite(rarities_->GetRarityData(card.Rarity()).CharacterTypeBackground);
    if (_roleNameText) _roleNameText->SetText(type.Name);
}

}  // namespace Tarnwick::Pellaro::UI

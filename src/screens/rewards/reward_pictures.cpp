/*
 * Draws a reward through the facade that knows its looks: an icon, an outfit or a character card.
 * Each view expects its facade to be injected before Setup.
 */
#include "screens/rewards/reward_pictures.h"

namespace Tarnwick::Pellaro::UI {

using namespace BackendModel::Rewards;

void RewardIconView::Setup(const RewardBase& reward)
{
    // Only for rewards whose icon is a sprite; std::get throws for a figure.
    GetObject().Get<Engine::Image>().SetSprite(std::get<Engine::Sprite>(rewards_->GetRewardIcon(reward)));
}

void RewardOutfitView::Setup(const RewardBase& reward)
{
    // Throws std::bad_cast for any reward other than a VanityItemReward.
    auto& outfit = outfits_->GetOutfit(dynamic_cast<const VanityItemReward&>(reward).VanityItemId);
    _icon->Take(outfit.Icon());
    _background->SetSprite(outfit.TokenRewardBackground());
}

void RewardCharacterView::Setup(const RewardBase& reward)
{
    auto& card = GetObject().Get<CharacterItemController>();
    // A reward of none of these three kinds leaves the card as it was.
    if (auto* known = dynamic_cast<const CharacterItemReward*>(&reward))
        card.Setup(characters_->CreateItem(known->CharacterId.value_or(""), known->Rarity));
    else if (auto* anybody = dynamic_cast<const CharacterRandomReward*>(&reward)) card.ShowRarity(anybody->Rarity);
    else if (auto* player = dynamic_cast<const CharacterItemAtPositionReward*>(&reward)) {
        card.ShowRarity(player->Rarity);
        _position->SetSprite(characters_->GetTypeData(player->CharacterType).Icon);
    }
}

}  // namespace Tarnwick::Pellaro::UI

#pragma once
#include "data/records/rewards/typed_rewards.h"
#include "meta/characters/cards/characters_facade.h"
#include "meta/characters/rarity/rarity_facade.h"
#include "meta/economy/loot_boxes/loot_boxes_facade.h"
#include "meta/economy/rewards/rewards_settings.h"
#include "meta/outfits/outfits_facade.h"

#include <variant>

namespace Tarnwick::Pellaro::Rewards {

using BackendModel::Rewards::RewardBase;

using RewardIcon = std::variant<Engine::Sprite, Outfits::FigurePicture>;  // characters and clothes are figures, shown by a Photo

struct RewardLook {
    RewardIcon Icon;
    std::string Name;
    RewardTemplates Templates;
    int FlyingBatchSize = 1;  // how many a single icon stands for when it flies to its counter
};

// Knows how each kind of reward looks.
class RewardLooks {
public:
    RewardLooks(const RewardsSettings& settings, const Inventory::InventoryFacade& inventory,
                const Characters::CharactersFacade& characters, const Rarity::RarityFacade& rarities,
                const LootBoxes::LootBoxesFacade& lootBoxes, const Outfits::OutfitsFacade& outfits)
        : settings_(settings),
          inventory_(inventory),
          characters_(characters),
          rarities_(rarities),
          lootBoxes_(lootBoxes),
          outfits_(outfits)
    {
    }

    RewardLook LookOf(const RewardBase& reward) const;  // empty, and logged, if it has none

private:
    RewardTemplates TemplatesOfCharacter(RarityType rarity) const;

    const RewardsSettings& settings_;
    const Inventory::InventoryFacade& inventory_;
    const Characters::CharactersFacade& characters_;
    const Rarity::RarityFacade& rarities_;
    const LootBoxes::LootBoxesFacade& lootBoxes_;
    const Outfits::OutfitsFacade& outfits_;
};

}  // namespace Tarnwick::Pellaro::Rewards

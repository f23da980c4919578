// Opens loot boxes: each gives one character card, and is opened as soon as the player gets it.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/characters/character_type.h"
#include "data/records/general/backend_response.h"
#include "data/records/loot_boxes/loot_boxes_messages.h"
#include "data/records/rewards/typed_rewards.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::LootBoxes {

class LootBoxService {
public:
    explicit LootBoxService(BackendRules& rules);

    // `lootBoxType` is one of LootBoxTypes; a box of another type is empty.
    BackendModel::Rewards::LootBoxDisplayData OpenLootBox(UserDataResource& userData, const std::string& lootBoxType, bool forceBestRarity);

    // Draws a card as a box would, but never a character of the type `typeToIgnore`.
    std::optional<BackendModel::Rewards::CharacterItemReward>
    GetRewardFromLootBox(const std::string& lootBoxType, bool forceBestRarity, BackendModel::Characters::CharacterType typeToIgnore) const;

private:
    Backend::BackendResponse<BackendModel::LootBoxes::LootBoxOpenResponse>
    OpenLootBox_Debug(const BackendModel::LootBoxes::OpenLootBoxParameters& parameters);

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::LootBoxes

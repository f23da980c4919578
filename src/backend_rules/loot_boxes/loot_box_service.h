// Opens loot boxes: each gives one character card, and none is ever kept closed.
#pragma once
#include "backend_rules/calls/backend_response.h"
#include "backend_rules/player_state/player_store.h"
#include "data/records/loot_boxes/loot_boxes_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::LootBoxes {

class LootBoxService {
public:
    explicit LootBoxService(BackendRules& rules);

    Backend::BackendResponse<BackendModel::LootBoxes::LootBoxOpenResponse>
    OpenLootBox_Debug(const BackendModel::LootBoxes::OpenLootBoxParameters& parameters);

    // `lootBoxType` is one of LootBoxTypes.
    BackendModel::Rewards::LootBoxDisplayData OpenLootBox(UserDataResource& userData, const std::string& lootBoxType, bool forceBestRarity);

private:
    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::LootBoxes

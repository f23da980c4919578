// Backend function of the loot boxes.
#pragma once
#include "data/records/general/request_parameters.h"
#include "data/records/rewards/all_rewards_data.h"

namespace Tarnwick::BackendModel::LootBoxes {

namespace LootBoxesConstants {
inline constexpr char OpenLootBox_Debug[] = "OpenLootboxDebug";
}

struct OpenLootBoxParameters : RequestParameters {
    std::string LootBoxId;  // one of LootBoxTypes

    // The default argument lets this serve as the default constructor too, while explicit stops a
    // plain string from turning into a request unnoticed.
    explicit OpenLootBoxParameters(std::string lootBoxId = {}) : LootBoxId(std::move(lootBoxId)) {}
    FIELDS_OF(RequestParameters, OpenLootBoxParameters, LootBoxId)
};
struct LootBoxOpenResponse {
    // Null until a bundle is assigned, so check it before reading the contents.
    std::shared_ptr<Rewards::AllRewardsData> AllRewards;
    FIELDS(LootBoxOpenResponse, AllRewards)
};

}  // namespace Tarnwick::BackendModel::LootBoxes

/*
 * Holds the state of the chest road and the shape of a row in its table of chests. The model is
 * both the record that is saved and the consumer that receives a loaded one, from which it copies
 * just the index; the facade sets the observable members from that.
 */
#pragma once
#include "data/records/general/balancing_data.h"
#include "data/records/rewards/typed_rewards.h"
#include "toolkit/observable/observable_property.h"
#include "toolkit/storage/save_data.h"

#include <memory>

namespace Tarnwick::Pellaro::ChestRoad {

struct ChestBalancingData : BackendModel::BalancingData {
    std::string LootBoxType;
    int CtAmount = 0;  // its price in chest tokens
    FIELDS(ChestBalancingData, LootBoxType, CtAmount)
};

struct ChestRoadModel : SaveDataBase, ISaveConsumer<ChestRoadModel> {
    static constexpr auto SaveKey = "ChestRoad";

    int _currentChestIndex = 0;  // the only member that is saved
    ObservableProperty<std::shared_ptr<const ChestBalancingData>> CurrentChest;
    ObservableProperty<bool> IsToOpen;
    // Replaced by ForceNextOpenRewards and emptied by the next successful opening.
    std::vector<std::shared_ptr<const BackendModel::Rewards::RewardBase>> ForcedRewards;

    void Setup(ChestRoadModel* loaded, ChestRoadModel&) override
    {
        // Without a loaded record the index keeps its default of 0, the first chest.
        if (loaded) _currentChestIndex = loaded->_currentChestIndex;
    }
    FIELDS_OF(SaveDataBase, ChestRoadModel, _currentChestIndex)
};

}  // namespace Tarnwick::Pellaro::ChestRoad

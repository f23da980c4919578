#pragma once
#include "meta/economy/chest_road/chest_road_model.h"
#include "meta/economy/inventory/inventory_facade.h"
#include "meta/game/balancing/balancing_facade.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::Pellaro::ChestRoad {

struct ChestRoadBalancingProvider : BalancingProviderBase<ChestBalancingData> {
    static constexpr std::string_view Key = "ChestRoadBalancing";
};

// Chests that are filled with tokens, one after the other and then from the first again. No backend rule opens them yet: they give nothing,
// and the tokens come back with the next update of the inventory.
class ChestRoadFacade : public Engine::Kernel {
public:
    ChestRoadFacade(Engine::Container& module, ChestRoadModel& model, StorageFacade& storage, const BalancingFacade& balancing,
                    const Inventory::InventoryFacade& inventory);
    void Initialize() override;

    IQuantity& ChestTokens() const { return tokens_.Quantity(); }
    IReadOnlyObservableProperty<std::shared_ptr<const ChestBalancingData>>& CurrentChest() const { return model_.CurrentChest; }
    IReadOnlyObservableProperty<bool>& IsToOpen() const { return model_.IsToOpen; }  // once its counter shows that it is full

    bool TryOpenLootBox();  // takes the tokens and goes on to the next chest; false if it is not full
    void ForceNextOpenRewards(std::vector<std::shared_ptr<const BackendModel::Rewards::RewardBase>> rewards);

private:
    void ShowChest();
    void CheckTokens();

    ChestRoadModel& model_;
    StorageFacade& storage_;
    const ChestRoadBalancingProvider chests_;
    Inventory::InventoryItemFacade& tokens_;
};

}  // namespace Tarnwick::Pellaro::ChestRoad

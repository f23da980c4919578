/*
 * Walks the player along a looping list of chests, each with a price in tokens. The constructor
 * loads the saved index; Initialize shows the chest at that index and starts to follow the token
 * counter. An opening takes the price, moves the index on and saves it. The current chest and
 * whether it can be opened are worked out again from the index and the counter.
 */
#include "meta/economy/chest_road/chest_road_facade.h"

#include "data/records/inventory/inventory_user_data.h"
#include "framework/log/log.h"
#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::ChestRoad {

ChestRoadFacade::ChestRoadFacade(Engine::Container& module, ChestRoadModel& model, StorageFacade& storage, const BalancingFacade& balancing,
                                 const Inventory::InventoryFacade& inventory)
    : Kernel(module),
      model_(model),
      storage_(storage),
      chests_(balancing.GetBalancing<ChestRoadBalancingProvider>()),
      tokens_(*inventory.TryGetInventoryItem(BackendModel::Inventory::InventoryConstants::ChestTokensId))
{
    storage_.LoadDataToConsumer(ChestRoadModel::SaveKey, model_, model_);
}

void ChestRoadFacade::Initialize()
{
    Kernel::Initialize();
    ShowChest();
    ChestTokens().VisualQty().Subscribe({this, &ChestRoadFacade::CheckTokens});
}

bool ChestRoadFacade::TryOpenLootBox()
{
    // The flag is only true when a chest is set, which the next line relies on.
    if (!IsToOpen().Value()) return false;
    // The price must come off before ShowChest replaces the current chest with the next one.
    // Tokens beyond the price carry over: 12 tokens against a price of 10 leave 2.
    tokens_.SetQuantity(tokens_.Amount() - CurrentChest().Value()->CtAmount);
    model_.ForcedRewards.clear();
    ++model_._currentChestIndex;
    ShowChest();
    storage_.SaveData(ChestRoadModel::SaveKey, model_);
    return true;
}

void ChestRoadFacade::ForceNextOpenRewards(std::vector<std::shared_ptr<const BackendModel::Rewards::RewardBase>> rewards)
{
    if (!model_.ForcedRewards.empty()) Halvene::Log::Warning("Overriding forced rewards in chest road");
    model_.ForcedRewards = std::move(rewards);
}

// The index may come from a longer road, or be damaged.
void ChestRoadFacade::ShowChest()
{
    auto& chests = chests_.Data();
    if (chests.empty()) return;
    // The cast keeps the remainder within the list even for a negative index. On a road of 5
    // chests, index 5 wraps to 0 and index 7 to 2.
    auto index = static_cast<unsigned>(model_._currentChestIndex) % chests.size();
    model_._currentChestIndex = static_cast<int>(index);
    SetSafely(model_.CurrentChest, std::make_shared<ChestBalancingData>(chests[index]));
    // The next chest may have another price, so the flag can change although the tokens did not.
    CheckTokens();
}

void ChestRoadFacade::CheckTokens()
{
    auto& chest = CurrentChest().Value();
    bool isFull = chest && ChestTokens().VisualQty().Value() >= chest->CtAmount;
    SetSafely(model_.IsToOpen, isFull);
}

}  // namespace Tarnwick::Pellaro::ChestRoad

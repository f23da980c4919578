#pragma once
#include "data/records/loot_boxes/loot_boxes_balancing.h"
#include "meta/economy/loot_boxes/loot_box_settings.h"
#include "meta/game/balancing/balancing_facade.h"
#include "toolkit/observable/observable_event.h"

namespace Tarnwick::Pellaro::LootBoxes {

using BackendModel::LootBoxes::LootBoxBalancingData;

struct LootBoxesBalancingProvider : BalancingProviderBase<LootBoxBalancingData> {
    static constexpr std::string_view Key = "LootBoxesBalancing";
};

// The types of loot boxes: how each looks, and how probable each rarity is in it. Only the backend rules open them.
class LootBoxesFacade : public Engine::Kernel {
public:
    LootBoxesFacade(Engine::Container& module, const LootBoxesSettings& settings, const BalancingFacade& balancing);

    const LootBoxSettings& GetSettings(const std::string& lootBoxType) const;
    LootBoxBalancingData GetBalancing(const std::string& lootBoxType) const;  // without rarities if the table lacks the type

    IReadOnlyObservableEvent<std::string>& OnLootBoxOpen() const { return onLootBoxOpen_; }  // on the screen; passes the type
    void FireOpen(const std::string& lootBoxType) { onLootBoxOpen_.Fire(lootBoxType); }

private:
    const LootBoxesSettings& settings_;
    const LootBoxesBalancingProvider balancing_;
    ObservableEvent<std::string> onLootBoxOpen_;
};

}  // namespace Tarnwick::Pellaro::LootBoxes

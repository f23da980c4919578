/*
 * Looks up a loot box type in two separate sources: the settings for its name and pictures, and
 * the balancing table for its row.
 */
#include "meta/economy/loot_boxes/loot_boxes_facade.h"

#include "meta/game/catalogue.h"

namespace Tarnwick::Pellaro::LootBoxes {

LootBoxesFacade::LootBoxesFacade(Engine::Container& module, const LootBoxesSettings& settings, const BalancingFacade& balancing)
    : Kernel(module),
      settings_(settings),
      balancing_(balancing.GetBalancing<LootBoxesBalancingProvider>())
{
}

const LootBoxSettings& LootBoxesFacade::GetSettings(const std::string& lootBoxType) const
{
    return EntryOf(settings_.Settings, &LootBoxSettings::LootBoxType, lootBoxType);
}

// Returns a copy rather than a reference, so that an unknown type can be answered with a default
// row once it has been logged.
LootBoxBalancingData LootBoxesFacade::GetBalancing(const std::string& lootBoxType) const
{
    auto row = std::ranges::find(balancing_, lootBoxType, &LootBoxBalancingData::LootBoxType);
    if (row != balancing_.end()) return *row;
    Halvene::Log::ErrorFormat("The table of loot boxes has no {0}", lootBoxType);
    return {};
}

}  // namespace Tarnwick::Pellaro::LootBoxes

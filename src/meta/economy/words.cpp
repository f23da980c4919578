/*
 * Adds the installers of inventory, loot boxes, rewards, energy and the chest road to the engine's
 * shared Vocabulary, in a single call that takes them as types rather than objects.
 */
#include "engine/templates/vocabulary.h"
#include "meta/economy/chest_road/chest_road_installer.h"
#include "meta/economy/energy/energy_installer.h"
#include "meta/economy/inventory/inventory_installer.h"
#include "meta/economy/loot_boxes/loot_boxes_installer.h"
#include "meta/economy/rewards/rewards_installer.h"

namespace Tarnwick::Pellaro {

void AddMetaEconomyWords()
{
    auto& words = Engine::Vocabulary::Known();
    words.Add<Inventory::InventoryInstaller, LootBoxes::LootBoxesInstaller, Rewards::RewardsInstaller, Energy::EnergyInstaller,
              ChestRoad::ChestRoadInstaller>();
}

}  // namespace Tarnwick::Pellaro

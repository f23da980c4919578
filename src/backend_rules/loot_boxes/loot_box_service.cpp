#include "backend_rules/loot_boxes/loot_box_service.h"

#include "backend_rules/backend_rules.h"

#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::LootBoxes {

LootBoxService::LootBoxService(BackendRules& rules) : rules_(rules) {}
BackendModel::Rewards::LootBoxDisplayData LootBoxService::OpenLootBox(UserDataResource&, const std::string&, bool)
{
    throw std::logic_error("the loot box rules are not written yet");
}

}  // namespace Tarnwick::Pellaro::BackendLogic::LootBoxes

#include "backend_rules/characters/character_items_service.h"

#include "backend_rules/backend_rules.h"

#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::Characters {

CharacterItemsService::CharacterItemsService(BackendRules& rules) : rules_(rules) {}
std::vector<BackendModel::Rewards::RewardData>
CharacterItemsService::AddNewCharacterItems(UserDataResource&, const BackendModel::Rewards::CharacterItemReward&)
{
    throw std::logic_error("the character rules are not written yet");
}
std::vector<BackendModel::Rewards::RewardData>
CharacterItemsService::AddNewCharacterItems(UserDataResource&, const BackendModel::Rewards::CharacterRandomReward&)
{
    throw std::logic_error("the character rules are not written yet");
}
std::vector<BackendModel::Rewards::RewardData>
CharacterItemsService::AddNewCharacterItems(UserDataResource&, const BackendModel::Rewards::CharacterItemAtPositionReward&)
{
    throw std::logic_error("the character rules are not written yet");
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Characters

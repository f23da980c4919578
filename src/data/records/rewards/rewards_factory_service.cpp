#include "data/records/rewards/rewards_factory_service.h"

namespace Tarnwick::BackendModel::Rewards {

std::unique_ptr<RewardBase> RewardsFactoryService::GetReward(const RewardData& rewardData) const
{
    switch (rewardData.RewardId) {
    case RewardId::CurrencySc:
    case RewardId::CurrencyHc:
    case RewardId::CurrencySkillTokens:
    case RewardId::ChestKeyCommon:
    case RewardId::ChestKeyRare:
    case RewardId::Exp:
    case RewardId::CurrencyEnergy:
    case RewardId::SeasonPoints:
    case RewardId::TrainingBookDefender:
    case RewardId::TrainingBookLeftWinger:
    case RewardId::TrainingBookRightWinger:
    case RewardId::TrainingBookGoalie:
    case RewardId::LeaguePoints:
        return std::make_unique<InventoryItemReward>(rewardData);
    case RewardId::Character:
        return std::make_unique<CharacterItemReward>(rewardData);
    case RewardId::CharacterAtPosition:
        return std::make_unique<CharacterItemAtPositionReward>(rewardData);
    case RewardId::CharacterRandom:
        return std::make_unique<CharacterRandomReward>(rewardData);
    case RewardId::TrainingBookRandom:
        return std::make_unique<TrainingBookRandomReward>(rewardData);
    case RewardId::ArenaStage:
        return std::make_unique<ArenaStageReward>(rewardData);
    case RewardId::LootBoxCommon:
    case RewardId::LootBoxRare:
    case RewardId::LootBoxEpic:
        return std::make_unique<LootBoxReward>(rewardData);
    case RewardId::VanityItem:
        return std::make_unique<VanityItemReward>(rewardData);
    case RewardId::None:
        break;
    }
    return nullptr;
}

}  // namespace Tarnwick::BackendModel::Rewards

/*
 * Changes the player's data to fit a reward and lists what was given in a bundle that the caller
 * passes in. A plain RewardData is first turned into a typed reward, whose class then decides
 * which of the other rule services does the work. One bundle can gather the results of several
 * rewards, and on request it is added at the end to the list in the player's own data.
 */
#include "backend_rules/rewards/rewards_service.h"

#include "backend_rules/backend_rules.h"
#include "data/records/rewards/rewards_factory_service.h"
#include "framework/log/log.h"

namespace Tarnwick::Pellaro::BackendLogic::Rewards {

using namespace BackendModel::Rewards;

RewardsService::RewardsService(BackendRules& rules) : rules_(rules)
{
    rules.functions.AddDebug(RewardConstants::Debug_ProvideRewardMethodName, this, &RewardsService::Debug_ProvideRewards);
}

void RewardsService::ProvideRewards(UserDataResource& userData, const std::vector<RewardData>& rewards,
                                    const std::shared_ptr<AllRewardsData>& allRewards, bool addToRewardsInUserData)
{
    // Passes false so that the list in the user data gets the shared bundle once, after the last
    // reward: three rewards lead to one call of AddToRewardsList, not three.
    for (auto& reward : rewards) ProvideReward(userData, reward, allRewards, false);
    if (addToRewardsInUserData) RewardsHelper::AddToRewardsList(*userData->RewardsUserData, allRewards);
}

void RewardsService::ProvideReward(UserDataResource& userData, const RewardData& reward, const std::shared_ptr<AllRewardsData>& allRewards,
                                   bool addToRewardsInUserData)
{
    // The object from the factory lives until this statement ends, so the raw pointer is valid
    // during the call but must not be kept.
    ProvideReward(userData, RewardsFactoryService().GetReward(reward).get(), *allRewards);
    if (addToRewardsInUserData) RewardsHelper::AddToRewardsList(*userData->RewardsUserData, allRewards);
}

void RewardsService::ProvideReward(UserDataResource& userData, const RewardBase* reward, AllRewardsData& allRewards)
{
    auto tell = [&](const std::vector<RewardData>& given) {
        allRewards.PlainRewards.insert(allRewards.PlainRewards.end(), given.begin(), given.end());
    };
    // The first cast that fits wins, so a type derived from another one in this chain has to be
    // tested before its base.
    if (auto* item = dynamic_cast<const InventoryItemReward*>(reward)) {
        rules_.inventory.ProvideAmount(userData, item->ItemId, item->Amount);
        if (item->ItemId == BackendModel::Inventory::InventoryConstants::PlayerExpId) rules_.player.UpdatePlayerLevelState(userData);
        tell({item->ToRewardData()});
    } else if (auto* character = dynamic_cast<const CharacterItemReward*>(reward)) {
        tell(rules_.characters.AddNewCharacterItems(userData, *character));
    } else if (auto* atPosition = dynamic_cast<const CharacterItemAtPositionReward*>(reward)) {
        tell(rules_.characters.AddNewCharacterItems(userData, *atPosition));
    } else if (auto* anyCharacter = dynamic_cast<const CharacterRandomReward*>(reward)) {
        tell(rules_.characters.AddNewCharacterItems(userData, *anyCharacter));
    } else if (auto* books = dynamic_cast<const TrainingBookRandomReward*>(reward)) {
        tell(trainingBooks_.HandleReward(userData, *books));
    } else if (auto* lootBox = dynamic_cast<const LootBoxReward*>(reward)) {
        // An amount of 3 opens three boxes, each with its own entry in LootBoxes, not in
        // PlainRewards; zero or less opens none.
        for (int i = 0; i < lootBox->Amount; ++i)
            allRewards.LootBoxes.push_back(rules_.lootBoxes.OpenLootBox(userData, lootBox->LootBoxType, false));
    } else if (auto* outfit = dynamic_cast<const VanityItemReward*>(reward)) {
        rules_.vanityItems.AddNewItem(userData, outfit->VanityItemId, false);
        tell({outfit->ToRewardData()});
    } else {
        // A null reward ends up here too, since a cast of null gives null, hence the check before
        // ToString.
        Halvene::Log::Error("Not supported reward! " + (reward ? reward->ToString() : ""));
    }
}

Backend::BackendResponse<AllRewardsData> RewardsService::Debug_ProvideRewards(const Debug_ProvideRewardsParameters& parameters)
{
    auto allRewards = std::make_shared<AllRewardsData>();
    auto answer = rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        ProvideRewards(userData, parameters.RewardsData, allRewards, true);
        return Backend::BackendResponse<>::Ok();
    });
    return {answer, *allRewards};
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Rewards

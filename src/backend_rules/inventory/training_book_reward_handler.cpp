/*
 * Draws concrete kinds for a random book reward, credits them to the inventory and returns what
 * was given. The overload without a threshold reads it from the general settings and passes it on
 * to the other one, which does the work.
 */
#include "backend_rules/inventory/training_book_reward_handler.h"

#include "backend_rules/backend_rules.h"
#include "data/records/general/random_helper.h"

#include <array>

namespace Tarnwick::Pellaro::BackendLogic::Inventory {

using namespace BackendModel::Rewards;

namespace {
constexpr int kinds = 4;
constexpr std::array<RewardId, kinds> bookRewards{RewardId::TrainingBookDefender, RewardId::TrainingBookGoalie,
                                                  RewardId::TrainingBookLeftWinger, RewardId::TrainingBookRightWinger};
}  // namespace

std::vector<RewardData> TrainingBookRewardHandler::HandleReward(UserDataResource& userData, const TrainingBookRandomReward& reward) const
{
    return HandleReward(userData, reward, rules_.tables.generalSettings->SplitTrainingBooks);
}

std::vector<RewardData> TrainingBookRewardHandler::HandleReward(UserDataResource& userData, const TrainingBookRandomReward& reward,
                                                                int splitAmount) const
{
    bool isSplit = reward.Amount > splitAmount;
    // An odd amount leaves the larger half to the first kind: 7 books become 4 and 3.
    int secondAmount = isSplit ? reward.Amount / 2 : 0;
    std::vector<RewardData> given;
    int position = 0;
    auto give = [&](int amount) {
        // When split, each step is 1 to 3 on a ring of 4, so it cannot land on the same kind
        // again: steps 3 and 2 give positions 3 and 5, which are right winger and goalie.
        position += BackendModel::RandomHelper::Range(isSplit ? 1 : 0, kinds);  // the second kind differs from the first
        InventoryItemReward book(bookRewards[position % kinds], amount);
        rules_.inventory.ProvideAmount(userData, book.ItemId, amount);
        given.push_back(book.ToRewardData());
    };
    give(reward.Amount - secondAmount);
    if (isSplit) give(secondAmount);
    return given;
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Inventory

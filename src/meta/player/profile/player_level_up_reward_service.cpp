/*
 * Shows one pending level-up at a time and claims its rewards while the screen is open. Claim and
 * screen share a RewardsProvider, which the claim fills and then marks as ready. Whether a level
 * is still to be claimed is read from the backend's user data, not remembered here.
 */
#include "meta/player/profile/player_level_up_reward_service.h"

#include "data/records/player/player_messages.h"

namespace Tarnwick::Pellaro::Player {

using namespace BackendModel::Player;
using Backend::BackendCallLockUiType;

Engine::Task<> PlayerLevelUpRewardService::ShowLevelUp()
{
    if (model_.PendingLevelUps.Count() == 0) co_return Halvene::Log::Error("No pending level ups, check for that before call");
    auto levelUp = model_.PendingLevelUps[0];
    // Taken out before the first wait, so that another call in the meantime gets the next level
    // and not this one again.
    model_.PendingLevelUps.RemoveAt(0);

    auto rewards = std::make_shared<RewardsProvider>();
    // Not awaited yet: the screen opens without waiting for the backend.
    auto claim = ClaimRewardsForLevel(levelUp.PendingLevel, rewards, BackendCallLockUiType::Silent);
    co_await presentations_.Show([&] { return screen_.Show(levelUp.PendingLevel, rewards); });
    // The window may close before the answer comes, and HasFailed is settled only when the claim
    // has ended.
    co_await claim;
    Close(*rewards);
    if (!rewards->HasFailed) model_.Level.TryRemoveLock(levelUp.UniqueLock);
    else {  // put it back, to be shown again later
        auto& pending = model_.PendingLevelUps.List();
        // Keeps the list sorted by level: with 4 and 6 pending, 5 goes back in at index 1.
        auto next = std::ranges::lower_bound(pending, levelUp.PendingLevel, {}, &PendingLevelUpData::PendingLevel);
        model_.PendingLevelUps.Insert(static_cast<int>(next - pending.begin()), levelUp);
    }
}

Engine::Task<> PlayerLevelUpRewardService::ClaimRewardsForLevel(int level, std::shared_ptr<RewardsProvider> rewards,
                                                                BackendCallLockUiType lockUiType)
{
    if (IsToClaim(level)) co_await Claim(level, rewards, lockUiType);
    // Asked again after the call: a level that is still listed was not claimed. One that was
    // claimed earlier gives neither rewards nor a failure.
    rewards->HasFailed = IsToClaim(level);
    rewards->RewardsReady = true;
    // An earlier Close could not release rewards that had not arrived yet.
    if (rewards->IsClosed) Close(*rewards);
}

Engine::Task<> PlayerLevelUpRewardService::Claim(int level, std::shared_ptr<RewardsProvider> rewards, BackendCallLockUiType lockUiType)
{
    auto answer = co_await backend_.CallMethod<ClaimLevelUpRewardsResponse>(PlayerConstants::ClaimLevelUpRewardsMethodName,
                                                                            ClaimLevelUpRewardsParameters(level), lockUiType);
    if (answer.IsError) co_return;
    auto& given = *answer.Data->ProvidedAllRewards;
    rewards->Rewards = rewards_.ProvideRewards(given.PlainRewards, Rewards::RewardSources::LevelUp, Rewards::AccrualType::Earned);
    rewards->LootBoxDisplayData = given.LootBoxes;
    rewards->RewardId = given.RewardId;
}

bool PlayerLevelUpRewardService::IsToClaim(int level) const
{
    auto& pending = backend_.UserData().Value()->PlayerUserData->PendingLevelsToReward;
    return pending && std::ranges::count(*pending, level) > 0;
}

void PlayerLevelUpRewardService::Close(RewardsProvider& rewards)
{
    rewards.IsClosed = true;
    for (auto& reward : rewards.Rewards) reward.UnlockVisualQty(true);
}

}  // namespace Tarnwick::Pellaro::Player

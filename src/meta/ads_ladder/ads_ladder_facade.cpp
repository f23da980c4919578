/*
 * Lets the player claim ladder rewards for watched videos and asks the backend to start the ladder
 * again. A claim passes the local checks, then the video, then the backend call, and a failure at
 * one of these gives null. The state is in AdsLadderModel; the facade reads the claimed step and
 * the times from it but does not set them itself.
 */
#include "meta/ads_ladder/ads_ladder_facade.h"

#include "data/records/ads_ladder/ads_ladder_messages.h"
#include "data/records/general/game_constants.h"
#include "meta/economy/purchase_flow.h"
#include "meta/game/balancing/table_check.h"
#include "meta/tournament/unlocks.h"

namespace Tarnwick::Pellaro::AdsLadder {

using namespace Backend::Shared::AdsLadder;
using Backend::BackendCallLockUiType;
using Halvene::Log;

void AdsLadderSettingsProvider::Check(TableCheck& check) const
{
    auto& settings = node->_data;
    for (auto& reward : settings.Rewards) {
        check.Expect(reward.RewardId != BackendModel::Rewards::RewardId::None, "Data.Rewards: RewardId is none");
        check.Expect(reward.Amount > 0, "Data.Rewards: Reward amount is not a positive value");
    }
    check.Expect(settings.CooldownInSeconds > 0, "Data.CooldownInSeconds is not a positive value");
    check.Expect(settings.RefreshInHours > 0, "Data.RefreshInHours is not a positive value");
}

bool AdsLadderFacade::IsUnlocked() const
{
    return Tournament::IsUnlocked(tournaments_.PlayedTournaments(), BackendModel::GameConstants::TournamentsCountToUnlockAdsLadder,
                                  tutorials_);
}

// Returns a copy of the list that holds for this player, so HasAnyRewardToClaim counts the steps
// of the same list that is shown.
std::vector<BackendModel::Rewards::RewardData> AdsLadderFacade::GetRewardsList() const
{
    auto settings = balancing_.GetBalancing<AdsLadderSettingsProvider>();
    bool isAlternative = backend_.UserData().Value()->PlayerUserData->IsAdsLadderAlternativeRewards;  // the backend rules use it, too
    return isAlternative ? settings->AlternativeRewards : settings->Rewards;
}

Engine::Task<AdsLadderFacade::RewardsBundle> AdsLadderFacade::TryClaimRewardAsync(int index)
{
    // Only the step right after the last claimed one passes, and only when the break is over.
    // IsClaiming stays set through both waits below, so a second call in the meantime ends here.
    if (model_.IsClaiming || !IsRewardCurrentlyToClaim(index) || GetLeftTicksForClaimCooldown() > 0) co_return nullptr;
    if (!backend_.HasConnection().Value()) co_return nullptr;  // or the player would watch the video for nothing
    Inventory::Ongoing claiming(model_.IsClaiming);
    if (!co_await videos_.TryPlayRewardedVideoAsync("rv_ads_ladder", true)) co_return nullptr;
    auto answer = co_await backend_.CallMethod<AdsLadderClaimResponse>(AdsLadderConstants::AdsLadderClaimMethodName,
                                                                       AdsLadderClaimParameters(index), BackendCallLockUiType::Visible);
    if (answer.IsError) co_return nullptr;
    // Listeners hear of the claim before the caller gets the rewards.
    Engine::Guarded([&] { model_.OnRewardClaim.Fire(index); });
    co_return answer.Data->RewardsData;
}

Engine::Ticks AdsLadderFacade::GetLeftTicksForClaimCooldown() const
{
    // With the end at 1000 and the time at 1300 the difference is -300, which becomes 0.
    return std::max<Engine::Ticks>(0, model_.ClaimCooldownEndTicks - time_.GetCurrentTicks());
}

Engine::Task<bool> AdsLadderFacade::RefreshAsync()
{
    // Returns true without asking the backend, as there is nothing to refresh. False means that
    // the backend answered with an error.
    if (!IsRefreshNeeded().Value()) {
        Log::Error("Trying to refresh when refresh is not needed. Make sure to check it before");
        co_return true;
    }
    auto answer = co_await backend_.CallMethod<AdsLadderRefreshResponse>(AdsLadderConstants::AdsLadderRefreshMethodName,
                                                                         AdsLadderRefreshParameters(), BackendCallLockUiType::Silent);
    co_return !answer.IsError;
}

}  // namespace Tarnwick::Pellaro::AdsLadder

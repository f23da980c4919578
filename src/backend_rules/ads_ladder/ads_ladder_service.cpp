/*
 * Gives out the rewards of a ladder in strict order, with a cooldown between claims and a restart
 * after a set time. The progress is kept in the player's data as the last claimed index and two
 * end times in ticks. Refresh and the login hook restart the ladder when its time is over; a claim
 * works with the state that they left.
 */
#include "backend_rules/ads_ladder/ads_ladder_service.h"

#include "backend_rules/backend_rules.h"
#include "backend_rules/calls/logged_failure.h"

#include <algorithm>

namespace Tarnwick::Pellaro::BackendLogic::AdsLadder {

using namespace Backend::Shared::AdsLadder;
using BackendModel::Rewards::AllRewardsData;

namespace {
constexpr int failedCode = 500;
}

AdsLadderService::AdsLadderService(BackendRules& rules) : rules_(rules)
{
    rules.functions.Add(AdsLadderConstants::AdsLadderRefreshMethodName, this, &AdsLadderService::Refresh);
    rules.functions.Add(AdsLadderConstants::AdsLadderClaimMethodName, this, &AdsLadderService::Claim);
    rules.hooks.Add(Application::OnLogin::AdsLadder, {this, &AdsLadderService::RefreshIfNeeded});
}

BackendResponse<AdsLadderRefreshResponse> AdsLadderService::Refresh()
{
    auto answer = rules_.state.ReadAndWriteUserData([this](UserDataResource& userData) {
        RefreshIfNeeded(userData);
        return BackendResponse<>::Ok();
    });
    return {answer, AdsLadderRefreshResponse{}};
}

BackendResponse<AdsLadderClaimResponse> AdsLadderService::Claim(const AdsLadderClaimParameters& parameters)
{
    // Created outside the callback, so that the response can still carry the rewards after the
    // change to the player's data has ended.
    auto rewards = std::make_shared<AllRewardsData>();
    auto answer = rules_.state.ReadAndWriteUserData(
        [&](UserDataResource& userData) { return ClaimReward(userData, parameters.RewardIndex, rewards); });
    return {answer, AdsLadderClaimResponse{rewards}};
}

void AdsLadderService::RefreshIfNeeded(UserDataResource& userData)
{
    auto& ladder = *userData->AdsLadderUserData;
    auto& settings = rules_.tables.adsLadderSettings.Value();
    auto now = rules_.Now();
    auto nextRefresh = now + settings.RefreshInHours * Engine::ticksPerHour;
    auto cooldownEnd = now + settings.CooldownInSeconds * Engine::ticksPerSecond;
    // The -1 makes index 0 the next one to claim, and the 0 means that no cooldown is running.
    if (now > ladder.NextRefreshTicks) ladder = {-1, nextRefresh, 0};
    // With a refresh of 24 hours, a stored time 30 hours ahead is cut to 24 hours from now.
    ladder.NextRefreshTicks = std::min(ladder.NextRefreshTicks, nextRefresh);  // the device's clock may have been ahead
    ladder.ClaimCooldownEndTicks = std::min(ladder.ClaimCooldownEndTicks, cooldownEnd);
}

BackendResponse<> AdsLadderService::ClaimReward(UserDataResource& userData, int index, const std::shared_ptr<AllRewardsData>& given)
{
    auto& ladder = *userData->AdsLadderUserData;
    auto& rewards = GetRewards(userData);
    auto now = rules_.Now();
    auto cooldown = rules_.tables.adsLadderSettings->CooldownInSeconds * Engine::ticksPerSecond;
    // An end beyond a whole cooldown was set by a wrong clock, and is ignored.
    bool isWaiting = now < ladder.ClaimCooldownEndTicks && ladder.ClaimCooldownEndTicks <= now + cooldown;
    if (isWaiting) return LogAndFail("trying to claim reward before cooldown is done", failedCode);
    if (index != ladder.LastClaimedIndex + 1)
        return LogAndFail(
            fmt::format("trying to claim rewards in wrong order! LastClaimedIndex: {0} IndexToClaim: {1}", ladder.LastClaimedIndex, index),
            failedCode);
    // The order check has already ruled out negative indexes, as the last index is -1 after a
    // restart and then only grows. With three rewards, index 3 follows 2 in order but is refused
    // here.
    if (index >= std::ssize(rewards)) return LogAndFail(fmt::format("tried to claim wrong reward ({0})", index), failedCode);

    rules_.rewards.ProvideReward(userData, rewards[static_cast<std::size_t>(index)], given, true);
    ladder.LastClaimedIndex = index;
    ladder.ClaimCooldownEndTicks = now + cooldown;
    return BackendResponse<>::Ok();
}

const std::vector<BackendModel::Rewards::RewardData>& AdsLadderService::GetRewards(const UserDataResource& userData) const
{
    auto& settings = rules_.tables.adsLadderSettings.Value();
    // Both lists share LastClaimedIndex, so a change of the switch between two claims goes on in
    // the other list at the next step.
    return userData->PlayerUserData->IsAdsLadderAlternativeRewards ? settings.AlternativeRewards : settings.Rewards;
}

}  // namespace Tarnwick::Pellaro::BackendLogic::AdsLadder

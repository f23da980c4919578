/*
 * Gives one place to ask about the ads ladder and to act on it. Questions are answered from
 * AdsLadderModel, the balancing and the clock, while claiming and refreshing are coroutines that
 * go to the backend. Steps are counted from 0 and claimed in order, so a single number,
 * LastClaimedIndex, tells what is claimed and what comes next.
 */
#pragma once
#include "data/records/ads_ladder/ads_ladder_balancing.h"
#include "data/records/rewards/all_rewards_data.h"
#include "meta/ads_ladder/ads_ladder_model.h"
#include "meta/game/rewarded_videos.h"
#include "meta/game/time/time_facade.h"
#include "meta/game/tutorials.h"
#include "meta/tournament/tournament_facade.h"

namespace Tarnwick::Pellaro::AdsLadder {

struct AdsLadderSettingsProvider : SettingsProviderBase<Backend::Shared::AdsLadder::AdsLadderSettingsData> {
    static constexpr std::string_view Key = "AdsLadderSettigns";
    void Check(TableCheck& check) const;
};

// A ladder of rewards, one step per watched video, with a break after each. From time to time it starts again.
class AdsLadderFacade : public Engine::Kernel {
public:
    using RewardsBundle = std::shared_ptr<BackendModel::Rewards::AllRewardsData>;

    // The model and the services are kept by reference and must outlive the facade.
    AdsLadderFacade(Engine::Container& module, AdsLadderModel& model, Backend::BackendFacade& backend, const BalancingFacade& balancing,
                    const TimeFacade& time, Ads::IRewardedVideos& videos, const Tournament::TournamentFacade& tournaments,
                    Tutorial::ITutorials& tutorials)
        : Kernel(module),
          model_(model),
          backend_(backend),
          balancing_(balancing),
          time_(time),
          videos_(videos),
          tournaments_(tournaments),
          tutorials_(tutorials)
    {
    }
    // Called here and not left to the base class, whose destructor runs only after this class's
    // members are gone, while the coroutines still use them.
    ~AdsLadderFacade() override { EndTasks(); }

    bool IsUnlocked() const;
    // Kept only in this object, so a new facade starts with false.
    bool WasSeenThisSession() const { return wasSeenThisSession_; }
    void MarkSeenThisSession() { wasSeenThisSession_ = true; }

    std::vector<BackendModel::Rewards::RewardData> GetRewardsList() const;  // the first step first
    // With LastClaimedIndex 2, steps 0 to 2 are claimed, 3 is the one to claim and 4 has to wait.
    bool IsRewardClaimed(int index) const { return model_.LastClaimedIndex >= index; }
    bool IsRewardCurrentlyToClaim(int index) const { return model_.LastClaimedIndex + 1 == index; }
    // With five rewards the last index is 4; once it is claimed, 4 + 1 < 5 is false.
    bool HasAnyRewardToClaim() const { return model_.LastClaimedIndex + 1 < std::ssize(GetRewardsList()); }

    // Shows the video first. Null if that or the claim failed; the caller shows the rewards.
    Engine::Task<RewardsBundle> TryClaimRewardAsync(int index);
    IReadOnlyObservableEvent<int>& OnRewardClaim() const { return model_.OnRewardClaim; }

    IReadOnlyObservableProperty<bool>& IsWaitingForClaimCooldown() const { return model_.IsWaitingForClaimCooldown; }
    Engine::Ticks GetLeftTicksForClaimCooldown() const;  // 0 when it is over

    IReadOnlyObservableProperty<bool>& IsRefreshNeeded() const { return model_.IsRefreshNeeded; }  // false during a claim
    // Not cut off at 0 as the cooldown is, so it turns negative once the time has passed.
    Engine::Ticks GetLeftTicksToNextRefresh() const { return model_.NextRefreshTicks - time_.GetCurrentTicks(); }
    Engine::Task<bool> RefreshAsync();  // only when IsRefreshNeeded

private:
    AdsLadderModel& model_;
    Backend::BackendFacade& backend_;
    const BalancingFacade& balancing_;
    const TimeFacade& time_;
    Ads::IRewardedVideos& videos_;
    const Tournament::TournamentFacade& tournaments_;
    Tutorial::ITutorials& tutorials_;
    bool wasSeenThisSession_ = false;
};

}  // namespace Tarnwick::Pellaro::AdsLadder

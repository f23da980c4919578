#pragma once
#include "data/records/rewards/all_rewards_data.h"
#include "data/records/season_pass/season_pass_balancing.h"
#include "meta/daily_quests/daily_quests_facade.h"
#include "meta/season_pass/season_pass_model.h"

namespace Tarnwick::Pellaro::SeasonPass {

using BackendModel::SeasonPass::SeasonPassBalancingData;
using BackendModel::SeasonPass::SeasonPassRewardData;
struct SeasonPassBalancingProvider : BalancingProviderBase<SeasonPassBalancingData> {
    static constexpr std::string_view Key = "SeasonPassBalancing";
    void Check(TableCheck& check) const;
};

// The current season: a road of rewards for the points that the player wins. An index is a reward's place on that road.
class SeasonPassFacade : public Engine::Kernel {
public:
    using RewardsBundle = std::shared_ptr<BackendModel::Rewards::AllRewardsData>;

    SeasonPassFacade(Engine::Container& module, SeasonPassModel& model, const SeasonPassCatalog& catalog, StorageFacade& storage,
                     const BalancingFacade& balancing, Backend::BackendFacade& backend, const TimeFacade& time,
                     const Inventory::InventoryFacade& inventory, const DailyQuests::DailyQuestsFacade& quests);
    ~SeasonPassFacade() override { EndTasks(); }

    // The season
    std::string CurrentSeasonId() const { return model_.CurrentSeasonId(); }
    const SeasonPassBalancingData* GetCurrentSeasonData() const;  // null if it is not in the tables
    bool IsCurrentSeasonFtue() const;                             // the special season of new players
    Engine::Sprite GetMainImageForCurrentSeason() const;          // empty if it has none
    Engine::Ticks GetTicksLeft() const;
    bool IsSeasonPassActive() const { return GetTicksLeft() > 0; }
    bool IsSeasonPassUnlocked() const { return quests_.AreQuestsUnlocked(); }
    bool IsSeasonPassAvailable() const { return IsSeasonPassUnlocked() && IsSeasonPassActive(); }
    bool WasSeasonSeenByPlayer() const { return model_.LastSeasonIdSeenByPlayer == CurrentSeasonId(); }
    void SetSeasonAsSeenByPlayer();
    // Begins the next season if this one is over. Each start of the game does this, too.
    Engine::Task<> RefreshAsync(Backend::BackendCallLockUiType lockUiType);

    // Its rewards
    const std::vector<SeasonPassRewardData>& GetCurrentSeasonRewards() const;
    int GetCurrentSeasonRewardsCount() const { return static_cast<int>(GetCurrentSeasonRewards().size()); }
    const SeasonPassRewardData& GetRewardDataAtIndex(int index) const { return GetCurrentSeasonRewards().at(std::size_t(index)); }
    const SeasonPassRewardData& GetLastRewardData() const { return GetRewardDataAtIndex(GetCurrentSeasonRewardsCount() - 1); }
    int GetPointsRequiredForReward(int index) const;  // unreachably many if there is no such reward
    bool IsRewardFree(int index) const;
    bool HasAnyPremiumRewards() const;

    // The player's progress
    int GetReachedRewardsCount() const;  // from the first on, without gaps
    bool HasPointsForReward(int index) const { return index < GetReachedRewardsCount(); }
    int GetIndexOfNextTargetReward() const;  // the last one if all are reached
    bool DidCollectReward(int index) const;
    int GetCurrentSeasonClaimedRewardsCount() const { return static_cast<int>(model_.UserData.CollectedRewardsIndexes.size()); }
    bool DidCollectAllRewards() const;
    bool CanCollectReward(int index) const;
    bool CanCollectAnyReward() const { return TryGetFirstCanBeCollectedRewardIndex().has_value(); }
    std::optional<int> TryGetFirstCanBeCollectedRewardIndex() const;
    Engine::Task<RewardsBundle> TryCollectRewardAsync(int index);  // null if it failed; the caller shows the rewards

    bool IsPremiumUser() const { return model_.UserData.IsPremiumUser; }  // also gets the rewards that are not free
    Engine::Task<bool> TryActivatePremiumAsync();                         // false if the season has no premium rewards

    IReadOnlyObservableEvent<>& OnUserDataUpdated() const { return model_.OnUserDataUpdated; }  // e.g. a new season or a collected reward
    IReadOnlyObservableEvent<int>& OnRewardClaimed() const { return model_.OnRewardClaimed; }
    IReadOnlyObservableEvent<int>& OnRewardReached() const { return model_.OnRewardReached; }
    IReadOnlyObservableEvent<std::string>& OnSeasonPassBought() const { return model_.OnSeasonPassBought; }

private:
    SeasonPassModel& model_;
    const SeasonPassCatalog& catalog_;
    StorageFacade& storage_;
    const SeasonPassBalancingProvider seasons_;
    Backend::BackendFacade& backend_;
    const TimeFacade& time_;
    const Inventory::InventoryFacade& inventory_;
    const DailyQuests::DailyQuestsFacade& quests_;
    bool isCalling_ = false;
};

}  // namespace Tarnwick::Pellaro::SeasonPass

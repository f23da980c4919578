// Presents rewards, which only the backend rules give. Counters rise once the player has seen them.
//
//     auto answer = co_await backend_.CallMethod<…>(…);
//     co_await rewards_.ProvideRewardsWithView(*answer.Data->AllRewards, RewardSources::Shop, AccrualType::Bought);
#pragma once
#include "backend/backend_facade.h"
#include "data/records/rewards/rewards_messages.h"
#include "meta/economy/rewards/presentations.h"
#include "meta/economy/rewards/provided_reward.h"
#include "meta/economy/rewards/reward_looks.h"
#include "meta/economy/rewards/reward_screens.h"
#include "toolkit/view_pools/view_pool_facade.h"

#include <span>

namespace Tarnwick::Pellaro::Rewards {

using BackendModel::Rewards::AllRewardsData;
using BackendModel::Rewards::LootBoxDisplayData;
using BackendModel::Rewards::RewardData;
using BackendModel::Rewards::RewardId;

class RewardsFacade : public Engine::Kernel {
public:
    RewardsFacade(Engine::Container& module, const RewardLooks& looks, const Inventory::InventoryFacade& inventory, ViewPoolFacade& pools,
                  Backend::BackendFacade& backend, IRewardScreens& screens, Presentations& presentations)
        : Kernel(module),
          looks_(looks),
          inventory_(inventory),
          pools_(pools),
          backend_(backend),
          screens_(screens),
          presentations_(presentations)
    {
    }
    ~RewardsFacade() override { EndTasks(); }

    // For what a rule has given. Counters don't show the amounts until the caller unlocks the results.
    RewardResult ProvideReward(std::shared_ptr<const RewardBase> reward, const std::string& source, AccrualType accrualType);
    std::vector<RewardResult> ProvideRewards(std::span<const RewardData> rewards, const std::string& source, AccrualType accrualType);
    // First the plain rewards, then the contents of each loot box.
    std::vector<RewardResult> ProvideAllRewards(const AllRewardsData& rewards, const std::string& source, AccrualType accrualType);
    // The same, but also shows the rewards. Completes when the player has seen them.
    Engine::Task<> ProvideRewardsWithView(AllRewardsData rewards, std::string source, AccrualType accrualType);
    Engine::Task<> ProvideJustLootBoxesWithView(std::vector<LootBoxDisplayData> lootBoxes, std::string source, AccrualType accrualType);
    IReadOnlyObservableEvent<ProvidedRewardData>& OnRewardProvided() const { return onRewardProvided_; }  // only for inventory items
    // The two halves of ProvideReward, for rewards that can be found again on a later visit: held back each time, reported once seen.
    RewardResult HoldBack(std::shared_ptr<const RewardBase> reward, const std::string& source);
    void Report(const RewardResult& provided, const std::string& source, AccrualType accrualType);

    // Gives a bundle once more, except points. Returns both together, or null if that failed or was done before.
    Engine::Task<std::shared_ptr<AllRewardsData>> DoubleRewardsAsync(Engine::Guid rewardsId);
    bool CanDoubleRewards(Engine::Guid rewardsId) const;  // if false, don't offer a video for it
    static bool IsRewardIgnoredToDouble(RewardId id)
    {
        return BackendModel::DoubleRewards::DoubleRewardsHelper::IsRewardIgnoredToDouble(id);
    }
    static bool IsRewardIgnoredToDouble(const RewardBase& reward) { return IsRewardIgnoredToDouble(reward.ToRewardData().RewardId); }

    // What a reward is and looks like
    static std::shared_ptr<const RewardBase> GetRewardFromData(const RewardData& data);  // null for an unknown kind
    static std::vector<std::shared_ptr<const RewardBase>> GetRewardsFromData(std::span<const RewardData> rewards);  // skips those
    RewardIcon GetRewardIcon(const RewardBase& reward) const { return looks_.LookOf(reward).Icon; }
    std::string GetRewardName(const RewardData& data) const;
    int GetFlyingRewardBatchSize(const RewardBase& reward) const { return looks_.LookOf(reward).FlyingBatchSize; }

    // Pooled views of a reward, which the caller places and returns to the pool. Null if the reward is never shown in that form.
    Engine::Object* GetRewardSimpleInstance(const RewardData& data);
    Engine::Object* GetRewardSeasonPassInstance(const RewardData& data);
    Engine::Object* GetRewardSpecialOfferInstance(const RewardBase& reward);
    Engine::Object* GetRewardTokenInstance(const RewardBase& reward);
    Engine::Object* GetRewardCardInstance(const RewardBase& reward);

private:
    Engine::Object* MakeView(const RewardBase* reward, std::string RewardTemplates::* form);

    const RewardLooks& looks_;
    const Inventory::InventoryFacade& inventory_;
    ViewPoolFacade& pools_;
    Backend::BackendFacade& backend_;
    IRewardScreens& screens_;
    Presentations& presentations_;
    ObservableEvent<ProvidedRewardData> onRewardProvided_;
    std::vector<Engine::Guid> doubledRewards_;
};

}  // namespace Tarnwick::Pellaro::Rewards

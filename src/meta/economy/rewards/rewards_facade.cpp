/*
 * Turns what the backend has given into held-back counters, analytics events and pooled views.
 * ProvideReward lowers the displayed quantity under a lock of its own and then reports the reward;
 * the bundle methods repeat this for each reward and collect the results. ProvideRewardsWithView
 * passes these to the screens through the presentation queue and finally releases the locks that
 * are left. Doubling is a separate backend call that returns a bundle without providing it, so the
 * caller must do that. The view methods share MakeView and differ only in the template path they
 * pick.
 */
#include "meta/economy/rewards/rewards_facade.h"

#include "data/records/rewards/rewards_factory_service.h"
#include "engine/templates/templates.h"

namespace Tarnwick::Pellaro::Rewards {

using namespace BackendModel::Rewards;
using namespace BackendModel::DoubleRewards;
using Halvene::Log;

namespace {
// Inventory items are absent because Report deals with them before it asks. A null pointer fails
// each cast, so it counts as not givable.
bool CanBeGiven(const RewardBase* reward)  // the backend rules turn all others into these
{
    return dynamic_cast<const CharacterItemReward*>(reward) || dynamic_cast<const VanityItemReward*>(reward) ||
           dynamic_cast<const LootBoxReward*>(reward);
}

// Points may already be gone with their league: no counter waits for them. A new level takes experience, too, but its bar still fills.
bool CanBeHeldBack(const InventoryItemReward& reward, const IQuantity& quantity)
{
    // With 30 shown, a reward of 50 is not held back, since the counter would drop to -20; a
    // reward of 30 still is, and the counter shows 0 until the unlock.
    return quantity.VisualQty().Value() >= reward.Amount || reward.ItemId == BackendModel::Inventory::InventoryConstants::PlayerExpId;
}
}  // namespace

RewardResult RewardsFacade::ProvideReward(std::shared_ptr<const RewardBase> reward, const std::string& source, AccrualType accrualType)
{
    auto result = HoldBack(std::move(reward), source);
    Report(result, source, accrualType);
    return result;
}

RewardResult RewardsFacade::HoldBack(std::shared_ptr<const RewardBase> reward, const std::string& source)
{
    // The pointer is copied, not moved, because the cast below still reads it. The lock name is
    // unique, so two rewards from the same source can be unlocked separately.
    RewardResult result{reward, Locks::GetUniqueLock(source)};
    auto* item = dynamic_cast<const InventoryItemReward*>(reward.get());
    // For anything but a known inventory item this is null. Quantity then stays null too, and
    // unlocking the result does nothing.
    auto* owned = item ? inventory_.TryGetInventoryItem(item->ItemId) : nullptr;
    if (owned && CanBeHeldBack(*item, owned->Quantity())) {
        result.Quantity = &owned->Quantity();
        result.Quantity->DecreaseVisualValue(item->Amount, result.LockGuild);
    }
    return result;
}

void RewardsFacade::Report(const RewardResult& provided, const std::string& source, AccrualType accrualType)
{
    auto* reward = provided.Reward.get();
    if (auto* item = dynamic_cast<const InventoryItemReward*>(reward))
        Engine::Guarded([&] { onRewardProvided_.Fire({item->Amount, item->ItemId, source, accrualType}); });
    else if (!CanBeGiven(reward))
        Log::ErrorFormat("There was no handle service provided for reward: {0}", reward ? reward->ToString() : "");
}

std::vector<RewardResult> RewardsFacade::ProvideRewards(std::span<const RewardData> rewards, const std::string& source,
                                                        AccrualType accrualType)
{
    std::vector<RewardResult> results;
    for (auto& reward : GetRewardsFromData(rewards)) results.push_back(ProvideReward(reward, source, accrualType));
    return results;
}

std::vector<RewardResult> RewardsFacade::ProvideAllRewards(const AllRewardsData& rewards, const std::string& source,
                                                           AccrualType accrualType)
{
    auto results = ProvideRewards(rewards.PlainRewards, source, accrualType);
    for (auto& box : rewards.LootBoxes) std::ranges::move(ProvideRewards(box.Rewards, source, accrualType), std::back_inserter(results));
    return results;
}

// The parameters are taken by value because the coroutine outlives the call: references to the
// caller's bundle or source could dangle once it suspends.
Engine::Task<> RewardsFacade::ProvideRewardsWithView(AllRewardsData rewards, std::string source, AccrualType accrualType)
{
    // Amounts are held back before the wait for a turn, so counters don't give the rewards away
    // while other screens are still showing.
    auto results = ProvideAllRewards(rewards, source, accrualType);
    co_await presentations_.Show([&] { return screens_.Show(results, {rewards}); });
    // Also reached when the presentation failed or was dropped by a change of state, so no counter
    // stays too low. Passing true tolerates locks that the screens have already removed.
    for (auto& result : results) result.UnlockVisualQty(true);  // those that the screens have not unlocked
}

Engine::Task<> RewardsFacade::ProvideJustLootBoxesWithView(std::vector<LootBoxDisplayData> lootBoxes, std::string source,
                                                           AccrualType accrualType)
{
    if (lootBoxes.empty()) co_return Log::Error("No loot boxes, ignored!");
    AllRewardsData rewards;
    rewards.LootBoxes = std::move(lootBoxes);
    co_await ProvideRewardsWithView(std::move(rewards), std::move(source), accrualType);
}

// The rules keep only the latest bundles.
bool RewardsFacade::CanDoubleRewards(Engine::Guid rewardsId) const
{
    auto& kept = backend_.UserData().Value()->RewardsUserData->LastRewards;
    // Entries of the list can be null, hence the test before the ids are compared. An id whose
    // doubling is still under way is in doubledRewards_ already and gives false.
    return backend_.HasConnection().Value() && !std::ranges::count(doubledRewards_, rewardsId) &&
           std::ranges::any_of(kept, [&](auto& bundle) { return bundle && bundle->RewardId == rewardsId; });
}

Engine::Task<std::shared_ptr<AllRewardsData>> RewardsFacade::DoubleRewardsAsync(Engine::Guid rewardsId)
{
    if (std::ranges::count(doubledRewards_, rewardsId)) {
        Log::ErrorFormat("The rewards {0} were doubled before", rewardsId.ToText());
        co_return nullptr;
    }
    // Recorded before the call, so that a second request made during the wait is refused.
    doubledRewards_.push_back(rewardsId);
    auto answer = co_await backend_.CallMethod<DoubleRewardsResponse>(
        DoubleRewardsConstants::DoubleRewardsMethodName, DoubleRewardsParameters(rewardsId), Backend::BackendCallLockUiType::Visible);
    if (answer.IsError) {
        // Forgets the id again, so that the player can retry after a failed call.
        std::erase(doubledRewards_, rewardsId);
        co_return nullptr;
    }
    // The returned bundle has an id of its own, which is recorded as well: otherwise the doubled
    // rewards could be offered for doubling again.
    doubledRewards_.push_back(answer.Data->DoubledRewards->RewardId);
    co_return answer.Data->DoubledRewards;
}

std::shared_ptr<const RewardBase> RewardsFacade::GetRewardFromData(const RewardData& data)
{
    return RewardsFactoryService().GetReward(data);
}

std::vector<std::shared_ptr<const RewardBase>> RewardsFacade::GetRewardsFromData(std::span<const RewardData> rewards)
{
    std::vector<std::shared_ptr<const RewardBase>> typed;
    // Unknown kinds are logged and left out, so the result can be shorter than the input and
    // positions in the two need not match.
    for (auto& data : rewards)
        if (auto reward = GetRewardFromData(data)) typed.push_back(std::move(reward));
        else Log::ErrorFormat("There is no reward of the kind {0}", static_cast<int>(data.RewardId));
    return typed;
}

std::string RewardsFacade::GetRewardName(const RewardData& data) const
{
    auto reward = GetRewardFromData(data);
    return reward ? looks_.LookOf(*reward).Name : "";
}

Engine::Object* RewardsFacade::GetRewardSimpleInstance(const RewardData& data)
{
    // The temporary shared pointer lives until the end of the full expression, so the raw pointer
    // stays valid throughout MakeView. The view must not keep it beyond Setup.
    return MakeView(GetRewardFromData(data).get(), &RewardTemplates::Simple);
}
Engine::Object* RewardsFacade::GetRewardSeasonPassInstance(const RewardData& data)
{
    return MakeView(GetRewardFromData(data).get(), &RewardTemplates::SeasonPass);
}
Engine::Object* RewardsFacade::GetRewardSpecialOfferInstance(const RewardBase& reward)
{
    return MakeView(&reward, &RewardTemplates::SpecialOffer);
}
Engine::Object* RewardsFacade::GetRewardTokenInstance(const RewardBase& reward) { return MakeView(&reward, &RewardTemplates::Token); }
Engine::Object* RewardsFacade::GetRewardCardInstance(const RewardBase& reward) { return MakeView(&reward, &RewardTemplates::Card); }

// The form is a pointer to a member of RewardTemplates: &RewardTemplates::Token, for example,
// picks the token path from the look. A null reward is allowed and ends like an empty path, with a
// log entry and a null result.
Engine::Object* RewardsFacade::MakeView(const RewardBase* reward, std::string RewardTemplates::* form)
{
    auto path = reward ? looks_.LookOf(*reward).Templates.*form : "";
    if (path.empty()) {
        Log::ErrorFormat("There is no such view of the reward {0}", reward ? reward->ToString() : "");
        return nullptr;
    }
    auto& view = pools_.SpawnObject(Engine::Templates::Current().Get(path));
    // Setup runs on each spawn, since a pooled view may have shown another reward before. A
    // template without an IRewardView is logged, but its object is still returned.
    if (auto* shown = view.Find<IRewardView>()) shown->Setup(*reward);
    else Log::ErrorFormat("{0} shows no rewards", path);
    return &view;
}

}  // namespace Tarnwick::Pellaro::Rewards

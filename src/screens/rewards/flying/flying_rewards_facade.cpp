/*
 * Turns a reward into a swarm of icons that fly to the counter for it, and releases the held back
 * amount piece by piece as they land. FlyAsync finds the target and splits the amount; each
 * FlyIcon flies one batch through FlyingRewardsWindow and then unlocks it. The guard at the top of
 * FlyAsync unlocks the rest on every way out.
 */
#include "screens/rewards/flying/flying_rewards_facade.h"

#include "engine/actions/at_end.h"
#include "screens/rewards/flying/flying_rewards_window.h"

#include <algorithm>

namespace Tarnwick::Pellaro::UI {

using namespace BackendModel::Rewards;

namespace {
constexpr int mostIcons = 40;  // per reward

std::string TargetIdOf(const RewardBase& reward)
{
    if (auto* item = dynamic_cast<const InventoryItemReward*>(&reward)) return item->ItemId;
    if (auto* stage = dynamic_cast<const ArenaStageReward*>(&reward)) return stage->ArenaId;
    if (dynamic_cast<const CharacterItemReward*>(&reward)) return "Character";
    return dynamic_cast<const VanityItemReward*>(&reward) ? "Outfit" : "";
}

RewardTargetController* FindTarget(const RewardBase& reward)
{
    auto& screen = Halvene::Core::GetService<Halvene::UI::UIService>()->RootObject();
    // Inactive targets are included to tell two cases apart: no target with this id at all is
    // logged as an error, while one that is merely hidden gives null quietly.
    auto targets = screen.FindAllBelow<RewardTargetController>(Engine::Inactive::Include);
    std::erase_if(targets, [id = TargetIdOf(reward)](auto* target) { return !std::ranges::count(target->Ids(), id); });
    if (targets.empty()) Halvene::Log::Error("No target for reward " + reward.ToString());
    auto active = std::ranges::find_if(targets, &Engine::Component::IsActive);
    return active == targets.end() ? nullptr : *active;
}
}  // namespace

Engine::Task<> FlyingRewardsFacade::FlyAsync(Rewards::RewardResult reward, Engine::Vector3 origin)
{
    Engine::AtEnd shown([&] { reward.UnlockVisualQty(true); });  // including what has not arrived by then
    auto* target = FindTarget(*reward.Reward);
    if (!target) co_return;  // nobody would see it arrive
    int amount = reward.Reward->Amount;
    // The last term is amount / 40 rounded up, which keeps to the limit: 100 with a batch size of
    // 1 gives batches of 3, so 33 icons carry 3 and the last carries 1.
    int batch = std::max({1, rewards_.GetFlyingRewardBatchSize(*reward.Reward), (amount + mostIcons - 1) / mostIcons});
    std::vector<Engine::Task<>> icons;
    // All are created before the first is awaited; awaiting them in this loop would make them fly
    // one after the other. An amount of 0 creates none.
    for (int left = amount; left > 0; left -= batch) icons.push_back(FlyIcon(reward, std::min(batch, left), origin, target));
    for (auto& icon : icons) co_await std::move(icon);
}

Engine::Task<> FlyingRewardsFacade::FlyIcon(Rewards::RewardResult reward, int amount, Engine::Vector3 origin,
                                            Engine::Handle<RewardTargetController> target)
{
    co_await FlyAsync(rewards_.GetRewardIcon(*reward.Reward), amount, origin, target);
    reward.UnlockVisualQty(amount);
}

Engine::Task<> FlyingRewardsFacade::FlyAsync(Rewards::RewardIcon icon, int amount, Engine::Vector3 origin,
                                             Engine::Handle<RewardTargetController> target)
{
    if (!target) co_return;
    auto* window = ui_.GetWindow<FlyingRewardsWindow>();
    // The position is read once, so a counter that moves during the flight is not followed.
    co_await window->Fly(std::move(icon), amount, origin, target->GetTransform().Position());
    // The counter may have been destroyed during the flight.
    if (target) target->HandleFlyEnd();
}

Engine::Vector3 FlyingRewardsFacade::FromScene(Engine::Vector3 place) const
{
    auto& air = *ui_.GetWindow<FlyingRewardsWindow>()->GetTransform().Rect();
    auto* camera = Engine::Camera::Main();
    if (!camera) return air.GetTransform().Position();
    return air.GetTransform().ToWorld(Engine::Vector3(air.FromScreen(camera->WorldToScreen(place)), 0));
}

}  // namespace Tarnwick::Pellaro::UI

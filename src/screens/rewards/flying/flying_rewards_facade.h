// Makes rewards fly to the counters that show them, which rise as the rewards land.
//
//     for (auto& reward : rewards) flights.push_back(flyingRewards_.FlyAsync(reward, slot.Position()));
//     for (auto& flight : flights) co_await std::move(flight);
//
// Counters, and everything else that shows what the player owns, have a RewardTargetController.
#pragma once
#include "engine/container/kernel.h"
#include "meta/economy/rewards/rewards_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/rewards/flying/reward_target_controller.h"

namespace Tarnwick::Pellaro::UI {

class FlyingRewardsFacade final : public Engine::Kernel {
public:
    FlyingRewardsFacade(Engine::Container& module, UiFacade& ui, const Rewards::RewardsFacade& rewards)
        : Kernel(module),
          ui_(ui),
          rewards_(rewards)
    {
    }
    ~FlyingRewardsFacade() override { EndTasks(); }

    // Each icon carries a batch. `origin` is in world space. Ends when all have landed. Whatever happens to them, nothing stays held back.
    Engine::Task<> FlyAsync(Rewards::RewardResult reward, Engine::Vector3 origin);
    // Anything else, as a single icon, to the given counter.
    Engine::Task<> FlyAsync(Rewards::RewardIcon icon, int amount, Engine::Vector3 origin, Engine::Handle<RewardTargetController> target);

    Engine::Vector3 FromScene(Engine::Vector3 place) const;  // where the main camera sees `place`, as an origin for FlyAsync

private:
    Engine::Task<> FlyIcon(Rewards::RewardResult reward, int amount, Engine::Vector3 origin, Engine::Handle<RewardTargetController> target);

    UiFacade& ui_;
    const Rewards::RewardsFacade& rewards_;
};

}  // namespace Tarnwick::Pellaro::UI

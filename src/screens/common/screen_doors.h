#pragma once
#include "meta/economy/rewards/reward_screens.h"
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::UI {

// Opens the windows that lower layers ask for.
class ScreenDoors final : public Engine::Kernel, public Rewards::IRewardScreens {
public:
    ScreenDoors(Engine::Container& module, UiFacade& ui) : Kernel(module), ui_(ui) {}

    Engine::Task<> Show(std::vector<Rewards::RewardResult> rewards, Rewards::RewardsOpenStrategy strategy) override;

private:
    UiFacade& ui_;
};

}  // namespace Tarnwick::Pellaro::UI

#include "screens/common/screen_doors.h"

#include "screens/rewards/rewards_window.h"

namespace Tarnwick::Pellaro::UI {

Engine::Task<> ScreenDoors::Show(std::vector<Rewards::RewardResult> rewards, Rewards::RewardsOpenStrategy strategy)
{
    co_await ui_.WaitUntilClosed<RewardsWindow>();
    ui_.ShowWindow<RewardsWindow>({std::move(strategy), std::move(rewards)});
    co_await ui_.WaitUntilClosed<RewardsWindow>();
}

}  // namespace Tarnwick::Pellaro::UI

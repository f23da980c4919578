/*
 * Opens the windows for rewards and level-ups, and ends each task only when the window has closed,
 * so that callers can await it.
 */
#include "screens/common/screen_doors.h"

#include "screens/popup_queue/level_up_window.h"
#include "screens/rewards/rewards_window.h"

namespace Tarnwick::Pellaro::UI {

Engine::Task<> ScreenDoors::Show(std::vector<Rewards::RewardResult> rewards, Rewards::RewardsOpenStrategy strategy)
{
    // ShowWindow hands over its parameters at once, which would replace the contents of a rewards
    // window that is still open.
    co_await ui_.WaitUntilClosed<RewardsWindow>();
    ui_.ShowWindow<RewardsWindow>({std::move(strategy), std::move(rewards)});
    co_await ui_.WaitUntilClosed<RewardsWindow>();
}

Engine::Task<> ScreenDoors::Show(int level, std::shared_ptr<Player::RewardsProvider> rewards)
{
    ui_.ShowWindow<LevelUpWindow>({level, std::move(rewards)});
    co_await ui_.WaitUntilClosed<LevelUpWindow>();
}

}  // namespace Tarnwick::Pellaro::UI

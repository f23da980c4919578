/*
 * Fills the level-up window and takes it from waiting for rewards to closing itself. Present first
 * lets WaitForRewards poll the shared provider and retry failed claims, then hands the rewards to
 * the tokens controller and hides the window.
 */
#include "screens/popup_queue/level_up_window.h"

#include "screens/common/popups/backend_error_window.h"
#include "screens/common/texts.h"

namespace Tarnwick::Pellaro::UI {

namespace {
constexpr double pauseBeforeNextTry = 1;  // seconds
}

void LevelUpWindow::OnWillShow()
{
    auto level = LevelText(parameters_.Level);
    _mainText->SetText("Reached lv. {0}", level);
    _prevLevelText->SetTextDirectly(LevelText(parameters_.Level - 1));
    _nextLevelText->SetTextDirectly(level);
    audio_->Play(_audioKey, &GetObject());
}

Engine::Task<> LevelUpWindow::Present()
{
    // Nothing in the provider is read before this wait begins, as the claim may still be filling
    // it.
    co_await WaitForRewards();
    auto& given = *parameters_.RewardsProvider;
    if (!given.Rewards.empty() || !given.LootBoxDisplayData.empty())
        co_await _tokensController->ShowRewards({.DoubleRewardsPlacement = "rv_level_up_double_rewards",
                                                 .TokenRewards = given.Rewards,
                                                 .LootBoxes = given.LootBoxDisplayData,
                                                 .RewardsId = given.RewardId},
                                                true);
    Hide().Forget();
}

// While the rules cannot be reached, the player can only try again.
Engine::Task<> LevelUpWindow::WaitForRewards()
{
    // Copies the shared pointer too, which keeps the provider alive across the waits below.
    auto [level, rewards] = parameters_;
    while (!rewards->RewardsReady) co_await Engine::NextFrame{};
    while (rewards->HasFailed) {
        ui_->ShowWindow<BackendErrorWindow>({});
        co_await ui_->WaitUntilClosed<BackendErrorWindow>();
        co_await Engine::Delay(pauseBeforeNextTry);
        // The same provider goes into the new claim, and the loop then looks at its HasFailed
        // again.
        co_await player_->ClaimRewardsForLevel(level, rewards, Backend::BackendCallLockUiType::None);
    }
}

}  // namespace Tarnwick::Pellaro::UI

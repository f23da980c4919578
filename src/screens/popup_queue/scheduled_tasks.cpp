/*
 * Carries out the waiting popups: a Perform shows its window or effect and ends when the next may
 * follow. The tasks with results to clear do so after the window, so one that is cut short leaves
 * its result pending. Cleanup that must happen in any case sits in destructors, both of SilentLock
 * and of the tasks that hold back rewards. The two helper waits differ: WaitUntilMainMenuIsFree
 * delays the start of a popup, WaitUntilLeft detects its end.
 */
#include "screens/popup_queue/scheduled_tasks.h"

#include "screens/common/silent_lock.h"
#include "screens/league/league_unlock_window.h"
#include "screens/menu/main_menu_window.h"
#include "screens/menu/navigation_bar_window.h"
#include "screens/popup_queue/prompt_support_chest_window.h"
#include "screens/popup_queue/rate_us/rate_us_window.h"
#include "screens/season_pass/season_pass_new_season_window.h"
#include "screens/tournament/tournament_unlock_window.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::TaskScheduler {

using Engine::Task;
using namespace Pellaro;
using namespace Pellaro::UI;

namespace {

// The content of a popup counts as seen as soon as it begins to close.
template <class TWindow> Task<> WaitUntilLeft(Engine::Handle<TWindow> window)
{
    while (window && !window->IsHiding() && (!window->IsHidden() || window->IsRegisteredInShowQueue())) co_await Engine::NextFrame{};
}

// For popups that can be scheduled at any time: they must not cover a window that the player has opened.
Task<> WaitUntilMainMenuIsFree(UiFacade& ui)
{
    auto isFree = [&ui] {
        // Looked up anew at each check, because the menu may not exist yet.
        auto* menu = ui.FindWindow<MainMenuWindow>();
        return menu && menu->IsEnabled();
    };
    co_await WaitUntil(isFree, {});
}

// Without a navigation bar the player counts as being on the main menu.
bool IsOnAnotherScreen(const UiFacade& ui)
{
    auto* tabs = ui.FindWindow<NavigationBarWindow>();
    return tabs && tabs->GetCurrentType() != MainScreenType::MainMenu;
}

constexpr double waitBeforeFlights = 0.75, waitBeforeNextCup = 0.6;  // seconds in which the player sees the menu

}  // namespace

Task<> PromptSupportChestScheduledTask::Perform()
{
    ui_.ShowWindow<PromptSupportChestWindow>({chestId_, placementId_});
    co_await ui_.WaitUntilClosed<PromptSupportChestWindow>();
}

Task<> FlyingRewardsScheduledTask::Perform()
{
    SilentLock lock(ui_, "FlyingRewardLockUi");
    co_await Engine::Delay(waitBeforeFlights);
    // The origin may have been destroyed during the delay. The task's destructor still releases
    // the rewards.
    if (!origin_) co_return;
    if (auto* audio = AudioFacade::Instance()) audio->Play(audio->Settings()._flyingTokensShowAudioKey, origin_.Get());
    // Collected first and awaited afterwards; awaiting inside the first loop would make them fly
    // one by one.
    std::vector<Task<>> flights;
    for (auto& reward : won_.RewardResults()) flights.push_back(flights_.FlyAsync(reward, origin_->GetTransform().Position()));
    for (auto& flight : flights) co_await flight;
    won_.MarkFlyAnimationFinished();
}

// The count is read once, so 3 pending level-ups lead to 3 calls. A loop on PendingLevelUps()
// itself might not end, since a level-up can become pending again.
Task<> PlayerLevelUpScheduledTask::Perform()
{
    // Level-ups that cannot be shown now become pending again.
    for (int left = player_.PendingLevelUps(); left > 0; --left) co_await player_.ShowLevelUp();
}

Task<> TournamentUnlockScheduledTask::Perform()
{
    SilentLock lock(ui_, "TournamentUnlock");
    co_await Engine::Delay(waitBeforeNextCup);
    co_await WaitUntilLeft(Engine::Handle(ui_.ShowWindow<TournamentUnlockWindow>()));
    // Reached only after the popup was left, so a task stopped earlier keeps the result for the
    // next look.
    tournaments_.ClearPendingResult();
    onSeen_();
}

LeagueSummaryScheduledTask::LeagueSummaryScheduledTask(UiFacade& ui, Rewards::RewardsFacade& rewards, League::LeagueFacade& leagues,
                                                       const League::LeagueResultData& result)
    : ui_(ui),
      rewards_(rewards),
      leagues_(leagues),
      summary_{.LeagueId = result.LeaguId.value_or(""), .Place = result.IsFastPromotion ? 0 : result.Place},
      result_(leagues.LeagueResult().Value())
{
    auto& won = result.ResultAllRewards;
    // No rewards means nothing to hold back, so there is no need to follow the screens either.
    if (!won) return;
    // On another screen the player can already spend the rewards, so they are not held back.
    bool canSpendThem = IsOnAnotherScreen(ui);
    for (auto& reward : rewards.GetRewardsFromData(won->PlainRewards))
        summary_.RewardResults.push_back(canSpendThem ? Rewards::RewardResult{reward}
                                                      : rewards.HoldBack(reward, Rewards::RewardSources::LeagueSummary));
    summary_.LootBoxes = won->LootBoxes;
    summary_.RewardsId = won->RewardId;
    ui.WindowWillShow().Subscribe({this, &LeagueSummaryScheduledTask::Follow});
}

void LeagueSummaryScheduledTask::Follow(Halvene::UI::Window& window)
{
    auto* screen = dynamic_cast<MainScreenWindow*>(&window);
    if (screen && screen->Type() != MainScreenType::MainMenu) ReleaseRewards();
}

// Can run several times: on each opening of another screen and once more on destruction.
void LeagueSummaryScheduledTask::ReleaseRewards()
{
    for (auto& reward : summary_.RewardResults) reward.UnlockVisualQty(true);
}

Task<> LeagueSummaryScheduledTask::Perform()
{
    co_await WaitUntilMainMenuIsFree(ui_);
    // Locked after the wait; taken earlier, the lock would last while the player uses another
    // window.
    SilentLock lock(ui_, "LeagueSummary");
    co_await WaitUntilLeft(Engine::Handle(ui_.ShowWindow<LeagueSummaryWindow>(summary_)));
    for (auto& reward : summary_.RewardResults)
        rewards_.Report(reward, Rewards::RewardSources::LeagueSummary, Rewards::AccrualType::Earned);
    // Compares pointers, not contents. If the task holds null, any result that arrived since it
    // was made differs.
    if (leagues_.LeagueResult().Value() != result_) co_return;  // the next league has ended meanwhile, and waits for its turn
    leagues_.ClearLeagueResult();
    leagues_.ClearPendingLeagueResult();
}

Task<> LeagueUnlockScheduledTask::Perform()
{
    SilentLock lock(ui_, "LeagueUnlock");
    co_await ui_.WaitUntilClosed<LeagueUnlockWindow>();  // it may still show the previous league
    co_await WaitUntilLeft(Engine::Handle(ui_.ShowWindow<LeagueUnlockWindow>({leagueId_})));
}

Task<> SeasonPassNewSeasonScheduledTask::Perform()
{
    co_await WaitUntilMainMenuIsFree(ui_);
    // The season may have been seen during the wait.
    if (seasons_.WasSeasonSeenByPlayer()) co_return;
    ui_.ShowWindow<SeasonPassNewSeasonWindow>({});
    co_await ui_.WaitUntilClosed<SeasonPassNewSeasonWindow>();
}

Task<> RateUsPopupScheduledTask::Perform()
{
    ui_.ShowWindow<RateUsWindow>({useSafeView_});
    co_await ui_.WaitUntilClosed<RateUsWindow>();
}

Task<> FeatureUnlockScheduledTask::Perform()
{
    ui_.ShowWindow<FeatureUnlockWindow>(feature_);
    co_await ui_.WaitUntilClosed<FeatureUnlockWindow>();
}

}  // namespace Tarnwick::TaskScheduler

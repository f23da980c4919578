/*
 * Looks for news the player has not seen and turns it into tasks for the popup queue. Schedule
 * runs once at the start and again whenever the main menu is about to show; the league and season
 * events also schedule directly. A tournament or league result stays pending in its facade until
 * the task has shown it, so one that was not shown is found again at a later look.
 */
#include "screens/popup_queue/schedule_pending_system.h"

#include "screens/common/loading.h"
#include "screens/menu/main_menu_window.h"
#include "screens/popup_queue/scheduled_tasks.h"

namespace Tarnwick::TaskScheduler {

using Pellaro::UI::MainMenuWindow;

namespace {

// League points belong to the league that has ended, which has a summary of its own.
void ReleaseLeaguePoints(Pellaro::Tournament::TournamentProvidedRewardsResult& won)
{
    // Walks a copy, because RemoveResult changes the list being read.
    for (auto& result : std::vector(won.RewardResults())) {  // each match may have given some
        if (result.Reward->ToRewardData().RewardId != BackendModel::Rewards::RewardId::LeaguePoints) continue;
        result.UnlockVisualQty(true);
        won.RemoveResult(result);
    }
}

}  // namespace

void SchedulePendingSystem::Initialize()
{
    ui_.WindowWillShow().Subscribe({this, &SchedulePendingSystem::Follow});
    leagues_.LeagueResult().Subscribe({this, &SchedulePendingSystem::ScheduleLeagueEnd});
    seasons_.OnUserDataUpdated().Subscribe({this, &SchedulePendingSystem::ScheduleNewSeason});
    Begin().Forget();
}

Engine::Task<> SchedulePendingSystem::Begin()
{
    // The queue is filled before it is activated, so the popups found during loading can be put in
    // order before the first one runs.
    Schedule();
    co_await Pellaro::UI::WaitUntilLoadingIsOver();
    queue_.SetActive(true);
}

void SchedulePendingSystem::Follow(Halvene::UI::Window& window)
{
    if (dynamic_cast<MainMenuWindow*>(&window)) Schedule();
}

// Opening the menu twice while a popup waits still leaves one task of its type.
template <class Task, class... Arguments> void SchedulePendingSystem::ScheduleOnce(Arguments&&... arguments)
{
    if (!queue_.IsScheduled<Task>()) queue_.ScheduleTask<Task>(std::forward<Arguments>(arguments)...);
}

void SchedulePendingSystem::Schedule()
{
    ScheduleFlight();
    if (player_.PendingLevelUps() > 0) ScheduleOnce<PlayerLevelUpScheduledTask>(player_);
    if (tournaments_.PendingTournamentWinResult())
        ScheduleOnce<TournamentUnlockScheduledTask>(ui_, tournaments_, Engine::Action<void()>(this, &SchedulePendingSystem::ShowNextArena));
    // ScheduleLeagueEnd has no such check of its own, so a LeagueResult event can add a second
    // summary while one waits.
    if (!queue_.IsScheduled<LeagueSummaryScheduledTask>()) ScheduleLeagueEnd();
    ScheduleNewSeason();
    if (rateUs_.IsToOffer()) {
        // Marked when scheduled, not when shown, so IsToOffer is false for the rest of the run.
        rateUs_.HandleOffered();
        ScheduleOnce<RateUsPopupScheduledTask>(ui_, rateUs_.ShouldUseSafeView());
    }
    if (leagues_.LeaguePlaceChange().Value() != 0)
        ScheduleOnce<LeaguePlaceChangeScheduledTask>(Engine::Action<void()>(this, &SchedulePendingSystem::ShowPlaceChange));
}

void SchedulePendingSystem::ScheduleLeagueEnd()
{
    auto& result = leagues_.PendingLeagueResult();
    if (!result) return;
    queue_.ScheduleTask<LeagueSummaryScheduledTask>(ui_, rewards_, leagues_, *result);
    if (auto next = NewLeagueAfter(*result)) queue_.ScheduleTask<LeagueUnlockScheduledTask>(ui_, *next);
}

void SchedulePendingSystem::ScheduleNewSeason()
{
    if (seasons_.IsSeasonPassAvailable() && !seasons_.WasSeasonSeenByPlayer() && !seasons_.IsCurrentSeasonFtue())
        ScheduleOnce<SeasonPassNewSeasonScheduledTask>(ui_, seasons_);
}

// Empty without a promotion, and after the last league. Uses only the result: until the rules are reached in this run, the player's
// standing is unknown.
std::optional<std::string> SchedulePendingSystem::NewLeagueAfter(const Pellaro::League::LeagueResultData& result) const
{
    auto& all = leagues_.GetAllBalancing();
    // With five leagues, promotion from index 2 gives all[3]; from index 4, next is 5 and there is
    // none.
    auto next = static_cast<std::size_t>(leagues_.GetLeagueIndex(result.LeaguId.value_or(""))) + 1;
    return result.PromotionToNextLeague && next < all.size() ? std::optional(all[next].Id) : std::nullopt;
}

void SchedulePendingSystem::ScheduleFlight()
{
    auto& won = tournaments_.CurrentTournamentProvidedRewards();
    auto* menu = ui_.FindWindow<MainMenuWindow>();
    // Without a menu there is no origin to fly from; the rewards stay unmarked and the next
    // opening tries again.
    if (won.IsFlyRewardAnimationStarted() || won.Count() == 0 || !menu) return;
    if (leagues_.LeagueResult().Value()) ReleaseLeaguePoints(won);
    // Keeps the next opening of the menu from scheduling the same rewards twice.
    won.MarkFlyAnimationStarted();
    queue_.ScheduleTask<FlyingRewardsScheduledTask>(ui_, flights_, won, menu->RewardsOrigin());
}

void SchedulePendingSystem::ShowNextArena()
{
    if (auto* menu = ui_.FindWindow<MainMenuWindow>()) menu->SetupCurrentArena();
}

// If the player is elsewhere, the change is shown when they come back.
void SchedulePendingSystem::ShowPlaceChange()
{
    auto* menu = ui_.FindWindow<MainMenuWindow>();
    // The change is not cleared here, so Schedule finds it again when the menu opens.
    if (!menu || !menu->IsActive()) return;
    menu->League().ShowPlaceChange(leagues_.LeaguePlaceChange().Value());
    leagues_.ClearLeaguePlaceChange();
}

}  // namespace Tarnwick::TaskScheduler

/*
 * Keeps popup tasks sorted by a fixed order of kinds and runs them one by one. ScheduleTask sorts
 * a task in, and LateTick takes out the front one when nothing runs. Run fills currentTask_ for as
 * long as the task lasts, which holds LateTick back until then.
 */
#include "screens/popup_queue/task_scheduler_facade.h"

#include "framework/log/log.h"
#include "screens/popup_queue/scheduled_tasks.h"
#include "screens/rewards/rewards_window.h"
#include "toolkit/observable/set_safely.h"

namespace Tarnwick::TaskScheduler {

namespace {

template <class... Tasks> std::optional<int> RankAmong(const ScheduledTaskBase& task)
{
    int rank = 0;
    // Stops at the first exact type match, so rank counts the kinds before it: 2 for
    // PlayerLevelUpScheduledTask. A class derived from a listed one doesn't match.
    bool isKnown = ((typeid(task) == typeid(Tasks) || (++rank, false)) || ...);
    return isKnown ? std::optional(rank) : std::nullopt;
}

std::optional<int> RankOf(const ScheduledTaskBase& task)
{
    return RankAmong<PromptSupportChestScheduledTask, FlyingRewardsScheduledTask, PlayerLevelUpScheduledTask, TournamentUnlockScheduledTask,
                     LeagueSummaryScheduledTask, LeagueUnlockScheduledTask, SeasonPassNewSeasonScheduledTask, RateUsPopupScheduledTask,
                     LeaguePlaceChangeScheduledTask, FeatureUnlockScheduledTask>(task);
}

}  // namespace

void TaskSchedulerFacade::ScheduleTask(Task task)
{
    auto rank = RankOf(*task);
    if (!rank)
        return Halvene::Log::ErrorFormat("Task priorities doesn't contain task of type {0}! Make sure to add in model",
                                         task->TaskToString());
    // Goes behind equals, so tasks of one kind keep their order: with ranks 0, 2, 2, 5 waiting,
    // another 2 lands before the 5.
    auto place = std::ranges::upper_bound(tasks_, rank, {}, [](auto& waiting) { return RankOf(*waiting); });
    tasks_.insert(place, std::move(task));
    newTaskAdded_ = true;
}

void TaskSchedulerFacade::LateTick()
{
    // The flag is cleared only when active and idle, so a task added during another one still
    // costs one tick after that ends.
    if (!isActivated_ || currentTask_.Value() || std::exchange(newTaskAdded_, false) || tasks_.empty()) return;
    auto next = std::move(tasks_.front());
    tasks_.erase(tasks_.begin());
    Run(std::move(next)).Forget();
}

Engine::Task<> TaskSchedulerFacade::Run(Task task)
{
    // The coroutine's own shared_ptr keeps the task alive while currentTask_ points to it.
    SetSafely(currentTask_, task.get());
    try {
        co_await ui_.WaitUntilClosed<Pellaro::UI::RewardsWindow>();  // otherwise the popup might open below the rewards
        co_await task->Perform();
    } catch (const std::exception& error) {
        Halvene::Log::ErrorFormat("{0} has failed: {1}", task->TaskToString(), error.what());
    }
    currentTask_.SetValue(nullptr);
}

}  // namespace Tarnwick::TaskScheduler

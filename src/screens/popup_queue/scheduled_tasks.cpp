#include "screens/popup_queue/scheduled_tasks.h"

#include "screens/common/silent_lock.h"
#include "screens/competitions/tournament_unlock_window.h"

namespace Tarnwick::TaskScheduler {

using Engine::Task;
using namespace Pellaro::UI;

namespace {

// What the popup has told counts as seen as soon as it begins to go.
template <class TWindow> Task<> WaitUntilLeft(Engine::Handle<TWindow> window)
{
    while (window && !window->IsHiding() && (!window->IsHidden() || window->IsRegisteredInShowQueue())) co_await Engine::NextFrame{};
}

constexpr double lookAtTheMenu = 0.6;  // seconds

}  // namespace

Task<> PlayerLevelUpScheduledTask::Perform()
{
    if (player_.PendingLevelUps() > 0) co_await player_.ShowLevelUp();
}

Task<> TournamentUnlockScheduledTask::Perform()
{
    SilentLock lock(ui_, "TournamentUnlock");
    co_await Engine::Delay(lookAtTheMenu);
    co_await WaitUntilLeft(Engine::Handle(ui_.ShowWindow<TournamentUnlockWindow>()));
    tournaments_.ClearPendingResult();
    onSeen_();
}

Task<> FeatureUnlockScheduledTask::Perform()
{
    ui_.ShowWindow<FeatureUnlockWindow>(feature_);
    co_await ui_.WaitUntilClosed<FeatureUnlockWindow>();
}

}  // namespace Tarnwick::TaskScheduler

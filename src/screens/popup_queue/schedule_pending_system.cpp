#include "screens/popup_queue/schedule_pending_system.h"

#include "screens/common/loading.h"
#include "screens/menu/main_menu_window.h"
#include "screens/popup_queue/scheduled_tasks.h"

namespace Tarnwick::TaskScheduler {

using Pellaro::UI::MainMenuWindow;

void SchedulePendingSystem::Initialize()
{
    ui_.WindowWillShow().Subscribe({this, &SchedulePendingSystem::Follow});
    Begin().Forget();
}

Engine::Task<> SchedulePendingSystem::Begin()
{
    Schedule();
    co_await Pellaro::UI::WaitUntilLoadingIsOver();
    queue_.SetActive(true);
}

void SchedulePendingSystem::Follow(Halvene::UI::Window& window)
{
    if (dynamic_cast<MainMenuWindow*>(&window)) Schedule();
}

void SchedulePendingSystem::Schedule()
{
    if (tournaments_.PendingTournamentWinResult() && !queue_.IsScheduled<TournamentUnlockScheduledTask>())
        queue_.ScheduleTask<TournamentUnlockScheduledTask>(ui_, tournaments_,
                                                           Engine::Action<void()>(this, &SchedulePendingSystem::ShowNextArena));
}

void SchedulePendingSystem::ShowNextArena()
{
    if (auto* menu = ui_.FindWindow<MainMenuWindow>()) menu->SetupCurrentArena();
}

}  // namespace Tarnwick::TaskScheduler

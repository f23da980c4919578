/*
 * Shows the task that the popup scheduler is working on and logs it together with the waiting
 * ones.
 */
#include "debug/pages/menu/debug_options_scheduled_tasks.h"

#include "screens/popup_queue/task_scheduler_facade.h"

namespace Tarnwick::Pellaro::DebugOptions {

using TaskScheduler::TaskSchedulerFacade;

namespace {
// Gives an empty text both without a scheduler and without a current task.
std::string CurrentTask(const TaskSchedulerFacade* popups)
{
    auto* task = popups ? popups->CurrentTask().Value() : nullptr;
    return task ? task->TaskToString() : "";
}
}  // namespace

DebugOptions_ScheduledTasks::DebugOptions_ScheduledTasks() : DebugOptionGameStateBase("Task scheduler", In<Game::MenuState>())
{
    Reading("CurrentTask", [] { return CurrentTask(Resolve<TaskSchedulerFacade>(true)); });
    Button("LogScheduledTasks", [] {
        auto* popups = Resolve<TaskSchedulerFacade>();
        if (!popups) return;
        // The lines are gathered into one text, so the whole queue appears as a single log entry.
        auto text = "Current: " + CurrentTask(popups);
        for (auto& task : popups->Tasks()) text += "\n" + task->TaskToString();
        Engine::Console::Info(text);
    });
}

}  // namespace Tarnwick::Pellaro::DebugOptions

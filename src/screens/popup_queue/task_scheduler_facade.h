// Popups that wait for the player in the menu: levels reached, cups and leagues opened, seasons begun. They show one after the other.
//
//     tasks_.ScheduleTask<LeagueUnlockScheduledTask>(ui_, leagueId);
#pragma once
#include "engine/container/kernel.h"
#include "screens/common/ui_facade.h"
#include "screens/popup_queue/scheduled_task.h"
#include "toolkit/observable/observable_property.h"

#include <algorithm>
#include <memory>

namespace Tarnwick::TaskScheduler {

class TaskSchedulerFacade : public Engine::Kernel {
public:
    using Task = std::shared_ptr<ScheduledTaskBase>;

    TaskSchedulerFacade(Engine::Container& module, Pellaro::UI::UiFacade& ui) : Kernel(module), ui_(ui) {}
    ~TaskSchedulerFacade() override { EndTasks(); }

    void ScheduleTask(Task task);
    template <class Kind, class... Arguments> void ScheduleTask(Arguments&&... arguments)
    {
        ScheduleTask(std::make_shared<Kind>(std::forward<Arguments>(arguments)...));
    }
    template <class Kind> bool IsScheduled() const  // waiting or running
    {
        auto isKind = [](auto& task) { return dynamic_cast<const Kind*>(&*task) != nullptr; };
        return (currentTask_.Value() && isKind(currentTask_.Value())) || std::ranges::any_of(tasks_, isKind);
    }

    void SetActive(bool isActive) { isActivated_ = isActive; }  // while inactive, tasks keep waiting
    IReadOnlyObservableProperty<const ScheduledTaskBase*>& CurrentTask() const { return currentTask_; }  // null between two
    const std::vector<Task>& Tasks() const { return tasks_; }  // waiting, in the order in which they will run
    bool IsIdle() const { return !currentTask_.Value() && tasks_.empty(); }

    void LateTick() override;

private:
    Engine::Task<> Run(Task task);

    Pellaro::UI::UiFacade& ui_;
    std::vector<Task> tasks_;
    ObservableProperty<const ScheduledTaskBase*> currentTask_;
    bool isActivated_ = false;
    bool newTaskAdded_ = false;  // others added in this frame may go first
};

}  // namespace Tarnwick::TaskScheduler

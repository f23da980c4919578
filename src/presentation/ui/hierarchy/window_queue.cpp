#include "presentation/ui/hierarchy/window_queue.h"

#include "presentation/ui/hierarchy/hierarchy.h"
#include "presentation/ui/standard_window.h"

#include <algorithm>

namespace Halvene::UI {

void UITask::Execute()
{
    Task::Execute();
    call_->WhenOver([this](bool isDone) { isDone ? Success() : Fail(); });
    target_.Invoke(call_);
}

void UITask::Abort()
{
    Task::Abort();
    call_->End();
}

// A request to bring back a standard window is obsolete if another one is now on top of the history.
bool UITask::IsValidTask() const
{
    auto* hierarchy = target_.ParentHierarchy();
    if (!hierarchy || call_->IsOver()) return false;
    return call_->callType != CallType::History || static_cast<Window*>(hierarchy->history.Top()) == &target_;
}

// Both cancel out if the window already is as the later task wants it, which is only certain once the earlier one is next in the queue. A
// request caused by the history never overrides an explicit one.
bool UITask::WouldCancel(const Task& earlier) const
{
    auto& other = static_cast<const UITask&>(earlier);
    bool isThere = target_.IsShowing() || target_.IsVisible();
    bool changesNothing = isThere == IsShow() || call_->callType == CallType::History;
    return other.IsFor(target_) && other.IsShow() != IsShow() && changesNothing && queue_.IsNext(other);
}

bool UITask::IsTheSameAs(const Task& task) const
{
    auto& other = static_cast<const UITask&>(task);
    return other.IsFor(target_) && other.IsShow() == IsShow();
}

// Showing a screen makes showing the one before it pointless; nothing else does.
bool UITask::MakesPointless(const Task& earlier) const
{
    auto& other = static_cast<const UITask&>(earlier);
    auto showsScreen = [](const UITask& task) { return task.IsShow() && dynamic_cast<const StandardWindow*>(&task.target_); };
    return showsScreen(*this) && showsScreen(other);
}

void WindowQueue::Add(Window& window, UICall call)
{
    if (!worker_.RegisterTask(std::make_shared<UITask>(*this, window, call))) call->End();
}

bool WindowQueue::HasTasksFor(const Window& window) const
{
    return std::ranges::any_of(worker_.Tasks(), [&](auto& task) { return task->IsFor(window); });
}

bool WindowQueue::Has(const Window& window, bool isShow) const
{
    auto fits = [&](auto& task) { return task && !task->IsFinished() && task->IsFor(window) && task->IsShow() == isShow; };
    return fits(worker_.CurrentTask()) || std::ranges::any_of(worker_.Tasks(), fits);
}

void WindowQueue::Cancel(const Window& window, bool isShow)
{
    worker_.RemoveTask([&](auto& task) { return task->IsFor(window) && task->IsShow() == isShow; });
}

void WindowQueue::Remove(const Window& window)
{
    worker_.RemoveTask([&](auto& task) { return task->IsFor(window); });
    if (auto running = worker_.CurrentTask(); running && running->IsFor(window)) running->Call().End();
}

void WindowQueue::LockUntilOver(UICallArgs& call)
{
    Lock();
    call.WhenOver([this](bool) { Unlock(); });
}

}  // namespace Halvene::UI

// Requests to show and hide windows, which run one at a time, each until its transition is over.
#pragma once
#include "framework/update_host/worker.h"
#include "presentation/ui/call_args.h"

namespace Halvene::UI {

class Window;
class WindowQueue;

class UITask final : public Worker::Task {
public:
    UITask(const WindowQueue& queue, Window& target, UICall call) : queue_(queue), target_(target), call_(std::move(call)) {}
    bool IsFor(const Window& window) const { return &target_ == &window; }
    bool IsShow() const { return call_->isShow; }
    UICallArgs& Call() const { return *call_; }

    void Execute() override;
    void Abort() override;
    bool IsValidTask() const override;
    bool WouldCancel(const Task& earlier) const override;
    bool IsTheSameAs(const Task& other) const override;
    bool MakesPointless(const Task& earlier) const override;

private:
    const WindowQueue& queue_;
    Window& target_;  // its tasks are removed when it leaves the hierarchy
    UICall call_;
};

class WindowQueue {
public:
    void Add(Window& window, UICall call);
    bool HasTasksFor(const Window& window) const;       // waiting ones only
    bool Has(const Window& window, bool isShow) const;  // including the running one
    bool IsNext(const UITask& task) const { return worker_.Tasks().front().get() == &task; }
    void Cancel(const Window& window, bool isShow);
    void Remove(const Window& window);  // including the running one

    void Lock() { worker_.Lock(); }
    void Unlock() { worker_.Unlock(); }
    void LockUntilOver(UICallArgs& call);
    bool IsLocked() const { return worker_.IsLocked(); }
    bool IsIdle() const { return !IsLocked() && worker_.Tasks().empty() && !worker_.CurrentTask(); }

private:
    Worker::Worker<UITask> worker_;
};

}  // namespace Halvene::UI

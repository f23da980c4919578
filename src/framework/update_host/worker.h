// A queue of tasks that take several frames and run one at a time. Tasks that undo each other are removed before they run.
#pragma once
#include "engine/log/guard.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/primitives/semaphore.h"
#include "framework/update_host/update_host_service.h"

#include <algorithm>
#include <array>

namespace Halvene::Worker {

class Task {
public:
    enum class State { Idle = 0, Running = 1, Succeded = 2, Failed = 3, Aborted = 4 };

    virtual ~Task() = default;
    State CurrentState() const { return state_; }
    bool IsFinished() const { return state_ > State::Running; }
    void Success() { state_ = State::Succeded; }
    void Fail() { state_ = State::Failed; }

    virtual void Execute() { state_ = State::Running; }  // begins the work, which ends with Success or Fail
    virtual void Abort() { state_ = State::Aborted; }    // instead of Execute: it is no longer valid, or was removed from the queue
    virtual bool IsValidTask() const { return true; }
    virtual bool WouldCancel(const Task& earlier) const = 0;  // both together would change nothing
    virtual bool IsTheSameAs(const Task& other) const = 0;
    virtual bool MakesPointless(const Task&) const { return true; }  // a task between this one and an earlier identical one

private:
    State state_ = State::Idle;
};

template <std::derived_from<Task> T> class Worker : public Engine::TaskOwner {
public:
    using TaskPointer = std::shared_ptr<T>;

    Worker() = default;
    Worker(const Worker&) = delete;
    Worker& operator=(const Worker&) = delete;
    ~Worker() { EndTasks(); }

    const std::vector<TaskPointer>& Tasks() const { return tasks_; }  // without the current one
    const TaskPointer& CurrentTask() const { return currentTask_; }   // null while it is idle
    int LockDepth() const { return semaphore_.Value(); }
    bool IsLocked() const { return semaphore_.IsLocked(); }

    void Lock() { semaphore_.Raise(); }
    void Unlock()
    {
        bool wasLocked = IsLocked();
        semaphore_.Release();
        if (wasLocked && !IsLocked()) TryRun();
    }

    bool RegisterTask(TaskPointer task)  // false if it is already registered, or would only repeat the running task
    {
        bool isBusy = IsRunning() && currentTask_ && !currentTask_->IsFinished();
        if (isBusy && tasks_.empty() && currentTask_->IsTheSameAs(*task)) return false;
        if (std::ranges::find(tasks_, task) != tasks_.end()) {
            Log::Error("Task already registered!");
            return false;
        }
        tasks_.push_back(std::move(task));
        TryRun();
        return true;
    }
    template <class Predicate> void RemoveTask(Predicate matches)
    {
        std::vector<TaskPointer> kept, removed;
        for (auto& task : tasks_) (matches(task) ? removed : kept).push_back(task);
        tasks_ = std::move(kept);
        for (auto& task : removed) task->Abort();
    }
    void ClearTasks()
    {
        RemoveTask([](auto&) { return true; });
    }

private:
    bool IsRunning() const { return Engine::Routines::Current().IsRunning(routine_); }  // false before the host runs and after it stops
    void TryRun()
    {
        if (!IsLocked() && !IsRunning())
            if (auto* host = Core::UpdateHost()) host->StartRoutine(routine_ = Run());
    }

    Engine::Routine Run()
    {
        while (!tasks_.empty()) {
            if (IsLocked()) {
                co_await Engine::NextFrame{};
                continue;
            }
            if (RemoveUnneeded()) continue;  // a listener may have changed the queue
            currentTask_ = tasks_.front();
            tasks_.erase(tasks_.begin());
            if (currentTask_->IsValidTask()) {
                try {
                    currentTask_->Execute();
                } catch (const std::exception& error) {
                    Log::Error(error);
                    currentTask_->Fail();
                }
                while (!currentTask_->IsFinished()) co_await Engine::NextFrame{};
            } else currentTask_->Abort();
            currentTask_ = nullptr;
        }
    }

    // Removes two neighbours that undo each other; and of show, hide, show, only the last one remains.
    bool RemoveUnneeded()
    {
        for (std::size_t i = 0; i + 1 < tasks_.size(); ++i)
            if (tasks_[i + 1]->WouldCancel(*tasks_[i])) return RemovePair(i);
        for (std::size_t i = 0; i + 2 < tasks_.size(); ++i)
            if (tasks_[i + 2]->IsTheSameAs(*tasks_[i]) && tasks_[i + 2]->MakesPointless(*tasks_[i + 1])) return RemovePair(i);
        return false;
    }
    bool RemovePair(std::size_t place)
    {
        auto pair = std::array{tasks_[place], tasks_[place + 1]};
        RemoveTask([&](auto& task) { return std::ranges::find(pair, task) != pair.end(); });
        return true;
    }

    std::vector<TaskPointer> tasks_;
    TaskPointer currentTask_;
    Semaphore semaphore_;
    Engine::Routine routine_;
};

}  // namespace Halvene::Worker

// A running flow as its owner and its waiters see it, and the base class of everything that owns flows.
#pragma once
#include "engine/actions/subscriptions.h"

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <type_traits>
#include <utility>

namespace Engine {

class TaskOwner;

class Flow {
public:
    void BeginWait()
    {
        running_ = false;
        ++wait_;
    }
    void End();  // at once if it is waiting; if it is on the call stack, at its next wait
    bool HasEnded() const { return ended_; }
    bool IsOver() const { return !handle_; }
    bool IsRooted() const;  // belongs to no object

    void Attach(std::coroutine_handle<> handle) { handle_ = handle; }
    void Detach();  // call it when the flow is over

protected:
    // For flows that are stepped from outside: call Enter, then either GoOn or Leave.
    bool Enter() { return handle_ && !std::exchange(running_, true); }  // false if it is over or already on the call stack
    void GoOn() { handle_.resume(); }
    void Leave();

private:
    friend class TaskOwner;
    friend class Waiter;
    std::coroutine_handle<> handle_;  // empty once the flow is over
    TaskOwner* owner_ = nullptr;
    Flow* previous_ = nullptr;  // neighbours among the owner's flows
    Flow* next_ = nullptr;
    unsigned wait_ = 0;    // the number of the current wait
    bool running_ = true;  // on the call stack right now
    bool ended_ = false;
};

// One wait of a flow. Resume ends this wait and does nothing if the flow has already moved on.
class Waiter {
public:
    explicit Waiter(std::shared_ptr<Flow> flow) : flow_(std::move(flow)), wait_(flow_->wait_) {}
    void Resume() const { Enter().resume(); }
    std::coroutine_handle<> Enter() const;  // for callers that resume the returned handle at once

private:
    std::shared_ptr<Flow> flow_;
    unsigned wait_;
};

// Base of every class whose member functions wait or are called by subscriptions.
class TaskOwner {
public:
    TaskOwner() = default;
    TaskOwner(const TaskOwner&) {}  // a copy starts without flows
    TaskOwner& operator=(const TaskOwner&) { return *this; }
    ~TaskOwner() { EndTasks(); }

    void EndTasks();  // latest first; call it before destroying members that the flows use
    void Retire()     // for good: its subscriptions no longer call it either
    {
        subscriptions_.EndForGood();
        EndTasks();
    }
    void Add(Flow& flow);
    static TaskOwner& Root();  // owns the flows of free functions

    // The owner of a flow with these arguments: the first one if it is a TaskOwner, otherwise Root.
    // The first argument of a member function is its object.
    static TaskOwner& Of() { return Root(); }
    template <class First, class... Rest> static TaskOwner& Of(First& first, Rest&...)
    {
        using Object = std::remove_const_t<First>;
        if constexpr (std::is_base_of_v<TaskOwner, Object>) return const_cast<Object&>(first);
        else return Root();
    }

private:
    friend class Flow;
    template <class Signature> friend class Action;
    void Remove(Flow& flow);
    Flow* first_ = nullptr;
    Subscriptions subscriptions_;
};

void ReportUnobservedError(const std::exception_ptr& error) noexcept;

}  // namespace Engine

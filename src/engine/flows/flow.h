// One running flow, as its owner and whoever resumes it see it, and the owners of flows.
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
    void End();  // wherever it waits; a flow on the call stack stops at its next wait
    bool HasEnded() const { return ended_; }
    bool IsOver() const { return !handle_; }
    bool IsRooted() const;  // belongs to no object

    void Attach(std::coroutine_handle<> handle) { handle_ = handle; }
    void Detach();  // the flow is over

protected:
    // For a flow that is stepped from outside: enter it, then either go on with it or leave it waiting.
    bool Enter() { return handle_ && !std::exchange(running_, true); }  // false when it is over or on the call stack
    void GoOn() { handle_.resume(); }
    void Leave();

private:
    friend class TaskOwner;
    friend class Waiter;
    std::coroutine_handle<> handle_;  // empty once the flow is over
    TaskOwner* owner_ = nullptr;
    Flow* previous_ = nullptr;  // neighbours among the owner's flows
    Flow* next_ = nullptr;
    unsigned wait_ = 0;    // which of its waits this is
    bool running_ = true;  // on the call stack right now
    bool ended_ = false;
};

// One wait of a flow. Whoever holds it can end that wait; once the flow goes on, it does nothing.
class Waiter {
public:
    explicit Waiter(std::shared_ptr<Flow> flow) : flow_(std::move(flow)), wait_(flow_->wait_) {}
    void Resume() const { Enter().resume(); }
    std::coroutine_handle<> Enter() const;  // for who resumes it himself, at once

private:
    std::shared_ptr<Flow> flow_;
    unsigned wait_;
};

// Base of everything whose member functions wait, or are called by what they have subscribed to.
class TaskOwner {
public:
    TaskOwner() = default;
    TaskOwner(const TaskOwner&) {}  // a copy starts without flows
    TaskOwner& operator=(const TaskOwner&) { return *this; }
    ~TaskOwner() { EndTasks(); }

    void EndTasks();  // latest first; call it first when disposing, while the members that the flows use are still alive
    void Retire()     // for good: nobody calls its member functions any more
    {
        subscriptions_.EndForGood();
        EndTasks();
    }
    void Add(Flow& flow);
    static TaskOwner& Root();  // owns the flows of free functions

    // Whose flow a function with these arguments is. The first argument of a member function is its object.
    // A free function whose first argument is a TaskOwner belongs to that one.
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

// One running flow, as its owner and whoever resumes it see it, and the owners of flows.
#pragma once
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>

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
    bool IsRooted() const;  // belongs to no object

    void Attach(std::coroutine_handle<> handle) { handle_ = handle; }
    void Detach();  // the flow is over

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
    void Resume() const;

private:
    std::shared_ptr<Flow> flow_;
    unsigned wait_;
};

// Base of everything whose member functions wait.
class TaskOwner {
public:
    TaskOwner() = default;
    TaskOwner(const TaskOwner&) {}  // a copy starts without flows
    TaskOwner& operator=(const TaskOwner&) { return *this; }
    ~TaskOwner() { EndTasks(); }

    void EndTasks();  // latest first; call it first when disposing, while the members that the flows use are still alive
    void Add(Flow& flow);
    static TaskOwner& Root();  // owns the flows of free functions

private:
    friend class Flow;
    void Remove(Flow& flow);
    Flow* first_ = nullptr;
};

// Receives the errors of flows that nobody waited for. The default writes them to the console log.
void OnUnobservedError(std::function<void(std::exception_ptr)> handler);
void ReportUnobservedError(const std::exception_ptr& error) noexcept;

}  // namespace Engine

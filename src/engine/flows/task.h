// Flows: functions that wait (for a frame, a window, a reply) and resume later on the main thread.
// A flow starts at once, inside the call, and belongs to the object whose member function it is.
// When that object ends its flows, they stop where they wait: their locals are destroyed and nothing runs on a dead object.
// Never write a flow as a capturing lambda: its captures die with the lambda, not with the flow.
#pragma once
#include "engine/flows/flow.h"

#include <optional>
#include <type_traits>
#include <utility>
#include <variant>
#include <vector>

namespace Engine {

// The result of a flow, shared with everything that waits for it.
template <class T> struct TaskState : Flow {
    std::optional<std::conditional_t<std::is_void_v<T>, std::monostate, T>> value;
    std::exception_ptr error;
    bool done = false;
    bool observed = false;  // a waiter has received the error
    int tasks = 0;          // how many Task objects refer to this flow
    std::vector<Waiter> waiting;

    ~TaskState()
    {
        if (error && !observed) ReportUnobservedError(error);
    }
    // Resumes all waiters but the last, which it returns for the caller to resume: long chains then use no extra stack.
    std::coroutine_handle<> Finish()
    {
        done = true;
        auto waiters = std::exchange(waiting, {});
        if (waiters.empty()) return std::noop_coroutine();
        for (std::size_t i = 0; i + 1 < waiters.size(); ++i) waiters[i].Resume();
        return waiters.back().Enter();
    }
};

template <class T> struct PromiseBase {
    std::shared_ptr<TaskState<T>> state = std::make_shared<TaskState<T>>();

    template <class... Arguments> explicit PromiseBase(Arguments&&... arguments) { TaskOwner::Of(arguments...).Add(*state); }
    PromiseBase(const PromiseBase&) = delete;
    PromiseBase& operator=(const PromiseBase&) = delete;
    ~PromiseBase() { state->Detach(); }

    std::suspend_never initial_suspend() noexcept { return {}; }
    struct Last {
        bool await_ready() noexcept { return false; }
        template <class Promise> std::coroutine_handle<> await_suspend(std::coroutine_handle<Promise> handle) noexcept
        {
            auto finished = handle.promise().state;
            handle.destroy();  // destroys the flow's locals before any waiter learns that it has ended
            return finished->Finish();
        }
        void await_resume() noexcept {}
    };
    Last final_suspend() noexcept { return {}; }
    void unhandled_exception() { state->error = std::current_exception(); }

    // Wraps every co_await, so that a flow stops here once its owner has ended it.
    template <class Awaitable> struct Wait {
        Awaitable awaitable;
        Flow& flow;
        bool await_ready() { return !flow.HasEnded() && awaitable.await_ready(); }
        template <class Promise> void await_suspend(std::coroutine_handle<Promise> handle)
        {
            if (flow.HasEnded()) return handle.destroy();
            flow.BeginWait();
            awaitable.Suspend(Waiter(handle.promise().state));
        }
        decltype(auto) await_resume() { return awaitable.await_resume(); }
    };
    // Copies or moves the awaitable into the flow, so that the original variable may change meanwhile.
    template <class Awaitable> Wait<std::remove_cvref_t<Awaitable>> await_transform(Awaitable&& awaitable)
    {
        return {std::forward<Awaitable>(awaitable), *state};
    }
};

template <class T> struct Promise : PromiseBase<T> {
    using PromiseBase<T>::PromiseBase;
    template <class U> void return_value(U&& value) { this->state->value.emplace(std::forward<U>(value)); }
};
template <> struct Promise<void> : PromiseBase<void> {
    using PromiseBase<void>::PromiseBase;
    void return_void() { state->value.emplace(); }
};

// The result of a flow that may still be running. Several flows can wait for one task.
template <class T = void> class [[nodiscard]] Task {
public:
    struct promise_type : Promise<T> {
        using Promise<T>::Promise;
        Task get_return_object()
        {
            this->state->Attach(std::coroutine_handle<promise_type>::from_promise(*this));
            return Task(this->state);
        }
    };

    explicit Task(std::shared_ptr<TaskState<T>> state) : state_(std::move(state)) { ++state_->tasks; }
    Task(const Task& other) : Task(other.state_) {}
    Task(Task&& other) noexcept = default;
    Task& operator=(Task other) noexcept
    {
        std::swap(state_, other.state_);
        return *this;
    }
    // A flow that belongs to no object ends with the last Task that refers to it; all others run on.
    ~Task()
    {
        if (state_ && --state_->tasks == 0 && state_->IsRooted()) state_->End();
    }

    bool IsCompleted() const { return state_->done; }
    bool IsFaulted() const { return state_->error != nullptr; }
    void Forget() && { state_ = nullptr; }  // lets the flow run on; an error is logged

    bool await_ready() const { return state_->done; }
    void Suspend(Waiter waiter) const { state_->waiting.push_back(std::move(waiter)); }
    T await_resume() const
    {
        if (state_->error) {
            state_->observed = true;
            std::rethrow_exception(state_->error);
        }
        if constexpr (std::is_void_v<T>) return;
        else if constexpr (std::is_copy_constructible_v<T>) return *state_->value;
        else return std::move(*state_->value);
    }

private:
    friend class LatestFlow;
    std::shared_ptr<TaskState<T>> state_;
};

}  // namespace Engine

template <class T, class First, class... Rest> struct std::coroutine_traits<Engine::Task<T>, First, Rest...> {
    static_assert(!std::is_lvalue_reference_v<First> || !std::is_class_v<std::remove_reference_t<First>> ||
                      std::is_const_v<std::remove_reference_t<First>> || std::is_base_of_v<Engine::TaskOwner, std::remove_cvref_t<First>>,
                  "a class with coroutines as member functions must derive from TaskOwner");
    using promise_type = typename Engine::Task<T>::promise_type;
};

// Routines: functions that run step by step, one a frame, and can be suspended and resumed from outside.
//
//     Routine Window::FadeIn()
//     {
//         while (alpha_ < 1) {
//             alpha_ += Clock::Current().UnscaledDelta();
//             co_await NextFrame{};
//         }
//     }
//     Routines::Current().Start(FadeIn());
//
// Calling the function runs nothing yet. engine/routines/waits.h lists what a routine can wait for. Like a flow, it belongs to the object
// whose member function it is; it also ends, wherever it waits, once it is not running and no Routine refers to it.
#pragma once
#include "engine/flows/flow.h"

#include <compare>
#include <type_traits>
#include <utility>

namespace Engine {

enum class Moment;

// What a suspended routine waits for. It lives in the routine's coroutine frame.
struct RoutineWait {
    virtual bool IsOver(Moment moment) = 0;

protected:
    ~RoutineWait() = default;
};

struct RoutineState : Flow, std::enable_shared_from_this<RoutineState> {
    RoutineWait* wait = nullptr;  // null before the first step and while it runs
    std::exception_ptr error;
    bool finished = false;
    std::size_t place = 0;  // in the list of running routines

    ~RoutineState()
    {
        End();
        Detach();
    }
    void Advance(Moment moment);  // one step, if its wait is over
};

template <class Waitable> struct RoutineWaitFor;

class [[nodiscard]] Routine {
public:
    class promise_type;

    Routine() = default;  // empty
    explicit operator bool() const { return state_ != nullptr; }
    bool IsOver() const { return state_->IsOver(); }
    bool HasFinished() const { return state_->finished; }               // without an error
    friend auto operator<=>(const Routine&, const Routine&) = default;  // copies refer to the same routine

private:
    friend class Routines;
    friend struct RoutineWaitFor<Routine>;
    explicit Routine(std::shared_ptr<RoutineState> state) : state_(std::move(state)) {}
    std::shared_ptr<RoutineState> state_;
};

class Routine::promise_type {
public:
    template <class... Arguments> explicit promise_type(Arguments&&... arguments) : owner_(TaskOwner::Of(arguments...)) {}
    promise_type(const promise_type&) = delete;
    promise_type& operator=(const promise_type&) = delete;
    ~promise_type()
    {
        if (!weakState_.expired()) state_->Detach();
    }

    Routine get_return_object()
    {
        auto state = std::make_shared<RoutineState>();
        weakState_ = state;
        state_ = state.get();
        owner_.Add(*state);
        state->Attach(std::coroutine_handle<promise_type>::from_promise(*this));
        return Routine(std::move(state));
    }

    struct First {
        RoutineState& state;
        bool await_ready() { return false; }
        void await_suspend(std::coroutine_handle<>) { state.BeginWait(); }
        void await_resume() {}
    };
    First initial_suspend() { return {*state_}; }
    std::suspend_never final_suspend() noexcept { return {}; }
    void return_void() { state_->finished = true; }
    void unhandled_exception() { state_->error = std::current_exception(); }

    template <class Waitable> struct Wait {
        RoutineWaitFor<Waitable> condition;
        RoutineState& state;
        bool await_ready() { return !state.HasEnded() && condition.IsOverAtOnce() && !state.HasEnded(); }  // a part may end it
        void await_suspend(std::coroutine_handle<> handle)
        {
            if (state.HasEnded()) return handle.destroy();
            state.BeginWait();
            state.wait = &condition;
        }
        decltype(auto) await_resume() { return condition.Result(); }
    };
    template <class Waitable> Wait<std::remove_cvref_t<Waitable>> await_transform(Waitable&& waitable)
    {
        return {{std::forward<Waitable>(waitable)}, *state_};
    }

private:
    TaskOwner& owner_;
    RoutineState* state_ = nullptr;
    std::weak_ptr<RoutineState> weakState_;  // expires before the promise if a variable of the coroutine held the last reference
};

}  // namespace Engine

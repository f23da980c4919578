// Turns a result that comes from elsewhere (a callback, a click, a worker) into a task.
#pragma once
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"

namespace Engine {

// Only the first call to Complete, Fail or Cancel counts; later ones return false. Copies complete the same task.
template <class T = void> class Completion {
public:
    Engine::Task<T> Task() const { return Engine::Task<T>(state_); }
    bool IsCompleted() const { return state_->done; }

    template <class... Value> bool Complete(Value&&... value) const
    {
        if (state_->done) return false;
        state_->value.emplace(std::forward<Value>(value)...);
        return Finish();
    }
    bool Fail(std::exception_ptr error) const
    {
        if (state_->done) return false;
        state_->error = std::move(error);
        return Finish();
    }
    bool Cancel() const { return Fail(std::make_exception_ptr(CancelledError())); }

private:
    bool Finish() const
    {
        auto state = state_;  // a waiter may destroy this object
        state->Finish().resume();
        return true;
    }
    std::shared_ptr<TaskState<T>> state_ = std::make_shared<TaskState<T>>();
};

// Tasks that are already completed.
inline Task<> CompletedTask()
{
    Completion<> done;
    done.Complete();
    return done.Task();
}
template <class T> Task<std::decay_t<T>> CompletedTask(T&& value)
{
    Completion<std::decay_t<T>> done;
    done.Complete(std::forward<T>(value));
    return done.Task();
}

Task<> WhenAll(std::vector<Task<>> tasks);             // once all have ended, fails with the first error in list order
Task<std::size_t> WhenAny(std::vector<Task<>> tasks);  // the index of the first to end, even with an error, which it does not rethrow

}  // namespace Engine

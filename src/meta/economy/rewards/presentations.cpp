/*
 * Runs presentations one by one through a chain of tasks: each Show waits for the task left in
 * last_ and leaves its own there for the next.
 */
#include "meta/economy/rewards/presentations.h"

#include "engine/actions/at_end.h"
#include "engine/log/console.h"

namespace Tarnwick::Pellaro::Rewards {

Engine::Task<> Presentations::Show(std::function<Engine::Task<>()> show)
{
    Engine::Completion<> turn;
    // Completes the turn however this coroutine ends, so a dropped or failed show can't block
    // those queued behind it.
    Engine::AtEnd next([&] { turn.Complete(); });
    // Taken before the wait, because EndState replaces stateEnd_: a task fetched afterwards would
    // belong to the next state, and an outdated show would still start.
    auto stateEnd = stateEnd_.Task();
    co_await std::exchange(last_, turn.Task());
    if (!stateEnd.IsCompleted()) co_await Engine::WhenAny({Begin(std::move(show)), stateEnd});
}

Engine::Task<> Presentations::Begin(std::function<Engine::Task<>()> show)
{
    try {
        co_await show();
    } catch (...) {
        Engine::Console::Error(Engine::DescribeError(std::current_exception()));
    }
}

}  // namespace Tarnwick::Pellaro::Rewards

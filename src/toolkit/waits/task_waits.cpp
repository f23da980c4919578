/*
 * Builds the waits from two engine primitives: a delay for times and NextFrame for frames. The
 * condition waits share one polling loop, and the frame waits share one counter loop. A delayed
 * call is a wait for seconds followed by a check of the token.
 */
#include "toolkit/waits/task_waits.h"

#include "engine/flows/waits.h"
#include "engine/time/clock.h"

#include <cmath>

namespace Tarnwick::inline Utilities {

using Engine::CancellationToken;
using Engine::Task;

namespace {
Task<> WaitFor(bool wanted, std::function<bool()> condition, CancellationToken cancellation, int frequency)
{
    // The condition comes before the token: if it is met already, the wait ends normally even when
    // cancelled. A token that is cancelled before a delay ends the wait quietly, one cancelled
    // during the delay makes it throw.
    while (condition() != wanted) {
        if (cancellation.IsCancelled()) co_return;
        co_await Engine::Delay(frequency / 1000.0, cancellation);
        cancellation.ThrowIfCancelled();
    }
}
// Shares ownership of the flag, so the wait can outlast the CallbackTask that started it.
Task<> WaitForCall(std::shared_ptr<const bool> isCalled, CancellationToken cancellation)
{
    while (!*isCalled && !cancellation.IsCancelled()) co_await Engine::NextFrame{};
}
// The body ignores the owner, but this parameter is the only link between the call and its owner,
// so it must stay.
Task<> CallLater(Engine::TaskOwner&, float seconds, std::function<void()> toCall, CancellationToken cancellation)
{
    co_await CallAfterTimeAsync(seconds, std::move(toCall), std::move(cancellation));
}
}  // namespace

Task<> WaitUntil(std::function<bool()> condition, CancellationToken cancellation, int frequency)
{
    return WaitFor(true, std::move(condition), std::move(cancellation), frequency);
}

Task<> WaitWhile(std::function<bool()> condition, CancellationToken cancellation, int frequency)
{
    return WaitFor(false, std::move(condition), std::move(cancellation), frequency);
}

Task<> WaitForSeconds(float seconds, CancellationToken cancellation)
{
    // Rounds up to whole milliseconds: 0.0004 seconds become 0.4, then 1, so the delay is 0.001
    // seconds.
    co_await Engine::Delay(std::ceil(seconds * 1000) / 1000.0, cancellation);
}

Task<> WaitForFrame(CancellationToken cancellation) { return WaitForFrames(1, std::move(cancellation)); }

Task<> WaitForFrames(int frames, CancellationToken cancellation)
{
    // With the counter at 100 and one frame to wait, this ends at 101. Zero frames end at once.
    auto last = Engine::Clock::Current().FrameCount() + frames;
    while (Engine::Clock::Current().FrameCount() < last && !cancellation.IsCancelled()) co_await Engine::NextFrame{};
}

Task<> WaitForUiRebuild(CancellationToken cancellation) { return WaitForFrames(4, std::move(cancellation)); }

Task<> CallAfterTimeAsync(float seconds, std::function<void()> toCall, CancellationToken cancellation)
{
    co_await WaitForSeconds(seconds, cancellation);
    // A cancelled wait ends without throwing, so the token has to be checked again before the
    // call.
    if (!cancellation.IsCancelled()) toCall();
}

void CallAfterTime(Engine::TaskOwner& owner, float seconds, std::function<void()> toCall, CancellationToken cancellation)
{
    CallLater(owner, seconds, std::move(toCall), std::move(cancellation)).Forget();
}

Task<> CallbackTask::WaitForCallback() const { return WaitForCall(isCalled_, cancellation_); }

Task<bool> TaskDelay::Wait(int milliseconds, CancellationToken cancellation)
{
    co_await Engine::Delay(milliseconds / 1000.0, cancellation);
    co_return true;
}

}  // namespace Tarnwick::inline Utilities

// Waits for the game's flows:
//     co_await WaitUntil([this] { return connection_.IsReady(); }, cancellation);
// Times are real time, whatever the game's time scale.
#pragma once
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"

#include <functional>

namespace Tarnwick::inline Utilities {

// Check at once, then every `frequency` milliseconds. They throw CancelledError if cancelled meanwhile; all other waits just end.
Engine::Task<> WaitUntil(std::function<bool()> condition, Engine::CancellationToken cancellation, int frequency = 25);
Engine::Task<> WaitWhile(std::function<bool()> condition, Engine::CancellationToken cancellation, int frequency = 25);

// For code that passes the wait on or combines it with others. A flow that only waits uses `co_await Engine::Delay(seconds)`.
Engine::Task<> WaitForSeconds(float seconds, Engine::CancellationToken cancellation);
Engine::Task<> WaitForFrame(Engine::CancellationToken cancellation);
Engine::Task<> WaitForFrames(int frames, Engine::CancellationToken cancellation);
Engine::Task<> WaitForUiRebuild(Engine::CancellationToken cancellation);  // until a changed layout has settled

// Calls `toCall` after that time, unless cancelled first.
Engine::Task<> CallAfterTimeAsync(float seconds, std::function<void()> toCall, Engine::CancellationToken cancellation);
// The same, for callers that do not wait for it. The call is dropped if its owner ends first.
void CallAfterTime(Engine::TaskOwner& owner, float seconds, std::function<void()> toCall, Engine::CancellationToken cancellation);

// Turns a one-time callback into a wait. Copies share the callback.
class CallbackTask {
public:
    explicit CallbackTask(Engine::CancellationToken cancellation) : cancellation_(std::move(cancellation)) {}
    void Callback() const { *isCalled_ = true; }
    Engine::Task<> WaitForCallback() const;  // ends at once if the callback came before

private:
    std::shared_ptr<bool> isCalled_ = std::make_shared<bool>(false);
    Engine::CancellationToken cancellation_;
};

struct TaskDelay {
    static Engine::Task<bool> Wait(int milliseconds, Engine::CancellationToken cancellation);  // returns true, even if cancelled
};

}  // namespace Tarnwick::inline Utilities

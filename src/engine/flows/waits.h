// What a flow can wait for: a later frame, the end of this one, a time. Everything else is made of these and of completions.
#pragma once
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"

#include <cstdint>
#include <map>

namespace Engine {

class Waits {
public:
    static Waits& Current();

    void ResumeDue();  // flows whose frame or time has come, in the order in which they began to wait
    void ResumeEndOfFrame();

private:
    friend struct NextFrame;
    friend struct EndOfFrame;
    friend class Delay;
    struct FrameWait {
        std::int64_t frame;  // in which the wait began
        Waiter waiter;
    };
    std::vector<FrameWait> nextFrame_;
    std::vector<Waiter> endOfFrame_;
    std::multimap<double, Waiter> delays_;  // by the real second at which they end
};

// co_await NextFrame{}: goes on in a later frame.
struct NextFrame {
    bool await_ready() const { return false; }
    void Suspend(Waiter waiter) const;
    void await_resume() const {}
};

// co_await EndOfFrame{}: goes on after all updates and the layout, before drawing.
struct EndOfFrame {
    bool await_ready() const { return false; }
    void Suspend(Waiter waiter) const;
    void await_resume() const {}
};

// co_await Delay(seconds, token): real time, whatever the time scale. Answers whether it ran out; false when it was cancelled,
// which the flow learns in the next frame.
class Delay {
public:
    explicit Delay(double seconds, CancellationToken token = {}) : seconds_(seconds), token_(std::move(token)) {}
    bool await_ready() const { return false; }
    void Suspend(Waiter waiter);
    bool await_resume() const { return !token_.IsCancelled(); }

private:
    double seconds_;
    CancellationToken token_;
    CancellationToken::Registration cancelled_;
};

}  // namespace Engine

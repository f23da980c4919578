// What a flow can wait for: a later frame, the end of this one, a time. Everything else is built from these and from completions.
#pragma once
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"

#include <cstdint>
#include <map>

namespace Engine {

class Waits {
public:
    static Waits& Current();

    void ResumeDue();  // first flows that waited for this frame, then delays in the order in which they end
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
    std::multimap<double, Waiter> delays_;  // by the time at which they end, in real seconds
};

// co_await NextFrame{}: resumes in the next frame.
struct NextFrame {
    bool await_ready() const { return false; }
    void Suspend(Waiter waiter) const;
    void await_resume() const {}
};

// co_await EndOfFrame{}: resumes after all updates and the layout, before drawing.
struct EndOfFrame {
    bool await_ready() const { return false; }
    void Suspend(Waiter waiter) const;
    void await_resume() const {}
};

// co_await Delay(seconds, token): waits in real time, whatever the time scale. Returns true when the time is up, or false in the frame
// after it was cancelled.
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

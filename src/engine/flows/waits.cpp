/*
 * Queues the waiters of flows that pause for a frame or a time, and resumes those that are due.
 * What is due leaves its queue before any flow resumes, because a resumed flow may queue its next
 * wait there.
 */
#include "engine/flows/waits.h"

#include "engine/time/clock.h"

#include <algorithm>
#include <cmath>

namespace Engine {

void Waits::ResumeDue()
{
    auto thisFrame = Clock::Current().FrameCount();
    // Entries are in frame order: a wait begun in frame 7 is skipped during frame 7 and resumes in
    // frame 8.
    auto firstNew = std::ranges::find_if(nextFrame_, [&](const FrameWait& wait) { return wait.frame >= thisFrame; });
    std::vector<Waiter> due;
    for (auto wait = nextFrame_.begin(); wait != firstNew; ++wait) due.push_back(std::move(wait->waiter));
    nextFrame_.erase(nextFrame_.begin(), firstNew);

    auto lastDue = delays_.upper_bound(Clock::Current().RealSeconds());
    for (auto delay = delays_.begin(); delay != lastDue; ++delay) due.push_back(std::move(delay->second));
    delays_.erase(delays_.begin(), lastDue);

    for (auto& waiter : due) waiter.Resume();
}

void Waits::ResumeEndOfFrame()
{
    for (auto& waiter : std::exchange(endOfFrame_, {})) waiter.Resume();
}

void NextFrame::Suspend(Waiter waiter) const { Waits::Current().nextFrame_.push_back({Clock::Current().FrameCount(), std::move(waiter)}); }

void EndOfFrame::Suspend(Waiter waiter) const { Waits::Current().endOfFrame_.push_back(std::move(waiter)); }

void Delay::Suspend(Waiter waiter)
{
    if (token_.IsCancelled()) return NextFrame{}.Suspend(std::move(waiter));
    // Cancelling queues the same wait for the next frame; the entry left in delays_ does nothing
    // once the flow has moved on.
    cancelled_ = token_.OnCancel([waiter] { NextFrame{}.Suspend(waiter); });
    double seconds = std::isnan(seconds_) ? 0 : seconds_;  // NaN would break the order of the map
    Waits::Current().delays_.emplace(Clock::Current().RealSeconds() + seconds, std::move(waiter));
}

}  // namespace Engine

/*
 * Averages the frame rate in every drawn frame but refreshes the displayed number less often, so
 * that it stays readable.
 */
#include "publisher/testers/fps_counter.h"

#include "engine/time/clock.h"

#include <cmath>

namespace Dravendt::Vantaplay {

namespace {
constexpr float smoothing = 0.9f, secondsBetweenUpdates = 0.4f;
}

void FPSCounter::Measure(float unscaledSeconds, float seconds)
{
    // Skips frames without duration, which would divide by zero. An average of 60 and a frame of
    // 0.05 seconds give 54 + 2 = 56.
    if (unscaledSeconds > 0) averageFps_ = smoothing * averageFps_ + (1 - smoothing) / unscaledSeconds;
    if (timeSinceUpdate_ < secondsBetweenUpdates) {
        timeSinceUpdate_ += seconds;
        return;
    }
    fps_ = static_cast<int>(std::lrint(averageFps_));
    timeSinceUpdate_ = 0;
}

void FPSCounter::Draw()
{
    auto& clock = Engine::Clock::Current();
    Measure(clock.UnscaledDelta(), clock.Delta());
    DrawButton(0.8f, 0.9f, std::to_string(fps_));
}

}  // namespace Dravendt::Vantaplay

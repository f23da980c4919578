#include "engine/time/clock.h"

#include <algorithm>
#include <chrono>
#include <ctime>

namespace Engine {

namespace {
constexpr double longestFrame = 1.0 / 3;  // after a stall, the game continues where it was instead of jumping ahead
}

double SystemTime::Seconds()
{
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) * 1e-9;
}

Ticks SystemTime::UtcNow()
{
    auto sinceEpoch = std::chrono::system_clock::now().time_since_epoch();
    return year1970 + std::chrono::duration_cast<std::chrono::duration<Ticks, std::ratio<1, ticksPerSecond>>>(sinceEpoch).count();
}

Clock::Clock(std::unique_ptr<TimeSource> source) : source_(std::move(source)), start_(source_->Seconds()), lastFrame_(RealSeconds()) {}

void Clock::BeginFrame()
{
    ++frameCount_;
    double real = RealSeconds();
    unscaledDelta_ = std::clamp(real - lastFrame_, 0.0, longestFrame);
    lastFrame_ = real;
    delta_ = unscaledDelta_ * scale_;
    unscaledNow_ += unscaledDelta_;
    now_ += delta_;
}

bool Clock::NextFixedStep()
{
    if (fixedNow_ + fixedStep_ > now_ + 1e-9) return false;
    fixedNow_ += fixedStep_;
    return true;
}

void Clock::SkipPause() { lastFrame_ = RealSeconds(); }

}  // namespace Engine

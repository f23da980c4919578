// The game's clock. Game time advances once a frame; tests and headless runs advance the time source by hand.
#pragma once
#include <cstdint>
#include <memory>

namespace Engine {

// Units of 100 ns since the start of year 1, in UTC.
using Ticks = std::int64_t;
inline constexpr Ticks ticksPerSecond = 10'000'000;
inline constexpr Ticks ticksPerHour = 3600 * ticksPerSecond;
inline constexpr Ticks ticksPerDay = 24 * ticksPerHour;
inline constexpr Ticks year1970 = 621'355'968'000'000'000;     // the start of that year, from which other systems count
inline constexpr Ticks endOfTime = 3'155'378'975'999'999'999;  // the last moment of the year 9999

struct TimeSource {
    virtual ~TimeSource() = default;
    virtual double Seconds() = 0;  // monotonic; continues while the machine sleeps
    virtual Ticks UtcNow() = 0;
};
struct SystemTime final : TimeSource {
    double Seconds() override;
    Ticks UtcNow() override;
};
struct ManualTime final : TimeSource {
    double Seconds() override { return seconds; }
    Ticks UtcNow() override { return start + static_cast<Ticks>(seconds * ticksPerSecond); }
    double seconds = 0;
    Ticks start = 639'000'000'000'000'000;  // in the year 2025
};

class Clock {
public:
    explicit Clock(std::unique_ptr<TimeSource> source);
    static Clock& Current();

    // Scaled: stands still at scale 0.
    double Now() const { return now_; }  // seconds of game time
    float Delta() const { return static_cast<float>(delta_); }
    float Scale() const { return static_cast<float>(scale_); }
    void SetScale(float scale) { scale_ = scale; }
    // Unscaled.
    double UnscaledNow() const { return unscaledNow_; }
    float UnscaledDelta() const { return static_cast<float>(unscaledDelta_); }  // without the time of a pause
    double RealSeconds() const { return source_->Seconds() - start_; }          // since the start, including pauses; changes within a frame
    Ticks UtcNow() const { return source_->UtcNow(); }

    std::int64_t FrameCount() const { return frameCount_; }
    float FixedStep() const { return static_cast<float>(fixedStep_); }

    void BeginFrame();
    bool NextFixedStep();  // returns true once for each physics step due in this frame
    void SkipPause();      // call it after a pause, so that the next frame does not include it

private:
    std::unique_ptr<TimeSource> source_;
    double start_;
    double lastFrame_;  // real seconds
    double now_ = 0, delta_ = 0, scale_ = 1;
    double unscaledNow_ = 0, unscaledDelta_ = 0;
    double fixedStep_ = 0.02, fixedNow_ = 0;
    std::int64_t frameCount_ = 0;
};

}  // namespace Engine

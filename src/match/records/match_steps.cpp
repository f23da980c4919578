#include "match/records/match_steps.h"

#include "engine/log/guard.h"
#include "engine/time/clock.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace Tarnwick::Pellaro::Ingame {

MatchSteps::MatchSteps() : random_(static_cast<std::uint64_t>(Engine::Random::Current().Below(0, std::numeric_limits<int>::max()))) {}

void MatchSteps::Join(MatchPhase phase, Engine::Action<void(float)> step)
{
    phases_[static_cast<std::size_t>(phase)].push_back(std::move(step));
}

void MatchSteps::Tick()
{
    // Once a step has stopped time, no more follow.
    for (int steps = StepsOfFrame(); steps > 0 && Engine::Clock::Current().Scale() > 0; --steps) Run();
}

void MatchSteps::Run()
{
    now_ = 100 + static_cast<double>(++count_) / 60;
    for (auto& phase : phases_) {
        std::erase_if(phase, [](auto& step) { return !step; });
        for (std::size_t i = 0, count = phase.size(); i < count; ++i) Engine::Guarded([&] { phase[i](Duration); });
    }
}

// A frame that lasts nearly a whole number of steps runs exactly that many: at 60 Hz each frame has its step, so a figure turns in the same
// frame in which the finger moves.
int MatchSteps::StepsOfFrame()
{
    float frame = Engine::Clock::Current().Delta() / Duration;
    float whole = std::round(frame);
    if (whole >= 1 && std::abs(frame - whole) <= 0.1f) {
        share_ = 0;
        return static_cast<int>(whole);
    }
    constexpr float roundingError = 1e-3f;
    share_ += frame;
    float steps = std::floor(share_ + roundingError);
    share_ = std::max(share_ - steps, 0.0f);
    return static_cast<int>(steps);
}

}  // namespace Tarnwick::Pellaro::Ingame

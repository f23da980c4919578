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

// Rounds to whole steps and keeps the rest, so that the match neither lags behind nor jerks when frames are uneven. The rest wears off: on
// a display that refreshes about as often as the match steps, each frame has its step, and a figure turns in the same frame in which the
// finger moves.
int MatchSteps::StepsOfFrame()
{
    constexpr float wear = 0.1f;  // per step
    float frame = Engine::Clock::Current().Delta() / Duration;
    share_ += frame * (1 - wear * share_);
    float steps = std::max(std::round(share_), 0.0f);  // -0.5 remains when half a step was rounded up
    share_ -= steps;
    return static_cast<int>(steps);
}

}  // namespace Tarnwick::Pellaro::Ingame

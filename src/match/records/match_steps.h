// The heartbeat of a match: steps of 1/60 s of game time, the same with or without a window. Each step calls its subscribers in the order
// of the phases, and within a phase in the order of joining.
#pragma once
#include "engine/actions/action.h"
#include "engine/container/hooks.h"
#include "engine/values/random.h"

#include <array>
#include <vector>

namespace Tarnwick::Pellaro::Ingame {

enum class MatchPhase {
    Ball,       // rolls, bounces, triggers sensors
    Teams,      // who is steered, who goes for the ball
    Minds,      // what the computer wants
    Touch,      // what the finger wants
    Figures,    // run, kick and tackle
    HeldBalls,  // follow their holders
    Goals,
    Rules,
    Views,  // show the result
    Count
};

class MatchSteps : public Engine::ITickable {
public:
    static constexpr float Duration = 1.0f / 60;

    MatchSteps();

    // `step` is called until its object or its subscriptions end, which may happen during a step. If it joins while its phase runs, its
    // first call is in the next step. An error is logged, and the others are still called.
    void Join(MatchPhase phase, Engine::Action<void(float)> step);  // receives the duration

    double Now() const { return now_; }           // the match's clock in seconds; it starts at 100, so 0 is always long ago
    Engine::Random& Random() { return random_; }  // the only source of randomness for what happens in a match
    // How much of the next step has already passed or, below 0, of the last one is still to come. Views show everything at this moment.
    float NextStepShare() const { return share_; }

    void Tick() override;  // runs the steps that are due in this frame
    void Run();            // one step

private:
    int StepsOfFrame();

    std::array<std::vector<Engine::Action<void(float)>>, static_cast<std::size_t>(MatchPhase::Count)> phases_;
    std::int64_t count_ = 0;
    double now_ = 100;
    float share_ = 0;
    Engine::Random random_;
};

}  // namespace Tarnwick::Pellaro::Ingame

// The life of a frame: a fixed order of moments, at each of which those who have joined it are called.
#pragma once
#include "engine/actions/signal.h"

#include <array>

namespace Engine {

enum class Moment {
    Input,        // what the platform has reported since the last frame
    FixedStep,    // as often as physics steps are due
    HostUpdate,   // the framework's frame event
    Answers,      // what other threads have handed over
    Ticks,        // of the containers
    Updates,      // of the components
    Flows,        // those whose wait is over go on
    Routines,     // one step each
    Animation,    // clips, state machines, tweens
    LateUpdates,  // of components and containers
    Layout,
    EndOfFrame,
    Drawing,
    Count
};

class Frame {
public:
    static Frame& Current();

    // Called in the order of joining; an error is logged and the others go on. Someone may join or leave at any time.
    void Join(Moment moment, Action<void()> action) { At(moment).Join(std::move(action)); }
    void Leave(Moment moment, const Action<void()>& action) { At(moment).Leave(action); }

    void Run(Moment moment)
    {
        present_ = moment;
        At(moment).Raise();
        present_ = Moment::Count;
    }
    bool IsAt(Moment moment) const { return present_ == moment; }

private:
    Signal<>& At(Moment moment) { return moments_[static_cast<std::size_t>(moment)]; }
    std::array<Signal<>, static_cast<std::size_t>(Moment::Count)> moments_;
    Moment present_ = Moment::Count;  // none
};

}  // namespace Engine

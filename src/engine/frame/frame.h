// The life of a frame: moments in a fixed order, each of which calls the actions that have joined it.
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
    Flows,        // those whose wait is over resume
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

    // Actions run in the order in which they joined; an error is logged and the others still run. They may join and leave at any time.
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

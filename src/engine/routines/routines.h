// Runs routines: each runs up to its first wait when it is started, then takes one step a frame.
#pragma once
#include "engine/actions/action.h"
#include "engine/routines/waits.h"

#include <unordered_map>
#include <vector>

namespace Engine {

class Component;

enum class RoutineEnd {
    Finished,
    Failed,    // by an error, which was logged
    OwnerGone  // the component it ran on, or the object whose member function it is, was destroyed
};

class Routines {
public:
    using OnEnded = Action<void(RoutineEnd)>;

    static Routines& Current();

    // A routine may start, stop or destroy anything, even itself.
    void Start(Routine routine, OnEnded onEnded = {});  // continues where it was stopped; does nothing if it is already running
    // The routine also ends with the component. It runs on while the component is inactive, unless you stop it in OnDisabled.
    void StartOn(Component& owner, Routine routine, OnEnded onEnded = {});
    void Stop(const Routine& routine);  // suspends it; `onEnded` is dropped
    bool IsRunning(const Routine& routine) const;

    void Step();
    void StepEndOfFrame();
    void EndAll(const Component& owner);  // call it when the component is destroyed
    void Clear();

private:
    struct Run {
        Routine routine;  // empty: this entry is removed after the next step
        const Component* owner;
        OnEnded onEnded;
    };
    void Begin(Run run);
    bool Advance(Routine routine, Moment moment);  // returns whether it has ended
    Run* Find(const Routine& routine);             // null if it is not running
    Run Take(Run& run);                            // leaves its place empty
    Run* FirstOn(const Component& owner);

    std::vector<Run> runs_;                                              // in the order of starting
    std::unordered_map<const Component*, std::vector<Routine>> owners_;  // what runs on each
};

}  // namespace Engine

// What a routine can wait for with co_await:
//     NextFrame{}            its next step
//     EndOfFrame{}           after all updates and the layout, before drawing
//     GameSeconds{2}         in game time; RealSeconds{2} ignores the time scale
//     a task                 returns its result or throws its error
//     another routine        a running one, or a new one, which becomes a part of this routine: stepped, suspended and ended with it
//     any other IWaitable    checked at once, then once a frame
// If a wait is over at once, the routine continues in the same step.
#pragma once
#include "engine/flows/waits.h"
#include "engine/routines/routine.h"

#include <concepts>

namespace Engine {

struct IWaitable {
    virtual ~IWaitable() = default;
    virtual bool IsWaiting() = 0;
};

class GameSeconds final : public IWaitable {
public:
    explicit GameSeconds(double seconds);
    bool IsWaiting() override;

private:
    double end_;
};
class RealSeconds final : public IWaitable {
public:
    explicit RealSeconds(double seconds);
    bool IsWaiting() override;

private:
    double end_;
};

// A wait that is checked once a frame, at Moment::Routines.
class FrameWait : public RoutineWait {
public:
    FrameWait();
    bool IsOver(Moment moment) final;

protected:
    ~FrameWait() = default;
    virtual bool IsOverNow() = 0;

private:
    std::int64_t lastAsked_;
};

template <> struct RoutineWaitFor<NextFrame> final : FrameWait {
    RoutineWaitFor(NextFrame) {}
    bool IsOverAtOnce() { return false; }
    bool IsOverNow() override { return true; }
    void Result() {}
};
template <> struct RoutineWaitFor<EndOfFrame> final : RoutineWait {
    RoutineWaitFor(EndOfFrame) {}
    bool IsOverAtOnce() { return false; }
    bool IsOver(Moment moment) override;
    void Result() {}
};
template <> struct RoutineWaitFor<Routine> final : RoutineWait {
    RoutineWaitFor(Routine awaited);
    bool IsOverAtOnce();
    bool IsOver(Moment moment) override;
    void Result();

    Routine routine;
    bool isPart;
};
template <class T> struct RoutineWaitFor<Task<T>> final : FrameWait {
    RoutineWaitFor(Task<T> awaited) : task(std::move(awaited)) {}
    bool IsOverAtOnce() { return task.IsCompleted(); }
    bool IsOverNow() override { return task.IsCompleted(); }
    T Result() { return task.await_resume(); }
    Task<T> task;
};
template <std::derived_from<IWaitable> Waitable> struct RoutineWaitFor<Waitable> final : FrameWait {
    RoutineWaitFor(Waitable awaited) : waitable(std::move(awaited)) {}
    bool IsOverAtOnce() { return !waitable.IsWaiting(); }
    bool IsOverNow() override { return !waitable.IsWaiting(); }
    void Result() {}
    Waitable waitable;
};
template <std::derived_from<IWaitable> Waitable> struct RoutineWaitFor<std::shared_ptr<Waitable>> final : FrameWait {
    RoutineWaitFor(std::shared_ptr<Waitable> awaited) : waitable(std::move(awaited)) {}
    bool IsOverAtOnce() { return !waitable->IsWaiting(); }
    bool IsOverNow() override { return !waitable->IsWaiting(); }
    void Result() {}
    std::shared_ptr<Waitable> waitable;
};

}  // namespace Engine

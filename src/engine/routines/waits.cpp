/*
 * Decides when a routine's waits are over. Timed waits fix their end when they are created, frame
 * waits can be over only once the frame count has moved on, and a wait for another routine either
 * watches it or, if it was not running, steps it as a part.
 */
#include "engine/routines/waits.h"

#include "engine/frame/frame.h"
#include "engine/routines/routines.h"
#include "engine/time/clock.h"

namespace Engine {

GameSeconds::GameSeconds(double seconds) : end_(Clock::Current().Now() + seconds) {}
bool GameSeconds::IsWaiting() { return Clock::Current().Now() < end_; }

RealSeconds::RealSeconds(double seconds) : end_(Clock::Current().RealSeconds() + seconds) {}
bool RealSeconds::IsWaiting() { return Clock::Current().RealSeconds() < end_; }

FrameWait::FrameWait() : lastAsked_(Clock::Current().FrameCount()) {}

bool FrameWait::IsOver(Moment moment)
{
    auto thisFrame = Clock::Current().FrameCount();
    // Other moments leave `lastAsked_` untouched. A wait created in frame 10 is refused for the
    // rest of that frame and first asked in frame 11.
    if (moment != Moment::Routines || std::exchange(lastAsked_, thisFrame) == thisFrame) return false;
    return IsOverNow();
}

bool RoutineWaitFor<EndOfFrame>::IsOver(Moment moment) { return moment == Moment::EndOfFrame; }

// `routine` is declared before `isPart`, so it is already filled when IsRunning examines it.
RoutineWaitFor<Routine>::RoutineWaitFor(Routine awaited) : routine(std::move(awaited)), isPart(!Routines::Current().IsRunning(routine)) {}

bool RoutineWaitFor<Routine>::IsOverAtOnce() { return IsOver(Moment::Routines); }

bool RoutineWaitFor<Routine>::IsOver(Moment moment)
{
    if (isPart) routine.state_->Advance(moment);
    return routine.IsOver();
}

void RoutineWaitFor<Routine>::Result()
{
    if (routine.state_->error) std::rethrow_exception(routine.state_->error);
    // Ended with neither an error nor a finish means it was cut short, which the waiting routine
    // gets as an exception.
    if (!routine.HasFinished()) throw CancelledError();
}

}  // namespace Engine

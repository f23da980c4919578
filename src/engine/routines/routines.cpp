/*
 * Keeps the list of running routines and moves each one on when its wait is over. Start and
 * StartOn lead to Begin, which adds an entry and takes a step at once; later, Step and
 * StepEndOfFrame pass their moment to the waits. A routine's `place` is its index in the list, so
 * an entry that ends or stops is only emptied, and Step later closes the gaps and renumbers.
 */
#include "engine/routines/routines.h"

#include "engine/frame/frame.h"
#include "engine/log/guard.h"

#include <algorithm>

namespace Engine {

void RoutineState::Advance(Moment moment)
{
    // Keeps the state alive through the step, in which the last Routine that refers to it may go
    // away.
    auto self = shared_from_this();
    if (!Enter()) return;
    try {
        // Asking can step a part that ends this routine, so HasEnded is checked after IsOver.
        if ((wait && !wait->IsOver(moment)) || HasEnded()) return Leave();
    } catch (...) {
        error = std::current_exception();
        End();
        return Leave();
    }
    wait = nullptr;
    GoOn();
}

void Routines::Start(Routine routine, OnEnded onEnded) { Begin({std::move(routine), nullptr, std::move(onEnded)}); }

void Routines::StartOn(Component& owner, Routine routine, OnEnded onEnded) { Begin({std::move(routine), &owner, std::move(onEnded)}); }

void Routines::Begin(Run run)
{
    if (!run.routine || IsRunning(run.routine)) return;
    auto routine = run.routine;
    if (run.owner) owners_[run.owner].push_back(routine);
    routine.state_->place = runs_.size();
    runs_.push_back(std::move(run));
    Advance(std::move(routine), Moment::Routines);
}

// Takes the routine by value, since its step may start others and reallocate `runs_`, or empty its
// own entry.
bool Routines::Advance(Routine routine, Moment moment)
{
    routine.state_->Advance(moment);
    if (!routine.IsOver()) return false;
    if (auto error = routine.state_->error) ReportUnobservedError(error);
    auto* run = Find(routine);
    if (!run) return true;  // it was stopped in its last step
    auto end = routine.HasFinished() ? RoutineEnd::Finished : routine.state_->error ? RoutineEnd::Failed : RoutineEnd::OwnerGone;
    // The entry is emptied before the call, so `onEnded` finds the routine no longer running.
    if (auto onEnded = Take(*run).onEnded) Guarded([&] { onEnded(end); });
    return true;
}

Routines::Run* Routines::Find(const Routine& routine) { return IsRunning(routine) ? &runs_[routine.state_->place] : nullptr; }

Routines::Run Routines::Take(Run& run)
{
    if (auto owner = owners_.find(run.owner); owner != owners_.end()) {
        std::erase(owner->second, run.routine);
        if (owner->second.empty()) owners_.erase(owner);
    }
    return std::exchange(run, {});
}

Routines::Run* Routines::FirstOn(const Component& owner)
{
    auto known = owners_.find(&owner);
    return known == owners_.end() ? nullptr : Find(known->second.front());
}

void Routines::Stop(const Routine& routine)
{
    if (auto* run = Find(routine)) Take(*run);
}

// `place` may be out of date after a stop, so the entry found there must hold this very routine.
bool Routines::IsRunning(const Routine& routine) const
{
    return routine && routine.state_->place < runs_.size() && runs_[routine.state_->place].routine == routine;
}

void Routines::Step()
{
    // If A at 0 waits for B at 1 and B ends in the first pass, the second pass continues A. A
    // FrameWait refuses a second question in the same frame, so repeated passes do not hurry it.
    for (bool someoneEnded = true; someoneEnded;) {  // routines that wait for another one continue in the frame in which it ends
        someoneEnded = false;
        for (std::size_t i = 0; i < runs_.size(); ++i)
            if (runs_[i].routine) someoneEnded |= Advance(runs_[i].routine, Moment::Routines);
    }
    std::erase_if(runs_, [](const Run& run) { return !run.routine; });
    for (std::size_t i = 0; i < runs_.size(); ++i) runs_[i].routine.state_->place = i;
}

void Routines::StepEndOfFrame()
{
    auto count = runs_.size();  // routines started meanwhile wait for the end of the next frame
    for (std::size_t i = 0; i < count; ++i)
        if (runs_[i].routine) Advance(runs_[i].routine, Moment::EndOfFrame);
}

void Routines::EndAll(const Component& owner)
{
    // Looked up afresh each time, since `onEnded` may start or stop routines.
    while (auto* first = FirstOn(owner)) {
        auto run = Take(*first);
        run.routine.state_->End();
        if (run.onEnded) Guarded([&] { run.onEnded(RoutineEnd::OwnerGone); });
    }
}

void Routines::Clear()
{
    owners_.clear();
    // Each entry leaves the list before it is destroyed, so destructors that run then do not meet
    // it there. `onEnded` is not called.
    while (!runs_.empty()) {
        auto last = std::move(runs_.back());
        runs_.pop_back();
    }
}

}  // namespace Engine

#include "engine/routines/routines.h"

#include "engine/frame/frame.h"
#include "engine/log/guard.h"

#include <algorithm>

namespace Engine {

void Routines::Start(Routine routine, OnEnded onEnded) { Begin({std::move(routine), nullptr, std::move(onEnded)}); }

void Routines::StartOn(Component& owner, Routine routine, OnEnded onEnded) { Begin({std::move(routine), &owner, std::move(onEnded)}); }

void Routines::Begin(Run run)
{
    if (!run.routine || IsRunning(run.routine)) return;
    auto routine = run.routine;
    runs_.push_back(std::move(run));
    Advance(std::move(routine), Moment::Routines);
}

bool Routines::Advance(Routine routine, Moment moment)
{
    routine.state_->Advance(moment);
    if (!routine.IsOver()) return false;
    if (auto error = routine.state_->error) ReportUnobservedError(error);
    auto run = std::ranges::find(runs_, routine, &Run::routine);
    if (run == runs_.end()) return true;  // it was stopped in its last step
    run->routine = {};
    run->owner = nullptr;
    auto end = routine.HasFinished() ? RoutineEnd::Finished : routine.state_->error ? RoutineEnd::Failed : RoutineEnd::OwnerGone;
    if (auto onEnded = std::exchange(run->onEnded, {})) Guarded([&] { onEnded(end); });
    return true;
}

void Routines::Stop(const Routine& routine)
{
    for (auto& run : runs_)
        if (routine && run.routine == routine) run = {};
}

void Routines::StopAll(const Component& owner)
{
    for (auto& run : runs_)
        if (run.owner == &owner) run = {};
}

bool Routines::IsRunning(const Routine& routine) const
{
    return routine && std::ranges::find(runs_, routine, &Run::routine) != runs_.end();
}

void Routines::Step()
{
    for (bool someoneEnded = true; someoneEnded;) {  // those who wait for a routine go on in the frame in which it ends
        someoneEnded = false;
        for (std::size_t i = 0; i < runs_.size(); ++i)
            if (runs_[i].routine) someoneEnded |= Advance(runs_[i].routine, Moment::Routines);
    }
    std::erase_if(runs_, [](const Run& run) { return !run.routine; });
}

void Routines::StepEndOfFrame()
{
    auto count = runs_.size();  // what is started meanwhile waits for the end of the next frame
    for (std::size_t i = 0; i < count; ++i)
        if (runs_[i].routine) Advance(runs_[i].routine, Moment::EndOfFrame);
}

void Routines::EndAll(const Component& owner)
{
    for (std::size_t i = 0; i < runs_.size(); ++i) {
        if (runs_[i].owner != &owner) continue;
        auto run = std::exchange(runs_[i], {});
        run.routine.state_->End();
        if (run.onEnded) Guarded([&] { run.onEnded(RoutineEnd::OwnerGone); });
    }
}

void Routines::Clear()
{
    while (!runs_.empty()) {
        auto last = std::move(runs_.back());
        runs_.pop_back();
    }
}

}  // namespace Engine

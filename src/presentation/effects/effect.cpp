/*
 * Plays an animation by moving a position along a timeline from 0 to 1 and passing the result to
 * effectors. Play and PlayReverse start the routine Steps, which advances progress_ with the clock
 * and calls SetProgress; a reversed run shows 1 - progress_. SetProgress goes from one behaviour
 * edge to the next with MoveTo, and Apply sends the value through the curve of each part.
 * Initialize must have built the parts and behaviours before. Pausing keeps run_ and state_, while
 * stopping or finishing clears them.
 */
#include "presentation/effects/effect.h"

#include "engine/log/guard.h"
#include "engine/routines/routines.h"
#include "engine/time/clock.h"
#include "framework/log/log.h"
#include "framework/objects/engine_object_watcher.h"

#include <algorithm>
#include <ranges>

namespace Halvene::Effects {

namespace {
// The fraction of the way from start to end, from 0 to 1.
float ShareOf(float start, float end, float place)
{
    // Avoids a division by zero: with start and end at 0.5, the share jumps from 0 at 0.5 to 1 at
    // about 0.501.
    if (start == end) end += 0.001f;
    return std::clamp((place - start) / (end - start), 0.0f, 1.0f);
}
}  // namespace

// The object must be in its initial state before it is first seen. An effect without data was added by code that has yet to set it.
void Effect::OnEnabled()
{
    if (data && IsIndependent()) Initialize();
}

void Effect::OnStarted()
{
    if (!IsIndependent()) return;
    Initialize();
    if (playAutomatically) Play();
}

void Effect::Initialize()
{
    if (std::exchange(isInitialized_, true)) return;
    auto& object = ExecutingSceneObject();
    if (data)
        for (auto& part : data->effectorData) {
            if (!part) continue;
            using Curve = std::shared_ptr<const Engine::Curve>;
            // Points to a curve inside the part or the data and shares ownership of that object,
            // so the curve stays valid.
            auto curve = part->overrideAnimationCurve ? Curve(part, &part->animationCurve) : Curve(data, &data->mainEffectCurve);
            parts_.push_back({part, std::move(curve), part->CreateEffector(object, !IsIndependent())});
        }
    if (!IsIndependent()) {
        // Within a transition, one default behaviour replaces those of the data, so their loops
        // and waits have no effect.
        behaviours_.emplace_back();
        return;
    }
    if (data)
        for (auto& behaviour : data->behaviour) behaviours_.push_back({behaviour});
    FollowActivity();
    ShowBeginning();
}

void Effect::FollowActivity()
{
    auto& object = ExecutingSceneObject();
    auto* found = object.Find<EngineObjectWatcher>();
    auto& watcher = found ? *found : object.Add<EngineObjectWatcher>();
    watcher.Disabled.Subscribe({this, &Effect::OnObjectDisabled});
    watcher.Enabled.Subscribe({this, &Effect::OnObjectEnabled});
    watcher.Destroyed.Subscribe({this, &Effect::Stop});
}

void Effect::OnObjectDisabled()
{
    if (!IsPlaying()) return;
    Pause();
    // Set after Pause, which clears it. If other code calls Pause while the object is inactive,
    // that clears it too, and the effect stays paused when the object returns.
    isPausedByObject_ = true;
}

void Effect::OnObjectEnabled()
{
    if (std::exchange(isPausedByObject_, false)) GoOn();
}

bool Effect::RefusesCommands() const
{
    if (IsIndependent()) return false;
    Log::Warning("Can't execute Effect command for independent effects, because it's a transition effect instance");
    return true;
}

void Effect::Play() { Run(EffectState::Forward); }
void Effect::PlayReverse() { Run(EffectState::Reverse); }

void Effect::Run(EffectState direction)
{
    if (RefusesCommands()) return;
    Initialize();
    // A turn keeps the position: a forward run at 0.3 becomes a reversed one at 0.7, which shows 1
    // - 0.7. In the same direction progress is kept, so a paused run just resumes.
    if (state_ == EffectState::Idle) {
        progress_ = 0;
        for (auto& behaviour : behaviours_) behaviour.plays = 0;
    } else if (state_ != direction) progress_ = 1 - progress_;
    state_ = direction;
    mayLoop_ = true;
    isPausedByObject_ = false;
    if (!run_) run_ = Steps();
    GoOn();
}

void Effect::GoOn() { Engine::Routines::Current().StartOn(*this, run_); }

void Effect::Restart()
{
    if (RefusesCommands()) return;
    // Read before Stop, which sets the state to Idle.
    auto direction = state_ == EffectState::Reverse ? EffectState::Reverse : EffectState::Forward;
    Stop();
    Run(direction);
}

void Effect::Stop()
{
    if (RefusesCommands()) return;
    Engine::Routines::Current().Stop(run_);
    EndRun();
}

void Effect::Pause()
{
    if (RefusesCommands()) return;
    Engine::Routines::Current().Stop(run_);
    isPausedByObject_ = false;
}

void Effect::StopLoop()
{
    if (!RefusesCommands()) mayLoop_ = false;
}

bool Effect::IsPlaying() const { return Engine::Routines::Current().IsRunning(run_); }

Engine::Routine Effect::Steps()
{
    do {
        if (state_ == EffectState::Reverse) ShowEnd();
        else ShowBeginning();
        for (progress_ = 0; progress_ < 1;) {
            auto& clock = Engine::Clock::Current();
            float seconds = data && !data->ignoreTimeScale ? clock.Delta() : clock.UnscaledDelta(), duration = Duration();
            // A duration of 0 completes the pass in one step. Time is added before the first wait:
            // 0.1 s frames and a duration of 0.5 s give 0.2 in the first frame.
            progress_ = duration > 0 ? std::min(progress_ + seconds / duration, 1.0f) : 1;
            SetProgress(state_ == EffectState::Reverse ? 1 - progress_ : progress_);
            co_await Engine::NextFrame{};
        }
    } while (PlaysAgain());
    // Chosen before EndRun resets the state. The event comes last, so a handler that calls Play
    // begins a new run.
    auto& finished = state_ == EffectState::Reverse ? PlayReverseFinished : PlayFinished;
    EndRun();
    finished.Raise();
}

void Effect::EndRun()
{
    run_ = {};
    state_ = EffectState::Idle;
    progress_ = 0;
    isPausedByObject_ = false;
}

bool Effect::PlaysAgain()
{
    // A count of 3 gives three passes, as the third makes plays equal to it. A finished loop
    // starts over when a later one repeats, so counts of 2 and 3 give six passes.
    for (auto& loop : behaviours_) {
        if (loop.behaviour != BehaviourType::Loop || !mayLoop_) continue;
        if (loop.loopCount == 0 || ++loop.plays < loop.loopCount) return true;
        loop.plays = 0;
    }
    return false;
}

float Effect::Duration() const
{
    auto choose = [this](auto& times) {
        return state_ == EffectState::Reverse && !times.reverseDurationTimeEqual ? times.reverseDurationTime : times.durationTime;
    };
    return data && !overrideDataTime ? choose(*data) : choose(*this);
}

void Effect::ResetEffect()
{
    if (RefusesCommands()) return;
    Initialize();
    for (auto& part : parts_) part.effector->Reset();
    progress_ = 0;
    if (state_ == EffectState::Reverse) ShowEnd();
    else ShowBeginning();
}

void Effect::Skip()
{
    if (RefusesCommands()) return;
    Initialize();
    mayLoop_ = false;
    // Steps sees this when it next resumes and ends the pass; a paused run does so only after it
    // is resumed.
    progress_ = 1;
    if (state_ == EffectState::Reverse) ShowBeginning();
    else ShowEnd();
}

void Effect::Rest()
{
    Initialize();
    for (auto& part : parts_) part.effector->SetStarted(true);
    MoveTo(1);
    for (auto& part : parts_) part.effector->SetStarted(false);
}

// Applies the start of the first behaviour that moves anything.
void Effect::ShowBeginning()
{
    position_ = 0;
    for (auto& behaviour : behaviours_) behaviour.progress = 0;
    auto first = std::ranges::find_if(behaviours_, &EffectBehaviour::Moves);
    if (first != behaviours_.end()) Apply(*first);
}

void Effect::ShowEnd()
{
    // Going back to 0 makes SetProgress walk the whole timeline even if the position was already
    // 1.
    position_ = 0;
    for (auto& behaviour : behaviours_) behaviour.progress = 0;
    SetProgress(1);
}

void Effect::SetProgress(float position)
{
    Initialize();
    // NaN becomes 0 here; otherwise the loop below would never reach its goal.
    float goal = position > 0 ? std::min(position, 1.0f) : 0;
    while (position_ != goal) MoveTo(NextStop(goal));  // so that a long frame skips no behaviour
}

// The next position on the way to the goal at which a behaviour begins or ends.
float Effect::NextStop(float goal) const
{
    // An edge counts if it lies strictly between the position and the nearest stop so far, in
    // either direction. With edges at 0.3 and 0.7, the way from 0.2 to 0.8 stops at 0.3, then at
    // 0.7.
    float stop = goal;
    for (auto& behaviour : behaviours_)
        for (float edge : {behaviour.lifetimeStart, behaviour.lifetimeEnd})
            if ((edge - position_) * (edge - stop) < 0) stop = edge;
    return stop;
}

// If several behaviours overlap there, only the first one drives the effectors; a wait leaves them unchanged.
void Effect::MoveTo(float position)
{
    position_ = position;
    bool isDriven = false;
    auto move = [&](EffectBehaviour& behaviour) {
        if (behaviour.behaviour == BehaviourType::Loop) return;
        float progress = ShareOf(behaviour.lifetimeStart, behaviour.lifetimeEnd, position);
        // The progress is stored even if another behaviour already drives. One whose progress is
        // unchanged is passed over, so a finished behaviour does not block the next.
        if (std::exchange(behaviour.progress, progress) == progress || std::exchange(isDriven, true)) return;
        Apply(behaviour);
    };
    if (state_ == EffectState::Reverse) std::ranges::for_each(behaviours_ | std::views::reverse, move);
    else std::ranges::for_each(behaviours_, move);
}

void Effect::Apply(const EffectBehaviour& behaviour)
{
    if (!behaviour.Moves()) return;
    Engine::Guarded([&] {
        for (auto& part : parts_) {
            // With a span from 0.5 to 1, a progress of 0.75 reads the curve at 0.5.
            float value = part.curve->At(ShareOf(part.data->spanStart, part.data->spanEnd, behaviour.progress));
            if (behaviour.behaviour == BehaviourType::Play) part.effector->ProcessPlayForward(value);
            else part.effector->ProcessPlayReversed(value);
        }
    });
}

Effect* Effect::GetEffectWithTag(const Engine::Object& object, std::string_view tag)
{
    for (auto& component : object.Components())
        if (auto* effect = dynamic_cast<Effect*>(component.get()); effect && !effect->IsDestroyed() && effect->effectTag == tag)
            return effect;
    return nullptr;
}

}  // namespace Halvene::Effects

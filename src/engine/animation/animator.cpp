/*
 * Moves an object through the states of its machine, one Step for each animation moment of the
 * frame. OnEnabled joins Step to the frame and resumes; a Step adds time, starts gestures and then
 * either takes one transition or refreshes the speed and mix of the playing clips. Enter is where
 * one state gives way to another, and it calls the behaviours on both sides of that change. Those
 * behaviours receive the animator and may replace its machine, so Step and Enter hold on to the
 * machine they began with.
 */
#include "engine/animation/animator.h"

#include "engine/animation/animation.h"
#include "engine/frame/frame.h"
#include "engine/log/guard.h"
#include "engine/objects/object.h"
#include "engine/time/clock.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

namespace Engine {

void Animator::SetMachine(std::shared_ptr<StateMachine> replacement)
{
    machine = std::move(replacement);
    // While inactive, the new machine waits for the next Prepare, which Set, FindBehaviours or
    // OnEnabled will call.
    if (IsActive()) Resume();
}

void Animator::Prepare()
{
    // Compares pointers, so setting the same machine again keeps state and parameters.
    if (prepared_ == machine) return;
    prepared_ = machine;
    state_.clear();
    behaviours_.clear();
    // The map ends up with just the new machine's parameters, since Set takes presence in it as
    // proof that a parameter exists.
    auto previous = std::exchange(parameters_, {});
    if (!machine) return;
    try {
        machine->Check();
    } catch (const std::runtime_error& error) {
        Console::Error(fmt::format("{}: {}", GetObject().Path(), error.what()));
        // Clearing both makes later calls return at the comparison above, so the error is logged
        // once.
        machine = prepared_ = nullptr;
        return;
    }
    for (auto& [name, kind] : machine->parameters) {
        auto known = previous.find(name);
        parameters_[name] = known == previous.end() ? 0 : known->second;
    }
    for (auto& [name, state] : machine->states)
        for (auto& behaviour : state.behaviours) behaviours_[name].push_back(behaviour->Copy());
}

float Animator::Get(ParameterId parameter) const
{
    auto found = parameters_.find(parameter);
    return found == parameters_.end() ? 0 : found->second;
}

void Animator::Set(ParameterId parameter, float value)
{
    // Lets a value be set before the first activation, when the map would still be empty.
    Prepare();
    auto found = parameters_.find(parameter);
    if (found != parameters_.end()) found->second = value;
    else Console::Warning(fmt::format("{}: cannot set a parameter that the state machine does not have", GetObject().Path()));
}

void Animator::OnEnabled()
{
    Frame::Current().Join(Moment::Animation, Action<void()>(this, &Animator::Step));
    Resume();
}

void Animator::Resume()
{
    Prepare();
    if (!prepared_) return;
    // Resumed outside the animation moment, the next Step adds no time, so the state is first
    // shown at the time it was entered or left with.
    isNew_ = !Frame::Current().IsAt(Moment::Animation);
    if (state_.empty()) Enter(prepared_->start, 0);
    else PlayClip(0);
}

void Animator::OnDisabled() { Frame::Current().Leave(Moment::Animation, Action<void()>(this, &Animator::Step)); }

void Animator::Step()
{
    // Present uses `at`, which throws for an unknown name, so nothing below may run without a
    // state.
    if (!prepared_ || state_.empty()) return;
    auto& clock = Clock::Current();
    if (!std::exchange(isNew_, false)) time_ += (unscaled ? clock.UnscaledDelta() : clock.Delta()) * Speed();
    auto machineOfThisStep = prepared_;  // kept, since behaviours may replace it
    auto* animation = GetObject().Find<Animation>();
    // Gestures go first: a trigger that one uses up reads 0 when FindTransition looks at it.
    MakeGestures(animation);
    if (auto* transition = FindTransition()) return Take(*transition);
    if (!animation || Present().FirstClip().empty()) return;
    animation->SetSpeed(Speed());
    Mix(*animation);
}

void Animator::MakeGestures(Animation* animation)
{
    for (auto& gesture : Present().gestures) {
        if (!Hold(gesture.when)) continue;
        UseTriggers(gesture.when);
        if (animation) animation->Cover(gesture.clip, gesture.on, gesture.blend);
    }
}

const StateTransition* Animator::FindTransition() const
{
    // Without a trigger, a transition to the present state would restart it at every Step for as
    // long as its conditions hold.
    for (auto& transition : prepared_->fromAnywhere)
        if (MayTake(transition) && (transition.to != state_ || prepared_->HasTrigger(transition.when))) return &transition;
    for (auto& transition : Present().transitions)
        if (MayTake(transition)) return &transition;
    return nullptr;
}

bool Animator::Hold(const Conditions& conditions) const
{
    return std::ranges::all_of(conditions.all, [&](auto& condition) { return condition.Holds(Get(condition.parameter)); });
}

bool Animator::MayTake(const StateTransition& transition) const
{
    bool hasConditions = !transition.when.all.empty();
    // Without `after`, a transition with conditions may go at once, and one without waits for the
    // full length.
    return Progress() >= transition.after.value_or(hasConditions ? 0 : 1) && Hold(transition.when);
}

void Animator::UseTriggers(const Conditions& conditions)
{
    for (auto& condition : conditions.all)
        if (prepared_->parameters.at(condition.parameter) == ParameterKind::Trigger) parameters_[condition.parameter] = 0;
}

void Animator::Take(const StateTransition& transition)
{
    // Before Enter, so that behaviours already read 0 and the next Step does not take the
    // transition again.
    UseTriggers(transition.when);
    // In step, a progress of 2.3 enters the new state at 0.3 of its own length.
    float progress = transition.inStep ? Progress() - std::floor(Progress()) : 0;
    // With a length of 2 s and time_ at 2.05, the next state begins at 0.05. This must be worked
    // out before Enter, while Length still refers to the old state.
    float late =
        transition.when.all.empty() ? time_ - transition.after.value_or(1) * Length() : 0;  // so that a chain of states stays in time
    Enter(transition.to, transition.blend, progress, late);
}

void Animator::Enter(const std::string& state, float blend, float progress, float late)
{
    auto machineOfThisStep = prepared_;
    if (!state_.empty()) Tell(&StateBehaviour::OnStateExited);
    // If a behaviour replaced the machine on exit, `state` may be a name that the new one lacks.
    if (IsDestroyed() || machineOfThisStep != prepared_) return;
    // Set before the next line, so that Length measures the new state.
    state_ = state;
    time_ = progress * Length() + late;
    PlayClip(blend);
    Tell(&StateBehaviour::OnStateEntered);
}

void Animator::Tell(void (StateBehaviour::*what)(Animator&))
{
    // A copy, since a behaviour that replaces the machine clears behaviours_ during this loop.
    auto behaviours = behaviours_[state_];
    for (auto& behaviour : behaviours) Guarded([&] { (behaviour.get()->*what)(*this); });
}

void Animator::PlayClip(float blend)
{
    auto& clip = Present().FirstClip();
    auto* animation = GetObject().Find<Animation>();
    if (!animation || clip.empty()) return;
    animation->Blend(clip, blend, time_);
    animation->SetSpeed(Speed());
    Mix(*animation);
}

void Animator::Mix(Animation& animation) const
{
    auto& mix = Present().mix;
    for (std::size_t i = 1; i < mix.size(); ++i) animation.Mix(mix[i].clip, Present().ShareOf(i, Get(Present().mixedBy)));
}

float Animator::Speed() const
{
    auto& state = Present();
    float speed = state.speed * (state.speedParameter.empty() ? 1 : Get(state.speedParameter));
    auto* animation = GetObject().Find<Animation>();
    if (state.mix.empty() || !animation) return speed;
    // With equal shares of clips of 1 s and 2 s, a round takes 1.5 s. If Length is 1 s, the speed
    // is divided by 1.5.
    float round = 0;  // seconds for a cycle that all clips share
    for (std::size_t i = 0; i < state.mix.size(); ++i)
        round += state.ShareOf(i, Get(state.mixedBy)) * animation->Length(state.mix[i].clip) / state.mix[i].speed;
    return round > 0 ? speed * Length() / round : speed;
}

float Animator::Length() const
{
    auto& state = Present();
    if (state.length > 0) return state.length;
    auto* animation = GetObject().Find<Animation>();
    return animation && !state.FirstClip().empty() ? animation->Length(state.FirstClip()) : 0;
}

float Animator::Progress() const
{
    if (state_.empty()) return 0;
    float length = Length();
    // A state without length counts as finished, so a transition without conditions can leave it
    // at once.
    return length > 0 ? time_ / length : 1;
}

}  // namespace Engine

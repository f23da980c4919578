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
    if (IsActive()) Resume();
}

void Animator::Prepare()
{
    if (prepared_ == machine) return;
    prepared_ = machine;
    state_.clear();
    behaviours_.clear();
    auto previous = std::exchange(parameters_, {});
    if (!machine) return;
    try {
        machine->Check();
    } catch (const std::runtime_error& error) {
        Console::Error(fmt::format("{}: {}", GetObject().Path(), error.what()));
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
    Prepare();
    auto found = parameters_.find(parameter);
    if (found != parameters_.end()) found->second = value;
    else Console::Warning(fmt::format("{}: a parameter is set that the state machine does not have", GetObject().Path()));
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
    isNew_ = true;
    if (state_.empty()) Enter(prepared_->start, 0);
    else PlayClip(0);
}

void Animator::OnDisabled() { Frame::Current().Leave(Moment::Animation, Action<void()>(this, &Animator::Step)); }

void Animator::Step()
{
    if (!prepared_ || state_.empty()) return;
    auto& clock = Clock::Current();
    if (!std::exchange(isNew_, false)) time_ += (unscaled ? clock.UnscaledDelta() : clock.Delta()) * Speed();
    auto machineOfThisStep = prepared_;  // kept, since behaviours may replace it
    if (auto* transition = FindTransition()) Take(*transition);
    else if (auto* animation = GetObject().Find<Animation>()) animation->SetSpeed(Speed());
}

const StateTransition* Animator::FindTransition() const
{
    for (auto& transition : prepared_->fromAnywhere)
        if (MayTake(transition) && (transition.to != state_ || UsesTrigger(transition))) return &transition;
    for (auto& transition : prepared_->states.find(state_)->second.transitions)
        if (MayTake(transition)) return &transition;
    return nullptr;
}

bool Animator::MayTake(const StateTransition& transition) const
{
    bool hasConditions = !transition.when.all.empty();
    return Progress() >= transition.after.value_or(hasConditions ? 0 : 1) &&
           std::ranges::all_of(transition.when.all, [&](auto& condition) { return condition.Holds(Get(condition.parameter)); });
}

bool Animator::UsesTrigger(const StateTransition& transition) const
{
    return std::ranges::any_of(transition.when.all,
                               [&](auto& condition) { return prepared_->parameters.at(condition.parameter) == ParameterKind::Trigger; });
}

void Animator::Take(const StateTransition& transition)
{
    for (auto& condition : transition.when.all)
        if (prepared_->parameters.at(condition.parameter) == ParameterKind::Trigger) parameters_[condition.parameter] = 0;
    float progress = transition.inStep ? Progress() - std::floor(Progress()) : 0;
    float late =
        transition.when.all.empty() ? time_ - transition.after.value_or(1) * Length() : 0;  // so that a chain of states keeps its time
    Enter(transition.to, transition.blend, progress, late);
}

void Animator::Enter(const std::string& state, float blend, float progress, float late)
{
    auto machineOfThisStep = prepared_;
    if (!state_.empty()) Tell(&StateBehaviour::OnStateExited);
    if (IsDestroyed() || machineOfThisStep != prepared_) return;
    state_ = state;
    time_ = progress * Length() + late;
    PlayClip(blend);
    Tell(&StateBehaviour::OnStateEntered);
}

void Animator::Tell(void (StateBehaviour::*what)(Animator&))
{
    auto behaviours = behaviours_[state_];
    for (auto& behaviour : behaviours) Guarded([&] { (behaviour.get()->*what)(*this); });
}

void Animator::PlayClip(float blend)
{
    auto& clip = prepared_->states.find(state_)->second.clip;
    auto* animation = GetObject().Find<Animation>();
    if (!animation || clip.empty()) return;
    if (blend > 0) animation->Blend(clip, blend);
    else animation->Restart(clip);
    animation->SetSpeed(Speed());
    animation->SetTime(time_);
}

float Animator::Speed() const
{
    auto& state = prepared_->states.find(state_)->second;
    return state.speed * (state.speedParameter.empty() ? 1 : Get(state.speedParameter));
}

float Animator::Length() const
{
    auto& state = prepared_->states.find(state_)->second;
    if (state.length > 0) return state.length;
    auto* animation = GetObject().Find<Animation>();
    return animation && !state.clip.empty() ? animation->Length(state.clip) : 0;
}

float Animator::Progress() const
{
    if (state_.empty()) return 0;
    float length = Length();
    return length > 0 ? time_ / length : 1;
}

}  // namespace Engine

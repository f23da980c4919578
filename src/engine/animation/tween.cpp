/*
 * Gives callers a light handle on a shared TweenState. The setters write straight into that state
 * and return the same handle for chaining, so they need a tween that is not empty. The free
 * functions build a Movement or a group and hand it to TweenState, which does the running.
 */
#include "engine/animation/tween.h"

#include "engine/animation/tween_state.h"

#include <cmath>

namespace Engine {

bool Tween::IsActive() const { return state_ && state_->IsActive(); }

// Keeps the state alive during the call, since its callbacks may replace this tween.
void Tween::Kill()
{
    if (auto state = state_) state->Kill();
}
void Tween::Complete()
{
    if (auto state = state_) state->Complete();
}

Tween& Tween::After(float seconds)
{
    state_->delay = seconds;
    return *this;
}
Tween& Tween::With(Easing easing)
{
    // Both forms of With fill the same function, so the later call wins.
    state_->ease = [easing](float share) { return Ease(easing, share); };
    return *this;
}
Tween& Tween::With(Curve curve)
{
    state_->ease = [curve = std::move(curve)](float share) { return curve.At(share); };
    return *this;
}
Tween& Tween::AtSpeed(float unitsEachSecond)
{
    // Takes effect when the tween begins, where the distance is divided by this speed to replace
    // the duration.
    state_->speed = unitsEachSecond;
    return *this;
}
Tween& Tween::Unscaled()
{
    state_->isUnscaled = true;
    return *this;
}
Tween& Tween::Repeat()
{
    state_->repeats = true;
    return *this;
}
Tween& Tween::BackAndForth()
{
    // Turning back is only looked at while repeating, so both are set.
    state_->repeats = state_->turnsBack = true;
    return *this;
}
Tween& Tween::OnComplete(Action<void()> action)
{
    state_->onComplete = std::move(action);
    return *this;
}

Tween TweenMovement(TaskOwner& owner, float seconds, Movement movement)
{
    return TweenState::Start(std::make_shared<TweenState>(std::move(movement), seconds), &owner, nullptr);
}

Tween TweenValue(TaskOwner& owner, float from, float to, float seconds, std::function<void(float)> step)
{
    // From 10 to 4 the distance is 6, so AtSpeed(3) makes it last 2 seconds.
    return TweenMovement(owner, seconds,
                         {.begin = [from, to] { return std::abs(to - from); },
                          .move = [from, to, step = std::move(step)](float share) { step(std::lerp(from, to, share)); }});
}

Tween CallAfter(TaskOwner& owner, float seconds, Action<void()> call)
{
    // An empty movement of no length ends in the step that uses up the delay, and its completion
    // makes the call.
    return TweenMovement(owner, 0, {}).After(seconds).OnComplete(std::move(call));
}

Tween InOrder(TaskOwner& owner, std::vector<Tween> tweens) { return TweenState::Combine(owner, std::move(tweens), false); }
Tween Together(TaskOwner& owner, std::vector<Tween> tweens) { return TweenState::Combine(owner, std::move(tweens), true); }

}  // namespace Engine

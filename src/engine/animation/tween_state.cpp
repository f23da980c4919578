/*
 * Runs tweens and groups of tweens, one step a frame. Tweens::Step calls Step on each listed
 * tween, which passes the frame's time to Run; Run waits out the delay, begins the movement, moves
 * it and finishes. Time left over at the end is returned, so that a group can hand it to its next
 * part. Callbacks may kill or complete the tween at almost any point, which is why IsActive is
 * asked again so often.
 */
#include "engine/animation/tween_state.h"

#include "engine/animation/tweens.h"
#include "engine/log/guard.h"
#include "engine/objects/object.h"
#include "engine/time/clock.h"

#include <algorithm>
#include <cmath>

namespace Engine {

Tween TweenState::Start(std::shared_ptr<TweenState> state, TaskOwner* owner, Object* object)
{
    if (owner) owner->Add(*state);
    state->object_ = object;
    // Remembered separately, so that IsActive can tell a tween whose object is gone from one that
    // never had an object.
    state->hasObject_ = object;
    Tweens::Current().tweens_.push_back(state);
    return Tween(std::move(state));
}

Tween TweenState::Combine(TaskOwner& owner, std::vector<Tween> tweens, bool together)
{
    auto whole = std::make_shared<TweenState>(Movement{}, 0.0f);
    whole->partsRunTogether_ = together;
    for (auto& tween : tweens) {
        if (!tween.state_) continue;
        // From now on the group runs this part; left in the list, it would advance twice a frame.
        std::erase(Tweens::Current().tweens_, tween.state_);
        whole->parts_.push_back(std::move(tween.state_));
    }
    return Start(std::move(whole), &owner, nullptr);
}

void TweenState::Step()
{
    auto& clock = Clock::Current();
    float seconds = isUnscaled ? clock.UnscaledDelta() : clock.Delta();
    // The first step takes no time, as the frame's delta covers time before the tween was started.
    if (std::exchange(isNew_, false)) seconds = 0;
    try {
        Run(seconds);
    } catch (...) {
        Console::Error(DescribeError(std::current_exception()));
        isActive_ = false;
    }
}

std::optional<float> TweenState::Run(float seconds)
{
    // An ended part uses up nothing, so a sequence passes the full time on to the next.
    if (!IsActive()) return seconds;
    if (!hasBegun_) {
        waited_ += seconds;
        if (waited_ < delay) return std::nullopt;
        // With a delay of 0.5 and 0.4 waited, a step of 0.3 leaves 0.2 for the movement.
        seconds = waited_ - delay;
        Begin();
    }
    if (!parts_.empty()) {
        auto rest = RunParts(seconds);
        if (!rest) return std::nullopt;
        if (repeats) {
            for (auto& part : parts_) part->Rewind();
            RunParts(*rest);
            return std::nullopt;
        }
        Finish();
        return rest;
    }
    time_ += seconds;
    if (repeats) {
        float period = duration_ * (turnsBack ? 2.0f : 1.0f);
        time_ = period > 0 ? std::fmod(time_, period) : 0;
        // Going back and forth with a duration of 2, time 3 gives 2 - 1.5 = 0.5, halfway back. A
        // period of 0 rests at the end instead of dividing by zero.
        Move(period <= 0 ? 1 : time_ > duration_ ? 2 - time_ / duration_ : time_ / duration_);
        return std::nullopt;
    }
    if (time_ < duration_) return Move(time_ / duration_), std::nullopt;
    Move(1);
    Finish();
    return time_ - duration_;
}

std::optional<float> TweenState::RunParts(float seconds)
{
    if (!partsRunTogether_) {
        for (auto& part : parts_) {
            auto rest = part->Run(seconds);
            if (!rest) return std::nullopt;
            seconds = *rest;
        }
        return seconds;
    }
    bool allEnded = true;
    // The part that ends last decides what is left: if one has 0.2 over and another 0.1, the group
    // returns 0.1.
    float least = seconds;
    for (auto& part : parts_) {
        auto rest = part->Run(seconds);
        if (rest) least = std::min(least, *rest);
        else allEnded = false;
    }
    return allEnded ? std::optional(least) : std::nullopt;
}

void TweenState::Begin()
{
    hasBegun_ = true;
    float distance = movement_.begin ? movement_.begin() : 0;
    if (speed > 0) duration_ = distance / speed;
}

void TweenState::Move(float share)
{
    // Easing is skipped at the end, so the movement lands exactly on 1 whatever the curve gives
    // there.
    if (movement_.move && IsActive()) movement_.move(ease && share < 1 ? ease(share) : share);
}

void TweenState::Finish()
{
    if (!IsActive()) return;  // the last step has ended it
    // Cleared before the action runs, so that calling Complete or Kill from inside it does
    // nothing.
    isActive_ = false;
    if (auto action = onComplete) action();
}

void TweenState::Rewind()
{
    isActive_ = true;
    hasBegun_ = false;
    waited_ = time_ = 0;
    for (auto& part : parts_) part->Rewind();
}

void TweenState::Kill()
{
    if (!IsActive()) return;
    // Cleared first, so that an undo which kills this tween again returns at once.
    isActive_ = false;
    for (auto& part : parts_) part->Kill();
    if (hasBegun_ && movement_.undo) movement_.undo();
}

void TweenState::Complete()
{
    if (!IsActive()) return;
    // Even a tween still in its delay must read its start before it can move to its end.
    if (!hasBegun_) Begin();
    for (auto& part : parts_) part->Complete();
    Move(1);
    Finish();
}

void Tweens::Step()
{
    auto count = tweens_.size();  // tweens started meanwhile take their first step in the next frame
    for (std::size_t i = 0; i < count && i < tweens_.size(); ++i) {
        // The copy keeps the tween alive if a callback grows the list. Combine can also shrink it
        // meanwhile, hence the second bound in the loop.
        auto tween = tweens_[i];
        tween->Step();
    }
    std::erase_if(tweens_, [](const auto& tween) { return !tween->IsActive(); });
}

}  // namespace Engine

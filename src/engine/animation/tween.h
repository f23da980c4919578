// Tweens: a value that runs from one number to another over time, with a call for each step. They start automatically.
//
//     fade_.Kill();
//     fade_ = TweenValue(*this, 0, 1, 0.3f, [this](float alpha) { group_.SetAlpha(alpha); }).After(0.5f).With(Easing::OutCubic);
//
// A tween belongs to the object or component it is created for: when that is destroyed, the tween ends and calls nothing any more.
#pragma once
#include "engine/actions/action.h"
#include "engine/animation/curve.h"
#include "engine/animation/easing.h"
#include "engine/animation/path.h"
#include "engine/flows/flow.h"

#include <functional>

namespace Engine {

class Transform;
class TweenState;

class Tween {
public:
    Tween() = default;  // empty: it is not active, and Kill and Complete do nothing

    bool IsActive() const;  // until it has ended or was killed
    void Kill();            // stays where it is, without completing; punches and shakes go back to their start
    void Complete();        // goes to its end at once

    // Set these where the tween is created, since its first step may come in the same frame.
    Tween& After(float seconds);
    Tween& With(Easing easing);             // default: linear
    Tween& With(Curve curve);               // from 0 to 1
    Tween& AtSpeed(float unitsEachSecond);  // instead of a duration
    Tween& Unscaled();                      // runs on while the game's time is slowed or stopped
    Tween& Repeat();                        // forever, from the start again
    Tween& BackAndForth();                  // forever
    Tween& OnComplete(Action<void()> action);

private:
    friend class TweenState;
    explicit Tween(std::shared_ptr<TweenState> state) : state_(std::move(state)) {}
    std::shared_ptr<TweenState> state_;
};

Tween TweenValue(TaskOwner& owner, float from, float to, float seconds, std::function<void(float value)> step);
Tween CallAfter(TaskOwner& owner, float seconds, Action<void()> call);

// Run the given tweens, which must not have begun. Each keeps its own delay, duration and easing.
Tween InOrder(TaskOwner& owner, std::vector<Tween> tweens);
Tween Together(TaskOwner& owner, std::vector<Tween> tweens);

// Any other movement: `begin` is called after the delay, reads where the movement starts and returns its distance, for AtSpeed; `move` gets
// the share of the way, which some easings take below 0 or above 1; `undo` is called when the tween is killed.
struct Movement {
    std::function<float()> begin;
    std::function<void(float share)> move;
    std::function<void()> undo = {};
};
Tween TweenMovement(TaskOwner& owner, float seconds, Movement movement);

// Movements of an object, from where it is when they begin.
Tween MoveTo(Transform& transform, Vector3 worldPosition, float seconds);
Tween MoveLocallyTo(Transform& transform, Vector3 localPosition, float seconds);
Tween MoveAlong(Transform& transform, Path path, float seconds);  // in the world, from the path's first point
Tween ScaleTo(Transform& transform, Vector3 localScale, float seconds);

// Swings towards `strength` and back past the start value, less and less, until it rests there again.
struct Punch {
    Vector3 strength{0};  // in degrees for a rotation
    float seconds = 1;
    int vibrato = 10;       // swings per second
    float elasticity = 1;   // 0: never swings back past the start value; 1: as far back as forward
    bool snapping = false;  // whole numbers only
    FIELDS(Punch, strength, seconds, vibrato, elasticity, snapping)
};
Tween PunchPosition(Transform& transform, Punch punch);
Tween PunchRotation(Transform& transform, Punch punch);
Tween PunchScale(Transform& transform, Punch punch);

// Jumps around the start value until it rests there again.
struct Shake {
    Vector3 strength{1};
    float seconds = 1;
    int vibrato = 10;       // jumps per second
    float randomness = 90;  // how far a jump may miss the opposite direction, in degrees
    bool snapping = false;
    bool fadeOut = true;
    FIELDS(Shake, strength, seconds, vibrato, randomness, snapping, fadeOut)
};
Tween ShakePosition(Transform& transform, Shake shake);
Tween ShakeRotation(Transform& transform, Shake shake);
Tween ShakeScale(Transform& transform, Shake shake);

}  // namespace Engine

// Tweens: a value that runs from one number to another over a time, with a call for each step. They start by themselves.
//
//     fade_.Kill();
//     fade_ = TweenValue(*this, 0, 1, 0.3f, [this](float alpha) { group_.SetAlpha(alpha); }).After(0.5f).With(Easing::OutCubic);
//
// A tween belongs to the object or component it is made for: when that one is destroyed, the tween is gone and calls nothing any more.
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
    Tween() = default;  // none: it is not active, and Kill and Complete do nothing

    bool IsActive() const;  // until it has ended or was killed
    void Kill();            // stays where it is, without completing; what was punched or shaken goes back to its start
    void Complete();        // goes to its end at once

    // To be set where it is made, since its first step may come in the same frame.
    Tween& After(float seconds);
    Tween& With(Easing easing);             // without: linear
    Tween& With(Curve curve);               // from 0 to 1
    Tween& AtSpeed(float unitsEachSecond);  // in place of its duration
    Tween& Unscaled();                      // runs on while the game's time is slowed or stopped
    Tween& Repeat();                        // for ever, from the start again
    Tween& BackAndForth();                  // for ever
    Tween& OnComplete(Action<void()> action);

private:
    friend class TweenState;
    explicit Tween(std::shared_ptr<TweenState> state) : state_(std::move(state)) {}
    std::shared_ptr<TweenState> state_;
};

Tween TweenValue(TaskOwner& owner, float from, float to, float seconds, std::function<void(float value)> step);
Tween CallAfter(TaskOwner& owner, float seconds, Action<void()> call);

// These run the tweens that are given to them, which must not have begun. Each keeps its own delay, duration and easing.
Tween InOrder(TaskOwner& owner, std::vector<Tween> tweens);
Tween Together(TaskOwner& owner, std::vector<Tween> tweens);

// What else can be tweened: `begin` is called after the delay, reads where the movement starts and answers its distance, for tweens by
// speed; `move` gets the share of the way, which some easings take over its ends; `undo` is called when the tween is killed.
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

// Swings to the punch and around the start value until it rests there again.
struct Punch {
    Vector3 strength{0};  // of a rotation: degrees
    float seconds = 1;
    int vibrato = 10;       // swings in a second
    float elasticity = 1;   // from 0: never swings beyond the start, to 1: as far as to the front
    bool snapping = false;  // whole numbers only
    FIELDS(Punch, strength, seconds, vibrato, elasticity, snapping)
};
Tween PunchPosition(Transform& transform, Punch punch);
Tween PunchRotation(Transform& transform, Punch punch);
Tween PunchScale(Transform& transform, Punch punch);

// Leaps about the start value and rests there again.
struct Shake {
    Vector3 strength{1};
    float seconds = 1;
    int vibrato = 10;       // leaps in a second
    float randomness = 90;  // degrees by which a leap misses the way straight back
    bool snapping = false;
    bool fadeOut = true;
    FIELDS(Shake, strength, seconds, vibrato, randomness, snapping, fadeOut)
};
Tween ShakePosition(Transform& transform, Shake shake);
Tween ShakeRotation(Transform& transform, Shake shake);
Tween ShakeScale(Transform& transform, Shake shake);

}  // namespace Engine

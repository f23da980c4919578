// The implementation of a tween.
#pragma once
#include "engine/animation/tween.h"
#include "engine/objects/handle.h"

#include <optional>

namespace Engine {

class Object;

// Listed among its owner's flows so that it ends with the owner; it is not a coroutine.
class TweenState : public Flow {
public:
    explicit TweenState(Movement movement, float seconds) : movement_(std::move(movement)), duration_(seconds) {}
    ~TweenState() { Detach(); }

    static Tween Start(std::shared_ptr<TweenState> state, TaskOwner* owner, Object* object);
    static Tween Combine(TaskOwner& owner, std::vector<Tween> tweens, bool together);

    void Step();  // once a frame
    bool IsActive() const { return isActive_ && !HasEnded() && (!hasObject_ || object_); }
    void Kill();
    void Complete();

    float delay = 0;
    float speed = 0;
    std::function<float(float)> ease;
    bool isUnscaled = false;
    bool repeats = false;
    bool turnsBack = false;
    Action<void()> onComplete;

private:
    // Runs for some seconds; returns how many of them are left if the tween ends earlier.
    std::optional<float> Run(float seconds);
    std::optional<float> RunParts(float seconds);
    void Begin();
    void Move(float share);
    void Finish();
    void Rewind();

    Movement movement_;
    float duration_;
    std::vector<std::shared_ptr<TweenState>> parts_;
    bool partsRunTogether_ = false;
    Handle<Object> object_;
    bool hasObject_ = false;
    bool isActive_ = true;
    bool isNew_ = true;
    bool hasBegun_ = false;
    float waited_ = 0;
    float time_ = 0;
};

}  // namespace Engine

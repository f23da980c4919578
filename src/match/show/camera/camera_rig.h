// Carries the camera of a match. It glides after what it follows, but less far and never out of its bounds: the goals stay in sight.
#pragma once
#include "engine/graphics/camera.h"
#include "match/records/camera_shake_data.h"

namespace Tarnwick::Pellaro::Ingame {

class CameraRig final : public Engine::Component {
public:
    const Engine::Camera& Eye() const { return *_eye; }
    Engine::Transform& FollowTarget() const { return _followTarget->GetTransform(); }
    void Follow(Engine::Object& target) { followed_ = target; }  // until `target` is destroyed
    void FollowOwnTarget() { followed_ = nullptr; }
    void Cut() { velocity_ = {}, isCut_ = true; }  // it jumps to its place in the next late update

    // Half the height, in metres, that is visible around the middle of the pitch.
    float Size() const;
    void SetSize(float size);

    void Shake(const CameraShakeData& shake);  // in real time; it fades
    void StopShake() { shake_ = {}; }

    void OnCreated() override;
    void OnLateUpdate() override;

private:
    float DistanceToGround() const;
    Engine::Vector3 Confine(Engine::Vector3 place) const;
    Engine::Vector3 GetShakeOffset();

    Engine::Handle<Engine::Camera> _eye;
    Engine::Handle<Engine::Object> _followTarget;
    Engine::Handle<Engine::Object> _bounds;  // a box, 1 wide, high and deep before it is scaled
    Engine::Vector3 _share{0.25f};           // how much of its target's movement it follows
    float _damping = 0.2f;                   // seconds

    Engine::Handle<Engine::Object> followed_;
    Engine::Vector3 home_{0};  // where it is when the target is in the middle of the pitch
    Engine::Vector3 place_{0}, velocity_{0};
    bool isCut_ = false;
    CameraShakeData shake_;
    float shaken_ = 0;  // seconds

public:
    FIELDS(CameraRig, _eye, _followTarget, _bounds, _share, _damping)
};

}  // namespace Tarnwick::Pellaro::Ingame

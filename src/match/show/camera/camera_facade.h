// The camera of a match. By default it follows the player and the ball; every match begins like that.
#pragma once
#include "engine/animation/tween.h"
#include "engine/container/kernel.h"
#include "engine/values/rect.h"
#include "match/ball/balls_facade.h"
#include "match/records/current_match.h"
#include "match/show/camera/camera_settings.h"
#include "match/show/camera/camera_shake_service.h"
#include "toolkit/objects/camera_sizes.h"

namespace Tarnwick::Pellaro::Ingame {

// Points from the edge of the screen to a ball that is out of sight.
struct BallMarker {
    Engine::Vector2 Position{0};     // on a canvas, from its middle
    Engine::Vector2 UpDirection{0};  // towards the ball, from what the camera follows
};

class CameraFacade : public Engine::Kernel, public ICameraBaseSize {
public:
    CameraFacade(Engine::Container& module, CameraRig& rig, CameraShakeService& shakes, const CameraShakeSettings& settings,
                 const BallsFacade& balls, CurrentMatch& match)
        : Kernel(module),
          rig_(rig),
          shakes_(shakes),
          settings_(settings),
          balls_(balls),
          match_(match)
    {
    }

    const Engine::Camera& Eye() const { return rig_.Eye(); }

    void SetFollowTarget(Engine::Object& target) { rig_.Follow(target); }  // until `target` is destroyed
    void ResetFollowTarget() { rig_.FollowOwnTarget(); }

    // In real time. A zoom of 0.8 shows a fifth less.
    void ZoomIn(float zoom, float transitionDuration) { Zoom(1, zoom, transitionDuration); }
    void ZoomOut(float transitionDuration) { Zoom(zoom_, 1, transitionDuration); }
    void ResetSize();
    void SetCameraBaseSize(float size) override;  // without a zoom

    // In real time. Each task ends with its shake, or at once if one of the same or a higher priority is running.
    Engine::Task<> DoShakeAsync(CameraShakeData shake, Engine::CancellationToken token = {}) { return shakes_.DoShakeAsync(shake, token); }
    Engine::Task<> DoLightShakeAsync(Engine::CancellationToken token = {}) { return DoShakeAsync(settings_.LightShake, token); }
    Engine::Task<> DoMediumShakeAsync(Engine::CancellationToken token = {}) { return DoShakeAsync(settings_.MediumShake, token); }
    void DoShake(const CameraShakeData& shake, Engine::CancellationToken token = {}) { DoShakeAsync(shake, token).Forget(); }

    std::optional<BallMarker> FindBallMarker(Engine::Vector2 canvasSize, const Engine::Rect& area) const;  // the marker stays within `area`

    void Initialize() override;

private:
    void Reset();
    void Zoom(float from, float to, float seconds);
    void SetZoom(float zoom);

    CameraRig& rig_;
    CameraShakeService& shakes_;
    const CameraShakeSettings& settings_;
    const BallsFacade& balls_;
    CurrentMatch& match_;
    Engine::Tween zooming_;
    float zoom_ = 1;
    float baseSize_ = 0;  // 0 until it is set, or first read from the rig
};

}  // namespace Tarnwick::Pellaro::Ingame

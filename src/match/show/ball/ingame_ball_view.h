// The picture of a ball: it rolls, rises when it is kicked far, and is squashed when it hits something. It shows one ball at a time. The
// ball leaves as soon as it is kicked; its picture waits for the foot, then follows the same path and catches up. When the holder runs away
// from the camera, the picture is beside the foot: in front of it nobody would see it.
#pragma once
#include "engine/animation/animation.h"
#include "engine/animation/curve.h"
#include "match/show/ball/ingame_ball_effects_view.h"
#include "match/show/in_between.h"

#include <array>

namespace Tarnwick::Pellaro::Ingame {

class IngameBallView final : public Engine::Component {
public:
    void Inject(KickFacade& kicks) { kicks_ = &kicks; }
    void Show(IngameBallFacade& ball);
    void Hide();
    IngameBallFacade* Ball() const { return ball_.Get(); }  // null if it shows none

    void Step();             // after the ball has moved
    void Draw(float share);  // see MatchSteps::NextStepShare

private:
    void HandleKick(const IKickData& kick);
    void HandlePass(const PassData& pass);
    void HandleShot(const ShotData& shot);
    void HandleBounce(const Physics::Bounce& bounce);
    void HandleGoal() { _picture->SetActive(false); }
    void WaitForFoot(const char* knock, int steps);
    void Follow();
    Engine::Vector3 FindPlace() const;
    Engine::Vector3 FindWayOutOfHiding();
    void Roll(Engine::Vector3 way);
    float GetHeight(float speed) const;

    Engine::Handle<Engine::Object> _picture;
    Engine::Handle<Engine::Animation> _animation;  // on the part that rises
    Engine::Handle<Engine::Object> _body;          // faces where the ball rolls
    Engine::Handle<Engine::Object> _roll;
    Engine::Handle<IngameBallEffectsView> _effects;
    float _radius = 0.3f;               // of the picture
    float _bounceMinSpeed = 3;          // slower bounces are not shown
    float _maxHeight = 1.6f;            // the curves are shares of it
    Engine::Curve _heightCurve;         // along the flight
    Engine::Curve _heightOverSpeed;     // 1: _maxSpeed
    Engine::Curve _heightOverDistance;  // 1: _maxDistance
    float _maxSpeed = 18;
    float _maxDistance = 14;

    KickFacade* kicks_ = nullptr;
    Engine::Handle<IngameBallFacade> ball_;
    Engine::Subscriptions shown_;
    InBetween place_;                     // including its height
    std::array<Engine::Vector3, 8> way_;  // positions of the ball in the last steps, including its height; the latest is first
    Engine::Vector3 aside_{0};            // from the ball's place at the foot
    Engine::Vector3 asideSpeed_{0};
    float side_ = 1;                       // of the holder; 1: right, -1: left
    float late_ = 0;                       // steps that the picture is behind the ball
    int sinceKick_ = 0, stepsToFoot_ = 0;  // steps since the kick, and from it until the foot in the figure's clip meets the ball
    const char* knock_ = nullptr;          // the clip that the ball then plays
    Engine::Rotation turned_ = Engine::noRotation;
    float travelled_ = 0;  // since the last kick
    float predictedDistance_ = 0;
    float flightDistance_ = 0;  // until it is on the ground

public:
    FIELDS(IngameBallView, _picture, _animation, _body, _roll, _effects, _radius, _bounceMinSpeed, _maxHeight, _heightCurve,
           _heightOverSpeed, _heightOverDistance, _maxSpeed, _maxDistance)
};

}  // namespace Tarnwick::Pellaro::Ingame

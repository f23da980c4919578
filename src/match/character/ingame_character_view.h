// Where a figure is, and its body on the ground. Pictures follow it; they never move it.
#pragma once
#include "match/character/create_data.h"
#include "match/character/stats/athlete_shared_settings.h"
#include "match/pitch/pitch_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameCharacterView {
public:
    IngameCharacterView(PitchFacade& pitch, const AthleteSharedSettings& settings, const IngameCharacterCreateData& data);

    Engine::Vector3 Position() const { return Physics::InWorld(body_.Position()); }
    Engine::Vector3 FacingDirection() const { return Physics::InWorld(body_.Facing()); }  // of length 1
    void SetPose(const Pose& pose);                                                       // at once, without collisions
    void SetFacingDirection(Engine::Vector3 direction) { body_.SetFacing(Physics::OnGround(direction)); }
    float Move(Engine::Vector3 displacement);  // slides along what is in the way; returns how far it got

    Engine::Vector3 BallCatchingPosition() const { return InFront(settings_.BallCatchingDistance); }  // where it meets a pass
    Engine::Vector3 BallControlPosition() const { return InFront(settings_.BallControlDistance); }    // where it holds the ball

    void SetMainCollidersToIgnoreLayer(bool ignore) { body_.SetPassing(ignore); }  // others run through it
    Physics::FigureBody& Body() { return body_; }                                  // for sensors

private:
    Engine::Vector3 InFront(float distance) const { return Position() + FacingDirection() * distance; }

    const AthleteSharedBodySettings& settings_;
    Physics::FigureBody body_;
};

}  // namespace Tarnwick::Pellaro::Ingame

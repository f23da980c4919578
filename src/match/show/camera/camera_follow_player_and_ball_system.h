/*
 * Each tick places the rig's own follow target, which the rig trails in its late update unless it
 * follows another object. With both a player and a ball, the target glides to a point between
 * them; with one of them it sits on that one, and with neither it stays put. A change of ball id
 * makes target and rig jump together.
 */
#pragma once
#include "engine/time/clock.h"
#include "match/ball/balls_facade.h"
#include "match/character/ingame_character_facade.h"
#include "match/records/match_teams.h"
#include "match/show/camera/camera_rig.h"
#include "match/show/camera/camera_settings.h"
#include "toolkit/math/smooth_damp.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

// Moves what the camera follows: a point between the figure that the player steers and the ball, at most `MaxDistanceFromPlayer` from the
// figure. With a new ball everybody stands elsewhere, so the camera jumps.
class CameraFollowPlayerAndBallSystem : public Engine::ITickable {
public:
    CameraFollowPlayerAndBallSystem(const BallsFacade& balls, MatchTeams& teams, CameraRig& rig, const CameraSettings& settings)
        : balls_(balls),
          teams_(teams),
          rig_(rig),
          settings_(settings)
    {
    }

    void Tick() override
    {
        auto* player = teams_.Get(TeamId::TeamA).selected;
        auto* ball = balls_.TryGetMainBall();
        // The exchange runs only while there is a ball, so a ball that is gone for some ticks and
        // returns with the same id is not new.
        bool isNewBall = ball && std::exchange(lastBall_, ball->Id()) != ball->Id();
        if (player && ball) MoveTo(GetPlaceBetween(player->Position(), ball->Position()), isNewBall);
        else if (player || ball) rig_.FollowTarget().SetPosition(player ? player->Position() : ball->Position());
        if (isNewBall) rig_.Cut();
    }

private:
    Engine::Vector3 GetPlaceBetween(Engine::Vector3 player, Engine::Vector3 ball) const
    {
        // With a limit of 5, a ball 12 metres away gives a point 5 metres from the player, and a
        // ball 3 metres away gives the ball's own place.
        return player + DirectionTo(player, ball) * std::min(settings_.MaxDistanceFromPlayer, glm::distance(player, ball));
    }
    void MoveTo(Engine::Vector3 place, bool atOnce)
    {
        auto& target = rig_.FollowTarget();
        if (atOnce) {
            // Speed left over from the old place would carry the target past the new one in the
            // next smooth step.
            velocity_ = {};
            return target.SetPosition(place);
        }
        target.SetPosition(Math::SmoothDamp(target.Position(), place, velocity_, settings_.DampSpeed, Engine::Clock::Current().Delta()));
    }

    const BallsFacade& balls_;
    MatchTeams& teams_;
    CameraRig& rig_;
    const CameraSettings& settings_;
    Engine::Vector3 velocity_{0};
    BallId lastBall_ = 0;
};

}  // namespace Tarnwick::Pellaro::Ingame

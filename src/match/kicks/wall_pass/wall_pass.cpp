/*
 * Lets a figure with the ball pass to a teammate off a wall. In each step the system finds the
 * wall ahead, reflects the facing off it, seeks a teammate along that line and stores bounce
 * point, receiver and kick direction in a shared WallPassTarget. The service judges that target
 * and plays the pass from what it holds.
 */
#include "match/kicks/wall_pass/wall_pass.h"

#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector3;

// Measured to the bounce point, not to the receiver, who is null until the target's first Set.
bool AthleteWallPassService::IsTargetValid(const KickTarget* target, Vector3 from, Vector3) const
{
    auto* receiver = GetCastedTarget(target)->TargetCharacter();
    return receiver && receiver->Enabled() && glm::distance(from, target->Position()) <= settings_.MaxDistanceToWall;
}

void AthleteWallPassService::PerformKick()
{
    auto& target = *GetCastedTarget(model_.CurrentKickTarget);
    auto& receiver = *target.TargetCharacter();
    auto& ball = model_.BallData.BallFacade;
    auto bounce = target.Position();
    // The predicted distance follows the bent path: 3 m to the wall and 4 m on to the receiver
    // give 7.
    kicks_.Pass({{.KickCharacterId = model_.ActorId(),
                  .KickTeamId = model_.TeamData().ID,
                  .Ball = ball,
                  .KickForce = target.KickDirection() * stats_.GetPassPower(),
                  .PredictedDistance = glm::distance(ball->Position(), bounce) + glm::distance(bounce, receiver.Position())},
                 receiver.ActorId(),
                 bounce,
                 -1,
                 true});
}

AthleteWallPassPlaceTargetSystem::AthleteWallPassPlaceTargetSystem(IngameCharacterModel& model, IngameCharacterView& view,
                                                                   ActorStatsService& stats, const AthleteSharedSettings& settings,
                                                                   PitchFacade& pitch, CharacterKicks& kicks, KickTargetsFacade& targets,
                                                                   WallPassTarget& target)
    : model_(model),
      view_(view),
      stats_(stats),
      settings_(settings.WallPassSettings),
      pitch_(pitch),
      kicks_(kicks),
      target_(target)
{
    targets.RegisterTarget(target);
}

void AthleteWallPassPlaceTargetSystem::Step(float)
{
    // Turned off first, so that each early return leaves no stale target; only Place can turn it
    // on again.
    target_.Deactivate();
    if (!model_.BallData.HasBall.Value()) return;
    auto wall = FindWall(view_.Position(), view_.FacingDirection());
    if (!wall) return;
    auto reflected = Physics::InWorld(glm::reflect(Physics::OnGround(view_.FacingDirection()), wall->normal));
    auto* mate = dynamic_cast<IngameCharacterKickTarget*>(kicks_.TryFindBestTarget(Physics::InWorld(wall->point), reflected));
    if (mate) Place(mate->CharacterFacade(), *wall);
}

std::optional<Physics::Hit> AthleteWallPassPlaceTargetSystem::FindWall(Vector3 from, Vector3 direction) const
{
    using namespace Physics;
    // Nets are in the mask so that one that is hit gives an empty result, not a wall behind it.
    auto hit = pitch_.Ground().Cast(OnGround(from), OnGround(direction), settings_.RayDistance, Layer::Walls | Layer::Nets);
    return hit && hit->body.GetLayer() & Layer::Walls ? hit : std::nullopt;
}

// The ball is kicked at the receiver's mirror image behind the wall. The ball's centre turns back one radius before the wall.
void AthleteWallPassPlaceTargetSystem::Place(IngameCharacterFacade& receiver, const Physics::Hit& wall)
{
    auto& ball = *model_.BallData.BallFacade;
    auto normal = Physics::InWorld(wall.normal), from = ball.Position();
    auto turn = Physics::InWorld(wall.point) + normal * ball.ColliderRadius();
    // With the turn at x = 9.8 and the normal (-1, 0), a place at x = 6 is mirrored to 13.6. The
    // normal must have length 1.
    auto mirror = [&](Vector3 place) { return place - normal * (2 * glm::dot(place - turn, normal)); };

    // The straight way to the mirror image is as long as the way over the wall, so it serves to
    // predict where the receiver will be.
    float way = glm::distance(from, mirror(receiver.BallCatchingPosition()));
    auto meeting = receiver.TryGetPredictedPosition(way, ball, stats_.GetPassPower()).value_or(receiver.BallCatchingPosition());
    meeting = pitch_.ClampToPitch(meeting, ball.ColliderRadius());
    auto direction = DirectionTo(from, mirror(meeting));
    // The mirror holds only for the plane of this wall. If the corrected direction meets another
    // body or normal, the target stays inactive.
    auto met = FindWall(from, direction);
    if (met && &met->body == &wall.body && met->normal == wall.normal)
        target_.Set(receiver, Physics::InWorld(met->point), normal, direction);
}

}  // namespace Tarnwick::Pellaro::Ingame

/*
 * Tells which teammates can be passed to and passes to the one that is the current target.
 * IsTargetValid is the test for aiming; PerformKick reads the target from the model when the kick
 * comes. It works out where ball and receiver meet, turns the direction by a random error and
 * hands the pass to KickFacade, which registers it and sets the ball moving.
 */
#include "match/kicks/character/kick_to_character_service.h"

#include "framework/log/log.h"
#include "toolkit/math/geometry.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
constexpr float longPassDistance = 9;
constexpr float longestLead = 0.9f;  // seconds of flight; later the ball is slow
}  // namespace

IngameCharacterKickToCharacterService::IngameCharacterKickToCharacterService(IngameCharacterFacade& character, IngameCharacterModel& model,
                                                                             ActorStatsService& stats,
                                                                             const AthleteSharedSettings& settings, KickFacade& kicks,
                                                                             MatchSteps& steps, PitchFacade& pitch)
    : character_(character),
      model_(model),
      stats_(stats),
      settings_(settings.KickSettings),
      kicks_(kicks),
      steps_(steps),
      pitch_(pitch)
{
}

bool IngameCharacterKickToCharacterService::IsTargetValid(const KickTarget* target, Engine::Vector3 from, Engine::Vector3 direction) const
{
    // The cast result is used unchecked, so the target must have passed
    // IsTargetSupportedByThisService first.
    auto& other = GetCastedTarget(target)->CharacterFacade();
    if (&other == &character_ || !other.Enabled() || other.TeamData().ID != model_.TeamData().ID) return false;
    using Math::IsPositionInsideCone;
    // Either cone is enough. The first reaches as far as this figure's pass range; the second has
    // its own angle and a fixed limit that does not depend on the figure.
    return IsPositionInsideCone(from, target->Position(), direction, settings_.SearchTargetForPassConeAngle, stats_.GetPassRange()) ||
           IsPositionInsideCone(from, target->Position(), direction, settings_.SearchPassTargetSmallConeAngle,
                                settings_.SearchPassTargetSmallConeMaxDistance);
}

void IngameCharacterKickToCharacterService::PerformKick()
{
    auto* target = GetCastedTarget(model_.CurrentKickTarget);
    if (!target) return Halvene::Log::Error("Current kick target is not supported by this service!");
    auto& receiver = target->CharacterFacade();
    auto& ball = *model_.BallData.BallFacade;
    float power = stats_.GetPassPower();

    auto meeting = FindMeetingPoint(ball, receiver, power);
    auto direction = DirectionTo(ball.Position(), meeting);
    // The error depends on the distance to the meeting point, not to where the receiver stands
    // now, so a pass into a long run can count as a long one.
    direction = RandomDirectionWithinAngle(direction, GetInaccuracy(glm::distance(ball.Position(), meeting)), steps_.Random());
    kicks_.Pass({{.KickCharacterId = model_.ActorId(),
                  .KickTeamId = model_.TeamData().ID,
                  .Ball = ball,
                  .KickForce = direction * power,
                  .PredictedDistance = glm::distance(character_.Position(), receiver.Position())},
                 receiver.ActorId(),
                 meeting});
}

// The first point on the receiver's path that the ball reaches no later than the receiver. For a receiver who runs away from the ball, the
// last point that it reaches within `longestLead`.
Engine::Vector3 IngameCharacterKickToCharacterService::FindMeetingPoint(const IngameBallFacade& ball, const IngameCharacterFacade& receiver,
                                                                        float power) const
{
    // FrameVelocity is the way covered in one step; dividing by the step's duration gives a speed
    // per second, to match `lead`.
    float speed = receiver.FrameVelocity() / MatchSteps::Duration;
    if (speed > settings_.VelocityToUseMaxSpeedInPosPrediction) speed = receiver.GetMoveVelocity();
    auto velocity = receiver.Model().MoveForce * speed;  // a receiver who has only just set off will not get far
    auto meeting = receiver.BallCatchingPosition();
    // Tries later and later places on the run. If the ball needs 0.48 s to the place for lead 0.45
    // and 0.49 s to the one for 0.5, the second is taken, as 0.49 <= 0.5. If even the first place
    // is out of reach, the receiver's present catching position stands.
    for (float lead = 0; lead <= longestLead; lead += 0.05f) {
        auto place = pitch_.ClampToPitch(receiver.BallCatchingPosition() + velocity * lead, ball.ColliderRadius());
        auto time = ball.TryGetEstimatedTimeToReachDistance(glm::distance(ball.Position(), place), power);
        if (!time || *time > longestLead) break;
        meeting = place;
        if (*time <= lead) break;
    }
    return meeting;
}

float IngameCharacterKickToCharacterService::GetInaccuracy(float distance) const
{
    if (distance >= longPassDistance) return stats_.GetLongPassAccuracyAngle();
    // A PassAccuracy of 0.75 leaves a quarter of the largest angle; 1 or more leaves no error, and
    // 0 or less the full angle.
    return settings_.MaxAccuracyAngle * std::clamp(1 - model_.PassAccuracy, 0.0f, 1.0f);
}

}  // namespace Tarnwick::Pellaro::Ingame

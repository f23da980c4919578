/*
 * Starts a slide on the action input, carries the figure forward in Step, and takes the ball when
 * the trigger reports an opponent who has it. Initialize must run first, since it connects the
 * input and the trigger. The IsTackling flag in the model ties the parts together: it switches the
 * trigger and decides whether Step and TryTackle do anything. A slide ends by time alone, so a
 * successful tackle does not cut it short.
 */
#include "match/character/tackles/slide_tackle_system.h"

#include "match/character/team_members.h"
#include "meta/game/general_constants.h"
#include "toolkit/math/geometry.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

IngameCharacterSlideTackleSystem::IngameCharacterSlideTackleSystem(IngameCharacterFacade& character, IngameCharacterModel& model,
                                                                   IngameCharacterView& view, IngameCharacterControlService& control,
                                                                   ActorStatsService& stats, ActorTackleService& tackles,
                                                                   CharacterKicks& characterKicks,
                                                                   IngameCharacterTackleTriggerProxy& trigger, TackleTargetsFacade& targets,
                                                                   MatchTeams& teams, BallsFacade& balls, KickFacade& kicks,
                                                                   MatchSteps& steps, const AthleteSharedSettings& settings)
    : model_(model),
      view_(view),
      control_(control),
      stats_(stats),
      tackles_(tackles),
      characterKicks_(characterKicks),
      trigger_(trigger),
      targets_(targets),
      teams_(teams),
      balls_(balls),
      kicks_(kicks),
      steps_(steps),
      settings_(settings.TackleSettings),
      target_(character)
{
}

void IngameCharacterSlideTackleSystem::Initialize()
{
    targets_.RegisterTarget(target_);
    trigger_.SetSize(settings_.TackleProxySize);
    trigger_.OnOtherCharacterInRange().Subscribe({this, &IngameCharacterSlideTackleSystem::TryTackle});
    // The trigger follows the flag, so the methods that start and end a slide need not switch it
    // themselves.
    model_.Tackle.IsTackling.Subscribe([this](const bool& isTackling) { trigger_.SetActive(isTackling); });
    model_.InputController.OnAction().Subscribe({this, &IngameCharacterSlideTackleSystem::HandleAction});
}

void IngameCharacterSlideTackleSystem::HandleAction()
{
    if (!CanPerformTackle()) return;
    AimAtBallHolder();
    // Both values are set before the flag goes up, so its subscribers and the next Step find the
    // data of this slide and not of the last. The duration equals the lock that EndTackle adds.
    model_.Tackle.StandUpDuration = settings_.AfterTackleLockDuration;
    model_.Tackle.TackleStartTime = steps_.Now();
    model_.Tackle.IsTackling.SetValue(true);
}

bool IngameCharacterSlideTackleSystem::CanPerformTackle() const
{
    if (model_.Tackle.IsTackling.Value() || !control_.CanMove()) return false;
    // A figure that is waiting for a pass, or whose own pass is still on its way, does not slide.
    if (kicks_.TryGetPassToActor(model_.ActorId()) || kicks_.TryGetPassFromActor(model_.ActorId())) return false;
    if (FindCarrier(teams_.Get(model_.TeamData().ID))) return false;
    auto* ball = balls_.TryGetMainBall();
    // Any allowed opponent is enough; it need not be the one with the ball.
    return ball && !IsLoose(*ball) && glm::distance(view_.Position(), ball->Position()) <= settings_.MaxBallDistanceToTrySlide &&
           std::ranges::any_of(targets_.AllTargets(), [this](auto* target) { return IsTargetAllowed(*target); });
}

// Whether nobody has the ball and no pass or shot is on its way. A figure runs for such a ball, since it cannot take one while it slides.
bool IngameCharacterSlideTackleSystem::IsLoose(const IngameBallFacade& ball) const
{
    return !ball.HasOwner().Value() && !kicks_.TryGetPassForBall(ball) && !kicks_.TryGetShotForBall(ball);
}

bool IngameCharacterSlideTackleSystem::IsTargetAllowed(const TackleTarget& target) const
{
    // With the defaults the limit of 3 metres decides, as the cone reaches 4. At 170 degrees to
    // each side, the cone leaves out only a narrow strip behind the figure.
    return target.IsActive() && target.CharacterFacade().TeamData().ID != model_.TeamData().ID &&
           glm::distance(view_.Position(), target.Position()) <= settings_.MaxOpponentDistanceToTrySlide &&
           Math::IsPositionInsideConeWithRadius(view_.Position(), target.Position(), view_.FacingDirection(),
                                                settings_.AthleteViewConeRadius, settings_.ViewConeAngle, settings_.ViewConeMaxDistance);
}

// The slide follows the facing direction, so this turn sets its path. If no carrier is close
// enough and roughly ahead, the figure slides the way it already faces.
void IngameCharacterSlideTackleSystem::AimAtBallHolder()
{
    auto* carrier = FindCarrier(teams_.Opponent(model_.TeamData().ID));
    if (carrier &&
        Math::IsPositionInsideConeWithRadius(view_.Position(), carrier->Position(), view_.FacingDirection(), settings_.AutoAimTackleRadius,
                                             settings_.AutoAimTackleAngle, settings_.AutoAimTackleDistance))
        view_.SetFacingDirection(carrier->Position() - view_.Position());
}

void IngameCharacterSlideTackleSystem::Step(float seconds)
{
    if (!model_.Tackle.IsTackling.Value()) return;
    // With a slide of 0.5 seconds, 0.2 seconds in gives 0.4 on the curve. The step that reaches 1
    // ends the slide without moving the figure.
    auto progress = static_cast<float>(steps_.Now() - model_.Tackle.TackleStartTime) / settings_.SlideDuration;
    if (progress >= 1) return EndTackle();
    float speed = settings_.VelocityCurve.At(progress) * settings_.SlideVelocityMultiplier * stats_.GetBaseVelocity();
    view_.Move(view_.FacingDirection() * speed * seconds);
}

void IngameCharacterSlideTackleSystem::EndTackle()
{
    // The lock comes before the flag falls, so there is no moment between them in which
    // CanPerformTackle would allow another slide.
    control_.AddMoveLock("AfterTackleLock", settings_.AfterTackleLockDuration);
    model_.Tackle.IsTackling.SetValue(false);
}

void IngameCharacterSlideTackleSystem::TryTackle(IngameCharacterFacade& other)
{
    using namespace IngameConstants;
    // A lock or stun does not lower the tackling flag here, so both are checked again at the
    // moment of contact.
    if (!model_.Tackle.IsTackling.Value() || model_.IsLocked.Value() || model_.HasStun.Value()) return;
    if (other.TeamData().ID == model_.TeamData().ID || !other.HasBall().Value() || other.HasStun().Value() || other.IsInvincibility())
        return;
    // A strong resistance can push the difference below zero; the minimum used below keeps the
    // stun from vanishing.
    float stunDuration = stats_.GetSlidingTacklePower() + DefaultSlidingTackleStunDuration - other.GetSlidingTackleResistance();
    if (auto* ball = tackles_.TakeBall(other, std::max(stunDuration, MinSlidingTackleStunDuration))) {
        // A base velocity of 6 with the default multipliers of 1.5 and 1.1 gives 9.9. The velocity
        // curve is left out, so the ball leaves equally fast early or late in the slide.
        float speed = stats_.GetBaseVelocity() * settings_.SlideVelocityMultiplier * settings_.TackleKickVelocityMultiplier;
        characterKicks_.MakeKick(*ball, GetBallDirection(*ball) * speed, settings_.AfterTackleBallUncontrol, 2 * speed);
    }
    // Fires even if TakeBall returned null, because the opponent has been stunned by then.
    model_.Tackle.OnSuccessfulTacklePerformed.Fire();
}

Engine::Vector3 IngameCharacterSlideTackleSystem::GetBallDirection(const IngameBallFacade& ball) const
{
    if (auto* mate = FindMateAhead()) return DirectionTo(ball.Position(), mate->Position());
    // The random angle is spread around the line from the figure to the ball, not around its
    // facing.
    return RandomDirectionWithinAngle(ball.Position() - view_.Position(), settings_.TackleKickAngleRange, steps_.Random());
}

// A random one of the teammates who could take the ball.
IngameCharacterFacade* IngameCharacterSlideTackleSystem::FindMateAhead() const
{
    IngameCharacterFacade* found = nullptr;
    int count = 0;
    for (auto* mate : teams_.Get(model_.TeamData().ID).members) {
        if (mate == &target_.CharacterFacade() || !IsFieldPlayer(*mate)) continue;
        // The count rises only for mates inside the cone, and the nth of them replaces the choice
        // with a chance of 1 in n. With three, the first stays with 1/2 times 2/3, which is 1/3,
        // the same as the others, and no list is needed.
        if (Math::IsPositionInsideCone(view_.Position(), mate->Position(), view_.FacingDirection(), settings_.TackleKickAngleRange,
                                       settings_.MaxTeammateDistanceToTryKickInDirectionAfterSlideTackle) &&
            steps_.Random().Below(0, ++count) == 0)
            found = mate;
    }
    // Null when no teammate fits, which sends GetBallDirection to its random direction.
    return found;
}

}  // namespace Tarnwick::Pellaro::Ingame

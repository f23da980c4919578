/*
 * Lets a goalkeeper knock away balls that enter the save box of its team's goal. The goal's event
 * leads to HandleBallInSaveBox, which first checks the order for the current shot, then picks a
 * direction and kicks through CharacterKicks. Show is separate: it marks the keeper as busy and
 * passes the move to its body.
 */
#include "match/character/goalkeeper/ingame_goalie_character_facade.h"

#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

IngameGoalieCharacterFacade::IngameGoalieCharacterFacade(IngameCharacterModel& model, CharacterKicks& character, IngameGoalsFacade& goals,
                                                         KickFacade& kicks, MatchSteps& steps, const AthleteSharedSettings& settings)
    : model_(model),
      character_(character),
      goals_(goals),
      kicks_(kicks),
      steps_(steps),
      settings_(settings.GoalieSettings)
{
}

void IngameGoalieCharacterFacade::Initialize() { MyGoal().OnBallInSaveBox.Join({this, &IngameGoalieCharacterFacade::HandleBallInSaveBox}); }

void IngameGoalieCharacterFacade::HandleBallInSaveBox(IngameBallFacade& ball)
{
    if (!model_.IsEnabled) return;
    auto* order = CurrentSaveData();
    // Only the ordered shot itself is let through, and only if the order is not to save it.
    // Another ball that enters meanwhile is still deflected.
    if (order && order->ShotData.Ball.Get() == &ball && !order->Save) return;
    MakeKick(ball, GetReflectForce(ball), settings_.AfterSaveBallUncontrolableDuration);
}

// Roughly back to where the ball came from, but always away from the goal.
Engine::Vector3 IngameGoalieCharacterFacade::GetReflectForce(const IngameBallFacade& ball) const
{
    constexpr float least = 0.2f;
    auto direction = RandomDirectionWithinAngle(-ball.Velocity(), settings_.ReflectAngleRange, steps_.Random());
    // The sign of z tells which end of the pitch the ball is at. At positive z, a random 0.6
    // becomes -0.2, while -0.7 stays. Normalizing comes afterwards, so the speed is ReflectForce
    // in either case.
    direction.z = ball.Position().z > 0 ? std::min(direction.z, -least) : std::max(direction.z, least);
    return Normalized(direction) * settings_.ReflectForce;
}

void IngameGoalieCharacterFacade::MakeKick(IngameBallFacade& ball, Engine::Vector3 force, float uncontrolableDuration)
{
    character_.MakeKick(ball, force, uncontrolableDuration, 2 * glm::length(force));
}

void IngameGoalieCharacterFacade::Show(GoalieMove move)
{
    // With the default SlideDuration, IsIdle() is false for 0.9 s from now, whichever move is
    // shown.
    model_.BusyUntil = steps_.Now() + settings_.SlideDuration;
    model_.Body->ShowGoalieMove(move);
}

}  // namespace Tarnwick::Pellaro::Ingame

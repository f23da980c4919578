/*
 * Decides when a figure passes and to whom, then turns it and fires the kick.
 * AiPassEvaluateStatsAction has to run first: it turns skill into the waits and chances in
 * mind.variables that the others read. The detecting tasks look for a reason to pass, and some
 * leave what they find in mind.model: pressure times for CanPassUnderPressure, and a target for
 * AiPassToBestPositionedTeammateAction. Running means that the figure is still looking, waiting or
 * turning.
 */
#include "match_ai/decisions/passing.h"

#include "toolkit/math/floats.h"
#include "toolkit/math/ranges.h"
#include "toolkit/math/vectors.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector2;

void AiPassEvaluateStatsAction::Act(Mind& mind) const
{
    // Waits are read with lack and the chance with skill, so a better passer waits less and plays
    // more one-touch passes. A Pass of 8 gives a skill of 0.8 and a lack of 0.2.
    float skill = mind.model.AiConfig->AiStats.Pass / 10, lack = 1 - skill;
    auto& variables = mind.variables;
    variables.pressMinBallControlTimeToPass = FloatRange(0.15f, 1.8f).Evaluate(lack);
    variables.pressMinDurationToPassRange = {0.15f, 0.15f};
    float shortest = FloatRange(0.05f, 0.4f).Evaluate(lack);
    variables.pressMinDurationToPassFromOwnHalfRange = {shortest, shortest * 2};
    variables.oneTouchChance = FloatRange(0.01f, 0.35f).Evaluate(skill);
    variables.toBetterPositionedTeammatePassMinBallControlDuration = FloatRange(0.6f, 2.5f).Evaluate(lack);
    // The configuration leaves the accuracy of the player's own team alone.
    if (!mind.team.data.IsPlayerTeam) mind.character.SetPassAccuracy(skill);
}

namespace {
bool IsPressed(const Mind& mind)
{
    // An opponent between the figure and the goal must come closer to count than one behind: at
    // 0.6 metres only the one behind presses. Only the selected opponent is looked at.
    constexpr float reach = 0.7f, reachFromFront = 0.49f;
    auto* presser = mind.opponents.selected;
    if (!presser) return false;
    auto goal = mind.AttackedGoal().Position(), position = mind.Position();
    bool isInFront = glm::distance(presser->Position(), goal) < glm::distance(position, goal);
    return glm::distance(presser->Position(), position) <= (isInFront ? reachFromFront : reach);
}
}  // namespace

TaskStatus AiDetectOppPressingMeAction::OnUpdate(Mind& mind)
{
    auto& model = mind.model;
    // Stores the new state and returns the old one, so that the start of the pressure is noticed
    // once. Drawing a new delay in each step would keep putting off the pass.
    bool wasUnderPressure = std::exchange(model.IsUnderPressure, IsPressed(mind));
    if (!model.IsUnderPressure) return TaskStatus::Running;
    if (!wasUnderPressure) {
        constexpr int fewPasses = 2;
        // The figure begins in its own half, so the same sign of z means that it is still there.
        bool isInOwnHalf = IsSameSign(mind.character.InitialPose().Position.z, mind.Position().z);
        bool isCareful = isInOwnHalf && mind.team.passesWithoutLosingBall <= fewPasses;
        auto& range = isCareful ? mind.variables.pressMinDurationToPassFromOwnHalfRange : mind.variables.pressMinDurationToPassRange;
        model.UnderPressureStartTime = mind.Now();
        model.UnderPressurePassDelay = mind.Random().Between(range.x, range.y);
    }
    return TaskStatus::Success;
}

bool CanPassUnderPressure::IsMet(const Mind& mind) const
{
    double now = mind.Now(), held = now - mind.character.ReceiveBallTime().Value();
    // Both waits must be over. Pressed at 20.0 with a delay of 0.15, after receiving the ball at
    // 19.5 with a minimum control of 0.9, it may pass from 20.4.
    return now >= mind.model.UnderPressureStartTime + mind.model.UnderPressurePassDelay &&
           held >= mind.variables.pressMinBallControlTimeToPass;
}

TaskStatus AiDetectBetterPositionedTeammateAction::OnUpdate(Mind& mind)
{
    auto* hero = mind.variables.passStrategy == AiPassStrategy::PassToHero ? FindFreeHero(mind) : nullptr;
    // A stunned hero is skipped in favour of a better positioned teammate. The target is set anew
    // in each step, and is null while none is found.
    mind.model.BetterPassTarget = hero && !hero->HasStun().Value() ? hero : FindBetterPositionedTeammate(mind);
    return mind.model.BetterPassTarget ? TaskStatus::Success : TaskStatus::Running;
}

bool HasBallForEnoughDurationToBetterPositionedPass::IsMet(const Mind& mind) const
{
    return mind.Now() - mind.character.ReceiveBallTime().Value() >= mind.variables.toBetterPositionedTeammatePassMinBallControlDuration;
}

TaskStatus AiDetectShouldPassOnPlayStartAction::OnUpdate(Mind& mind)
{
    constexpr float ChanceToDribbleFromCenterBegin = 0.1f;  // in each step
    if (mind.character.HasIngameFlowLock()) {
        hadLock_ = true;
        return TaskStatus::Running;
    }
    // Only a figure that was held by the lock and begins from the centre passes here. Both ways
    // out clear the flags, so that the next start of play begins afresh.
    if (!hadLock_ || !mind.character.DoesBeginFromCenter) {
        hadLock_ = mayPass_ = false;
        return TaskStatus::Failure;
    }
    // The first step after the lock never passes, and draws no number. From then on each step
    // passes with a chance of 0.9, otherwise the figure keeps the ball for another step.
    if (!std::exchange(mayPass_, true) || mind.Random().Value() <= ChanceToDribbleFromCenterBegin) return TaskStatus::Running;
    hadLock_ = mayPass_ = false;
    return TaskStatus::Success;
}

void DetectCanDoOneTouchPassAction::OnStart(Mind& mind)
{
    constexpr double timeWindow = 0.1;
    auto* pass = mind.character.LastReceivedPass().Value();
    // Drawn once per start. Drawing in each update would make even a small chance almost certain
    // after a few steps.
    isPossible_ = mind.Random().Value() <= mind.variables.oneTouchChance && pass && mind.Now() <= pass->FinishTime + timeWindow;
    // A random moment within the window keeps the kicks from all coming at the same instant.
    time_ = mind.Now() + mind.Random().Between(0, mind.match.characters.AthleteSharedSettings().KickSettings.OneTouchWithBallWindow);
}

TaskStatus DetectCanDoOneTouchPassAction::OnUpdate(Mind& mind)
{
    if (!isPossible_) return TaskStatus::Failure;
    return mind.Now() >= time_ ? TaskStatus::Success : TaskStatus::Running;
}

TaskStatus PassTask::TurnAndPass(Mind& mind, const IngameCharacterFacade& target, float longestTurn)
{
    constexpr float cosineToFireAction = 0.81915204f;  // of 35 degrees
    auto& character = mind.character;
    auto direction = DirectionTo(character.Position(), target.Position());
    // A smaller dot product means a wider angle, so it turns while more than 35 degrees off. Once
    // longestTurn is used up it kicks anyway, so a moving target cannot hold it up forever.
    if (glm::dot(direction, character.FacingDirection()) < cosineToFireAction && turnDuration_ < longestTurn) {
        turnDuration_ += MatchSteps::Duration;
        character.ForceLookDirection(direction);
        return TaskStatus::Running;
    }
    turnDuration_ = 0;
    // Must come before the kick, as the figure may still face up to 35 degrees, or after a long
    // turn even more, away from the target.
    character.ForceDefineKickDirection(direction);
    character.InputController().FireAction();
    return TaskStatus::Success;
}

TaskStatus AiPassToTargetAction::OnUpdate(Mind& mind)
{
    constexpr float longestTurn = 0.3f;
    auto* target = mind.variables.passStrategy == AiPassStrategy::PassToHero ? FindFreeHero(mind) : nullptr;
    // Each choice is only tried if the one before found nobody. This is repeated in every step, so
    // the target may change during the turn.
    if (!target) target = FindBetterPositionedTeammate(mind);
    if (!target) target = FindClosestTeammate(mind);
    return target ? TurnAndPass(mind, *target, longestTurn) : TaskStatus::Failure;
}

TaskStatus AiPassToBestPositionedTeammateAction::OnUpdate(Mind& mind)
{
    constexpr float longestTurn = 0.4f;
    auto* target = mind.model.BetterPassTarget;
    return target ? TurnAndPass(mind, *target, longestTurn) : TaskStatus::Failure;
}

void AiPassToHeroAction::Act(Mind& mind) const
{
    // Unlike PassTask, this kicks at once, without turning first.
    if (!mind.team.hero) return;
    mind.character.ForceDefineKickDirection(DirectionTo(mind.Position(), mind.team.hero->Position()));
    mind.character.InputController().FireAction();
}

void AiPassToRandomAction::Act(Mind& mind) const
{
    auto isTarget = [&](auto* member) { return IsPassTarget(mind, *member); };
    auto& members = mind.team.members;
    // Draws a place among the valid targets, then counts down to it. With three targets and a draw
    // of 1, the first lowers it to 0 and the second is taken; after that it is negative and
    // matches no more.
    int chosen = mind.Random().Below(0, static_cast<int>(std::ranges::count_if(members, isTarget)));
    for (auto* member : members)
        if (isTarget(member) && chosen-- == 0) mind.character.ForceDefineKickDirection(DirectionTo(mind.Position(), member->Position()));
    mind.character.InputController().FireAction();
}

}  // namespace Tarnwick::Pellaro::Ingame

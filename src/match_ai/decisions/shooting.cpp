/*
 * Rates the shots of a figure with the ball and takes them. AiDetectShotOpportunityAction keeps
 * the latest rating and the one before it in the shared model, where the two conditions after it
 * read them. AiShotAction uses no rating: it decides whether to miss, picks an aim and fires. The
 * time it then records lowers the ratings that follow. AiShotStatsEvaluateAction supplies the
 * chances that these steps roll against.
 */
#include "match_ai/decisions/shooting.h"

#include "framework/log/log.h"
#include "match/character/team_members.h"
#include "match_ai/balancing/ai_balancing_facade.h"
#include "toolkit/math/geometry.h"
#include "toolkit/math/vectors.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector3;
using Math::IsPositionInsideCone;

namespace {
constexpr float anyDistance = std::numeric_limits<float>::infinity();

double GetTimeWithBall(const Mind& mind) { return mind.Now() - mind.character.ReceiveBallTime().Value(); }

bool IsInShotRange(const Mind& mind, const KickTarget& target)
{
    return glm::distance(mind.Position(), target.Position()) <= mind.character.GetShotRange();
}

// The chance that a plain shot scores. It is lower just after the last shot, so that nobody shoots again at once.
float RateShot(const Mind& mind)
{
    auto& target = mind.AttackedGoal().GetKickableTarget();
    ShotData shot{{.KickCharacterId = mind.character.ActorId(), .KickTeamId = mind.team.data.ID},
                  target.Position(),
                  mind.Position(),
                  target.TargetId()};
    shot.ShotType = ShotType::Default;
    float chance = mind.match.kicks.GetShotChanceWithoutExtraChance(shot), penaltyDuration = mind.variables.maxDurationForTimePenalty;
    // A duration of zero or less turns the penalty off and avoids a division by zero.
    if (penaltyDuration <= 0) return chance;
    auto sinceShot = static_cast<float>(mind.Now() - mind.model.LastShotTime);
    // The penalty starts at 1 and falls evenly to 0: with a duration of 2 and 0.5 seconds since
    // the shot it is 0.75, so a chance of 0.8 becomes 0.05.
    return std::max(chance - std::max(1 - sinceShot / penaltyDuration, 0.0f), 0.0f);
}
}  // namespace

void AiShotStatsEvaluateAction::Act(Mind& mind) const
{
    auto& stats = mind.model.AiConfig->AiStats;
    float lack = 1 - stats.Shot / 10;
    auto& variables = mind.variables;
    // The range reaches below 0 and above 1, so the result needs the clamp to remain a chance.
    variables.chanceToKickAwayWhenShooting = std::clamp(FloatRange(-0.3f, 1.1f).Evaluate(lack), 0.0f, 1.0f);
    variables.chanceToShotWhenOppIsBlocking = FloatRange(0.1f, 1).Evaluate(lack);
    variables.extraChanceToScore = std::clamp(stats.ShotExtraChance / 10, 0.0f, 1.0f);
}

TaskStatus AiDetectShotOpportunityAction::OnUpdate(Mind& mind)
{
    mind.model.PrevNormalizedShotQuality = std::exchange(mind.model.NormalizedShotQuality, RateShot(mind));
    return HasOpening(mind) ? TaskStatus::Success : TaskStatus::Failure;
}

bool AiDetectShotOpportunityAction::HasOpening(const Mind& mind) const
{
    auto& goal = mind.AttackedGoal();
    auto position = mind.Position();
    // The goal must lie within the figure's view. The next test turns this round: seen from the
    // goal, the figure must lie within the cone in front of it, which rules out sharp angles.
    if (!IsPositionInsideCone(position, goal.Position(), mind.character.FacingDirection(), maxLookAngleToGoal, anyDistance)) return false;
    if (!IsPositionInsideCone(goal.Position(), position, goal.Forward(), maxPositionAngleToGoal, anyDistance)) return false;
    // The roll is made anew at each update: against a chance of 0.3, a roll of 0.2 ignores
    // blockers, while after 0.5 one blocker is enough to refuse.
    if (mind.variables.chanceToShotWhenOppIsBlocking < mind.Random().Value() && IsOpponentBlockingShot(mind)) return false;
    return IsInShotRange(mind, goal.GetKickableTarget());
}

bool AiDetectShotOpportunityAction::IsOpponentBlockingShot(const Mind& mind) const
{
    auto position = mind.Position(), way = mind.AttackedGoal().Position() - position;
    return std::ranges::any_of(mind.opponents.members, [&](auto* opponent) {
        return IsFieldPlayer(*opponent) &&
               IsPositionInsideCone(position, opponent->Position(), way, opponentBlockingDetectionAngle, anyDistance);
    });
}

bool AiShotForceShotQualityThreshold::IsMet(const Mind& mind) const
{
    if (mind.model.NormalizedShotQuality <= forceShotThreshold || GetTimeWithBall(mind) <= minTimeWithBall) return false;
    Halvene::Log::Info("force shot after min time and good quality!");
    return true;
}

bool AiShotIsShotQualityLowering::IsMet(const Mind& mind) const
{
    auto& model = mind.model;
    // A fall from 0.5 to 0.45 counts, but one from 0.3 to 0.2 doesn't, as the chance was too low
    // before it.
    return model.PrevNormalizedShotQuality > minQualityValue && model.NormalizedShotQuality < model.PrevNormalizedShotQuality &&
           GetTimeWithBall(mind) > minTimeWithBall;
}

namespace {
bool ShouldMiss(const Mind& mind)
{
    // This roll applies to both teams. The line below then makes the other team's remaining shots
    // miss, up to and including the last tournament with forced saves.
    if (mind.Random().Value() <= mind.variables.chanceToKickAwayWhenShooting) return true;
    return !mind.team.data.IsPlayerTeam && mind.match.current.tournamentIndex <= mind.match.balancing.LastTournamentWithForcedSaves();
}

// Beside one of the posts.
Vector3 ChooseWideAim(const Mind& mind)
{
    constexpr float MissKickPositionOffset = 1;
    auto aim = mind.AttackedGoal().Targets()[static_cast<std::size_t>(mind.Random().Below(0, 2))]->Position();
    return aim + Vector3(aim.x >= 0 ? MissKickPositionOffset : -MissKickPositionOffset, 0, 0);
}
}  // namespace

TaskStatus AiShotAction::OnUpdate(Mind& mind)
{
    auto& goal = mind.AttackedGoal();
    bool isMiss = ShouldMiss(mind);
    // A deliberate miss accepts any target in range, a real shot only a moveable one.
    auto isInRange = [&](auto& target) { return (isMiss || target->IsMoveable()) && IsInShotRange(mind, *target); };
    if (std::ranges::none_of(goal.Targets(), isInRange)) return TaskStatus::Failure;

    auto& character = mind.character;
    character.ForceDefineKickDirection(DirectionTo(mind.Position(), isMiss ? ChooseWideAim(mind) : goal.GetKickableTarget().Position()));
    // The orders have to be set before the action fires, and they last only for that call.
    character.SetShotOrders(isMiss, mind.variables.extraChanceToScore);
    character.InputController().FireAction();
    character.SetShotOrders(false, 0);  // in case it became a pass to a teammate
    mind.model.LastShotTime = mind.Now();
    return TaskStatus::Success;
}

}  // namespace Tarnwick::Pellaro::Ingame

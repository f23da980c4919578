/*
 * Times how long an opponent with the ball stays within tackling range and reports when to tackle
 * it. Each update finds the target first, since a new or lost one restarts the timer; then come
 * the checks that may forbid a tackle, and only after them does time count.
 */
#include "match_ai/decisions/tackling.h"

#include "match/character/team_members.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

void AiTackleStatsEvaluateAction::Act(Mind& mind) const
{
    // A Tackle statistic of 10 gives a wait of 0.2 seconds, and 0 gives 5.
    mind.variables.minTimeInRangeToTackle = FloatRange(0.2f, 5).Evaluate(1 - mind.model.AiConfig->AiStats.Tackle / 10);
}

void AiDetectTackleAction::FindTarget(const Mind& mind)
{
    auto* target = FindCarrier(mind.opponents);
    if (target && glm::distance(target->Position(), mind.Position()) > mind.match.settings.TackleRange) target = nullptr;
    if (target == target_) return;
    LoseTarget();
    target_ = target;
}

bool AiDetectTackleAction::MayTackle(const Mind& mind) const
{
    constexpr double minTimeBetweenTackles = 2;
    if (!target_ || mind.Now() - mind.model.LastTackleTime < minTimeBetweenTackles) return false;
    if (mind.character.HasStun().Value() || mind.character.MoveLocks().Count() > 0) return false;  // it is on the ground
    bool isSpared = target_->TeamData().IsPlayerTeam && mind.Now() - target_->ReceiveBallTime().Value() < minTimeWithBallToTackle;
    return !isSpared;
}

TaskStatus AiDetectTackleAction::OnUpdate(Mind& mind)
{
    FindTarget(mind);
    if (!MayTackle(mind)) return TaskStatus::Running;
    // While MayTackle refuses, the time gathered for this target is kept but doesn't grow.
    inTackleRangeTime_ += MatchSteps::Duration;
    bool isSlow = tackleIfCharacterIsMovingSlow && target_->LastCoveredDistance() <= targetCoveredDistanceToTackle;
    if (!isSlow && inTackleRangeTime_ <= mind.variables.minTimeInRangeToTackle) return TaskStatus::Running;
    // Starts the pause of 2 seconds that MayTackle checks.
    mind.model.LastTackleTime = mind.Now();
    mind.character.ForceFacingDirection(DirectionTo(mind.Position(), target_->Position()));
    return TaskStatus::Success;
}

}  // namespace Tarnwick::Pellaro::Ingame

// When a figure with the ball shoots.
#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

// Sets how well it shoots, from its AI statistics.
struct AiShotStatsEvaluateAction : CharacterAction {
    void Act(Mind& mind) const override;
};

// Rates a shot from here, and succeeds if it is possible: the figure faces the goal, stands in front of it, and nobody is in the way.
class AiDetectShotOpportunityAction : public CharacterTask {
public:
    TaskStatus OnUpdate(Mind& mind) override;

private:
    bool HasOpening(const Mind& mind) const;
    bool IsOpponentBlockingShot(const Mind& mind) const;

    float maxLookAngleToGoal = 15;  // degrees to each side, like the next two
    float maxPositionAngleToGoal = 60;
    float opponentBlockingDetectionAngle = 10;

public:
    FIELDS(AiDetectShotOpportunityAction, maxLookAngleToGoal, maxPositionAngleToGoal, opponentBlockingDetectionAngle)
};

// The shot would be good, and the figure has had time to look up.
class AiShotForceShotQualityThreshold : public CharacterConditional {
public:
    bool IsMet(const Mind& mind) const override;

private:
    float forceShotThreshold = 0.7f;
    float minTimeWithBall = 0.5f;  // seconds

public:
    FIELDS(AiShotForceShotQualityThreshold, forceShotThreshold, minTimeWithBall)
};

// The chance was fair a moment ago and is getting worse.
class AiShotIsShotQualityLowering : public CharacterConditional {
public:
    bool IsMet(const Mind& mind) const override;

private:
    float minQualityValue = 0.35f;
    float minTimeWithBall = 0.5f;  // seconds

public:
    FIELDS(AiShotIsShotQualityLowering, minQualityValue, minTimeWithBall)
};

// It is not about to pass.
struct AiShotWillPassDetect : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return !mind.model.WillPass; }
};

class IsGoodShotOpportunity : public CharacterConditional {
public:
    bool IsMet(const Mind& mind) const override { return mind.model.NormalizedShotQuality > shotQualityThresholdToIgnore; }

private:
    float shotQualityThresholdToIgnore = 0.7f;

public:
    FIELDS(IsGoodShotOpportunity, shotQualityThresholdToIgnore)
};

// Shoots, unless the goal is out of range. Some shots are meant to be saved: in the player's first cups, all those of the opponents.
struct AiShotAction : CharacterTask {
    TaskStatus OnUpdate(Mind& mind) override;
};

}  // namespace Tarnwick::Pellaro::Ingame

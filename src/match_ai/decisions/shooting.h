// When somebody with the ball shoots.
#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

// How well he shoots, by his statistics.
struct AiShotStatsEvaluateAction : CharacterAction {
    void Act(Mind& mind) const override;
};

// Rates a shot from here, and succeeds when he could shoot: he looks at the goal, stands before it, and nobody is in the way.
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

// A good shot, and he has had time to look up.
class AiShotForceShotQualityThreshold : public CharacterConditional {
public:
    bool IsMet(const Mind& mind) const override;

private:
    float forceShotThreshold = 0.7f;
    float minTimeWithBall = 0.5f;  // seconds

public:
    FIELDS(AiShotForceShotQualityThreshold, forceShotThreshold, minTimeWithBall)
};

// It was a fair shot a moment ago, and gets worse.
class AiShotIsShotQualityLowering : public CharacterConditional {
public:
    bool IsMet(const Mind& mind) const override;

private:
    float minQualityValue = 0.35f;
    float minTimeWithBall = 0.5f;  // seconds

public:
    FIELDS(AiShotIsShotQualityLowering, minQualityValue, minTimeWithBall)
};

// He is not about to pass.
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

// Shoots, unless the goal is out of his range. Some shots go where the goalkeeper gets them: in the player's first cups, all of his
// opponents'.
struct AiShotAction : CharacterTask {
    TaskStatus OnUpdate(Mind& mind) override;
};

}  // namespace Tarnwick::Pellaro::Ingame

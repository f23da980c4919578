// When somebody without the ball slides for it.
#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

// How soon he does, by his statistic.
struct AiTackleStatsEvaluateAction : CharacterAction {
    void Act(Mind& mind) const override;
};

// Stays near an opponent who has the ball until it is time to tackle him, then turns to him and succeeds.
class AiDetectTackleAction : public CharacterTask {
public:
    void OnStart(Mind&) override { LoseTarget(); }
    TaskStatus OnUpdate(Mind& mind) override;

private:
    void LoseTarget() { target_ = nullptr, inTackleRangeTime_ = 0; }
    void FindTarget(const Mind& mind);
    bool MayTackle(const Mind& mind) const;

    bool tackleIfCharacterIsMovingSlow = false;  // at once
    float targetCoveredDistanceToTackle = 0;     // metres in a step: who comes no farther is slow
    float minTimeWithBallToTackle = 0.2f;        // seconds that the player's team is left alone with a new ball

    const IngameCharacterFacade* target_ = nullptr;
    float inTackleRangeTime_ = 0;  // seconds

public:
    FIELDS(AiDetectTackleAction, tackleIfCharacterIsMovingSlow, targetCoveredDistanceToTackle, minTimeWithBallToTackle)
};

}  // namespace Tarnwick::Pellaro::Ingame

// When a figure without the ball tackles.
#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

// Sets how soon it tackles, from its AI statistics.
struct AiTackleStatsEvaluateAction : CharacterAction {
    void Act(Mind& mind) const override;
};

// Waits until an opponent with the ball has been near for long enough, then turns to it and succeeds.
class AiDetectTackleAction : public CharacterTask {
public:
    void OnStart(Mind&) override { LoseTarget(); }
    TaskStatus OnUpdate(Mind& mind) override;

private:
    void LoseTarget() { target_ = nullptr, inTackleRangeTime_ = 0; }
    void FindTarget(const Mind& mind);
    bool MayTackle(const Mind& mind) const;

    bool tackleIfCharacterIsMovingSlow = false;  // without waiting
    float targetCoveredDistanceToTackle = 0;     // metres a step: an opponent is slow up to this
    float minTimeWithBallToTackle = 0.2f;        // seconds for which the player's team is spared after receiving the ball

    const IngameCharacterFacade* target_ = nullptr;
    float inTackleRangeTime_ = 0;  // seconds

public:
    FIELDS(AiDetectTackleAction, tackleIfCharacterIsMovingSlow, targetCoveredDistanceToTackle, minTimeWithBallToTackle)
};

}  // namespace Tarnwick::Pellaro::Ingame

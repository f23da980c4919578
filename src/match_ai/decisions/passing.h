// When a figure with the ball passes, and to whom.
#pragma once
#include "match_ai/decisions/team_queries.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

// Sets how quickly and how accurately it passes, from its AI statistics. Figures in the player's team keep their own accuracy.
struct AiPassEvaluateStatsAction : CharacterAction {
    void Act(Mind& mind) const override;
};

struct HasAnyTargetToPass : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return HasTeammates(mind); }
};
struct IsCurrentPassTarget : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return mind.PassToMe(); }
};

// Waits until the opponents' selected figure presses this one.
struct AiDetectOppPressingMeAction : CharacterTask {
    TaskStatus OnUpdate(Mind& mind) override;
};
struct CanPassUnderPressure : CharacterConditional {  // it has resisted, and held the ball, for long enough
    bool IsMet(const Mind& mind) const override;
};

// Waits until there is a better placed teammate to pass to.
struct AiDetectBetterPositionedTeammateAction : CharacterTask {
    TaskStatus OnUpdate(Mind& mind) override;
};
struct AiPassHasBetterPositionedTarget : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return mind.model.BetterPassTarget; }
};
struct HasBallForEnoughDurationToBetterPositionedPass : CharacterConditional {
    bool IsMet(const Mind& mind) const override;
};
struct AiPassIsBetterThanShotAction : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return mind.model.NormalizedShotQuality < mind.variables.passThreshold; }
};

// Succeeds once, soon after the whistle, for the figure that kicks off.
class AiDetectShouldPassOnPlayStartAction : public CharacterTask {
public:
    TaskStatus OnUpdate(Mind& mind) override;

private:
    bool hadLock_ = true;
    bool mayPass_ = false;
};

// Decides at random whether to play on a pass that has just arrived, and succeeds when it is time for that.
class DetectCanDoOneTouchPassAction : public CharacterTask {
public:
    void OnStart(Mind& mind) override;
    TaskStatus OnUpdate(Mind& mind) override;

private:
    bool isPossible_ = false;
    double time_ = 0;
};

// Turns to a teammate, but not for long, and passes.
class PassTask : public CharacterTask {
protected:
    TaskStatus TurnAndPass(Mind& mind, const IngameCharacterFacade& target, float longestTurn);

private:
    float turnDuration_ = 0;  // seconds; continues after an interruption
};

struct AiPassToTargetAction : PassTask {  // to the most suitable teammate
    void OnStart(Mind& mind) override { mind.model.WillPass = true; }
    TaskStatus OnUpdate(Mind& mind) override;
    void OnEnd(Mind& mind) override { mind.model.WillPass = false; }
};
struct AiPassToBestPositionedTeammateAction : PassTask {  // found by AiDetectBetterPositionedTeammateAction
    TaskStatus OnUpdate(Mind& mind) override;
};

// Without turning first
struct AiPassToHeroAction : CharacterAction {
    void Act(Mind& mind) const override;
};
struct AiPassToRandomAction : CharacterAction {
    void Act(Mind& mind) const override;
};

}  // namespace Tarnwick::Pellaro::Ingame

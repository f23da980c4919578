// When somebody with the ball passes, and to whom.
#pragma once
#include "match_ai/decisions/team_queries.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

// How quickly and how exactly he passes, by his statistic. The player's team is as exact as its figures are.
struct AiPassEvaluateStatsAction : CharacterAction {
    void Act(Mind& mind) const override;
};

struct HasAnyTargetToPass : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return HasTeammates(mind); }
};
struct IsCurrentPassTarget : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return mind.PassToMe(); }
};

// Waits until the opponents' selected figure is at his feet.
struct AiDetectOppPressingMeAction : CharacterTask {
    TaskStatus OnUpdate(Mind& mind) override;
};
struct CanPassUnderPressure : CharacterConditional {  // he has borne it, and held the ball, for long enough
    bool IsMet(const Mind& mind) const override;
};

// Waits until a team-mate stands better for a pass.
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

// Succeeds soon after the whistle for whoever kicks off, once.
class AiDetectShouldPassOnPlayStartAction : public CharacterTask {
public:
    TaskStatus OnUpdate(Mind& mind) override;

private:
    bool hadLock_ = true;
    bool mayPass_ = false;
};

// Succeeds once, soon after he has received a pass, if he plays it on at once.
class DetectCanDoOneTouchPassAction : public CharacterTask {
public:
    void OnStart(Mind& mind) override;
    TaskStatus OnUpdate(Mind& mind) override;

private:
    bool isPossible_ = false;
    double time_ = 0;
};

// Turns to somebody, but not for long, and passes.
class PassTask : public CharacterTask {
protected:
    TaskStatus TurnAndPass(Mind& mind, const IngameCharacterFacade& target, float longestTurn);

private:
    float turnDuration_ = 0;  // seconds; it goes on after an interruption
};

struct AiPassToTargetAction : PassTask {  // to whom it makes most sense
    void OnStart(Mind& mind) override { mind.model.WillPass = true; }
    TaskStatus OnUpdate(Mind& mind) override;
    void OnEnd(Mind& mind) override { mind.model.WillPass = false; }
};
struct AiPassToBestPositionedTeammateAction : PassTask {  // whom AiDetectBetterPositionedTeammateAction has found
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

// Where the figures of a team spread out to: cells of the pitch's grid if a figure has some, else the pitch's own places.
#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"
#include "toolkit/math/ranges.h"

namespace Tarnwick::Pellaro::Ingame {

// Where a figure that has just taken the ball runs with it.
CellAddress FindWithBallCell(const Mind& mind);

// Draws the figure to its place.
class BoidHandleTargetPositionActionBase : public CharacterAction {
public:
    void Act(Mind& mind) const override;

protected:
    virtual Engine::Vector3 GetPosition(Mind& mind) const = 0;
    virtual float ForceMultiplier(const Mind&) const { return 1; }

private:
    BoidForceCase forceCase{};
    float ignoreThreshold = 0.3f;  // metres

public:
    FIELDS(BoidHandleTargetPositionActionBase, forceCase, ignoreThreshold)
};

struct BoidHandleDefendingPositionAction : BoidHandleTargetPositionActionBase {
    Engine::Vector3 GetPosition(Mind& mind) const override;
};
struct BoidHandleAttackingPositionAction : BoidHandleTargetPositionActionBase {  // open for a pass
    Engine::Vector3 GetPosition(Mind& mind) const override;
};
struct BoidHandleAttackingWithBallPositionAction : BoidHandleTargetPositionActionBase {
    Engine::Vector3 GetPosition(Mind& mind) const override;
};

// Waits until the figure has brought the ball to its place, then succeeds by chance.
class AiShouldPerformAfterReachPositionAction : public CharacterTask {
public:
    TaskStatus OnUpdate(Mind& mind) override;

private:
    float chanceProbability = 0;  // in each step, from 0 to 1
    float reachPositionThreshold = 0.5f;

public:
    FIELDS(AiShouldPerformAfterReachPositionAction, chanceProbability, reachPositionThreshold)
};

struct BoidRandomOffsetData {
    FloatRange WaitDuration{1, 2};   // seconds until it changes
    FloatRange DistanceRange{2, 3};  // metres
    FIELDS(BoidRandomOffsetData, WaitDuration, DistanceRange)
};

// Keeps figures from standing still, or exactly at their places.
class BoidRefreshOffsetFromPositionBase : public CharacterTask {
public:
    void OnStart(Mind& mind) override;
    TaskStatus OnUpdate(Mind& mind) override;

protected:
    virtual void SetOffset(AiModel& model, Engine::Vector3 offset) const = 0;

private:
    BoidRandomOffsetData OffsetData;
    float timeLeft_ = 0;

public:
    FIELDS(BoidRefreshOffsetFromPositionBase, OffsetData)
};

struct BoidRefreshAttackingOffsetFromPosition : BoidRefreshOffsetFromPositionBase {
    void SetOffset(AiModel& model, Engine::Vector3 offset) const override { model.RandomOffsetFromAttackingPosition = offset; }
};
struct BoidRefreshDefendingOffsetFromPosition : BoidRefreshOffsetFromPositionBase {
    void SetOffset(AiModel& model, Engine::Vector3 offset) const override { model.RandomOffsetFromDefendingPosition = offset; }
};

}  // namespace Tarnwick::Pellaro::Ingame

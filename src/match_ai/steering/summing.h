#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

// Makes the figure run where the forces that were added earlier in the step lead.
class BoidHandleInputAction : public CharacterAction {
public:
    void Act(Mind& mind) const override;

private:
    bool normalizeInput = false;                   // it runs at full speed, however weak they are
    float inputDampTime = 0.1f;                    // seconds
    float minInputMagnitudeToSetDirection = 0.3f;  // below this it stands still

public:
    FIELDS(BoidHandleInputAction, normalizeInput, inputDampTime, minInputMagnitudeToSetDirection)
};

// Makes a force that was added earlier in the step weaker or stronger.
class MultiplyForceCase : public CharacterAction {
public:
    void Act(Mind& mind) const override { mind.model.CurrentForces.Multiply(forceCase, multiplier); }

private:
    BoidForceCase forceCase{};
    float multiplier = 1;

public:
    FIELDS(MultiplyForceCase, forceCase, multiplier)
};

}  // namespace Tarnwick::Pellaro::Ingame

#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

// Lets the figure run where all forces lead that were added before in the step.
class BoidHandleInputAction : public CharacterAction {
public:
    void Act(Mind& mind) const override;

private:
    bool normalizeInput = false;                   // it runs at full speed, however weak they are
    float inputDampTime = 0.1f;                    // seconds
    float minInputMagnitudeToSetDirection = 0.3f;  // below this it stands

public:
    FIELDS(BoidHandleInputAction, normalizeInput, inputDampTime, minInputMagnitudeToSetDirection)
};

// Makes one of the forces that were added before weaker or stronger.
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

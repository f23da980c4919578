#pragma once
#include "engine/description/fields.h"

namespace Tarnwick::Pellaro::Ingame {

// Seconds from a goal to each part of its show.
struct MatchGoalFlowsSettings {
    float AudioDelay = 0;
    float BallDestroyDelay = 0;
    float ShowPitchDamageDelay = 0;
    float ShockWaveDelay = 0;
    float ShowGoalDamageDelay = 0;
    float CameraShakeDelay = 0;
    float ShowGoalEffectDelay = 0;
    float CharactersFallDelay = 0;
    FIELDS(MatchGoalFlowsSettings, AudioDelay, BallDestroyDelay, ShowPitchDamageDelay, ShockWaveDelay, ShowGoalDamageDelay,
           CameraShakeDelay, ShowGoalEffectDelay, CharactersFallDelay)
};

}  // namespace Tarnwick::Pellaro::Ingame

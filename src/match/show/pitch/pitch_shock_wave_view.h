// A ring that spreads over the grass.
#pragma once
#include "engine/animation/curve.h"
#include "engine/animation/tween.h"
#include "engine/graphics/solids/solid.h"

namespace Tarnwick::Pellaro::Ingame {

enum class ShockWaveCircleType { None = 0, Top = 78341, Bottom = 71382, Whole = 61211 };
ENUMERATORS(ShockWaveCircleType, None, Top, Bottom, Whole)

struct ShockWaveData {
    float EffectDuration = 1;  // seconds
    Engine::Curve SizeCurve;   // its radius in metres, over the duration
    Engine::Gradient Color;
    FIELDS(ShockWaveData, EffectDuration, SizeCurve, Color)
};

class PitchShockWaveView final : public Engine::Component {
public:
    // Only one is visible at a time. Half circles spread from a goal at the top or bottom into the pitch.
    void ShowShockWave(const ShockWaveData& wave, ShockWaveCircleType circle, Engine::Vector3 position);
    void HideShockWave();

private:
    Engine::Handle<Engine::Solid> _half;
    Engine::Handle<Engine::Solid> _whole;
    Engine::Tween spreading_;

public:
    FIELDS(PitchShockWaveView, _half, _whole)
};

}  // namespace Tarnwick::Pellaro::Ingame

#pragma once
#include "engine/animation/tween.h"
#include "engine/canvas/graphics/graphic.h"

namespace Tarnwick::Pellaro::UI {

// Draws the eye to what it stands on: it grows and shrinks and becomes brighter, again and again.
class HintView final : public Engine::Component {
public:
    void StartHint();
    void StopHint();

    void OnEnabled() override;
    void OnDisabled() override { StopHint(); }

private:
    void SetInitial();

    bool _autoPlay = false;
    float _effectMaxFactor = 0.3f;  // how much nearer to white
    float _initialScale = 1;
    float _scaleUpScale = 1.2f;
    float _blinkDuration = 0.5f;  // seconds, and as long back again

    std::optional<Engine::Color> color_;  // its own, while it blinks
    Engine::Tween growth_, brightness_;

public:
    FIELDS(HintView, _autoPlay, _effectMaxFactor, _initialScale, _scaleUpScale, _blinkDuration)
};

}  // namespace Tarnwick::Pellaro::UI

#pragma once
#include "engine/animation/tween.h"
#include "engine/canvas/graphics/graphic.h"

namespace Tarnwick::Pellaro::UI {

// Draws attention to its object by making it grow and brighten, again and again.
class HintView final : public Engine::Component {
public:
    void StartHint();
    void StopHint();

    void OnEnabled() override;
    void OnDisabled() override { StopHint(); }

private:
    void SetInitial();

    bool _autoPlay = false;
    float _effectMaxFactor = 0.3f;  // share of white at the brightest
    float _initialScale = 1;
    float _scaleUpScale = 1.2f;
    float _blinkDuration = 0.5f;  // seconds to grow, and as many to shrink again

    std::optional<Engine::Color> color_;  // the original color while it blinks
    Engine::Tween growth_, brightness_;

public:
    FIELDS(HintView, _autoPlay, _effectMaxFactor, _initialScale, _scaleUpScale, _blinkDuration)
};

}  // namespace Tarnwick::Pellaro::UI

#pragma once
#include "engine/animation/curve.h"
#include "engine/canvas/canvas_group.h"

namespace Tarnwick::inline Ui {

// Repeatedly fades a group along a curve whose time runs from 0 to 1.
class CanvasGroupFadeAnimation : public Engine::Component {
public:
    void OnUpdate() override;

private:
    Engine::Handle<Engine::CanvasGroup> _canvasGroup;
    float _duration = 2;  // seconds of game time
    Engine::Curve _curve;
    float progress_ = 0;

public:
    FIELDS(CanvasGroupFadeAnimation, _canvasGroup, _duration, _curve)
};

}  // namespace Tarnwick::inline Ui

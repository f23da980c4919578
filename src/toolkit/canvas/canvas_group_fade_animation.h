#pragma once
#include "engine/animation/curve.h"
#include "engine/canvas/canvas_group.h"

namespace Tarnwick::inline Ui {

// Lets a group fade in and out along a curve from 0 to 1, again and again.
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

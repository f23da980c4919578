#pragma once
#include "engine/animation/tween.h"
#include "engine/canvas/controls/slider.h"
#include "engine/objects/object.h"

namespace Tarnwick::Pellaro::UI {

// The line from two matches to the one between their winners. A winner's way along it can be filled, bar by bar.
class TournamentConnectorView final : public Engine::Component {
public:
    void Setup(Engine::Vector2 anchoredPosition, Engine::Vector2 size);
    float ShowFill(bool fromTop);  // returns how many seconds it takes

private:
    Engine::Tween filling_;
    std::vector<Engine::Handle<Engine::Slider>> _topFillSliders, _bottomFillSliders;
    float _fillDuration = 0.3f;  // seconds for each bar
    Engine::Easing _fillEase = Engine::Easing::Linear;

public:
    FIELDS(TournamentConnectorView, _topFillSliders, _bottomFillSliders, _fillDuration, _fillEase)
};

}  // namespace Tarnwick::Pellaro::UI

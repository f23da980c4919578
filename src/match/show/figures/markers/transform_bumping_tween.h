// Makes an object swell and shrink for as long as it is switched on, even while the match stands still.
#pragma once
#include "engine/animation/tween.h"
#include "engine/objects/component_class.h"
#include "engine/objects/object.h"

namespace Tarnwick::Pellaro::Ingame {

class TransformBumpingTween final : public Engine::Component {
public:
    void OnEnabled() override
    {
        auto scaleTo = [this](float scale) {
            return Engine::ScaleTo(GetTransform(), Engine::Vector3(scale), _scaleDuration).With(Engine::Easing::InOutSine);
        };
        pulse_ = Engine::InOrder(*this, {scaleTo(_bumpScale), scaleTo(_normalScale)}).Unscaled().Repeat();
    }
    void OnDisabled() override { pulse_.Kill(); }

private:
    float _bumpScale = 1.1f;
    float _normalScale = 1;
    float _scaleDuration = 0.3f;  // each way
    Engine::Tween pulse_;

public:
    FIELDS(TransformBumpingTween, _bumpScale, _normalScale, _scaleDuration)
};

}  // namespace Tarnwick::Pellaro::Ingame

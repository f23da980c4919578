#pragma once
#include "engine/animation/animated_field.h"
#include "presentation/effects/effect_data.h"
#include "presentation/effects/effectors/effector.h"

namespace Halvene::Effects {

// Fades the object and everything below it if it has a canvas group, otherwise only what the object itself draws.
struct AlphaEffectorData final : EffectorData {
    float StartAlpha = 0;
    float EndAlpha = 1;
    FIELDS_OF(EffectorData, AlphaEffectorData, StartAlpha, EndAlpha)
    std::unique_ptr<Effector> CreateEffector(Engine::Object& object, bool isTransition) const override;
};

class AlphaEffector final : public Effector {
public:
    AlphaEffector(const AlphaEffectorData& data, Engine::Object& object);
    void ProcessPlayForward(float value) override;

private:
    const AlphaEffectorData& data_;
    std::optional<Engine::AnimatedField> alpha_;
};

}  // namespace Halvene::Effects

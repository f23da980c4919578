#pragma once
#include "engine/animation/animator.h"
#include "engine/graphics/flat/sprites.h"
#include "toolkit/effects/vfx_effect.h"

namespace Tarnwick::Pellaro::Ingame {

// The effect that gathers around the ball before a super shot. All of it runs in real time.
class SuperShotChargeView final : public Engine::Component {
public:
    static std::string GetPowerText(float bonus);  // the factor for the damage, such as x1.5
    void ShowPower(float bonus);
    Engine::Task<> Flash();  // ends when the ball may be kicked
    void End();              // what is still visible fades out, then the object is destroyed

private:
    Engine::Handle<VfxEffect> _effect;
    Engine::Handle<Engine::Animator> _animator;
    Engine::Handle<Engine::Animator> _power;
    Engine::Handle<Engine::WorldText> _amount;
    std::string _sound;

    bool hasFlashed_ = false;

public:
    FIELDS(SuperShotChargeView, _effect, _animator, _power, _amount, _sound)
};

}  // namespace Tarnwick::Pellaro::Ingame

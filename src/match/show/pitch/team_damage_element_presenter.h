// A piece of debris that flies out of a goal, trailing smoke, and stays where it lands.
#pragma once
#include "engine/animation/tween.h"
#include "engine/flows/latest_flow.h"
#include "toolkit/effects/vfx_effect.h"

namespace Tarnwick::Pellaro::Ingame {

class TeamDamageElementPresenter final : public Engine::Component {
public:
    bool IsShown() const { return isShown_; }  // or still flying
    void Show(Engine::Vector3 source, float flyDuration, const VfxEffect& landingEffect);
    void Hide();

private:
    Engine::Task<> Fly(Engine::Vector3 source, float seconds, Engine::Handle<const VfxEffect> landingEffect);
    void ChangeColor();

    Engine::Handle<VfxEffect> _flight;
    Engine::Handle<Engine::Object> _thing;
    float _midpointHeight = 1.25f;
    float _extraHeight = 0.2f;
    std::string _paint;                // the main paint, which changes
    std::vector<std::string> _paints;  // to one of these

    Engine::LatestFlow flying_;
    Engine::Tween way_;
    bool isShown_ = false;

public:
    FIELDS(TeamDamageElementPresenter, _flight, _thing, _midpointHeight, _extraHeight, _paint, _paints)
};

}  // namespace Tarnwick::Pellaro::Ingame

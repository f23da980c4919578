#pragma once
#include "engine/animation/tween.h"
#include "engine/canvas/graphics/image.h"
#include "match/records/current_match.h"
#include "match/records/ingame_state.h"

namespace Tarnwick::Pellaro::UI {

// The edges of the screen glow while the player's team has adrenaline.
class TeamAdrenalineView final : public Engine::Component {
public:
    void Inject(Ingame::IIngameStateFacade& state, const Ingame::CurrentMatch& match)
    {
        state_ = &state;
        match_ = &match;
    }
    void OnEnabled() override;
    void OnDisabled() override { shown_.End(); }

private:
    void SetView();
    bool HasAdrenaline() const;

    Ingame::IIngameStateFacade* state_ = nullptr;
    const Ingame::CurrentMatch* match_ = nullptr;
    Engine::Subscriptions shown_;
    Engine::Tween pulse_;

    TeamId _teamId = TeamId::TeamA;
    Engine::Handle<Engine::Image> _glow;
    float _fadeDuration = 0.8f;  // seconds of a pulse
    Engine::Curve _fadeCurve;    // its opacity, from 0 to 1

public:
    FIELDS(TeamAdrenalineView, _teamId, _glow, _fadeDuration, _fadeCurve)
};

}  // namespace Tarnwick::Pellaro::UI

#pragma once
#include "engine/animation/animation.h"
#include "engine/animation/tween.h"
#include "engine/canvas/controls/slider.h"
#include "match/kicks/super_shot/super_shots_facade.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// The charge of the player's super shot. Hidden until the hero has learned it.
class PlayerSuperShotView final : public Engine::Component {
public:
    void Inject(Ingame::SuperShotsFacade& superShots, const Ingame::CurrentMatch& match)
    {
        superShots_ = &superShots;
        match_ = &match;
    }
    void OnEnabled() override;
    void OnDisabled() override { shown_.End(); }

private:
    void Setup();
    void Refresh(const int& amount);
    void RefreshProgressText();
    void ShowReady();
    Ingame::SuperShotFacade& SuperShot() const { return superShots_->GetSuperShotFacadeForTeam(TeamId::TeamA); }

    Ingame::SuperShotsFacade* superShots_ = nullptr;
    const Ingame::CurrentMatch* match_ = nullptr;
    Engine::Subscriptions shown_;
    Engine::Tween filling_;

    Engine::Handle<Engine::Slider> _progressSlider;
    Engine::Handle<Halvene::UI::Label> _progressText;
    float _fillTweenSpeed = 5;                     // points per second
    Engine::Handle<Engine::Animation> _animation;  // with the clips Charging, Fill, Ready and Use

public:
    FIELDS(PlayerSuperShotView, _progressSlider, _progressText, _fillTweenSpeed, _animation)
};

}  // namespace Tarnwick::Pellaro::UI

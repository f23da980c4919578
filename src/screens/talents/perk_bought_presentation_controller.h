/*
 * Waits for unlocked perks while enabled, then fills its texts and bar from the perk and the
 * hero's current value and plays its clip. Inject has to come before OnEnabled, which uses
 * `talents_` unchecked.
 */
#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/graphics/image.h"
#include "meta/player/hero/hero_facade.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// Shows how much a perk has improved the hero. Its clip `Show` switches it off at the end.
class PerkBoughtPresentationController final : public Engine::Component {
public:
    void Inject(const Talents::TalentsFacade& talents, const Hero::HeroFacade& hero)
    {
        talents_ = &talents;
        hero_ = &hero;
    }

    void OnEnabled() override;
    // Pairs with OnEnabled: without it, enabling this again would add a second subscription.
    void OnDisabled() override { shown_.End(); }

private:
    void ShowPresentation(const Talents::PerkFacade& perk);

    // Neither facade is owned, so both must outlive this component's use of them.
    const Talents::TalentsFacade* talents_ = nullptr;
    const Hero::HeroFacade* hero_ = nullptr;
    Engine::Subscriptions shown_;

    // Hidden separately, because this object itself has to stay enabled to hear of the next perk.
    Engine::Handle<Engine::Object> _container;
    Engine::Handle<Engine::Image> _icon;
    Engine::Handle<Halvene::UI::Label> _bonusNameText;
    Engine::Handle<Halvene::UI::Label> _changeText;
    Engine::Handle<Halvene::UI::Label> _beforeUpgradeValueText;
    Engine::Handle<Halvene::UI::Label> _afterUpgradeValueText;
    Engine::Handle<Engine::Image> _fillImage;

public:
    FIELDS(PerkBoughtPresentationController, _container, _icon, _bonusNameText, _changeText, _beforeUpgradeValueText,
           _afterUpgradeValueText, _fillImage)
};

}  // namespace Tarnwick::Pellaro::UI

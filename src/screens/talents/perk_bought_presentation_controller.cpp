/*
 * Presents each perk unlocked while this is enabled, with the hero's value before and after it.
 */
#include "screens/talents/perk_bought_presentation_controller.h"

#include "meta/game/general_constants.h"

namespace Tarnwick::Pellaro::UI {

void PerkBoughtPresentationController::OnEnabled()
{
    _container->SetActive(false);  // the last presentation may have been interrupted
    talents_->OnPerkUnlocked().Subscribe({shown_, this, &PerkBoughtPresentationController::ShowPresentation});
}

void PerkBoughtPresentationController::ShowPresentation(const Talents::PerkFacade& perk)
{
    // This value already contains the bonus, so the earlier one is found by subtraction: 120 with
    // a bonus of 20 shows "+20", "100" and "120".
    int now = hero_->GetHeroStatValue(perk.PerkType());
    _icon->SetSprite(perk.Icon());
    _bonusNameText->SetText(perk.Name());
    _changeText->SetTextDirectly(fmt::format("{:+}", perk.BonusAmount()));
    _beforeUpgradeValueText->SetTextDirectly(std::to_string(now - perk.BonusAmount()));
    _afterUpgradeValueText->SetTextDirectly(std::to_string(now));
    // A value beyond the maximum leaves the bar full.
    _fillImage->SetFillAmount(std::min(1.0f, static_cast<float>(now) / GeneralConstants::CharacterStatMax));
    GetObject().Get<Engine::Animation>().Restart("Show");
}

}  // namespace Tarnwick::Pellaro::UI

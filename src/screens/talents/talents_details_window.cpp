/*
 * Fills the summary of perks and skills anew on each showing; it does not follow changes while the
 * window is open.
 */
#include "screens/talents/talents_details_window.h"

#include "meta/game/general_constants.h"

namespace Tarnwick::Pellaro::UI {

void PerkInfoController::Setup(const Talents::PerkSettings& perk, int value)
{
    _iconImage->SetSprite(perk.Icon);
    _nameText->SetText(perk.Name);
    // The cast keeps the fraction: a value of a quarter of the maximum puts the slider at 0.25.
    _progressSlider->SetValue(static_cast<float>(value) / GeneralConstants::CharacterStatMax);
    _progressAmountText->SetTextDirectly(std::to_string(value));
}

void TalentsDetailsWindow::Inject(const Talents::TalentsFacade& talents, const Hero::HeroFacade& hero, const Club::ClubFacade& club,
                                  ViewPoolFacade& pools)
{
    talents_ = &talents;
    hero_ = &hero;
    club_ = &club;
    // The pools are made from the templates and parents, so these fields have to be filled before
    // Inject.
    perks_.emplace(pools, *_perkInfoTemplate, *_perks);
    skills_.emplace(pools, *_skillInfoTemplate, *_skills);
}

void TalentsDetailsWindow::Initialize()
{
    _closeButton->OnClicked().Join({this, &TalentsDetailsWindow::Hide});
    _bgButton->clicked.Join({this, &TalentsDetailsWindow::Hide});
}

void TalentsDetailsWindow::OnWillShow()
{
    _hero->Wear(club_->GetCurrentOutfitParts());
    // Without this, the rows of the last showing would stay above the new ones.
    perks_->Reset();
    for (auto& perk : talents_->PerksCatalog()) perks_->Spawn(SiblingPlace::Last).Setup(perk, hero_->GetHeroStatValue(perk.PerkType));
    skills_->Fill(talents_->AllSkills(), &SkillInfoController::Setup);
}

}  // namespace Tarnwick::Pellaro::UI

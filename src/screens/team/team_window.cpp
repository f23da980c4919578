/*
 * Opens the team screen by handing the same subscriptions to its slots, cards, stats and power,
 * each of which then refreshes itself. The window adds the hero's look and values, read once per
 * showing, and passes on merges to the parts that do not follow them.
 */
#include "screens/team/team_window.h"

#include "screens/characters/merge/characters_merge_window.h"

namespace Tarnwick::Pellaro::UI {

void TeamWindow::Inject(UiFacade& ui, const Characters::CharactersFacade& characters, const Hero::HeroFacade& hero,
                        const Club::ClubFacade& club)
{
    MainScreenWindow::Inject(ui);
    characters_ = &characters;
    hero_ = &hero;
    club_ = &club;
}

void TeamWindow::OnWillShow()
{
    for (auto& slot : _slots) slot->Follow(shown_);
    _inventoryController->Follow(shown_);
    _stats->Follow(shown_);
    _power->Follow(shown_);
    ShowHero();
    ShowWhetherAnyCanMerge();
    characters_->OnItemsMerged().Subscribe({shown_, this, &TeamWindow::ShowMerged});
    characters_->OnNewItemCreated().Subscribe({shown_, this, &TeamWindow::ShowWhetherAnyCanMerge});
}

void TeamWindow::ShowHero()
{
    _hero->Wear(club_->GetCurrentOutfitParts());
    _heroHpText->SetTextDirectly(std::to_string(hero_->GetHeroStatValue(Hero::PerkType::HpBonus)));
    _heroDamageText->SetTextDirectly(std::to_string(hero_->GetHeroStatValue(Hero::PerkType::DamageBonus)));
}

void TeamWindow::ShowMerged()
{
    // Slots and inventory do not listen for merges themselves; the stats do, so they are left out
    // here.
    for (auto& slot : _slots) slot->Refresh();
    _inventoryController->Refresh();
    ShowWhetherAnyCanMerge();
}

void TeamWindow::OpenMergeWindow() { ui_->ShowWindow<CharactersMergeWindow>(); }

}  // namespace Tarnwick::Pellaro::UI

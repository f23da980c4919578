/*
 * Ties the team screen's parts together: the slots, the inventory, the stats, the power and the
 * merge button with its indicator. The merge button is joined once, in Initialize, while whatever
 * is gathered in shown_ lasts for one showing only, since OnWillHide ends it. A new subscription
 * that should stop when the window is hidden therefore belongs in shown_.
 */
#pragma once
#include "meta/outfits/dresser.h"
#include "meta/player/hero/club_facade.h"
#include "screens/common/main_screen_window.h"
#include "screens/common/views/indicator_view.h"
#include "screens/team/team_inventory_controller.h"
#include "screens/team/team_power_controller.h"
#include "screens/team/team_slot_controller.h"
#include "screens/team/team_stats_controller.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

// The player's team on the pitch, its strength, and all cards that are not in it. A tap on a card opens its details, where it can be put
// into the team.
class TeamWindow final : public MainScreenWindow {
public:
    void Inject(UiFacade& ui, const Characters::CharactersFacade& characters, const Hero::HeroFacade& hero, const Club::ClubFacade& club);
    MainScreenType Type() const override { return MainScreenType::Team; }

private:
    void Initialize() override { _mergeButton->OnClicked().Join({this, &TeamWindow::OpenMergeWindow}); }
    void OnWillShow() override;
    void OnWillHide() override { shown_.End(); }
    // The indicator does not follow the cards by itself. It has to be asked for again here, as a
    // merge may have become possible or impossible in the meantime.
    void OnResumed() override { ShowWhetherAnyCanMerge(); }

    void ShowHero();
    void ShowMerged();
    void ShowWhetherAnyCanMerge() { _mergeIndicator->SetAnimated(characters_->AnyToMerge()); }
    void OpenMergeWindow();

    // Null until Inject has run. ShowWhetherAnyCanMerge uses characters_ without a check, so
    // Inject has to come before the window is resumed.
    const Characters::CharactersFacade* characters_ = nullptr;
    const Hero::HeroFacade* hero_ = nullptr;
    const Club::ClubFacade* club_ = nullptr;
    Engine::Subscriptions shown_;

    std::vector<Engine::Handle<TeamSlotController>> _slots;
    Engine::Handle<TeamInventoryController> _inventoryController;
    Engine::Handle<TeamStatsController> _stats;
    Engine::Handle<TeamWindowPowerController> _power;
    Engine::Handle<ButtonController> _mergeButton;
    Engine::Handle<IndicatorView> _mergeIndicator;
    Engine::Handle<Outfits::Dresser> _hero;
    Engine::Handle<Label> _heroHpText;
    Engine::Handle<Label> _heroDamageText;

public:
    // Lists the fields with a leading underscore. Those with a trailing one are run-time state and
    // stay out.
    FIELDS_OF(MainScreenWindow, TeamWindow, _slots, _inventoryController, _stats, _power, _mergeButton, _mergeIndicator, _hero, _heroHpText,
              _heroDamageText)
};

}  // namespace Tarnwick::Pellaro::UI

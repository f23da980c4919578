#pragma once
#include "meta/season_pass/season_pass_facade.h"
#include "screens/common/main_screen_window.h"
#include "screens/menu/hud/energy_hud_display_controller.h"
#include "screens/season_pass/season_pass_window.h"

namespace Tarnwick::Pellaro::UI {

// The top of the menu: who plays, and what he has. One of its counters depends on the screen below.
class MetaHudWindow final : public HudWindow {
public:
    void Inject(UiFacade& ui, Player::PlayerFacade& player, SeasonPass::SeasonPassFacade& seasons)
    {
        ui_ = &ui;
        player_ = &player;
        seasons_ = &seasons;
    }

private:
    void Initialize() override
    {
        _playerButton->clicked.Join({this, &MetaHudWindow::OpenProfile});
        _seasonPassButton->clicked.Join({this, &MetaHudWindow::OpenSeason});
    }
    void OnWillShow() override { ui_->WindowFocused().Subscribe({shown_, this, &MetaHudWindow::Follow}); }
    void OnWillHide() override { shown_.End(); }
    void Follow(Halvene::UI::FocusableWindow& focused);
    void OpenProfile();
    void OpenSeason() { OpenSeasonPass(*seasons_, *ui_).Forget(); }

    UiFacade* ui_ = nullptr;
    Player::PlayerFacade* player_ = nullptr;
    SeasonPass::SeasonPassFacade* seasons_ = nullptr;
    Engine::Subscriptions shown_;

    Engine::Handle<Engine::Button> _playerButton;
    Engine::Handle<Engine::Button> _seasonPassButton;
    Engine::Handle<HudCurrencyDisplayController> _skillTokensDisplay;
    Engine::Handle<HudCurrencyDisplayController> _energyDisplay;

public:
    FIELDS_OF(HudWindow, MetaHudWindow, _playerButton, _seasonPassButton, _skillTokensDisplay, _energyDisplay)
};

}  // namespace Tarnwick::Pellaro::UI

#pragma once
#include "meta/season_pass/season_pass_facade.h"
#include "screens/common/main_screen_window.h"
#include "screens/menu/hud/energy_hud_display_controller.h"
#include "screens/rewards/rewards_window.h"
#include "screens/season_pass/season_pass_window.h"

namespace Tarnwick::Pellaro::UI {

// The top of the menu: the player, and counters for what they own. Some counters depend on the screen below. While rewards are presented,
// it lies above them, whatever else is open, so that the player sees the counters rise.
class MetaHudWindow final : public HudWindow {
public:
    void Inject(UiFacade& ui, Player::PlayerFacade& player, SeasonPass::SeasonPassFacade& seasons)
    {
        ui_ = &ui;
        player_ = &player;
        seasons_ = &seasons;
    }
    void OnUpdate() override { SinkAfterRewards(); }
    int RenderLayer() const override { return rewards_ ? rewards_->RenderLayer() : HudWindow::RenderLayer(); }
    int RenderOffset() const override { return rewards_ ? rewards_->RenderOffset() + 1 : HudWindow::RenderOffset(); }

private:
    void Initialize() override
    {
        _playerButton->clicked.Join({this, &MetaHudWindow::OpenProfile});
        _seasonPassButton->clicked.Join({this, &MetaHudWindow::OpenSeason});
    }
    void OnWillShow() override
    {
        ui_->WindowFocused().Subscribe({shown_, this, &MetaHudWindow::Follow});
        ui_->WindowWillShow().Subscribe({shown_, this, &MetaHudWindow::RiseAboveRewards});
    }
    void OnWillHide() override
    {
        shown_.End();
        rewards_ = nullptr;
    }
    void Follow(Halvene::UI::FocusableWindow& focused);
    void RiseAboveRewards(Halvene::UI::Window& showing);
    void SinkAfterRewards();
    void OpenProfile();
    void OpenSeason() { OpenSeasonPass(*seasons_, *ui_).Forget(); }

    UiFacade* ui_ = nullptr;
    Player::PlayerFacade* player_ = nullptr;
    SeasonPass::SeasonPassFacade* seasons_ = nullptr;
    Engine::Subscriptions shown_;
    Engine::Handle<RewardsWindow> rewards_;  // null while none are shown

    Engine::Handle<Engine::Button> _playerButton;
    Engine::Handle<Engine::Button> _seasonPassButton;
    Engine::Handle<HudCurrencyDisplayController> _skillTokensDisplay;
    Engine::Handle<HudCurrencyDisplayController> _energyDisplay;

public:
    FIELDS_OF(HudWindow, MetaHudWindow, _playerButton, _seasonPassButton, _skillTokensDisplay, _energyDisplay)
};

}  // namespace Tarnwick::Pellaro::UI

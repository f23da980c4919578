/*
 * Decides which counters the top of the menu shows and when it lies above the rewards. Follow
 * reacts to focus; RiseAboveRewards sets rewards_, and SinkAfterRewards, run on each update,
 * clears it again.
 */
#include "screens/menu/hud/meta_hud_window.h"

#include "screens/menu/profile/player_window.h"

namespace Tarnwick::Pellaro::UI {

void MetaHudWindow::Follow(Halvene::UI::FocusableWindow& focused)
{
    auto* screen = dynamic_cast<MainScreenWindow*>(&focused);
    // Windows that are not main screens leave the counters as they are.
    if (!screen) return;
    auto type = screen->Type();
    _skillTokensDisplay->SetVisible(type == MainScreenType::Talents);
    _energyDisplay->SetVisible(type != MainScreenType::Talents && type != MainScreenType::Quests);
}

void MetaHudWindow::RiseAboveRewards(Halvene::UI::Window& showing)
{
    auto* rewards = dynamic_cast<RewardsWindow*>(&showing);
    if (!rewards) return;
    // RenderLayer and RenderOffset answer from rewards_, so it has to be set before the queue is
    // updated. Rewards at offset 4 put this window at 5.
    rewards_ = rewards;
    ParentHierarchy()->UpdateRenderQueue(*this);
}

// It sinks as soon as the rewards are invisible; their window still blocks touches a little longer.
void MetaHudWindow::SinkAfterRewards()
{
    if (!rewards_ || rewards_->IsShowing() || rewards_->IsVisible()) return;
    if (rewards_->IsHiding() && rewards_->GetObject().Get<Engine::CanvasGroup>().Alpha() > 0) return;
    rewards_ = nullptr;
    ParentHierarchy()->UpdateRenderQueue(*this);
}

void MetaHudWindow::OpenProfile()
{
    player_->FireHudAvatarClicked();
    ui_->ShowWindow<PlayerWindow>();
}

}  // namespace Tarnwick::Pellaro::UI

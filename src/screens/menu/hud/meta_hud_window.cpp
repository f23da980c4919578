#include "screens/menu/hud/meta_hud_window.h"

#include "screens/menu/profile/player_window.h"

namespace Tarnwick::Pellaro::UI {

void MetaHudWindow::Follow(Halvene::UI::FocusableWindow& focused)
{
    auto* screen = dynamic_cast<MainScreenWindow*>(&focused);
    if (!screen) return;
    auto type = screen->Type();
    _skillTokensDisplay->SetVisible(type == MainScreenType::Talents);
    _energyDisplay->SetVisible(type != MainScreenType::Talents && type != MainScreenType::Quests);
}

void MetaHudWindow::OpenProfile()
{
    player_->FireHudAvatarClicked();
    ui_->ShowWindow<PlayerWindow>();
}

}  // namespace Tarnwick::Pellaro::UI

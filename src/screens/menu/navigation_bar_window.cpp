/*
 * Keeps the tabs and the main screens in step, in both directions. A click goes through
 * HandleClick to ShowMenuWindow, which selects the tab and shows the screen; a screen opened in
 * another way is reported by the UI facade to Follow, which selects its tab. Both routes record
 * the screen in current_, and that blocks further tab changes while it is opening.
 */
#include "screens/menu/navigation_bar_window.h"

#include "presentation/ui/hierarchy/hierarchy.h"

#include <algorithm>

namespace Tarnwick::Pellaro::UI {

void NavigationBarWindow::Inject(UiFacade& ui, AudioFacade& audio, const Team::TeamFacade& team, const Talents::TalentsFacade& talents,
                                 const Shop::ShopFacade& shop, const DailyQuests::DailyQuestsFacade& quests)
{
    ui_ = &ui;
    audio_ = &audio;
    team_ = &team;
    talents_ = &talents;
    shop_ = &shop;
    quests_ = &quests;
}

void NavigationBarWindow::Initialize()
{
    for (auto* button : Buttons()) button->OnClick().Join({clicks_, [this, button] { HandleClick(*button); }});
    ui_->WindowWillShow().Subscribe({this, &NavigationBarWindow::Follow});
    // The first screen is opened from here, without the sound of a tab change.
    ShowMenuWindow(MainScreenType::MainMenu, false);
}

void NavigationBarWindow::HandleClick(const NavigationBarButton& button)
{
    // The lock is worked out again at the click, not taken from how the tab was last drawn.
    if (IsLocked(button.Screen())) ui_->ShowTooltipText(button.Tooltip());
    else ShowMenuWindow(button.Screen(), true);
}

void NavigationBarWindow::ShowMenuWindow(MainScreenType type, bool withAudio)
{
    // A screen that is opening or queued wins: a quick second tap on another tab is dropped, not
    // postponed.
    if (current_ && (current_->IsShowing() || current_->IsRegisteredInShowQueue())) return;
    auto* screen = FindScreen(type);
    if (!screen) return Halvene::Log::ErrorFormat("The menu has no screen of the type {0}.", Engine::TextOf(type));
    // Clearing all tabs first makes the chosen one play its clip again even if it was selected
    // already, since SetSelected ignores an unchanged value.
    for (auto* button : Buttons()) button->SetSelected(false);
    Select(type);
    current_ = *screen;
    if (withAudio) audio_->Play(_tabChangeAudio, &GetObject());
    screen->Show().Forget();
}

void NavigationBarWindow::Follow(Halvene::UI::Window& window)
{
    auto* screen = dynamic_cast<MainScreenWindow*>(&window);
    // Popups and other windows that aren't main screens leave the selection as it is.
    if (!screen) return;
    Select(screen->Type());
    current_ = *screen;
}

void NavigationBarWindow::Select(MainScreenType type)
{
    for (auto* button : Buttons()) button->SetSelected(button->Screen() == type);
}

void NavigationBarWindow::ShowLocks()
{
    for (auto* button : Buttons()) button->SetLocked(IsLocked(button->Screen()));
}

bool NavigationBarWindow::IsLocked(MainScreenType type) const
{
    // A tab without a screen in the hierarchy counts as locked, whatever the features say, so a
    // click gives a tooltip and not the error in ShowMenuWindow.
    if (!FindScreen(type)) return true;
    switch (type) {
    case MainScreenType::Team:
        return !team_->IsTeamManagementUnlocked().Value();
    case MainScreenType::Talents:
        return !talents_->AreTalentsUnlocked();
    case MainScreenType::Shop:
        return !shop_->IsShopUnlocked();
    case MainScreenType::Quests:
        return !quests_->AreQuestsUnlocked();
    default:
        return false;
    }
}

MainScreenType NavigationBarWindow::GetCurrentType() const
{
    auto buttons = Buttons();
    auto selected = std::ranges::find_if(buttons, &NavigationBarButton::IsSelected);
    // With no tab selected, the main menu is the answer.
    return selected == buttons.end() ? MainScreenType::MainMenu : (*selected)->Screen();
}

NavigationBarButton* NavigationBarWindow::GetNavigationButton(MainScreenType type) const
{
    auto buttons = Buttons();
    auto found = std::ranges::find(buttons, type, &NavigationBarButton::Screen);
    return found == buttons.end() ? nullptr : *found;
}

MainScreenWindow* NavigationBarWindow::FindScreen(MainScreenType type) const
{
    for (auto* window : ParentHierarchy()->GetWindows())
        if (auto* screen = dynamic_cast<MainScreenWindow*>(window); screen && screen->Type() == type) return screen;
    return nullptr;
}

}  // namespace Tarnwick::Pellaro::UI

/*
 * Declares the bar that switches between main screens and answers questions about its tabs. It
 * stores no list of tabs or screens, but looks them up in the hierarchy when needed; the selection
 * itself is kept in the buttons. Tab clicks stay joined from Initialize on, while the watch on the
 * team's unlocking lasts from OnWillShow to OnWillHide.
 */
#pragma once
#include "meta/characters/team/team_facade.h"
#include "meta/daily_quests/daily_quests_facade.h"
#include "meta/player/talents/talents_facade.h"
#include "meta/shop/shop_facade.h"
#include "screens/common/main_screen_window.h"
#include "screens/menu/navigation_bar_button.h"
#include "toolkit/audio/audio_facade.h"

namespace Tarnwick::Pellaro::UI {

// The tabs at the bottom of the menu. The selected tab follows the main screen, even if the back key has opened that.
class NavigationBarWindow final : public HudWindow {
public:
    void Inject(UiFacade& ui, AudioFacade& audio, const Team::TeamFacade& team, const Talents::TalentsFacade& talents,
                const Shop::ShopFacade& shop, const DailyQuests::DailyQuestsFacade& quests);

    void ShowMenuWindow(MainScreenType type, bool withAudio);  // ignored while another one is opening
    MainScreenType GetCurrentType() const;
    bool IsLocked(MainScreenType type) const;
    // Null if no tab has this type, so callers must check.
    NavigationBarButton* GetNavigationButton(MainScreenType type) const;

private:
    void Initialize() override;
    // Team management is the one unlock that is observed; ShowLocks then brings the locks of all
    // tabs up to date together.
    void OnWillShow() override { team_->IsTeamManagementUnlocked().Subscribe({shown_, this, &NavigationBarWindow::ShowLocks}, withCall); }
    void OnWillHide() override { shown_.End(); }

    // Includes inactive tabs. The pointers belong to the hierarchy and are meant for use at once,
    // not for keeping.
    std::vector<NavigationBarButton*> Buttons() const { return GetObject().FindAllBelow<NavigationBarButton>(Engine::Inactive::Include); }
    void HandleClick(const NavigationBarButton& button);
    void Follow(Halvene::UI::Window& window);
    void Select(MainScreenType type);
    void ShowLocks();
    MainScreenWindow* FindScreen(MainScreenType type) const;

    UiFacade* ui_ = nullptr;
    AudioFacade* audio_ = nullptr;
    const Team::TeamFacade* team_ = nullptr;
    const Talents::TalentsFacade* talents_ = nullptr;
    const Shop::ShopFacade* shop_ = nullptr;
    const DailyQuests::DailyQuestsFacade* quests_ = nullptr;
    // The main screen that was opened last, by a tab or otherwise; empty until the first one.
    Engine::Handle<MainScreenWindow> current_;
    Engine::Subscriptions clicks_, shown_;

    std::string _tabChangeAudio;

public:
    FIELDS_OF(HudWindow, NavigationBarWindow, _tabChangeAudio)
};

}  // namespace Tarnwick::Pellaro::UI

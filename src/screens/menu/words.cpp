/*
 * Adds the component types of the menu screens to the vocabulary that Known() returns. The types
 * are template arguments, so each name must be declared by an include above, and a wrong one fails
 * to build. A new component is not picked up by itself; it has to be named in one of the calls.
 */
#include "engine/templates/vocabulary.h"
#include "screens/menu/energy_refill_window.h"
#include "screens/menu/exit_popup_window.h"
#include "screens/menu/hud/meta_hud_window.h"
#include "screens/menu/indicators/indicator_quests_controller.h"
#include "screens/menu/indicators/indicator_talents_controller.h"
#include "screens/menu/indicators/shop_indicators.h"
#include "screens/menu/indicators/team_indicators.h"
#include "screens/menu/main_menu_window.h"
#include "screens/menu/navigation_bar_window.h"
#include "screens/menu/panels/main_menu_chest_controller.h"
#include "screens/menu/panels/menu_ads_ladder_button_controller.h"
#include "screens/menu/panels/menu_customize_hero_button_controller.h"
#include "screens/menu/panels/menu_season_pass_display_controller.h"
#include "screens/menu/player_avatar_controller.h"
#include "screens/menu/player_experience_slider.h"
#include "screens/menu/profile/player_avatars_window.h"
#include "screens/menu/profile/player_window.h"
#include "screens/menu/settings_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensMenuWords()
{
    // A reference, so that the additions reach the shared vocabulary and not a copy.
    auto& words = Engine::Vocabulary::Known();
    words.Add<MainMenuWindow, MenuArenaView, NavigationBarWindow, NavigationBarButton>();
    words.Add<MenuLeagueDisplayController, MenuLeaguePositionChangeView, MenuSeasonPassDisplayController>();
    words.Add<MainMenuChestController, MenuCustomizeHeroButtonController, MenuAdsLadderButtonController>();
    words.Add<MetaHudWindow, InventoryItemDisplayController, HudCurrencyDisplayController, EnergyHudDisplayController>();
    words.Add<IndicatorTeamController, IndicatorCharacterItemController, IndicatorTalentsController>();
    words.Add<IndicatorShopController, IndicatorDailyOffersController, IndicatorQuestsController>();
    words.Add<PlayerAvatarController, PlayerExperienceSlider>();
    // PlayerAvatarSelectController is known here through the header of its window.
    words.Add<PlayerWindow, PlayerAvatarsWindow, PlayerAvatarSelectController>();
    // ResolutionOption has no header of its own and comes with that of SettingsWindow.
    words.Add<SettingsWindow, ResolutionOption, EnergyRefillWindow, ExitPopupWindow>();
}

}  // namespace Tarnwick::Pellaro

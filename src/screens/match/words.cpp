/*
 * Makes the windows, views and controllers of the match screens known to the engine's shared
 * Vocabulary, all in one function. The types are passed as template arguments, so the headers here
 * must declare each of them.
 */
#include "engine/templates/vocabulary.h"
#include "screens/match/boosts/match_boosts_owned_display_controller.h"
#include "screens/match/boosts/match_boosts_window.h"
#include "screens/match/hud/match_hud_window.h"
#include "screens/match/hud/match_player_panel_controller.h"
#include "screens/match/hud/player_super_shot_view.h"
#include "screens/match/hud/team_adrenaline_view.h"
#include "screens/match/hud/team_health_controller.h"
#include "screens/match/ingame_out_of_view_markers_window.h"
#include "screens/match/interstitials/avatars_shuffle_view.h"
#include "screens/match/interstitials/health_left_view.h"
#include "screens/match/interstitials/match_interstitials_window.h"
#include "screens/match/interstitials/match_start_sounds.h"
#include "screens/match/joystick_window.h"
#include "screens/match/match_curtain_window.h"
#include "screens/match/match_hero_view.h"
#include "screens/match/match_mate_view.h"
#include "screens/match/match_screens.h"
#include "screens/match/pause/ingame_pause_window.h"
#include "screens/match/summary/extra_time_proposition_popup_window.h"
#include "screens/match/summary/match_summary_window.h"
#include "screens/match/super_shot_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

// A new type of these screens needs its header above and a place in one of the lists. Some types
// have no header of their own name here: MatchCountdownView and TeamHealthView, for instance,
// arrive through another one.
void AddScreensMatchWords()
{
    // Taken by reference, because the additions have to land in the shared vocabulary and not in a
    // copy.
    auto& words = Engine::Vocabulary::Known();
    words.Add<MatchScreensInstaller>();
    words.Add<MatchInterstitialsWindow, MatchGoalInterstitialView, MatchCountdownView, AvatarsShuffleView, MatchStartSounds, HealthLeftView,
              MatchHeroView, MatchMateView>();
    words.Add<MatchHudWindow, MatchPlayerPanelView, MatchPlayerPanelController, TeamHealthView, TeamHealthController>();
    words.Add<TeamAdrenalineView, PlayerSuperShotView, IngamePauseWindow>();
    words.Add<MatchBoostsWindow, MatchBoostController, MatchBoostsOwnedDisplayController>();
    words.Add<MatchSummaryWindow, ExtraTimePropositionPopupWindow>();
    words.Add<JoystickWindow, IngameOutOfViewMarkersWindow, SuperShotWindow, MatchCurtainWindow>();
}

}  // namespace Tarnwick::Pellaro

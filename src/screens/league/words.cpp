/*
 * Registers the league windows and the components of their rows in the engine's shared vocabulary.
 * The promotion line of the table has no entry here, since its template is a plain engine
 * transform.
 */
#include "engine/templates/vocabulary.h"
#include "screens/league/league_summary_window.h"
#include "screens/league/league_unlock_window.h"
#include "screens/league/league_window.h"
#include "screens/league/leagues_details_window.h"
#include "screens/league/old_league_promotion_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensLeagueWords()
{
    auto& words = Engine::Vocabulary::Known();
    words.Add<LeagueWindow, LeaguePlayerListElementView, LeagueRewardsListElementView>();
    words.Add<LeaguesDetailsWindow, LeagueDetailsController>();
    words.Add<LeagueSummaryWindow, LeagueUnlockWindow, OldLeaguePromotionWindow>();
}

}  // namespace Tarnwick::Pellaro

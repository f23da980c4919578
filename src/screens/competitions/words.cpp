/*
 * Adds the windows of the competitions, and the controllers and views used with them, to the same
 * vocabulary as the common screens, in a single call.
 */
#include "engine/templates/vocabulary.h"
#include "screens/competitions/bracket/tournament_tree_window.h"
#include "screens/competitions/league/league_summary_window.h"
#include "screens/competitions/league/league_unlock_window.h"
#include "screens/competitions/league/league_window.h"
#include "screens/competitions/league/leagues_details_window.h"
#include "screens/competitions/league/old_league_promotion_window.h"
#include "screens/competitions/quests/daily_quests_window.h"
#include "screens/competitions/tournament_unlock_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensCompetitionsWords()
{
    // Some types, such as DailyQuestController, have no include line of their own and arrive
    // through the headers above. Removing a window's header can therefore take away more than the
    // window.
    Engine::Vocabulary::Known()
        .Add<TournamentTreeWindow, TournamentCompetitorController, TournamentMatchController, TournamentConnectorView, TournamentRoundView,
             TournamentUnlockWindow, LeagueSummaryWindow, LeagueUnlockWindow, LeagueWindow, LeaguePlayerListElementView,
             LeagueRewardsListElementView, LeaguesDetailsWindow, LeagueDetailsController, OldLeaguePromotionWindow, DailyQuestsWindow,
             DailyQuestController, DailyQuestRewardView, EmptyQuestView>();
}

}  // namespace Tarnwick::Pellaro

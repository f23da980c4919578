#include "engine/templates/vocabulary.h"
#include "screens/competitions/bracket/tournament_tree_window.h"
#include "screens/competitions/league/league_summary_window.h"
#include "screens/competitions/league/league_unlock_window.h"
#include "screens/competitions/tournament_unlock_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensCompetitionsWords()
{
    Engine::Vocabulary::Known()
        .Add<TournamentTreeWindow, TournamentCompetitorController, TournamentMatchController, TournamentConnectorView, TournamentRoundView,
             TournamentUnlockWindow, LeagueSummaryWindow, LeagueUnlockWindow>();
}

}  // namespace Tarnwick::Pellaro

/*
 * Adds the component types of the tournament screens to the shared vocabulary that Known returns;
 * a type left out of these lists is not registered here.
 */
#include "engine/templates/vocabulary.h"
#include "screens/tournament/bracket/tournament_tree_window.h"
#include "screens/tournament/tournament_unlock_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensTournamentWords()
{
    auto& words = Engine::Vocabulary::Known();
    words.Add<TournamentTreeWindow, TournamentRoundView, TournamentConnectorView>();
    words.Add<TournamentMatchController, TournamentCompetitorController>();
    words.Add<TournamentUnlockWindow, TournamentBoostView>();
}

}  // namespace Tarnwick::Pellaro

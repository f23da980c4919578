#include "engine/templates/vocabulary.h"
#include "screens/competitions/bracket/tournament_tree_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensCompetitionsWords()
{
    Engine::Vocabulary::Known()
        .Add<TournamentTreeWindow, TournamentCompetitorController, TournamentMatchController, TournamentConnectorView,
             TournamentRoundView>();
}

}  // namespace Tarnwick::Pellaro

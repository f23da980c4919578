/*
 * Registers the team screen's window, its controllers and the view of a single stat with the
 * engine's shared vocabulary.
 */
#include "engine/templates/vocabulary.h"
#include "screens/team/team_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensTeamWords()
{
    auto& words = Engine::Vocabulary::Known();
    words.Add<TeamWindow, TeamSlotController, TeamInventoryController>();
    words.Add<TeamStatsController, TeamStatView, TeamWindowPowerController>();
}

}  // namespace Tarnwick::Pellaro

#include "engine/templates/vocabulary.h"
#include "screens/team_talents/team_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensTeamTalentsWords()
{
    auto& words = Engine::Vocabulary::Known();
    words.Add<TeamWindow, TeamSlotController, TeamInventoryController>();
    words.Add<TeamStatsController, TeamStatView, TeamWindowPowerController>();
}

}  // namespace Tarnwick::Pellaro

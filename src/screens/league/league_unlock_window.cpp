/*
 * Shows the entered league as soon as the parameters arrive, so Inject must have run before.
 */
#include "screens/league/league_unlock_window.h"

#include "screens/league/league_title.h"

namespace Tarnwick::Pellaro::UI {

void LeagueUnlockWindow::SetParameters(const LeagueUnlockWindowParameters& parameters)
{
    ShowLeague(*leagues_, parameters.LeagueId, *_leagueIconImage, *_leagueNameText);
}

}  // namespace Tarnwick::Pellaro::UI

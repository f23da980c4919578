/*
 * Shows the team's power as a number and as a row of stars filled by halves.
 */
#include "screens/team/team_power_controller.h"

#include <algorithm>

namespace Tarnwick::Pellaro::UI {

float FillOfStar(int star, int teamPowerLevel)
{
    int halves = teamPowerLevel == 1 ? 1 : std::max(teamPowerLevel, 2);
    // At level 5, stars 0 and 1 are full, star 2 gets 5 - 4 = 1 half and so 0.5, and star 3 is
    // clamped to 0.
    return static_cast<float>(std::clamp(halves - 2 * star, 0, 2)) / 2;
}

void TeamWindowPowerController::SetupTeamPower(int teamPower)
{
    _powerValueText->SetTextDirectly(std::to_string(teamPower));
    int level = team_->GetTeamPowerLevel(teamPower);
    for (int star = 0; star < std::ssize(_stars); ++star) _stars[star]->SetFillAmount(FillOfStar(star, level));
}

}  // namespace Tarnwick::Pellaro::UI

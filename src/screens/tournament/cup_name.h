#pragma once
#include "data/records/tournament/tournament_balancing.h"
#include "framework/core/core.h"
#include "framework/neighbours/localization.h"

namespace Tarnwick::Pellaro::UI {

// "Docks", in the player's language. In the tables it is followed by what all cups are called.
inline std::string CupName(const BackendModel::Tournament::TournamentBalancingData& cup)
{
    return Halvene::Core::Localization()->GetString(cup.TournamentName.substr(0, cup.TournamentName.find(' ')));
}

}  // namespace Tarnwick::Pellaro::UI

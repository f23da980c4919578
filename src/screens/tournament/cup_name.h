#pragma once
#include "data/records/tournament/tournament_balancing.h"
#include "framework/core/core.h"
#include "framework/neighbours/localization.h"

namespace Tarnwick::Pellaro::UI {

// "Docks" of the Docks Tournament and "Secrets" of the Tournament of Secrets, in the player's language.
inline std::string CupName(const BackendModel::Tournament::TournamentBalancingData& cup)
{
    auto& name = cup.TournamentName;
    bool comesLast = name.starts_with("Tournament");
    return Halvene::Core::Localization()->GetString(comesLast ? name.substr(name.rfind(' ') + 1) : name.substr(0, name.find(' ')));
}

}  // namespace Tarnwick::Pellaro::UI

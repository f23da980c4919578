/*
 * Works out a team's damage from its initial data and its damage boost.
 */
#include "match/teams/ingame_team_facade.h"

#include <cmath>

namespace Tarnwick::Pellaro::Ingame {

int IngameTeamFacade::GetTeamDamage() const
{
    // No initial data means 0 damage, with or without a boost.
    int damage = initData_.Value() ? initData_.Value()->Damage : 0;
    auto* bonus = boosts_.FindBoost(TeamId(), BoostType::DamageBonusTierOne);
    // Damage 10 with a bonus of 0.25 gives 10 + 2 = 12: by default, nearbyint rounds 2.5 to the
    // even number.
    return bonus ? damage + static_cast<int>(std::nearbyint(static_cast<float>(damage) * bonus->ValueOne)) : damage;
}

}  // namespace Tarnwick::Pellaro::Ingame

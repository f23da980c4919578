/*
 * Checks the rows of the AI tables for enum values of None. Each provider walks through its own
 * rows and hands every condition to TableCheck with a message.
 */
#include "match_ai/balancing/ai_balancing_tables.h"

#include "meta/game/balancing/table_check.h"

namespace Tarnwick::Pellaro::Ingame {

// The Id matters beyond this table: a set-up replaces a base force by matching it.
void AiConfigBalancingProvider::Check(TableCheck& check) const
{
    for (auto& force : *this) {
        check.Expect(force.Id != BoidForceCase::None, "Data has BoidForceCase set to None");
        check.Expect(force.CurveType != SteeringForceCurveType::None, "Data has CurveType set to None");
    }
}

// Passes the set-up's name along, since a message about a nested force wouldn't show which row it
// is in. A set-up without forces has nothing to check.
void AiSetupBalancingProvider::Check(TableCheck& check) const
{
    for (auto& setup : *this)
        for (auto& force : setup.Forces) {
            check.Expect(force.CurveType != SteeringForceCurveType::None, setup.Name, "Force is None");
            check.Expect(force.Id != BoidForceCase::None, setup.Name, "Id is None");
        }
}

void AiExtraChangingBalancingProvider::Check(TableCheck& check) const
{
    for (auto& row : *this) check.Expect(row.ResultType != BackendModel::MatchResult::None, "Data has ResultType set to None");
}

}  // namespace Tarnwick::Pellaro::Ingame

/*
 * Compares whole records: a difference in either field yields a full copy of the current one.
 */
#include "data/records/tournament/tournament_user_data.h"

namespace Tarnwick::BackendModel::Tournament {

std::optional<TournamentUserData> TournamentUserData::CreateDiff(const TournamentUserData& previous) const
{
    if (*this == previous) return std::nullopt;
    return *this;
}

}  // namespace Tarnwick::BackendModel::Tournament

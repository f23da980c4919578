// The tournament that the player is in.
#pragma once
#include "engine/description/fields.h"

#include <optional>
#include <string>

namespace Tarnwick::BackendModel::Tournament {

struct TournamentUserData {
    // Counts from zero, so a record that was never filled equals a default one and gives no diff
    // against it.
    int PlayedTournamentsCount = 0;
    std::optional<std::string> CurrentTournamentId;

    std::optional<TournamentUserData> CreateDiff(const TournamentUserData& previous) const;
    // A new field joins this comparison, and so CreateDiff, by itself; FIELDS has to be extended
    // by hand.
    bool operator==(const TournamentUserData&) const = default;
    FIELDS(TournamentUserData, PlayedTournamentsCount, CurrentTournamentId)
};

}  // namespace Tarnwick::BackendModel::Tournament

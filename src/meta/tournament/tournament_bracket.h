// Draws a bracket and plays its rounds. Matches without the player are decided at random.
#pragma once
#include "meta/tournament/tournament_data.h"

namespace Tarnwick::Pellaro::Tournament {

std::vector<TournamentRoundData> MakeRounds(const std::vector<Competitor>& competitors);  // whose count is a power of two
void FinishCurrentRound(TournamentData& tournament, bool doesPlayerWin);                  // and advances to the next one, which must exist

}  // namespace Tarnwick::Pellaro::Tournament

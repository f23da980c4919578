// How a bracket is made and played. Whoever the player does not meet wins by chance.
#pragma once
#include "meta/tournament/tournament_data.h"

namespace Tarnwick::Pellaro::Tournament {

std::vector<TournamentRoundData> MakeRounds(const std::vector<Competitor>& competitors);  // whose count is a power of two
void FinishCurrentRound(TournamentData& tournament, bool doesPlayerWin);                  // and goes on to the next, which there must be

}  // namespace Tarnwick::Pellaro::Tournament

// A cup as a bracket: everybody plays once in each round, and who wins comes into the next one.
#pragma once
#include "meta/player/profile/player_data.h"

#include <algorithm>
#include <memory>
#include <vector>

namespace Tarnwick::Pellaro::Tournament {

struct CompetitorData {
    Player::PlayerData PlayerData;
    bool IsPlayer = false;  // the one who plays here

    const std::string& Nick() const { return PlayerData.Nick(); }
    int AvatarIndex() const { return PlayerData.IconIndex(); }
};
using Competitor = std::shared_ptr<const CompetitorData>;  // the same one in all of his matches

struct TournamentMatchData {
    Competitor TeamOne, TeamTwo;  // none until the round before has decided it
    Competitor Winner;            // none until the match is decided

    bool HasPlayer() const { return (TeamOne && TeamOne->IsPlayer) || (TeamTwo && TeamTwo->IsPlayer); }
};

struct TournamentRoundData {
    int RoundIndex = 0;
    std::vector<TournamentMatchData> Matches;  // the winners of the first two meet in the first match of the next round, and so on
};

struct TournamentData {
    std::string Id;
    std::vector<TournamentRoundData> Rounds;
    int CurrentRoundIndex = 0;
    bool IsFaked = false;  // the player's first match, which only looks like a cup

    const TournamentRoundData& CurrentRound() const { return Rounds.at(std::min<std::size_t>(CurrentRoundIndex, Rounds.size() - 1)); }
    bool IsCurrentRoundFinal() const { return CurrentRoundIndex >= static_cast<int>(Rounds.size()) - 1; }
};

}  // namespace Tarnwick::Pellaro::Tournament

// A cup as a bracket: everybody plays once per round, and the winners reach the next round.
#pragma once
#include "meta/player/profile/player_data.h"

#include <algorithm>
#include <memory>
#include <vector>

namespace Tarnwick::Pellaro::Tournament {

struct CompetitorData {
    Player::PlayerData PlayerData;
    bool IsPlayer = false;  // otherwise a made-up opponent

    const std::string& Nick() const { return PlayerData.Nick(); }
    int AvatarIndex() const { return PlayerData.IconIndex(); }
};
using Competitor = std::shared_ptr<const CompetitorData>;  // shared by all matches that they play

struct TournamentMatchData {
    Competitor TeamOne, TeamTwo;  // null until the previous round is decided
    Competitor Winner;            // null until the match is decided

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

// Made-up players, for matches against the computer.
#pragma once
#include "meta/player/profile/player_data.h"
#include "toolkit/math/ranges.h"

#include <map>
#include <set>

namespace Tarnwick::Pellaro::Player {

struct PlayerMockProperties {
    bool UseGenericIcon = false;  // the first face, which many never change
    std::string Suffix;           // appended to the name
    IntRange LevelsRange{5, 5};   // the maximum is exclusive, unless both are equal
    FIELDS(PlayerMockProperties, UseGenericIcon, Suffix, LevelsRange)

    static PlayerMockProperties Any(IntRange levels = {5, 5});  // like real players: some with the first face or a number in their name
};

struct PlayerMockSettings {
    std::map<std::string, std::vector<std::string>> Names;  // by country key

    PlayerData CreateMock(const PlayerMockProperties& properties, int facesCount) const;
    FIELDS(PlayerMockSettings, Names)
};

// For players without a name of their own: "Guest_48213". Numbers are reused only when all have been used.
std::string GenerateNick(std::string_view mainPart = "Guest", std::set<int>* usedNumbers = nullptr);

}  // namespace Tarnwick::Pellaro::Player

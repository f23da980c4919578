// Invented players, for those who play against the computer.
#pragma once
#include "meta/player/profile/player_data.h"
#include "toolkit/math/ranges.h"

#include <map>
#include <set>

namespace Tarnwick::Pellaro::Player {

struct PlayerMockProperties {
    bool UseGenericIcon = false;  // the first face, which many never change
    std::string Suffix;           // behind the name
    IntRange LevelsRange{5, 5};   // never the maximum, unless both are equal
    FIELDS(PlayerMockProperties, UseGenericIcon, Suffix, LevelsRange)

    static PlayerMockProperties Any(IntRange levels = {5, 5});  // as people are: some without a face, some with a number
};

struct PlayerMockSettings {
    std::map<std::string, std::vector<std::string>> Names;  // by the keys of their countries

    PlayerData CreateMock(const PlayerMockProperties& properties, int facesCount) const;
    FIELDS(PlayerMockSettings, Names)
};

// For whoever has no name of his own: "Guest_48213". Used numbers come again only when there are no others.
std::string GenerateNick(std::string_view mainPart = "Guest", std::set<int>* usedNumbers = nullptr);

}  // namespace Tarnwick::Pellaro::Player

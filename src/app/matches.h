// The computer plays against itself, as fast as it can: a line for each match, and one for all.
#pragma once
#include <array>
#include <optional>
#include <string>

namespace App {

struct MatchSeries {
    int count = 0;
    int seed = 1;                                                 // the same one, the same matches
    std::array<std::string, 2> difficulties{"Dif_11", "Dif_11"};  // how well each team plays
    std::optional<int> cup;                                       // which a scripted player tries instead; the first is 0
    bool isSteady = true;                                         // the player; else a beginner
};

void PlayMatches(const MatchSeries& series);

}  // namespace App

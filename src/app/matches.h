// The computer plays against itself, as fast as it can: a line for each match, and one for all.
#pragma once
#include <array>
#include <string>

namespace App {

struct MatchSeries {
    int count = 0;
    int seed = 1;                                                 // the same one, the same matches
    std::array<std::string, 2> difficulties{"Dif_11", "Dif_11"};  // how well each team plays
    int cups = 0;                                                 // that as many scripted players are to win instead
    bool isSteady = true;                                         // these players; else beginners
};

void PlayMatches(const MatchSeries& series);

}  // namespace App

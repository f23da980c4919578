// What the command line asks for.
#pragma once
#include "debug/players/pitch_finger.h"
#include "engine/values/vector.h"

#include <array>
#include <optional>
#include <span>
#include <string>

namespace App {

struct Options {
    bool headless = false;
    double seconds = 0;  // of a headless run
    int matches = 0;     // of the computer against itself, headless; with `cups`, the number of players who climb them
    std::array<std::string, 2> difficulties{"Dif_11", "Dif_11"};        // how well each team plays
    int cups = 0;                                                       // that scripted players are to win, headless
    double careerDays = 0;                                              // for which one of them plays the whole game
    Tarnwick::Pellaro::FingerSkill player = Tarnwick::Pellaro::steady;  // how well they play
    int seed = 1;                                                       // the same seed gives the same course of all these
    std::string flow;                                                   // a list of tasks that plays the game, headless
    bool match = false;                                                 // the game begins with a match
    std::string show = "Sampler";                                       // a scene or template
    bool isViewer = false;                                              // only `show` runs, not the game
    std::string screenshot;                                             // a file to write instead of opening a window
    double after = 0.5;                                                 // seconds before the screenshot
    Engine::Vector2 size{621, 1242};
};

inline constexpr auto usage = R"(./play                          the game
    --size 621x1242             of its window
    --match                     begins with a match
    --show Widgets/Button       a scene or template from assets/ instead of the game
    --screenshot out.png        a picture of it instead of a window
    --after 1.5                 taken after so many seconds instead of half a second
./play --headless --seconds 10  runs without pictures and fails when an error was logged
    --matches 100               the computer plays against itself instead, as fast as it can
    --seed 1                    another one gives other matches
    --teams Dif_15,Dif_10       how well both teams play; from Dif_0 to Dif_22
    --cups 9                    so many scripted players climb that many cups instead
    --player beginner           or steady
    --career 3                  he plays the whole game for so many days, from its first start on; --cups limits how long at a time
    --flow FirstGoal            the tasks in assets/Flows/FirstGoal.yaml play a new player's game; with --match, a match
)";

std::optional<Options> ReadOptions(std::span<char* const> words);  // empty if they are not understood

}  // namespace App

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

inline constexpr auto usage = R"(./play                          starts the game
    --size 621x1242             size of its window
    --match                     starts with a match
    --show Widgets/Button       shows a template from assets/ or a scene from assets/Scenes/ instead of the game
    --screenshot out.png        saves a picture of it instead of opening a window
    --after 1.5                 seconds until the picture is taken (default: 0.5)
./play --headless --seconds 10  plays for 10 seconds without a window; fails if an error is logged
    --matches 100               instead, the computer plays 100 matches against itself as fast as it can
    --seed 1                    a different seed gives different matches
    --teams Dif_15,Dif_10       how well each of the two teams plays, from Dif_0 to Dif_22
    --cups 9                    with --matches 100, 100 scripted players play through 9 cups each instead
    --player beginner           how well scripted players play: beginner or steady
    --career 3                  a scripted player plays the whole game for 3 days; --cups limits the cups per session
    --flow FirstGoal            runs the tasks in assets/Flows/FirstGoal.yaml from the first lesson on; with --match, from a match on
)";

std::optional<Options> ReadOptions(std::span<char* const> words);  // empty if they are not understood

}  // namespace App

// What the command line asks for.
#pragma once
#include "engine/values/vector.h"

#include <optional>
#include <span>
#include <string>

namespace App {

struct Options {
    bool headless = false;
    double seconds = 0;            // of a headless run
    int matches = 0;               // of the computer against itself, headless
    int seed = 1;                  // of these
    std::string show = "Sampler";  // a scene or template
    bool isViewer = false;         // it is all that runs
    std::string screenshot;        // a file to write instead of opening a window
    double after = 0;              // seconds before the screenshot
    Engine::Vector2 size{621, 1242};
};

inline constexpr auto usage = R"(./play                          the game
    --size 621x1242             of its window
    --show Widgets/Button       a scene or template from assets/ instead of the game
    --screenshot out.png        a picture of it instead of a window
    --after 1.5                 taken after so many seconds
./play --headless --seconds 10  runs without pictures and fails when an error was logged
    --matches 100               the computer plays against itself instead, as fast as it can
    --seed 1                    another one gives other matches
)";

std::optional<Options> ReadOptions(std::span<char* const> words);  // none when they are not understood

}  // namespace App

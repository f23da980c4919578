// Shows scenes and templates from assets/, so that they can be looked at and used. Beside them stands what is always there in the game, and
// what a new player owns.
#pragma once
#include "app/game.h"

#include <string>

namespace App {

class Viewer {
public:
    explicit Viewer(std::function<void()> step);  // which lets the world go on by a frame
    Viewer(const Viewer&) = delete;
    ~Viewer();

    // A window opens as in the game; what else has a rectangle stands on a canvas, and all the rest in the sun before a camera, with what
    // developers draw over it. Raises an error when there is no such thing.
    void Show(const std::string& name);

private:
    void Load(const std::string& scene);

    std::function<void()> step_;
    Game game_{false};
};

}  // namespace App

// Shows scenes and templates from assets/, so that you can look at them and use them. The scenes Base and Meta are loaded as well, as for a
// new player.
#pragma once
#include "app/game.h"

#include <string>

namespace App {

class Viewer {
public:
    explicit Viewer(std::function<void()> step);  // `step` runs the world for one frame
    Viewer(const Viewer&) = delete;
    ~Viewer();

    // Opens a window as in the game. Any other template with a rectangle is shown on a canvas, and everything else in sunlight before a
    // camera, with the debug views on top. Throws if there is no such scene or template.
    void Show(const std::string& name);

private:
    void Load(const std::string& scene);

    std::function<void()> step_;
    Game game_{false};
};

}  // namespace App

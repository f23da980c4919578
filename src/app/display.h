// The window in which the game runs, with everything that draws into it.
#pragma once
#include "engine/graphics/immediate_gui.h"
#include "engine/graphics/renderer.h"
#include "engine/window/window.h"

#include <optional>

namespace App {

class Display {
public:
    // Shows the running world, which must outlive it.
    Display(Engine::Vector2 size, Engine::Window::Kind kind);
    Display(const Display&) = delete;
    ~Display();

    void Run();              // until the player quits
    Engine::Picture Draw();  // what the window shows now

private:
    void DrawAll();

    Engine::Window window_;
    Engine::Renderer renderer_;
    std::optional<Engine::ImmediateGui> gui_;  // created when developers first need it
};

}  // namespace App

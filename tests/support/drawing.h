// A world with a drawing context that needs no display. All tests of a program share the window, so the driver is loaded only once.
#pragma once
#include "engine/window/screen.h"
#include "engine/window/window.h"
#include "tests/support/world.h"

struct DrawingTest : WorldTest {
    DrawingTest()
    {
        Window().ReadEvents();
        world.screen.hasWindow = true;
        world.screen.Resize({64, 64});
    }
    static Engine::Window& Window()
    {
        static auto* window = new Engine::Window("test", {64, 64}, Engine::Window::Kind::Offscreen);
        return *window;
    }
};

// The desktop window with its drawing context. It reports all events to Input, Screen and Application.
#pragma once
#include "engine/text/font.h"
#include "engine/values/vector.h"

#include <memory>
#include <stdexcept>
#include <string>

namespace Engine {

class WindowError : public std::runtime_error {
    using std::runtime_error::runtime_error;
};

class Window {
public:
    enum class Kind {
        Visible,   // smaller than requested if the display has too little room
        Offscreen  // needs no display; for tests and screenshots
    };
    // Throws a WindowError if there is no display or no OpenGL 3.3.
    Window(const std::string& title, Vector2 pixels, Kind kind = Kind::Visible);
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;
    ~Window();

    void SetIcon(GlyphPicture icon);
    void ReadEvents();  // waits while the program is paused
    void Present();     // shows what was drawn

private:
    struct System;  // SDL's side
    std::unique_ptr<System> system_;
};

}  // namespace Engine

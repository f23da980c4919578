// The surface that the game is drawn on. The window keeps its size up to date; without a window, it has the size of the reference canvas.
#pragma once
#include "engine/values/rect.h"

namespace Engine {

inline constexpr Vector2 referenceCanvas{1242, 2484};

class Screen {
public:
    static Screen& Current();

    Vector2 Size() const { return size_; }              // pixels
    const Rect& SafeArea() const { return safeArea_; }  // pixels that no notch or rounded corner covers
    void Resize(Vector2 size) { Resize(size, {0, 0, size.x, size.y}); }
    void Resize(Vector2 size, Rect safeArea)
    {
        size_ = size;
        safeArea_ = safeArea;
    }

    bool hasWindow = false;      // without one, nobody would see what is drawn
    int targetFrameRate = 60;    // 0: unlimited
    bool isSynchronized = true;  // with the display's refresh rate
    // The resolution at which scenes are drawn, relative to that of the screen, in width and height.
    float DrawnPixels() const { return quality * share; }
    float quality = 1;  // what the device can handle
    float share = 1;    // how much of it the player wants

private:
    Vector2 size_ = referenceCanvas;
    Rect safeArea_{0, 0, referenceCanvas.x, referenceCanvas.y};
};

}  // namespace Engine

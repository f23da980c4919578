// The surface that the game is drawn on. The window keeps its size current; without a window it is the reference canvas.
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

    bool hasWindow = false;      // without one nobody sees what would be drawn
    int targetFrameRate = 60;    // 0: as fast as it goes
    bool isSynchronized = true;  // with the display's own rate
    // How many pixels scenes are drawn with for each one that is seen, in width and height.
    float DrawnPixels() const { return quality * share; }
    float quality = 1;  // that the device is good for
    float share = 1;    // of it that the player wants

private:
    Vector2 size_ = referenceCanvas;
    Rect safeArea_{0, 0, referenceCanvas.x, referenceCanvas.y};
};

}  // namespace Engine

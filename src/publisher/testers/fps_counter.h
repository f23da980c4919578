#pragma once
#include "publisher/testers/gui_overlay.h"

namespace Dravendt::Vantaplay {

// Frames per second, smoothed, in the bottom right corner.
class FPSCounter {
public:
    void Measure(float unscaledSeconds, float seconds);  // of one frame
    int Shown() const { return fps_; }

private:
    void Draw();

    float averageFps_ = 1, timeSinceUpdate_ = 0;
    int fps_ = 0;
    GuiOverlay overlay_{{this, &FPSCounter::Draw}};
};

}  // namespace Dravendt::Vantaplay

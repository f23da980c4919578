#pragma once
#include "engine/window/input.h"

namespace Dravendt::Vantaplay {

enum class ScreenCorner : std::int32_t { TopLeft, BottomLeft, TopRight, BottomRight, None };

// A drag through certain corners of the screen, in order. Corners that it touched before these do not matter.
class CornerGesture {
public:
    explicit CornerGesture(std::string_view sequence);  // "TL;BR;TR"; U and D can replace T and B. An empty one is never completed.

    bool Follow(const Engine::Pointer& pointer, Engine::Vector2 screen);  // call once a frame; true when completed

private:
    std::vector<ScreenCorner> sequence_, input_;
    ScreenCorner lastCorner_ = ScreenCorner::None;
};

}  // namespace Dravendt::Vantaplay

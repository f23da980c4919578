#pragma once
#include "engine/window/input.h"

namespace Dravendt::Vantaplay {

enum class ScreenCorner : std::int32_t { TopLeft, BottomLeft, TopRight, BottomRight, None };

// A drag through corners of the screen, in a certain order. Whatever came before these corners does not matter.
class CornerGesture {
public:
    explicit CornerGesture(std::string_view sequence);  // "TL;BR;TR", or with U and D for up and down. An empty one never happens.

    bool Follow(const Engine::Pointer& pointer, Engine::Vector2 screen);  // once a frame; whether it is complete now

private:
    std::vector<ScreenCorner> sequence_, input_;
    ScreenCorner lastCorner_ = ScreenCorner::None;
};

}  // namespace Dravendt::Vantaplay

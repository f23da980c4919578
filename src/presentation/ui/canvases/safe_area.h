// How a canvas fits the screen, and which part of it windows may use.
#pragma once
#include "presentation/ui/ui_config.h"

namespace Halvene::UI {

struct SafeArea {
    Engine::Vector2 referenceResolution;  // of the whole canvas
    float match;                          // as in the canvas scaler
    Engine::Vector2 horizontal{0};        // margins that stay free at the left and the right, in canvas units
    Engine::Vector2 vertical{0};          // at the top and the bottom
    bool isShrank = false;
};

SafeArea CalculateSafeArea(const CanvasConfiguration& canvas, const UIConfigNode& config);

}  // namespace Halvene::UI

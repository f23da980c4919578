// How a canvas fits the screen, and where its windows may stand.
#pragma once
#include "presentation/ui/ui_config.h"

namespace Halvene::UI {

struct SafeArea {
    Engine::Vector2 referenceResolution;  // of the whole canvas
    float match;                          // as in the canvas scaler
    Engine::Vector2 horizontal{0};        // what stays free at the left and at the right, in units of the canvas
    Engine::Vector2 vertical{0};          // at the top and at the bottom
    bool isShrank = false;
};

SafeArea CalculateSafeArea(const CanvasConfiguration& canvas, const UIConfigNode& config);

}  // namespace Halvene::UI

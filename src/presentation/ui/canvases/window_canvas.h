// Creates the canvases for windows, and the camera that can draw them.
#pragma once
#include "presentation/ui/ui_config.h"

namespace Halvene::UI {

struct WindowCanvas {
    Engine::Canvas* canvas = nullptr;
    Engine::Object* windowRoot = nullptr;  // the windows are its children
    bool isShrank = false;                 // it has margins that stay free
};

WindowCanvas CreateCanvasFromConfig(Engine::Object& root, Engine::Camera* camera, const CanvasConfiguration& settings,
                                    const UIConfigNode& config);
Engine::Camera& CreateUiCamera(Engine::Object& root, const UIConfigNode& config);

}  // namespace Halvene::UI

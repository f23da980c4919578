#include "presentation/ui/canvases/window_canvas.h"

#include "engine/canvas/canvas_group.h"
#include "presentation/ui/canvases/safe_area.h"

namespace Halvene::UI {

WindowCanvas CreateCanvasFromConfig(Engine::Object& root, Engine::Camera* camera, const CanvasConfiguration& settings,
                                    const UIConfigNode& config)
{
    auto area = CalculateSafeArea(settings, config);
    auto& object = root.AddInactiveChild("Canvas " + settings.name);
    object.SetLayer(config.uiLayer);
    auto& canvas = object.Add<Engine::Canvas>();
    canvas.SetRenderMode(settings.renderMode);
    if (camera) canvas.SetCamera(*camera, static_cast<float>(settings.planeDistance));
    auto& scaler = object.Add<Engine::CanvasScaler>();
    scaler.referenceResolution = area.referenceResolution;
    scaler.screenMatch = settings.screenMatchMode;
    scaler.match = area.match;
    scaler.pixelsPerUnit = settings.referencePixelsPerUnit;
    if (!settings.graphicRaycaster) object.Add<Engine::CanvasGroup>().SetBlocksTouches(false);

    auto& windowRoot = object.AddChild("SafeArea");
    windowRoot.SetLayer(config.uiLayer);
    Engine::RectTransform::Of(windowRoot).Fill({area.horizontal[0], area.vertical[1]}, {area.horizontal[1], area.vertical[0]});
    object.SetActive(true);
    return {&canvas, &windowRoot, area.isShrank};
}

Engine::Camera& CreateUiCamera(Engine::Object& root, const UIConfigNode& config)
{
    auto& object = root.AddChild("Camera");
    object.SetLayer(config.uiLayer);
    auto& camera = object.Add<Engine::Camera>();
    camera.projection = Engine::Projection::Orthographic;
    camera.near = -10;
    camera.far = 10;
    camera.depth = config.cameraDepth;
    camera.layers = 1u << config.uiLayer;
    return camera;
}

}  // namespace Halvene::UI

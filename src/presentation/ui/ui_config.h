// The configuration node "UI": the canvases, how they fit the screen, and which windows are created at startup.
#pragma once
#include "engine/canvas/canvas.h"
#include "framework/configuration/config_node.h"

namespace Halvene::UI {

enum class StateEvent { StateChange, SceneLoad, StateLoad };
ENUMERATORS(StateEvent, StateChange, SceneLoad, StateLoad)

// What keeps windows away from notches: extra length on screens that are more elongated than the canvas; the device's safe area in pixels;
// nothing; or that area in canvas units.
enum class SafeAreaMode { CanvasConfiguration, ScreenSafeArea, Disabled, Hybrid };
ENUMERATORS(SafeAreaMode, CanvasConfiguration, ScreenSafeArea, Disabled, Hybrid)

struct CanvasConfiguration {
    std::string name;
    float referenceResolutionWidth = 1920;
    float referenceResolutionHeight = 1080;
    Engine::RenderMode renderMode = Engine::RenderMode::Camera;
    Engine::ScreenMatch screenMatchMode = Engine::ScreenMatch::WidthOrHeight;
    float matchWidthOrHeight = 1;
    float referencePixelsPerUnit = 100;
    bool graphicRaycaster = true;  // its windows take touches
    int planeDistance = 0;
    FIELDS(CanvasConfiguration, name, referenceResolutionWidth, referenceResolutionHeight, renderMode, screenMatchMode, matchWidthOrHeight,
           referencePixelsPerUnit, graphicRaycaster, planeDistance)
};

struct PredefinedWindowConfiguration {
    std::string windowTemplatePath;
    FIELDS(PredefinedWindowConfiguration, windowTemplatePath)
};

struct PredefinedWindowsConfiguration {
    std::vector<std::string> preloadedWindowsTemplatesPaths = {"UI/PredefinedWindows/ActivityWindow", "UI/PredefinedWindows/LoadingWindow",
                                                               "UI/PredefinedWindows/MessageDialog"};
    // Used in version 1 only: UpgradeVersion moves them to the list above.
    PredefinedWindowConfiguration loadingWindow, activityWindow;
    std::string messageDialogTemplatePath;
    FIELDS(PredefinedWindowsConfiguration, preloadedWindowsTemplatesPaths, loadingWindow, activityWindow, messageDialogTemplatePath)
};

struct UIConfigNode final : Config::ConfigNode, Config::IVersionedConfigNode {
    static constexpr std::string_view ConfigKey = "UI";
    std::string_view Key() const override { return ConfigKey; }
    bool Validate() override;
    bool UpgradeVersion() override;
    const CanvasConfiguration& FindCanvas(const std::string& canvas) const;  // or else the main one

    std::vector<CanvasConfiguration> alternativeCanvases;
    int version = 1;
    int cameraDepth = 10;
    PredefinedWindowsConfiguration predefinedWindowsConfiguration;
    bool disableInactiveCanvas = false;
    bool enableBack = true;                  // the back key
    bool enableBackWithSystemButton = true;  // the back button of phones
    Engine::Vector3 instantiateAtPosition{0};
    StateEvent lookForNewWindowsEvent = StateEvent::StateChange;
    CanvasConfiguration mainCanvas{"main"};
    int orderInLayerRelativeDistance = 10;
    bool resetWindowPositionAtInit = true;
    SafeAreaMode safeAreaMode = SafeAreaMode::CanvasConfiguration;
    int maximumCanvasSafeAreaOffset = 0;  // 0: no limit
    float safeAreaProportions = 0.5f;     // the share of the extra length at the top, or at the left
    bool matchShorterDimensionForSafeArea = false;
    float safeAreaTriggerThreshold = 0.001f;
    int standaloneBackKeyCode = 27;
    int uiLayer = 5;
    bool useCanvasHierarchy = false;
    FIELDS(UIConfigNode, alternativeCanvases, version, cameraDepth, predefinedWindowsConfiguration, disableInactiveCanvas, enableBack,
           enableBackWithSystemButton, instantiateAtPosition, lookForNewWindowsEvent, mainCanvas, orderInLayerRelativeDistance,
           resetWindowPositionAtInit, safeAreaMode, maximumCanvasSafeAreaOffset, safeAreaProportions, matchShorterDimensionForSafeArea,
           safeAreaTriggerThreshold, standaloneBackKeyCode, uiLayer, useCanvasHierarchy)
};

}  // namespace Halvene::UI

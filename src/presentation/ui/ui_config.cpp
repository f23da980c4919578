/*
 * Repairs and upgrades the loaded settings, and looks up canvases by name.
 */
#include "presentation/ui/ui_config.h"

#include "framework/log/log.h"

#include <algorithm>

namespace Halvene::UI {

// True means that the name differed and has been set back to "main".
bool UIConfigNode::Validate() { return std::exchange(mainCanvas.name, "main") != "main"; }

bool UIConfigNode::UpgradeVersion()
{
    if (version >= 2) return false;
    version = 2;
    auto& [paths, loading, activity, dialog] = predefinedWindowsConfiguration;
    for (auto* path : {&activity.windowTemplatePath, &loading.windowTemplatePath, &dialog}) {
        // Empty paths and those already listed are skipped, so upgrading adds no duplicates. The
        // old fields are cleared either way, and the version check above keeps this from running
        // twice.
        if (!path->empty() && std::ranges::find(paths, *path) == paths.end()) paths.push_back(*path);
        path->clear();
    }
    return true;
}

const CanvasConfiguration& UIConfigNode::FindCanvas(const std::string& canvas) const
{
    if (canvas.empty() || canvas == "main") return mainCanvas;
    auto found = std::ranges::find(alternativeCanvases, canvas, &CanvasConfiguration::name);
    if (found != alternativeCanvases.end()) return *found;
    Log::WarningFormat("The canvas {0} is not defined in config. Using main canvas.", canvas);
    return mainCanvas;
}

}  // namespace Halvene::UI

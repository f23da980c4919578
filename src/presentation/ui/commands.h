// What buttons and other events in a scene's file can ask of the window system.
#pragma once
#include "framework/events/commands.h"

namespace Halvene::UI {

struct UICommands {
    static void ShowWindow(const std::string& key);
    static void HideWindow(const std::string& key);
};

}  // namespace Halvene::UI

// Commands of the window system for buttons and other events in scene files.
#pragma once
#include "framework/events/commands.h"

namespace Halvene::UI {

struct UICommands {
    static void ShowWindow(const std::string& key);
    static void HideWindow(const std::string& key);
};

}  // namespace Halvene::UI

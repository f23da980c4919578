// The window that covers the screen while scenes are loaded and unloaded. Without one, these functions do nothing.
#pragma once
#include "engine/flows/task.h"

namespace Halvene::States {

Engine::Task<> ShowLoadingWindow(bool atOnce = false);  // completes when it is shown or cannot be
void HideLoadingWindow();

}  // namespace Halvene::States

// The window that covers the screen while scenes come and go. Without one, nothing happens.
#pragma once
#include "engine/flows/task.h"

namespace Halvene::States {

Engine::Task<> ShowLoadingWindow(bool atOnce = false);  // ends when it is shown, or cannot be
void HideLoadingWindow();

}  // namespace Halvene::States

#pragma once
#include "screens/common/windows.h"

namespace Tarnwick::Pellaro::UI {

// A window that a lesson can keep open: the back key then does nothing, but its other ways out still work.
struct IBackLockableWindow : IBackRequestHandler {
    bool IsBackLocked = false;
};

}  // namespace Tarnwick::Pellaro::UI

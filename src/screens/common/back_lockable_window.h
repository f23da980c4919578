#pragma once
#include "screens/common/windows.h"

namespace Tarnwick::Pellaro::UI {

// A window that a lesson can keep open: the back key then does nothing. Its other ways out stay.
struct IBackLockableWindow : IBackRequestHandler {
    bool IsBackLocked = false;
};

}  // namespace Tarnwick::Pellaro::UI

#pragma once
#include "presentation/ui/predefined_windows.h"

namespace Tarnwick::Pellaro::UI {

// Invisibly covers everything while the interface is locked.
class SilentLockWindow final : public Halvene::UI::ActivityWindow {
public:
    FIELDS_OF(ActivityWindow, SilentLockWindow)
};

}  // namespace Tarnwick::Pellaro::UI

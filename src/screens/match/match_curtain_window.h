#pragma once
#include "screens/common/windows.h"

namespace Tarnwick::Pellaro::UI {

// Hides the pitch and its counters while windows open and close before a match.
class MatchCurtainWindow final : public HudWindow {
public:
    FIELDS_OF(HudWindow, MatchCurtainWindow)
};

}  // namespace Tarnwick::Pellaro::UI

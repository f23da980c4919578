#pragma once
#include "debug/pages/debug_page.h"
#include "meta/game/states.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Shows which popups are waiting in the menu.
class DebugOptions_ScheduledTasks final : public DebugOptionGameStateBase {
public:
    DebugOptions_ScheduledTasks();
};

}  // namespace Tarnwick::Pellaro::DebugOptions

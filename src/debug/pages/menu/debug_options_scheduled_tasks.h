#pragma once
#include "debug/pages/debug_page.h"
#include "meta/game/states.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Tells which popups wait in the menu.
class DebugOptions_ScheduledTasks final : public DebugOptionGameStateBase {
public:
    DebugOptions_ScheduledTasks();
};

}  // namespace Tarnwick::Pellaro::DebugOptions

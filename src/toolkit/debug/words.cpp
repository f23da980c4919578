/*
 * Registers the debug components in the engine's vocabulary. GizmosDrawer isn't listed; its
 * Instance method creates it.
 */
#include "engine/templates/vocabulary.h"
#include "toolkit/debug/gui_drawer.h"
#include "toolkit/debug/startup_duration_profiler.h"

namespace Tarnwick {

void AddToolkitDebugWords() { Engine::Vocabulary::Known().Add<GuiDrawer, StartupDurationProfiler>(); }

}  // namespace Tarnwick

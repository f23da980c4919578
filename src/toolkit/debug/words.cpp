#include "engine/templates/vocabulary.h"
#include "toolkit/debug/gui_drawer.h"

namespace Tarnwick {

void AddToolkitDebugWords() { Engine::Vocabulary::Known().Add<GuiDrawer>(); }

}  // namespace Tarnwick

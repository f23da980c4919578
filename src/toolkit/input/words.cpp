/*
 * Makes the input module's two scene components known to the engine's vocabulary of classes.
 */
#include "engine/templates/vocabulary.h"
#include "toolkit/input/input_installer.h"
#include "toolkit/input/input_touch_area_view.h"

namespace Tarnwick {

void AddToolkitInputWords() { Engine::Vocabulary::Known().Add<InputInstaller, InputTouchAreaView>(); }

}  // namespace Tarnwick

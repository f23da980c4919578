#include "engine/templates/vocabulary.h"
#include "presentation/ui/hud_window.h"
#include "presentation/ui/modal_window.h"
#include "presentation/ui/standard_window.h"

namespace Halvene {

using namespace UI;

void AddPresentationUiWords() { Engine::Vocabulary::Known().Add<HudWindow, StandardWindow, ModalWindow, FreeWindow>(); }

}  // namespace Halvene

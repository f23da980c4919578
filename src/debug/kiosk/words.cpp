/*
 * Adds the kiosk's installer, window and row to the vocabulary of the engine's templates.
 */
#include "debug/kiosk/kiosk_installer.h"
#include "debug/kiosk/kiosk_window.h"
#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

using namespace Kiosk;

void AddDebugKioskWords() { Engine::Vocabulary::Known().Add<KioskInstaller, KioskWindow, SnackRow>(); }

}  // namespace Tarnwick::Pellaro

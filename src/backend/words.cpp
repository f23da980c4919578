#include "backend/words.h"

#include "backend/backend_installer.h"
#include "engine/templates/vocabulary.h"

namespace Tarnwick::Backend {

void AddBackendWords() { Engine::Vocabulary::Known().Add<BackendInstaller>(); }

}  // namespace Tarnwick::Backend

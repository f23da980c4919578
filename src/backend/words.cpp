/*
 * Adds the backend's installer and its test backend to the engine's shared vocabulary of known
 * types.
 */
#include "backend/words.h"

#include "backend/backend_installer.h"
#include "backend/developers/test_backend.h"
#include "engine/templates/vocabulary.h"

namespace Tarnwick::Backend {

void AddBackendWords() { Engine::Vocabulary::Known().Add<BackendInstaller, TestBackend>(); }

}  // namespace Tarnwick::Backend

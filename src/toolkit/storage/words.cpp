/*
 * Adds the storage installer to the engine's vocabulary of known classes.
 */
#include "engine/templates/vocabulary.h"
#include "toolkit/storage/storage_installer.h"

namespace Tarnwick {

void AddToolkitStorageWords() { Engine::Vocabulary::Known().Add<StorageInstaller>(); }

}  // namespace Tarnwick

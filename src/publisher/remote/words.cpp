/*
 * Registers the remote config's installer in the engine's vocabulary.
 */
#include "engine/templates/vocabulary.h"
#include "publisher/remote/remote_config_installer.h"

namespace Tarnwick::Pellaro {

void AddPublisherRemoteWords() { Engine::Vocabulary::Known().Add<RemoteConfig::RemoteConfigInstaller>(); }

}  // namespace Tarnwick::Pellaro

/*
 * Adds the analytics installer to the engine's shared vocabulary when called.
 */
#include "engine/templates/vocabulary.h"
#include "publisher/analytics/analytics_installer.h"

namespace Tarnwick::Pellaro {

void AddPublisherAnalyticsWords() { Engine::Vocabulary::Known().Add<Analytics::AnalyticsInstaller>(); }

}  // namespace Tarnwick::Pellaro

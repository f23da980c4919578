#include "publisher/events/words.h"

#include "engine/templates/vocabulary.h"
#include "publisher/events/events_installers.h"

namespace Tarnwick::Pellaro {

void AddPublisherEventsWords() { Engine::Vocabulary::Known().Add<Analytics::AnalyticsIngameEventsInstaller>(); }

}  // namespace Tarnwick::Pellaro

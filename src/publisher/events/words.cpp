/*
 * Registers the installers of the general and the ingame analytics events in the engine's
 * vocabulary.
 */
#include "publisher/events/words.h"

#include "engine/templates/vocabulary.h"
#include "publisher/events/events_installers.h"

namespace Tarnwick::Pellaro {

void AddPublisherEventsWords()
{
    using namespace Analytics;
    Engine::Vocabulary::Known().Add<AnalyticsGeneralEventsInstaller, AnalyticsIngameEventsInstaller>();
}

}  // namespace Tarnwick::Pellaro

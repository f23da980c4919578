/*
 * Swallows back requests during an activity, leaving only a log entry.
 */
#include "presentation/states/built_in_states.h"

#include "framework/log/log.h"

namespace Halvene {

void ActivitySubstate::ProcessBackRequest() { Log::Info("ActivitySubstate blocking back requests during activity"); }

}  // namespace Halvene

/*
 * Builds the JSON that GetBalancing parses when the patched table is absent or unreadable. It
 * wraps the packaged rows in a _data member, as BalancingNode expects, and a missing resource
 * gives null there.
 */
#include "meta/game/balancing/balancing_facade.h"

#include "engine/files/files.h"
#include "framework/log/log.h"

namespace Tarnwick::Pellaro {

std::string BalancingFacade::PackagedTable(std::string_view key)
{
    Halvene::Log::ErrorFormat("The balancing table {0} cannot be used as it is; the packaged one stands in for it", key);
    auto rows = Engine::ReadResource(fmt::format("Tables/{}", key));
    return fmt::format("{{\"_data\":{}}}", rows.value_or("null"));
}

}  // namespace Tarnwick::Pellaro

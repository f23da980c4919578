/*
 * Keeps targets as pointers in the order of registration; a repeated one is logged and keeps its
 * first place in the list.
 */
#include "match/kicks/targets/kick_targets_facade.h"

#include "framework/log/log.h"

#include <algorithm>
#include <typeinfo>

namespace Tarnwick::Pellaro::Ingame {

void KickTargetsFacade::RegisterTarget(KickTarget& target)
{
    if (std::ranges::find(targets_, &target) == targets_.end()) targets_.push_back(&target);
    else Halvene::Log::ErrorFormat("Same target is already registered: {0}", typeid(target).name());
}

}  // namespace Tarnwick::Pellaro::Ingame

/*
 * Finds the icon for a player index and returns a reference into the catalogue in every case, so
 * callers need no check of their own.
 */
#include "meta/game/data/data_facade.h"

#include "framework/log/log.h"

namespace Tarnwick::Pellaro {

const PlayerIcon& DataFacade::GetPlayerIcon(int index) const
{
    if (index == -1) return icons_.CoachDefaultIcon;
    // std::ssize is signed, so a negative index is not converted to a huge one.
    if (index >= 0 && index < std::ssize(icons_.PlayerIcons)) return icons_.PlayerIcons[index];
    Halvene::Log::ErrorFormat("Failed to get an entry for index {0}. Returning fallback", index);
    return icons_.FallbackPlayerIcon;
}

}  // namespace Tarnwick::Pellaro

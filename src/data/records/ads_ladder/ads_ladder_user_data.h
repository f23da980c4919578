// How far the player has climbed the ladder of rewarded videos.
#pragma once
#include "engine/description/fields.h"
#include "engine/time/clock.h"

#include <optional>

namespace Tarnwick::Backend::Shared::AdsLadder {

struct AdsLadderUserData {
    int LastClaimedIndex = 0;
    Engine::Ticks NextRefreshTicks = 0;  // in a diff, -1: unchanged
    Engine::Ticks ClaimCooldownEndTicks = 0;

    std::optional<AdsLadderUserData> CreateDiff(const AdsLadderUserData& previous) const;  // empty if nothing but the cooldown changed
    FIELDS(AdsLadderUserData, LastClaimedIndex, NextRefreshTicks, ClaimCooldownEndTicks)
};

}  // namespace Tarnwick::Backend::Shared::AdsLadder

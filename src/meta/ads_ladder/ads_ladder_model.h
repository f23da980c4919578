/*
 * Ladder state that the systems write, with observable members for whoever needs to follow
 * changes.
 */
#pragma once
#include "engine/time/clock.h"
#include "toolkit/observable/observable_event.h"
#include "toolkit/observable/observable_property.h"

namespace Tarnwick::Pellaro::AdsLadder {

struct AdsLadderModel {
    int LastClaimedIndex = -1;  // -1: none
    Engine::Ticks NextRefreshTicks = 0;
    Engine::Ticks ClaimCooldownEndTicks = 0;
    // While set, the timer system holds IsRefreshNeeded at false.
    bool IsClaiming = false;

    ObservableProperty<bool> IsRefreshNeeded;
    ObservableProperty<bool> IsWaitingForClaimCooldown;
    ObservableEvent<int> OnRewardClaim;
};

}  // namespace Tarnwick::Pellaro::AdsLadder

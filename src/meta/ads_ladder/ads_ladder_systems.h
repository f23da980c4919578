/*
 * Moves ladder data in two steps that meet in the shared model. Take stores the times and the
 * claimed index of a backend record, and Tick compares those times with the current ones to set
 * the observable flags. A new record therefore shows in the flags at the next tick.
 */
#pragma once
#include "data/records/general/game_constants.h"
#include "meta/ads_ladder/ads_ladder_model.h"
#include "meta/game/backend_record.h"
#include "meta/game/time/time_facade.h"

namespace Tarnwick::Pellaro::AdsLadder {

class AdsLadderHandleBackendDataSystem : public BackendRecordSystem<&Backend::UserData::AdsLadderUserData> {
public:
    AdsLadderHandleBackendDataSystem(Backend::BackendFacade& backend, AdsLadderModel& model, const TimeFacade& time)
        : BackendRecordSystem(backend),
          model_(model),
          time_(time)
    {
    }

private:
    void Take(const Data& ladder) override
    {
        // A record with NotChangedTicks keeps the earlier refresh time; the other two values are
        // overwritten regardless.
        if (ladder.NextRefreshTicks != BackendModel::GameConstants::NotChangedTicks)
            model_.NextRefreshTicks = time_.FromDeviceClock(ladder.NextRefreshTicks);
        model_.ClaimCooldownEndTicks = time_.FromDeviceClock(ladder.ClaimCooldownEndTicks);
        model_.LastClaimedIndex = ladder.LastClaimedIndex;
    }

    AdsLadderModel& model_;
    const TimeFacade& time_;
};

// Keeps track of when the break after a claim is over and when the ladder can start again.
class AdsLadderObserveTimerSystem : public Engine::ITickable {
public:
    AdsLadderObserveTimerSystem(AdsLadderModel& model, const TimeFacade& time) : model_(model), time_(time) {}

    void Tick() override
    {
        auto now = time_.GetCurrentTicks();
        model_.IsWaitingForClaimCooldown.SetValue(now < model_.ClaimCooldownEndTicks);
        // Both comparisons are strict: with both times at 100, tick 100 ends the cooldown, but a
        // refresh is needed from 101.
        model_.IsRefreshNeeded.SetValue(now > model_.NextRefreshTicks && !model_.IsClaiming);
    }

private:
    AdsLadderModel& model_;
    const TimeFacade& time_;
};

}  // namespace Tarnwick::Pellaro::AdsLadder

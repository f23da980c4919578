/*
 * Keeps the season pass in step with the backend, the inventory and the clock. Backend records are
 * merged into the model's user data, inventory changes become events by comparing the count of
 * reached rewards with the previous one, and a season that is over is renewed through the facade.
 */
#pragma once
#include "meta/game/backend_record.h"
#include "meta/game/renewal_system.h"
#include "meta/season_pass/season_pass_facade.h"

namespace Tarnwick::Pellaro::SeasonPass {

// Follows the player from season to season.
class SeasonPassHandleBackendDataSystem : public BackendRecordSystem<&Backend::UserData::SeasonPassUserData> {
public:
    SeasonPassHandleBackendDataSystem(Backend::BackendFacade& backend, SeasonPassModel& model) : BackendRecordSystem(backend), model_(model)
    {
    }

private:
    void Take(const Data& changed) override
    {
        auto& season = model_.UserData;
        auto& collected = season.CollectedRewardsIndexes;
        // A record that names a season starts it afresh, even if the id is the same. The clearing
        // must precede the loop below, or it would wipe the indexes that came with this record.
        if (!changed.CurrentSeasonId.value_or("").empty()) {
            season.CurrentSeasonId = changed.CurrentSeasonId;
            collected.clear();
        }
        if (changed.SeasonStartTicks != Data::NoChange) season.SeasonStartTicks = changed.SeasonStartTicks;
        if (changed.JoinTicks != Data::NoChange) season.JoinTicks = changed.JoinTicks;
        // Adds what is new: {0, 1} and a record with {1, 2} give {0, 1, 2}. DidCollectAllRewards
        // compares counts and needs this list free of duplicates.
        for (int index : changed.CollectedRewardsIndexes)
            if (std::ranges::find(collected, index) == collected.end()) collected.push_back(index);
        // Unlike the ticks, this flag has no value for no change, so each record overwrites it.
        season.IsPremiumUser = changed.IsPremiumUser;
        model_.OnUserDataUpdated.Fire();
    }

    SeasonPassModel& model_;
};

// Fires OnRewardReached for each reward that the player's points reach. A new season begins without points.
class SeasonPassHandleInventoryChangeSystem : public Engine::IInitializable {
public:
    SeasonPassHandleInventoryChangeSystem(SeasonPassModel& model, const SeasonPassFacade& season,
                                          const Inventory::InventoryFacade& inventory)
        : model_(model),
          season_(season),
          inventory_(inventory)
    {
    }
    void Initialize() override
    {
        // Rewards reached before this point are the baseline and are not announced.
        reachedRewardsCount_ = season_.GetReachedRewardsCount();
        inventory_.OnChanged().Subscribe({this, &SeasonPassHandleInventoryChangeSystem::TellOfReached});
    }

private:
    void TellOfReached()
    {
        auto count = season_.GetReachedRewardsCount();
        // The new count is stored before the events fire, so a change caused by a listener starts
        // from it. Going from 2 to 4 fires 2 and 3; falling from 4 to 0 fires nothing but lets the
        // next season start from 0.
        for (int index = std::exchange(reachedRewardsCount_, count); index < count; ++index)
            Engine::Guarded([&] { model_.OnRewardReached.Fire(index); });
    }

    SeasonPassModel& model_;
    const SeasonPassFacade& season_;
    const Inventory::InventoryFacade& inventory_;
    int reachedRewardsCount_ = 0;
};

// Begins the next season while the game runs, even during a match, whose points then count for the new season.
class SeasonPassRenewalSystem final : public RenewalSystem {
public:
    explicit SeasonPassRenewalSystem(SeasonPassFacade& season) : season_(season) {}

private:
    bool IsOver() const override { return !season_.IsSeasonPassActive(); }
    Engine::Task<> Renew() override { return season_.RefreshAsync(Backend::BackendCallLockUiType::None); }

    SeasonPassFacade& season_;
};

}  // namespace Tarnwick::Pellaro::SeasonPass

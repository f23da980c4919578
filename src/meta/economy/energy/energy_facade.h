#pragma once
#include "meta/economy/energy/energy_model.h"
#include "meta/economy/inventory/inventory_facade.h"
#include "meta/game/balancing/balancing_facade.h"
#include "meta/game/rewarded_videos.h"
#include "meta/game/time/time_facade.h"
#include "meta/tournament/tournament_facade.h"

namespace Tarnwick::Pellaro::Energy {

using BackendModel::Energy::EnergyUpdateData;

// The energy that cups cost. It is restored over time, and a few times a day for watching a video.
class EnergyFacade : public Engine::Kernel {
public:
    EnergyFacade(Engine::Container& module, EnergyModel& model, Backend::BackendFacade& backend, Inventory::InventoryFacade& inventory,
                 const BalancingFacade& balancing, const TimeFacade& time, const Tournament::TournamentFacade& tournaments,
                 Ads::IRewardedVideos& videos)
        : Kernel(module),
          model_(model),
          backend_(backend),
          inventory_(inventory),
          settings_(balancing.GetBalancing<GeneralSettingsProvider>()),
          time_(time),
          tournaments_(tournaments),
          videos_(videos)
    {
    }
    ~EnergyFacade() override { EndTasks(); }

    EnergyUpdateData GetEnergyUpdateData() const;  // including what has been restored since the rules last counted it
    bool HasEnoughEnergyForIngame() const;         // for the next cup

    int CountUsagesInCurrentDay() const;  // of refills for a video
    Engine::Task<bool> TryRefillForRv();  // one at a time; the player is told if it fails

    // With the amount and the reason
    IReadOnlyObservableEvent<int, std::string>& OnEnergyRestored() const { return model_.OnEnergyRestored; }

private:
    EnergyModel& model_;
    Backend::BackendFacade& backend_;
    Inventory::InventoryFacade& inventory_;
    GeneralSettingsProvider settings_;
    const TimeFacade& time_;
    const Tournament::TournamentFacade& tournaments_;
    Ads::IRewardedVideos& videos_;
    bool isRefilling_ = false;
};

}  // namespace Tarnwick::Pellaro::Energy

#pragma once
#include "data/records/league/league_balancing.h"
#include "meta/game/balancing/balancing_facade.h"
#include "meta/game/time/time_facade.h"
#include "meta/league/league_model.h"
#include "meta/league/leagues_catalog.h"
#include "meta/league/pre_init_league_facade.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::Pellaro::League {

using BackendModel::League::LeagueBalancingData;
struct LeaguesBalancingProvider : BalancingProviderBase<LeagueBalancingData> {
    static constexpr std::string_view Key = "LeaguesBalancing";
};
struct LeaguesBotsBalancingProvider : BalancingProviderBase<BackendModel::League::LeagueBotsBalancingData> {  // only the rules use it
    static constexpr std::string_view Key = "LeaguesBotsBalancing";
    void Check(TableCheck& check) const;
};

// The player's current league, and the result of the last one.
class LeagueFacade : public Engine::Kernel {
public:
    LeagueFacade(Engine::Container& module, LeagueModel& model, const LeaguesCatalog& catalog, StorageFacade& storage,
                 const BalancingFacade& balancing, Backend::BackendFacade& backend, const TimeFacade& time,
                 const PreInitLeagueFacade& preInit);
    ~LeagueFacade() override { EndTasks(); }

    // Null if the backend was not reached. The league has no identifier until leagues are unlocked.
    IReadOnlyObservableProperty<std::shared_ptr<const LeagueStatusData>>& CurrentLeagueStatus() const { return model_.Status; }
    std::string CurrentLeagueId() const;
    int GetCurrentLeagueIndex() const { return GetLeagueIndex(CurrentLeagueId()); }
    bool IsInTutorialLeague() const;
    Engine::Ticks GetTicksLeft() const;  // of the current league; 0 also if it has no end
    // By how many places the last match has moved the player. Negative means up.
    IReadOnlyObservableProperty<int>& LeaguePlaceChange() const { return model_.PlaceChange; }
    void ClearLeaguePlaceChange() { model_.PlaceChange.SetValue(0); }  // after the player has seen it

    // How the last league ended. Pending until the player has seen it, even after a restart. The screen that shows it clears both.
    IReadOnlyObservableProperty<std::shared_ptr<const LeagueResultData>>& LeagueResult() const { return model_.Result; }
    const std::optional<LeagueResultData>& PendingLeagueResult() const { return model_.PendingResult; }
    void ClearLeagueResult() { SetResult(nullptr); }
    void ClearPendingLeagueResult();

    const std::vector<LeagueBalancingData>& GetAllBalancing() const { return leagues_.Data(); }  // the lowest league first
    const LeagueBalancingData& GetLeagueData(const std::string& id) const;                       // the last one if the id is unknown
    const LeagueSetting& GetLeagueSetting(const std::string& id) const;
    int GetLeagueIndex(const std::string& id) const;

    // Takes what the backend rules have returned, for a match or for RefreshLeagueStatus.
    void Take(const std::optional<LeagueStatusData>& status, const std::optional<LeagueResultData>& result);
    Engine::Task<> RefreshLeagueStatus();

private:
    void SetResult(std::shared_ptr<const LeagueResultData> result);

    LeagueModel& model_;
    const LeaguesCatalog& catalog_;
    StorageFacade& storage_;
    Backend::BackendFacade& backend_;
    const TimeFacade& time_;
    const LeaguesBalancingProvider leagues_;
};

}  // namespace Tarnwick::Pellaro::League

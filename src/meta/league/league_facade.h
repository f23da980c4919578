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

// The league that the player is in, and how the last one has ended for him.
class LeagueFacade : public Engine::Kernel {
public:
    LeagueFacade(Engine::Container& module, LeagueModel& model, const LeaguesCatalog& catalog, StorageFacade& storage,
                 const BalancingFacade& balancing, Backend::BackendFacade& backend, const TimeFacade& time,
                 const PreInitLeagueFacade& preInit);
    ~LeagueFacade() override { EndTasks(); }

    // None when the rules were not reached; without an identifier until leagues are open.
    IReadOnlyObservableProperty<std::shared_ptr<const LeagueStatusData>>& CurrentLeagueStatus() const { return model_.Status; }
    std::string CurrentLeagueId() const;
    int GetCurrentLeagueIndex() const { return GetLeagueIndex(CurrentLeagueId()); }
    bool IsInTutorialLeague() const;
    Engine::Ticks GetTicksLeft() const;  // of the current league, now; 0 also when it has no end
    // By how many places the last match has moved the player. Below 0: up.
    IReadOnlyObservableProperty<int>& LeaguePlaceChange() const { return model_.PlaceChange; }
    void ClearLeaguePlaceChange() { model_.PlaceChange.SetValue(0); }  // the player has seen it

    // How the last league has ended. It is pending, also over a restart, until the player has seen it. Whoever shows it clears both.
    IReadOnlyObservableProperty<std::shared_ptr<const LeagueResultData>>& LeagueResult() const { return model_.Result; }
    const std::optional<LeagueResultData>& PendingLeagueResult() const { return model_.PendingResult; }
    void ClearLeagueResult() { SetResult(nullptr); }
    void ClearPendingLeagueResult();

    const std::vector<LeagueBalancingData>& GetAllBalancing() const { return leagues_.Data(); }  // the lowest league first
    const LeagueBalancingData& GetLeagueData(const std::string& id) const;                       // of an unknown one: the last
    const LeagueSetting& GetLeagueSetting(const std::string& id) const;
    int GetLeagueIndex(const std::string& id) const;

    // What the rules have answered, to a match or to the following.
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

/*
 * Keeps the player's league status, its end on the game's clock and the last result in one model,
 * which the league's systems share. Answers from loading, from RefreshLeagueStatus and from
 * matches all pass through Take, which stores the status and hands a result on to SetResult.
 * Lookups by identifier go through GetLeagueIndex, which decides what an unknown one means.
 */
#include "meta/league/league_facade.h"

#include "data/records/general/game_constants.h"
#include "meta/game/balancing/table_check.h"
#include "meta/game/catalogue.h"

namespace Tarnwick::Pellaro::League {

void LeaguesBotsBalancingProvider::Check(TableCheck& check) const
{
    for (auto& bot : *this) check.Expect(!bot.Progression.empty(), "Progression is empty");
}

LeagueFacade::LeagueFacade(Engine::Container& module, LeagueModel& model, const LeaguesCatalog& catalog, StorageFacade& storage,
                           const BalancingFacade& balancing, Backend::BackendFacade& backend, const TimeFacade& time,
                           const PreInitLeagueFacade& preInit)
    : Kernel(module),
      model_(model),
      catalog_(catalog),
      storage_(storage),
      backend_(backend),
      time_(time),
      leagues_(balancing.GetBalancing<LeaguesBalancingProvider>())
{
    // The order matters: loading overwrites PendingResult with the saved one, so a result fetched
    // during the start has to be taken afterwards.
    storage_.LoadDataToConsumer(LeagueModel::SaveKey, model_, model_);
    if (auto& first = preInit.InitStatus()) Take(first->StatusData, first->ResultData);
}

std::string LeagueFacade::CurrentLeagueId() const
{
    auto& status = model_.Status.Value();
    return status ? status->CurrentLeaguId.value_or("") : "";
}

bool LeagueFacade::IsInTutorialLeague() const { return CurrentLeagueId() == BackendModel::GameConstants::TutorialLeagueId; }

Engine::Ticks LeagueFacade::GetTicksLeft() const { return std::max<Engine::Ticks>(0, model_.EndTicks - time_.GetCurrentTicks()); }

void LeagueFacade::Take(const std::optional<LeagueStatusData>& status, const std::optional<LeagueResultData>& result)
{
    if (status) {
        // The backend sends a remaining time, which becomes an end here: with the clock at 1000
        // and 200 ticks left, it is 1200. It is set before the status, so that observers of the
        // status already find the new end.
        model_.EndTicks = status->TicksLeft > 0 ? time_.GetCurrentTicks() + status->TicksLeft : 0;
        SetSafely(model_.Status, std::make_shared<const LeagueStatusData>(*status));
    }
    if (result) SetResult(std::make_shared<const LeagueResultData>(*result));
}

void LeagueFacade::SetResult(std::shared_ptr<const LeagueResultData> result)
{
    // Stored and saved before the observers are told. If one of them clears the pending result at
    // once, nothing here brings it back.
    model_.PendingResult = result ? std::optional(*result) : std::nullopt;
    storage_.SaveData(LeagueModel::SaveKey, model_);
    SetSafely(model_.Result, std::move(result));
}

// Leaves Result as it is, whereas ClearLeagueResult empties both.
void LeagueFacade::ClearPendingLeagueResult()
{
    model_.PendingResult.reset();
    storage_.SaveData(LeagueModel::SaveKey, model_);
}

Engine::Task<> LeagueFacade::RefreshLeagueStatus()
{
    auto answer = co_await RefreshLeague(backend_);
    // After an error the last known status and its end stay in place.
    if (!answer.IsError) Take(answer.Data->StatusData, answer.Data->ResultData);
}

const LeagueBalancingData& LeagueFacade::GetLeagueData(const std::string& id) const
{
    // With an empty table the index is -1, and at() throws instead of reading outside the table.
    return GetAllBalancing().at(static_cast<std::size_t>(GetLeagueIndex(id)));
}

int LeagueFacade::GetLeagueIndex(const std::string& id) const
{
    auto& leagues = GetAllBalancing();
    auto found = std::ranges::find(leagues, id, &LeagueBalancingData::Id);
    if (found != leagues.end()) return static_cast<int>(found - leagues.begin());
    Halvene::Log::Error("There is no league with id " + id + ". Returning the las one");
    return static_cast<int>(leagues.size()) - 1;
}

const LeagueSetting& LeagueFacade::GetLeagueSetting(const std::string& id) const
{
    // Goes through GetLeagueData so that an unknown id gets the look of the last league, in line
    // with its data.
    return EntryOf(catalog_.Settings, &LeagueSetting::ID, GetLeagueData(id).Id);
}

}  // namespace Tarnwick::Pellaro::League

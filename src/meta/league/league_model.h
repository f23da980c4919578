#pragma once
#include "data/records/league/league_messages.h"
#include "toolkit/observable/observable_property.h"
#include "toolkit/storage/save_data.h"

#include <memory>

namespace Tarnwick::Pellaro::League {

using BackendModel::League::LeagueResultData;
using BackendModel::League::LeagueStatusData;

struct LeagueModel : SaveDataBase, ISaveConsumer<LeagueModel> {
    static constexpr auto SaveKey = "LeeagueModel";

    ObservableProperty<std::shared_ptr<const LeagueStatusData>> Status;
    ObservableProperty<std::shared_ptr<const LeagueResultData>> Result;
    ObservableProperty<int> PlaceChange;
    Engine::Ticks EndTicks = 0;                     // of the current league, by the game's clock; 0 if it has no end
    std::optional<LeagueResultData> PendingResult;  // the only member that is saved

    void Setup(LeagueModel* loaded, LeagueModel&) override
    {
        if (loaded) PendingResult = std::move(loaded->PendingResult);
    }
    FIELDS_OF(SaveDataBase, LeagueModel, PendingResult)
};

}  // namespace Tarnwick::Pellaro::League

/*
 * Holds the state that the season pass facade and its systems share: the player's record from the
 * backend, the last season the player has seen, and the events that report changes. The catalog
 * beside it maps a season's id to its picture.
 */
#pragma once
#include "data/records/season_pass/season_pass_user_data.h"
#include "engine/look/sprite.h"
#include "toolkit/observable/observable_event.h"
#include "toolkit/storage/save_data.h"

namespace Tarnwick::Pellaro::SeasonPass {

struct SeasonPassSettings {
    std::string ID;  // of the season
    Engine::Sprite MainImage;
    FIELDS(SeasonPassSettings, ID, MainImage)
};

struct SeasonPassCatalog {  // only seasons that have a picture
    std::vector<SeasonPassSettings> Settings;
    FIELDS(SeasonPassCatalog, Settings)
};

struct SeasonPassModel : SaveDataBase, ISaveConsumer<SeasonPassModel> {
    static constexpr auto SaveKey = "SeasonPassSaveKey";

    BackendModel::SeasonPass::SeasonPassUserData UserData;
    std::string LastSeasonIdSeenByPlayer;  // the only member that is saved

    ObservableEvent<> OnUserDataUpdated;
    ObservableEvent<int> OnRewardClaimed, OnRewardReached;
    ObservableEvent<std::string> OnSeasonPassBought;

    std::string CurrentSeasonId() const { return UserData.CurrentSeasonId.value_or(""); }

    void Setup(SeasonPassModel* loaded, SeasonPassModel&) override
    {
        // With no loaded data the id keeps its present value. Any new member that is to be saved
        // must be taken over here and listed in FIELDS_OF.
        if (loaded) LastSeasonIdSeenByPlayer = std::move(loaded->LastSeasonIdSeenByPlayer);
    }
    FIELDS_OF(SaveDataBase, SeasonPassModel, LastSeasonIdSeenByPlayer)
};

}  // namespace Tarnwick::Pellaro::SeasonPass

#pragma once
#include "meta/game/backend_record.h"
#include "meta/player/profile/player_model.h"

namespace Tarnwick::Pellaro::Player {

// Keeps the level in step with the player's state. Each level-up holds the displayed level back by one until it has been shown.
class PlayerHandleBackendDataSystem : public BackendRecordSystem<&Backend::UserData::PlayerUserData> {
public:
    PlayerHandleBackendDataSystem(Backend::BackendFacade& backend, PlayerModel& model) : BackendRecordSystem(backend), model_(model) {}

private:
    void Begin(const Data& whole) override
    {
        model_.PlayerData = PlayerData(whole);
        Take(whole);
    }
    void Take(const Data& changed) override
    {
        model_.PlayerData.SetLevel(changed.Level);  // first: listeners to the level may read the profile
        auto reached = changed.PendingLevelsToReward.value_or(std::vector<int>());
        model_.Level.SetValue(changed.Level - static_cast<int>(reached.size()));
        for (int level : reached) {
            auto lock = Locks::GetUniqueLock("player_level_up");
            model_.Level.ChangeValue(1, lock);
            model_.PendingLevelUps.Add({level, lock});
        }
    }

    PlayerModel& model_;
};

}  // namespace Tarnwick::Pellaro::Player

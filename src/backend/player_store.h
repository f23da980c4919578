// Gives the rules the client's own instance of the player's state, and saves what they have changed.
#pragma once
#include "backend/backend_model.h"
#include "backend/backend_surroundings.h"
#include "backend_rules/player_state/player_store.h"

namespace Tarnwick::Backend {

class PlayerStore final : public Pellaro::BackendLogic::IPlayerStore {
public:
    PlayerStore(BackendModel& model, IUserDataStorage& storage) : model_(model), storage_(storage) {}

    std::string GetPlayerId() const override { return model_.PlayerId; }
    std::shared_ptr<UserData> GetUserData() const override { return model_.UserData.Value(); }
    void ReplaceUserData(const std::shared_ptr<UserData>& userData) override
    {
        SetSafely(model_.UserData, userData);
        storage_.SaveUserData(userData);
    }

private:
    BackendModel& model_;
    IUserDataStorage& storage_;
};

}  // namespace Tarnwick::Backend

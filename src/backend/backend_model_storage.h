// Saves the player's state with the game's other models.
#pragma once
#include "backend/backend_model.h"
#include "backend/backend_surroundings.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::Backend {

class BackendModelStorage final : public IUserDataStorage {
public:
    BackendModelStorage(BackendModel& model, StorageFacade& storage) : model_(model), storage_(storage) {}
    void SaveUserData(const std::shared_ptr<UserData>&) override { storage_.SaveData(BackendModel::SaveKey, model_); }

private:
    BackendModel& model_;
    StorageFacade& storage_;
};

}  // namespace Tarnwick::Backend

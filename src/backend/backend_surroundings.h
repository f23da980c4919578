// What the backend connection needs from the rest of the game.
#pragma once
#include "data/records/player_state/user_data.h"

#include <memory>
#include <string>

namespace Tarnwick::Backend {

struct IBackendWindows {
    virtual ~IBackendWindows() = default;
    virtual void ShowUiLockWindow() = 0;  // blocks input at once, but is visible only if the call takes long
    virtual void HideUiLockWindow() = 0;
    virtual void ShowTooltipText(const std::string& text) = 0;
};

// Keeps the player's state between runs.
struct IUserDataStorage {
    virtual ~IUserDataStorage() = default;
    virtual void SaveUserData(const std::shared_ptr<Tarnwick::BackendModel::UserData::UserData>& userData) = 0;
};

}  // namespace Tarnwick::Backend

// Where the rules get the player's state and save it.
#pragma once
#include "data/records/player_state/user_data.h"

#include <memory>

namespace Tarnwick::Pellaro::BackendLogic {

using BackendModel::UserData::UserData;

struct IPlayerStore {
    virtual ~IPlayerStore() = default;
    virtual std::string GetPlayerId() const = 0;                              // may change between calls, when accounts are linked
    virtual std::shared_ptr<UserData> GetUserData() const = 0;                // the live state; null before the player's first start
    virtual void ReplaceUserData(const std::shared_ptr<UserData>& data) = 0;  // makes it the live state and saves it
};

// The player's state, as rules pass it around: userData->InventoryUserData->ItemsData. It always has all records.
struct UserDataResource {
    std::string Id;  // the player's
    std::shared_ptr<UserData> Data;

    UserData* operator->() const { return Data.get(); }
};

}  // namespace Tarnwick::Pellaro::BackendLogic

// The player's countable items: currencies, keys, energy, experience, points, books. All rules take and grant them through this.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/general/backend_response.h"
#include "data/records/inventory/inventory_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Inventory {

class InventoryService {
public:
    explicit InventoryService(BackendRules& rules);

    // `id` is one of InventoryConstants. An item that the player has never had counts as 0.
    bool HasItem(const UserDataResource& userData, std::string_view id) const;
    int GetCurrentAmount(const UserDataResource& userData, std::string_view id) const;
    bool HasEnough(const UserDataResource& userData, std::string_view id, int amount) const;
    bool TryConsumeAmount(UserDataResource& userData, std::string_view id, int amount) const;  // false and no change if there is not enough
    void ConsumeAmount(UserDataResource& userData, std::string_view id, int amount) const;     // never goes below 0
    void ProvideAmount(UserDataResource& userData, std::string_view id, int amount) const;     // clamped to the range of int
    void SetAmount(UserDataResource& userData, std::string_view id, int amount) const;

private:
    void OnNewUserCreated(UserDataResource& userData) const;
    void OnUserLogged(UserDataResource& userData) const;
    Backend::BackendResponse<> Debug_SetItemQuantity(const BackendModel::Inventory::InventorySetItemQuantityParameter& parameters);

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Inventory

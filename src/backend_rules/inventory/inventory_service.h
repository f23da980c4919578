// The player's countable items: currencies, keys, energy, experience, points, books. Every rule costs and grants them through this.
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

    // `id` is one of InventoryConstants. What the player has never had counts as 0.
    bool HasItem(const UserDataResource& userData, std::string_view id) const;
    int GetCurrentAmount(const UserDataResource& userData, std::string_view id) const;
    bool HasEnough(const UserDataResource& userData, std::string_view id, int amount) const;
    bool TryConsumeAmount(UserDataResource& userData, std::string_view id, int amount) const;  // false and no change without enough
    void ConsumeAmount(UserDataResource& userData, std::string_view id, int amount) const;     // leaves 0 at least
    void ProvideAmount(UserDataResource& userData, std::string_view id, int amount) const;     // stops at the limits of the number
    void SetAmount(UserDataResource& userData, std::string_view id, int amount) const;

private:
    void OnNewUserCreated(UserDataResource& userData) const;
    void OnUserLogged(UserDataResource& userData) const;
    Backend::BackendResponse<> Debug_SetItemQuantity(const BackendModel::Inventory::InventorySetItemQuantityParameter& parameters);

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Inventory

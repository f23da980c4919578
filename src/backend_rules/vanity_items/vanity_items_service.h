// The outfit pieces that the player owns.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/general/backend_response.h"
#include "data/records/vanity_items/vanity_items_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
// A declaration is enough here, since the class just holds a reference. The source file includes
// the full definition.
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::VanityItems {

// Has no player state of its own: methods work on the user data that is passed in.
class VanityItemsService {
public:
    explicit VanityItemsService(BackendRules& rules);

    bool HasItem(const UserDataResource& userData, const std::string& vanityItemId) const;
    void AddNewItem(UserDataResource& userData, const std::string& vanityItemId, bool equipped);  // ignores unknown and owned pieces

private:
    void OnUserLogged(UserDataResource& userData);
    Backend::BackendResponse<> Debug_AddItem(const BackendModel::VanityItems::VanityAddItemParameters& parameters);

    // Not owned, so the rules must outlive the service.
    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::VanityItems

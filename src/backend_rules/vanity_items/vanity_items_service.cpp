#include "backend_rules/vanity_items/vanity_items_service.h"

#include "backend_rules/backend_rules.h"

#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::VanityItems {

VanityItemsService::VanityItemsService(BackendRules& rules) : rules_(rules) {}
void VanityItemsService::AddNewItem(UserDataResource&, const std::string&, bool)
{
    throw std::logic_error("the outfit rules are not written yet");
}

}  // namespace Tarnwick::Pellaro::BackendLogic::VanityItems

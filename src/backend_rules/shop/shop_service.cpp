#include "backend_rules/shop/shop_service.h"

#include "backend_rules/backend_rules.h"

namespace Tarnwick::Pellaro::BackendLogic::Shop {

ShopService::ShopService(BackendRules& rules) : rules_(rules) {}

}  // namespace Tarnwick::Pellaro::BackendLogic::Shop

// What the shop needs from the screens.
#pragma once
#include "data/records/shop/shop_balancing.h"

namespace Tarnwick::Pellaro::Shop {

struct IShopScreens {
    virtual ~IShopScreens() = default;
    virtual bool TryOpenShop(BackendModel::Shop::ShopGroup group) = 0;  // false while another window must be answered first
};

}  // namespace Tarnwick::Pellaro::Shop

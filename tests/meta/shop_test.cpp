#include "meta/game/time/time_installer.h"
#include "meta/shop/shop_installer.h"
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::BackendModel::Inventory::InventoryConstants;
using BackendModel::Shop::ShopCostType;
using BackendModel::Shop::ShopGroup;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct ShopTest : PlayerTest {
    Shop::ShopFacade& StartShop()
    {
        Install<TimeInstaller>();
        return GameTest::Begin(Install<Shop::ShopInstaller>());
    }
    Shop::ShopFacade* shop = &StartShop();
};

// As a screen does it.
TEST_F(ShopTest, ListsOffersWithTheirPricesAndSellsThem)
{
    std::string tiles;
    for (auto* offer : shop->GetOffers(ShopGroup::ScPacks))
        tiles += fmt::format("{}: {} for {}, ", offer->Name(), offer->FirstReward().Amount, offer->DefaultCost().GetPrice().Amount);
    EXPECT_EQ(tiles, "Small pack: 20000 for 100, Big pack: 100000 for 450, Mega pack: 250000 for 1100, ");

    Win(RewardId::CurrencyHc, 100);
    auto before = Has();
    auto& offer = *shop->GetOffers(ShopGroup::ScPacks).front();
    EXPECT_TRUE(offer.DefaultCost().CanBeConsumed());
    EXPECT_TRUE(Wait(shop->PurchaseRegularOffer(offer)));
    EXPECT_EQ(Has()[HardCurrencyId], before[HardCurrencyId] - 100);
    EXPECT_EQ(Has()[SoftCurrencyId], before[SoftCurrencyId] + 20'000);
    EXPECT_THAT(complaints, IsEmpty());
}

}  // namespace

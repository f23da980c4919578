/*
 * Checks the price of extra time and that a payment is taken once. A real inventory holds the
 * gems, and the match model's flag tells the purchase that extra time was played. The order
 * matters: the first extra time costs nothing, and a paid one stays paid until it has been played.
 */
#include "match/flow/extra_time_purchase.h"
#include "meta/economy/inventory/inventory_installer.h"
#include "meta/game/balancing/balancing_installer.h"
#include "tests/support/game_test.h"

using namespace Tarnwick::Pellaro;
using Tarnwick::BackendModel::Inventory::InventoryConstants::HardCurrencyId;

namespace {

struct ExtraTimeTest : GameTest {
    ExtraTimeTest()
    {
        Install<BalancingInstaller>();
        Install<Inventory::InventoryInstaller>();
        Begin();
        scene->GetContainer().Bind<Ingame::IngameMatchModel>();
        purchase = scene->GetContainer().Make<Ingame::ExtraTimePurchase>();
    }
    void SetGems(int amount)
    {
        // The item is dereferenced without a check, so the player must already own an entry for
        // the hard currency.
        Change([&](UserData& player) {
            auto& items = player.InventoryUserData->ItemsData;
            std::ranges::find(items, HardCurrencyId, &Tarnwick::BackendModel::Inventory::InventoryItemData::Id)->Amount = amount;
        });
    }
    int Gems() { return Get<Inventory::InventoryFacade>().TryGetInventoryItem(HardCurrencyId)->Amount(); }

    void PlayExtraTime()
    {
        // Both changes are needed: the flag goes up and down again, as in a match that begins
        // extra time and ends it.
        for (bool isStarted : {true, false}) Get<Ingame::IngameMatchModel>().IsExtraTimeStarted.SetValue(isStarted);
    }

    std::shared_ptr<Ingame::ExtraTimePurchase> purchase;
};

TEST_F(ExtraTimeTest, IsFreeOnceAndThenMustBePaid)
{
    SetGems(0);
    EXPECT_EQ(purchase->GetPrice().Amount, 0);
    EXPECT_TRUE(Wait(purchase->PayAsync()));
    PlayExtraTime();

    SetGems(41);
    EXPECT_EQ(purchase->GetPrice().Amount, 20);
    // Both payments start before either is awaited. One charge leaves 41 - 20 = 21 gems, two would
    // leave 1.
    auto first = purchase->PayAsync(), second = purchase->PayAsync();
    EXPECT_TRUE(Wait(first));
    EXPECT_TRUE(Wait(second)) << "two taps are one purchase";
    EXPECT_TRUE(Wait(purchase->PayAsync())) << "extra time is already paid, and about to begin";
    EXPECT_EQ(Gems(), 21);

    PlayExtraTime();
    // One gem short of the price of 20: the payment must fail and leave the 19 untouched.
    SetGems(19);
    EXPECT_FALSE(purchase->CanAfford());
    EXPECT_FALSE(Wait(purchase->PayAsync()));
    EXPECT_EQ(Gems(), 19);
}

}  // namespace

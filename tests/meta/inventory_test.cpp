/*
 * Checks the inventory against the player's stored items: the first amounts, the difference
 * between owned and shown amounts, and items it does not know. Set writes to the stored player,
 * and the facade is then asked what arrived.
 */
#include "meta/economy/inventory/inventory_installer.h"
#include "meta/economy/purchase_flow.h"
#include "tests/support/game_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::BackendModel::Inventory::InventoryConstants;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

struct InventoryTest : GameTest {
    // Starts the game. It has to stay above coins, which is looked up in the running inventory.
    Inventory::InventoryFacade& inventory = Begin(Install<Inventory::InventoryInstaller>());
    Inventory::InventoryItemFacade& coins = *inventory.TryGetInventoryItem(SoftCurrencyId);

    // Adds the item if the player has none of this id, otherwise replaces its amount.
    void Set(const std::string& id, int amount)
    {
        Change([&](UserData& player) {
            auto& items = player.InventoryUserData->ItemsData;
            auto item = std::ranges::find(items, id, &BackendModel::Inventory::InventoryItemData::Id);
            if (item == items.end()) items.push_back({id, amount});
            else item->Amount = amount;
        });
    }
};

TEST_F(InventoryTest, StartsWithTheItemsOfANewPlayer)
{
    std::map<std::string, int> amounts;
    for (auto& [id, item] : inventory.AllItems())
        if (item.Amount()) amounts[id] = item.Amount();
    // Energy is not taken from the table of first items but from the general settings. Amounts of
    // zero are left out on both sides, since the inventory also lists items the player lacks.
    std::map<std::string, int> expected{{EnergyId, rules.tables.generalSettings->InitialMaxEnergy}};
    for (auto& row : rules.tables.inventoryInitialState.Value())
        if (row.Amount) expected[row.Id] = row.Amount;
    EXPECT_EQ(amounts, expected);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(InventoryTest, HasTheFullAmountWhileCountersHoldSomeBack)
{
    int changes = 0;
    inventory.OnChanged().Subscribe([&] { ++changes; });
    {
        // The player starts with 50 coins, so holding back 20 shows 30. With 130 stored the
        // counter shows 110, yet the player can still spend 130, as CanBuy looks at the full
        // amount.
        Inventory::SpentAmount spent(coins.Quantity(), 20, "offer");
        EXPECT_EQ(coins.Quantity().VisualQty().Value(), 30);
        Set(SoftCurrencyId, 130);
        EXPECT_EQ(coins.Amount(), 130);
        EXPECT_EQ(coins.Quantity().VisualQty().Value(), 110);
        EXPECT_TRUE(inventory.CanBuy(coins.ConstructPrice(130)));
        EXPECT_FALSE(inventory.CanBuy(coins.ConstructPrice(131)));
    }
    EXPECT_EQ(coins.Quantity().VisualQty().Value(), 130);
    // Only the new stored amount counts as a change; holding coins back and releasing them does
    // not.
    EXPECT_EQ(changes, 1);
}

TEST_F(InventoryTest, IgnoresUnknownItems)
{
    Set("Medals", 5);  // from another version of the game
    // The known item must still follow its record after the unknown one was met.
    Set(SoftCurrencyId, 7);
    EXPECT_EQ(coins.Amount(), 7);
    EXPECT_FALSE(inventory.CanBuy({1, {}, "Medals"}));
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("Undefined item: Medals"), HasSubstr("inventory item for Medals")));
}

}  // namespace

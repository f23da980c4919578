/*
 * Fills the chest road with tokens and opens its chests in turn, across runs and after damaged
 * saves. Have sets the tokens through the player's data, the facade compares them with the current
 * chest's price, and opening moves on to the next chest.
 */
#include "meta/economy/chest_road/chest_road_installer.h"
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using testing::IsEmpty;

namespace {

struct ChestRoadTest : PlayerTest {
    ChestRoadTest() { Begin(Install<ChestRoad::ChestRoadInstaller>()); }
    // The fixture's constructor runs only once, so the road has to be installed again for the new
    // run.
    void RunAgain()
    {
        NextRun();
        Start();
        Begin(Install<ChestRoad::ChestRoadInstaller>());
    }
    void Have(int tokens)
    {
        Change([=](UserData& player) {
            auto& items = player.InventoryUserData->ItemsData;
            // Removing the old entry first makes this the exact amount, not an addition.
            std::erase_if(items, [](auto& item) { return item.Id == "ChestTokens"; });
            items.push_back({"ChestTokens", tokens});
        });
    }
    ChestRoad::ChestRoadFacade& Road() { return Get<ChestRoad::ChestRoadFacade>(); }
    int Price() { return Road().CurrentChest().Value()->CtAmount; }
    LootBoxes::LootBoxesFacade& Boxes() { return Get<LootBoxes::LootBoxesFacade>(); }
};

TEST_F(ChestRoadTest, FillsOneChestAfterTheOther)
{
    std::vector<int> prices;
    // The seventh price equals the first, so the road has six chests. One token too few is refused
    // and keeps the tokens; two too many are left over.
    for (int i = 0; i < 7; ++i) {
        EXPECT_TRUE(Boxes().GetSettings(Road().CurrentChest().Value()->LootBoxType).LootBoxIcon);
        prices.push_back(Price());
        Have(Price() - 1);
        EXPECT_FALSE(Road().TryOpenLootBox());
        EXPECT_EQ(Road().ChestTokens().QtyValue(), Price() - 1);
        Have(Price() + 2);
        EXPECT_TRUE(Road().IsToOpen().Value());
        EXPECT_TRUE(Road().TryOpenLootBox());
        EXPECT_EQ(Road().ChestTokens().QtyValue(), 2);
        EXPECT_FALSE(Road().IsToOpen().Value());
    }
    EXPECT_EQ(prices.front(), prices.back()) << "from the first again";
    auto next = Price();
    RunAgain();
    EXPECT_EQ(Price(), next);
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(ChestRoadTest, WorksAfterADamagedSave)
{
    // -1 and 6 lie just outside the six chests.
    for (int index : {-1, 6, std::numeric_limits<int>::max(), std::numeric_limits<int>::min()}) {
        ChestRoad::ChestRoadModel damaged;
        damaged._currentChestIndex = index;
        storage.SaveData(ChestRoad::ChestRoadModel::SaveKey, damaged);
        RunAgain();
        Have(1000);
        EXPECT_TRUE(Road().TryOpenLootBox()) << index;
    }
}

}  // namespace

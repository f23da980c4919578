/*
 * Buys offers and checks the balance, the unchanged state after a refusal and the records that a
 * purchase leaves. The constructor starts a new player, and Buy() sends the request through
 * Call(). Balances are set on the live state beforehand, because the expected amounts are counted
 * from them. The same id can succeed or fail depending on type and payment, so a request needs all
 * three.
 */
#include "tests/backend_rules/rules_test.h"

using namespace Tarnwick;
using namespace Tarnwick::BackendModel::Shop;

namespace {

struct ShopTest : RulesTest {
    using enum ShopCostType;
    using ShopOfferType::Advanced, ShopOfferType::Daily, ShopOfferType::Regular, ShopOfferType::Special;

    ShopTest() { StartNewPlayer(); }
    auto Buy(const std::string& id, ShopCostType costType, ShopOfferType type)
    {
        return Call<PurchaseOfferResponse>("ShopPurchaseOffer", PurchaseOfferParameters(id, costType, type));
    }
};

TEST_F(ShopTest, OffersCostThePriceInTheirRow)
{
    constexpr int owned = 540;
    // Minus one, because 0 is a real price here: free offers and reward videos cost nothing.
    constexpr int refused = -1;
    struct Case {
        std::string id;
        ShopOfferType type;
        ShopCostType paidWith;
        std::string_view item;
        int cost;
    };
    for (auto& [id, type, paidWith, item, cost] : std::initializer_list<Case>{
             {"sc_pack_0", Regular, Hc, "HardCurrency", 100},
             {"sc_pack_0", Regular, Sc, "SoftCurrency", refused},  // not sold for that
             {"sc_pack_0", Regular, Free, "HardCurrency", refused},
             {"sc_pack_2", Regular, Hc, "HardCurrency", refused},  // too expensive
             {"hc_pack_0", Regular, Free, "SoftCurrency", 0},
             {"commonKey_pack", Advanced, KeyCommon, "KeyCommon", 1},
             {"commonKey_pack", Advanced, Hc, "HardCurrency", 50},
             {"commonKey_pack", Advanced, RewardVideo, "KeyCommon", 0},
             {"commonKey_pack", Advanced, KeyRare, "KeyRare", refused},
             {"epic_pack", Advanced, Undefined, "HardCurrency", refused},
             {"SSc_0002", Daily, Sc, "SoftCurrency", 540},
             {"SHc_0047", Daily, Hc, "HardCurrency", 540},
             {"SOS_1001", Special, Free, "KeyCommon", 0},
             {"SOE_1001", Special, Free, "KeyCommon", 0},
         }) {
        // Reset for each row, so that earlier purchases do not count. A price of exactly 540 can
        // still be paid and leaves 0.
        for (auto* currency : {"SoftCurrency", "HardCurrency", "KeyCommon", "KeyRare"}) SetAmount(currency, owned);
        auto before = Engine::ToJson(State());
        auto answer = Buy(id, paidWith, type);
        auto name = id + " for " + Engine::TextOf(paidWith);
        EXPECT_EQ(answer.IsError, cost == refused) << name;
        if (cost == refused) {
            EXPECT_EQ(answer.ErrorCode, 1);
            // A refusal must change nothing at all, so the whole state is compared and not just
            // the balance.
            EXPECT_EQ(Engine::ToJson(State()), before) << name;
        } else {
            EXPECT_EQ(Amount(item), owned - cost) << name;
        }
    }
}

TEST_F(ShopTest, TheFirstLootBoxForHardCurrencyHoldsTheBestCard)
{
    State().LootBoxesUserData->OpenBoxesCount = 1;  // the very first box is fixed
    SetAmount("HardCurrency", 1000);
    SetAmount("KeyRare", 1);
    ASSERT_FALSE(Buy("rareKey_pack", KeyRare, Advanced).IsError);
    // A box paid with a key does not use up the first purchase for hard currency.
    EXPECT_FALSE(State().LootBoxesUserData->HadPurchaseLootboxForHc);
    EXPECT_EQ(State().RewardsUserData->LastRewards.size(), 1);

    auto answer = Buy("lootbox_1", Hc, Regular);
    ASSERT_EQ(answer.Data->AllRewards->LootBoxes.size(), 1);
    auto best = rules.tables.lootBoxes.Value()[1].GetBestPossibleRarity();
    EXPECT_EQ(answer.Data->AllRewards->LootBoxes[0].Rewards[0].Parameter2, Engine::NameOf(best));
    EXPECT_TRUE(State().LootBoxesUserData->HadPurchaseLootboxForHc);
    EXPECT_EQ(State().RewardsUserData->LastRewards.size(), 1);  // cannot be doubled

    ASSERT_FALSE(Buy("lootbox_1", Hc, Regular).IsError);
    EXPECT_EQ(State().RewardsUserData->LastRewards.size(), 2);
    // Both boxes are paid for: 1000 - 2 * 250.
    EXPECT_EQ(Amount("HardCurrency"), 500);
}

TEST_F(ShopTest, SpecialPurchasesAreRemembered)
{
    // The clock moves one tick after each purchase, so the two get different times and the second
    // one lies at now - 1.
    for (int i = 0; i < 2; ++i, ++now) ASSERT_FALSE(Buy("SOE_1001", Free, Special).IsError);
    // The type takes part in the lookup, so the same id is not found as Regular, and no third
    // purchase is recorded.
    EXPECT_EQ(Buy("SOE_1001", Free, Regular).Message, "No offer with id: SOE_1001 in balancing");
    auto& purchases = State().ShopUserData->SpecialOfferPurchasesData;
    ASSERT_EQ(purchases.size(), 2);
    EXPECT_EQ(purchases[1].Id, "SOE_1001");
    EXPECT_EQ(purchases[1].PurchaseDateTimeTicks->Ticks, now - 1);
}

}  // namespace

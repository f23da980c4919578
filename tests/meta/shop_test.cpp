/*
 * Buys from the shop as its screens do and compares stored amounts, visible amounts, notices and
 * tooltips before and after. The fixture starts the shop, writes the id of each sold offer to one
 * list, and can restart the game, with patched tables if need be. Regular, daily, advanced and
 * special offers each have their own purchase call and their own event. Limited offers and video
 * cooldowns depend on the clock, which the tests move with Step or by changing the stored login
 * time.
 */
#include "meta/game/time/time_installer.h"
#include "meta/shop/shop_installer.h"
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::BackendModel::Inventory::InventoryConstants;
using Shop::ShopCostType;
using Shop::ShopGroup;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;
using Tutorial::TutorialId;

namespace {

struct ShopTest : PlayerTest {
    static constexpr auto second = Engine::ticksPerSecond;
    static constexpr int hour = 3600;

    Shop::ShopFacade& StartShop()
    {
        Install<TimeInstaller>();
        auto& started = GameTest::Begin(Install<Shop::ShopInstaller>());
        // The four events pass different offer types, which share one interface, so a single
        // function can note them all. The listeners below copy it, because they outlive this call
        // and a reference to it would dangle.
        auto hear = [this](const Shop::IShopOfferFacade& offer) { bought.push_back(offer.Id()); };
        started.OnRegularShopOfferBought().Subscribe([=](const Shop::ShopOfferFacade& offer) { hear(offer); });
        started.OnDailyShopOfferBought().Subscribe([=](const Shop::ShopDailyOfferFacade& offer) { hear(offer); });
        started.OnAdvancedShopOfferBought().Subscribe([=](const Shop::ShopAdvancedOfferFacade& offer, ShopCostType) { hear(offer); });
        started.OnSpecialShopOfferBought().Subscribe([=](const Shop::ShopSpecialOfferFacade& offer) { hear(offer); });
        return started;
    }
    void StartAgain()
    {
        NextRun();
        Start();
        // The shop is installed anew, so the pointer has to be renewed. Offers taken from the
        // earlier shop should be fetched again as well.
        shop = &StartShop();
    }
    void Patch(const std::string& tables)  // from now on
    {
        // The tables are patched when a run starts, so the change shows only after the restart. It
        // stays in force for later restarts too.
        game.Resolve<Backend::BackendModel>().TitleData["ConfigDiff"] = tables;
        StartAgain();
    }
    void BeRich()
    {
        // Enough to pay for each offer in turn when a test buys the whole shop.
        Win({{RewardId::CurrencyHc, 20'000, {}, {}}, {RewardId::CurrencySc, 50'000, {}, {}}, {RewardId::ChestKeyCommon, 5, {}, {}}});
        Win(RewardId::ChestKeyRare, 5);
    }
    Shop::ShopAdvancedOfferFacade& Chest(std::size_t index) { return *shop->GetAdvancedOffers(ShopGroup::KeyPacks).at(index); }

    // Declared before shop because members are initialized in this order: the initializer of shop
    // runs StartShop, whose listeners write to this list.
    std::vector<std::string> bought;
    Shop::ShopFacade* shop = &StartShop();
};

// The way a screen does it
TEST_F(ShopTest, ListsOffersWithTheirPricesAndSellsThem)
{
    std::string tiles;
    // Reads only what a tile displays: the name, the amount of the first reward and the default
    // price.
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
}

TEST_F(ShopTest, ChargesTheShownPrices)
{
    BeRich();
    std::vector<std::string> wanted;
    auto buy = [&](const Shop::IShopOfferFacade& offer, const Shop::ShopCost& cost, const auto& purchase) {
        SCOPED_TRACE(offer.Id() + " for " + Engine::TextOf(cost.Type()));
        // Price and amounts are taken before the purchase, since buying can change what an offer
        // costs next, for example when the last key is spent.
        auto price = cost.GetPrice();
        auto before = Has();
        neighbours.shownRewards.clear();
        EXPECT_TRUE(cost.CanBeConsumed());
        EXPECT_TRUE(Wait(purchase()));
        // A cost without a valid price takes no item from the inventory, so there is nothing to
        // compare.
        if (price.IsValid()) EXPECT_EQ(Has()[price.ItemId], before[price.ItemId] - price.Amount);
        EXPECT_EQ(Sees(), Has());
        EXPECT_THAT(neighbours.shownRewards, testing::Not(IsEmpty()));
        wanted.push_back(offer.Id());
    };
    for (auto group : {ShopGroup::HcPacks, ShopGroup::ScPacks, ShopGroup::LootBoxes}) {
        auto offers = shop->GetOffers(group);
        // The extra offer is not part of GetOffers and may be missing for a group, in which case
        // null is returned.
        if (auto* extra = shop->GetExtraOffer(group)) offers.push_back(extra);
        for (auto* offer : offers) buy(*offer, offer->DefaultCost(), [&] { return shop->PurchaseRegularOffer(*offer); });
    }
    for (auto* offer : shop->GetDailyOffers()) buy(*offer, offer->DefaultCost(), [&] { return shop->PurchaseDailyOffer(*offer); });
    // Buys each chest once for each kind of payment it accepts. CostOf returns null for the
    // others, and those are skipped.
    for (auto* offer : shop->GetAdvancedOffers(ShopGroup::KeyPacks))
        for (auto type : {ShopCostType::KeyCommon, ShopCostType::KeyRare, ShopCostType::Hc, ShopCostType::RewardVideo})
            if (auto* cost = offer->CostOf(type)) buy(*offer, *cost, [&] { return shop->PurchaseAdvancedOffer(*offer, type); });

    // 11 regular offers including the extra ones, 6 daily deals, and 8 pairs of chest and payment.
    EXPECT_THAT(wanted, SizeIs(11 + 6 + 8));
    // Equal lists mean that each sale was announced exactly once and in the order of the
    // purchases.
    EXPECT_EQ(bought, wanted);
    EXPECT_THAT(neighbours.playedVideos, testing::IsSupersetOf({"rv_shop_sc_rv_extra", "rv_shop_SRV_0001", "rv_shop_epic_pack"}));
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(ShopTest, KeepsNothingWhenNothingIsSold)
{
    // Brings the diamonds to 99 whatever the player had, one short of the price: a player with 30
    // gets 100 - 30 - 1 = 69.
    Win(RewardId::CurrencyHc, 100 - Has()[HardCurrencyId] - 1);
    auto before = Has();
    auto& pack = *shop->GetOffers(ShopGroup::ScPacks).front();
    EXPECT_FALSE(pack.DefaultCost().CanBeConsumed());
    EXPECT_EQ(pack.DefaultCost().GetNotConsumedInfoText(), "Not enough diamonds!");
    EXPECT_FALSE(Wait(shop->PurchaseRegularOffer(pack)));
    // Being too poor raises no tooltip. The reason comes from the text of the cost instead.
    EXPECT_THAT(neighbours.tooltips, IsEmpty());

    auto& extra = *shop->GetExtraOffer(ShopGroup::HcPacks);
    neighbours.isVideoWatched = false;
    EXPECT_FALSE(Wait(shop->PurchaseRegularOffer(extra)));
    EXPECT_FALSE(Wait(shop->PurchaseAdvancedOffer(Chest(0), ShopCostType::RewardVideo)));
    EXPECT_TRUE(Chest(0).CanWatchRewardVideo());
    // A video that was not watched to its end must not use up the daily purchase, nor start the
    // cooldown of the chest above.
    EXPECT_EQ(extra.ToDayLeft().Value(), 1);
    EXPECT_EQ(Has(), before);

    neighbours.isVideoWatched = true;
    neighbours.playedVideos.clear();
    // Raises the diamonds from 99 to 100, so that the missing connection is the only reason left
    // for a refusal.
    Win(RewardId::CurrencyHc, 1);
    before = Has();
    game.Resolve<Backend::BackendModel>().HasConnection.SetValue(false);
    EXPECT_FALSE(Wait(shop->PurchaseRegularOffer(pack)));
    EXPECT_FALSE(Wait(shop->PurchaseRegularOffer(extra)));
    // The connection is checked before the video starts, so nobody watches one for nothing. Each
    // of the two refusals shows a tooltip.
    EXPECT_THAT(neighbours.playedVideos, IsEmpty());
    EXPECT_THAT(neighbours.tooltips, SizeIs(2));
    EXPECT_EQ(Has(), before);
    EXPECT_EQ(Sees(), before);
    EXPECT_THAT(bought, IsEmpty());
}

TEST_F(ShopTest, GivesThePriceBackWhenTheRulesRefuse)
{
    Patch(R"({"ShopOffersBalancning": {"_data": {"3": {"CostAmount": 1}}}})");  // a price that the backend rules do not know
    // Read after Patch, since the restart belongs to the preparation.
    auto before = Has();
    std::vector<int> shown;
    auto& diamonds = Get<Inventory::InventoryFacade>().TryGetInventoryItem(HardCurrencyId)->Quantity();
    // Records each change of the visible amount, because the start and end values alone would not
    // show that the price was taken and returned.
    diamonds.VisualQty().Subscribe([&](int amount) { shown.push_back(amount); });
    EXPECT_FALSE(Wait(shop->PurchaseRegularOffer(*shop->GetOffers(ShopGroup::ScPacks).front())));
    // The shown price of 1 is taken off at once, before the answer arrives, and is put back when
    // the backend refuses.
    EXPECT_THAT(shown, ElementsAre(before[HardCurrencyId] - 1, before[HardCurrencyId]));
    EXPECT_EQ(Has(), before);
    EXPECT_THAT(neighbours.tooltips, SizeIs(1));
    EXPECT_THAT(bought, IsEmpty());
}

TEST_F(ShopTest, ShowsOtherDealsEachDay)
{
    std::multiset<std::string> groups;
    int days = 0;
    shop->OnLimitedOffersRefreshed().Subscribe([&] { ++days; });
    // Checks one day's deals: six different pack groups, paid for with one video, two coin prices
    // and three diamond prices.
    auto look = [&] {
        std::set<std::string> today;
        std::map<ShopCostType, int> costs;
        for (auto* offer : shop->GetDailyOffers()) {
            today.insert(offer->PackGroupId());
            ++costs[offer->DefaultCost().Type()];
        }
        EXPECT_THAT(today, SizeIs(6));
        EXPECT_THAT(costs, testing::UnorderedElementsAre(std::pair(ShopCostType::RewardVideo, 1), std::pair(ShopCostType::Sc, 2),
                                                         std::pair(ShopCostType::Hc, 3)));
        groups.insert(today.begin(), today.end());
    };
    look();
    for (int day = 1; day < 4; ++day) {
        auto ids = shop->GetDailyOffers();
        // Goes to one second before the change, where the deals must still be the same. The next
        // two seconds cross the limit and bring the new ones.
        Step(1, shop->GetLimitedOffersLeftTicks() / second - 1);
        EXPECT_EQ(shop->GetDailyOffers(), ids);
        Step(1, 2);
        EXPECT_EQ(days, day);
        look();
    }
    int characters = 0;
    // Building a set first counts a group once even if it came on several days. Each match adds 1,
    // as starts_with yields a bool.
    for (auto& group : std::set(groups.begin(), groups.end())) characters += group.starts_with("character_group");
    EXPECT_EQ(characters, 12) << "all characters must come within four days";
}

TEST_F(ShopTest, ReplacesStoredDealsThatNoLongerExist)
{
    auto saved = storage.GetData<Shop::ShopModel>(Shop::ShopModel::SaveKey);
    // Swaps one stored id for one that the tables do not have. The restarted shop must fill the
    // gap, so that six deals are offered again.
    saved->CurrentDailyOfferIds.back() = "of_another_version";
    storage.SaveData(Shop::ShopModel::SaveKey, *saved);
    StartAgain();
    EXPECT_THAT(shop->GetDailyOffers(), SizeIs(6));
}

TEST_F(ShopTest, SellsLimitedOffersAgainTheNextDay)
{
    BeRich();
    auto* deal = shop->GetDailyOffers().back();
    auto* extra = shop->GetExtraOffer(ShopGroup::ScPacks);
    EXPECT_TRUE(Wait(shop->PurchaseDailyOffer(*deal)));
    EXPECT_TRUE(Wait(shop->PurchaseRegularOffer(*extra)));
    // Taken after both sales, so the refused second purchases must leave these amounts alone.
    auto before = Has();
    EXPECT_FALSE(Wait(shop->PurchaseDailyOffer(*deal)));
    EXPECT_FALSE(Wait(shop->PurchaseRegularOffer(*extra)));
    EXPECT_THAT(complaints, testing::Each(testing::StartsWith("This item is sold out!")));
    EXPECT_EQ(Has(), before);

    StartAgain();
    // That an offer is sold out must be stored, or a restart would allow a second purchase on the
    // same day.
    extra = shop->GetExtraOffer(ShopGroup::ScPacks);
    EXPECT_TRUE(extra->IsSoldOut());
    deal = shop->GetDailyOffers().back();
    EXPECT_TRUE(deal->IsSoldOut());
    // A day later the same offer objects are used on purpose, without asking the shop for its new
    // list.
    Step(1, 24 * hour);
    EXPECT_FALSE(extra->IsSoldOut());
    EXPECT_TRUE(Wait(shop->PurchaseDailyOffer(*deal))) << "a screen that still shows yesterday's deals must be able to sell them";
}

TEST_F(ShopTest, SellsAChestForAKeyDiamondsOrAnHourlyVideo)
{
    auto& chest = Chest(0);
    Win(RewardId::ChestKeyCommon, 1);
    // The current cost is the key as long as the player has one. Once it is spent, the price falls
    // back to diamonds.
    EXPECT_EQ(chest.CurrentCost().GetPrice().ItemId, KeyCommonId);
    EXPECT_TRUE(Wait(shop->PurchaseAdvancedOffer(chest, ShopCostType::KeyCommon)));
    EXPECT_EQ(chest.CurrentCost().GetPrice().ItemId, HardCurrencyId);
    EXPECT_EQ(Chest(2).CurrentCost().GetPrice().Amount, 550) << "there is no other price";
    // This chest has no coin price, so the request is refused rather than charged in another way.
    EXPECT_FALSE(Wait(shop->PurchaseAdvancedOffer(chest, ShopCostType::Sc)));

    EXPECT_TRUE(Wait(shop->PurchaseAdvancedOffer(chest, ShopCostType::RewardVideo)));
    EXPECT_FALSE(Wait(shop->PurchaseAdvancedOffer(chest, ShopCostType::RewardVideo)));
    // The second request is turned down before a video starts, because the chest is still cooling
    // down.
    EXPECT_THAT(neighbours.playedVideos, SizeIs(1));
    EXPECT_EQ(chest.GetVideoRewardCooldownTicksLeft(), hour * second);
    // After exactly one hour the cooldown still holds, and one second more ends it.
    Step(1, hour);
    EXPECT_FALSE(chest.CanWatchRewardVideo());
    Step(1, 1);
    EXPECT_TRUE(chest.CanWatchRewardVideo());
}

// The clock was ahead when the player used the shop.
TEST_F(ShopTest, DoesNotWaitLongerAfterTheClockWasAhead)
{
    constexpr int year = 365 * 24 * hour;
    neighbours.completedTutorials = {TutorialId::ClaimQuest};
    // A reference into the stored player data. Moving the login time sets the clock for the next
    // run, so each change is followed by StartAgain.
    auto& clock = Player().PlayerUserData->LoginTicks;
    clock += year * second;
    StartAgain();
    EXPECT_TRUE(Wait(shop->PurchaseRegularOffer(*shop->GetExtraOffer(ShopGroup::ScPacks))));
    EXPECT_TRUE(Wait(shop->PurchaseAdvancedOffer(Chest(0), ShopCostType::RewardVideo)));

    // The stored purchase times now lie a year ahead. Plain subtraction would make the player wait
    // a year and an hour for the video.
    clock -= year * second;
    StartAgain();
    // The waiting times are held to their usual length: a day at most for limited offers and one
    // hour for the video.
    EXPECT_LE(shop->GetLimitedOffersLeftTicks(), 24 * hour * second);
    EXPECT_EQ(Chest(0).GetVideoRewardCooldownTicksLeft(), hour * second);
    clock += 24 * hour * second;  // the player comes back a day later
    StartAgain();
    EXPECT_FALSE(shop->GetExtraOffer(ShopGroup::ScPacks)->IsSoldOut());
    EXPECT_TRUE(Chest(0).CanWatchRewardVideo());
}

struct SpecialOffersTest : ShopTest {
    SpecialOffersTest()
    {
        // Builds one table row as JSON. Doubled braces stand for single ones, so row(0) gives "0":
        // {"IsEnabled": true}, and the second argument adds further fields before the closing
        // brace.
        auto row = [&](int index, const std::string& more = "") { return fmt::format(R"("{}": {{"IsEnabled": true{}}})", index, more); };
        // Lets the event begin ten hours after login, so that a test can look at the time before
        // it.
        auto start = fmt::format(R"(, "StartDateTime": {{"Ticks": {}}})", Player().PlayerUserData->LoginTicks + 10 * hour * second);
        Patch(fmt::format(
            R"({{"ShopSpecialOffersBalancning": {{"_data": {{{}, {}, {}}}}}, "ShopEventOffersBalancning": {{"_data": {{{}}}}}}})", row(0),
            row(1), row(2), row(0, start)));
        // Set after Patch has restarted the shop. The Step that follows gives it a frame to bring
        // up the offers.
        neighbours.completedTutorials = {TutorialId::ShopUnlock, TutorialId::OpenChest, TutorialId::ClaimQuest};
        Step();
    }
    std::vector<std::string> Special() { return IdsOf(shop->GetSpecialOffers()); }
    std::vector<std::string> Events() { return IdsOf(shop->GetEventOffers()); }
    // Ids can be compared across restarts, whereas the pointers belong to one run of the shop.
    static std::vector<std::string> IdsOf(const std::vector<Shop::ShopSpecialOfferFacade*>& offers)
    {
        std::vector<std::string> ids;
        for (auto* offer : offers) ids.push_back(offer->Id());
        return ids;
    }
};

TEST_F(SpecialOffersTest, FollowEachOther)
{
    EXPECT_THAT(Special(), ElementsAre("SOS_1001"));
    auto& welcome = *shop->GetSpecialOffers().front();
    EXPECT_EQ(welcome.GetTicksLeft(), 24 * hour * second);
    Step(1, 14 * hour);
    StartAgain();
    EXPECT_THAT(Special(), ElementsAre("SOS_1001"));
    // After 14 hours and a restart the offer has its full 24 hours again, not the remaining 10.
    EXPECT_EQ(shop->GetSpecialOffers().front()->GetTicksLeft(), 24 * hour * second);
    // One second after the first offer ends, two others take its place together. They last 48
    // hours.
    Step(1, 24 * hour + 1);
    EXPECT_THAT(Special(), ElementsAre("SOS_1002", "SOS_1003"));
    Step(1, 48 * hour + 1);
    EXPECT_THAT(Special(), IsEmpty());
}

TEST_F(SpecialOffersTest, AreGivenOnceAndOnlyWhileTheyLast)
{
    auto before = Has();
    // The reference is kept after the sale on purpose, so that the second purchase goes to the
    // very same offer.
    auto& welcome = *shop->GetSpecialOffers().front();
    EXPECT_TRUE(Wait(shop->PurchaseSpecialOffer(welcome)));
    EXPECT_EQ(Has()[HardCurrencyId], before[HardCurrencyId] + 200);
    EXPECT_FALSE(Wait(shop->PurchaseSpecialOffer(welcome)));
    EXPECT_THAT(Special(), IsEmpty()) << "the next offer waits until this one would have ended";

    Step(1, 24 * hour + 1);
    auto& boost = *shop->GetSpecialOffers().front();
    Step(1, 48 * hour + 1);
    // The offer was fetched while it was on sale, like one on a screen left open. Its time is
    // checked again at the purchase, and no diamonds are added.
    EXPECT_FALSE(Wait(shop->PurchaseSpecialOffer(boost)));
    EXPECT_EQ(Has()[HardCurrencyId], before[HardCurrencyId] + 200);
    EXPECT_THAT(bought, ElementsAre("SOS_1001"));
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(SpecialOffersTest, ComeWithTheirEvents)
{
    EXPECT_THAT(Events(), IsEmpty()) << "the event has not begun";
    // The event starts at ten hours, so one second later its offer must be listed.
    Step(1, 10 * hour + 1);
    EXPECT_THAT(Events(), ElementsAre("SOE_1001"));
    auto& event = *shop->GetEventOffers().front();
    EXPECT_EQ(shop->GetSpecialOfferControllerTemplate(event), "Shop/BundleOf6");
    EXPECT_EQ(shop->GetSpecialOfferBackground(event), "Shop/EventBackCurrency");
    EXPECT_TRUE(shop->GetSpecialOfferMainIcon(event));
    EXPECT_TRUE(Wait(shop->PurchaseSpecialOffer(event)));
    // A sold event offer leaves the list at once, even though its event goes on.
    EXPECT_THAT(Events(), IsEmpty());
}

TEST_F(ShopTest, OpensWithTheFirstGoldenKey)
{
    EXPECT_FALSE(shop->TryOpenShop(ShopGroup::ScPacks));
    Win(RewardId::ChestKeyRare, 1);
    // The key is won and spent on a chest before the restart, so the shop must stay open without a
    // key in the inventory.
    EXPECT_TRUE(Wait(shop->PurchaseAdvancedOffer(Chest(1), ShopCostType::KeyRare)));
    StartAgain();
    EXPECT_TRUE(shop->TryOpenShop(ShopGroup::ScPacks));
    // A single entry shows that the first, refused attempt did not open anything.
    EXPECT_THAT(neighbours.openedShops, ElementsAre(ShopGroup::ScPacks));
}

}  // namespace

/*
 * Plays the shop as a player would: set balances, open a section, tap a pack, chest or deal, then
 * compare balances, notices, windows and the scroll position with what is expected. The fixture
 * looks parts up by their path below the scrolled content, so the tests depend on the object names
 * in the window. Taps take effect over the following frames, so results are read only after a
 * Settle or a counted Step. The bundle tests at the end reuse the fixture with changed tables and
 * a fixed start time.
 */
#include "screens/menu/hud/meta_hud_window.h"
#include "screens/menu/main_menu_window.h"
#include "screens/menu/navigation_bar_window.h"
#include "screens/rewards/rewards_window.h"
#include "screens/season_pass/season_pass_window.h"
#include "screens/shop/offer_details_window.h"
#include "screens/shop/tiles/shop_daily_offer_controller.h"
#include "screens/shop/tiles/shop_offer_controller.h"
#include "screens/shop/window/shop_window.h"
#include "tests/screens/menu/menu_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;

namespace {

struct ShopWindowTest : MenuTest {
    explicit ShopWindowTest(const std::string& tables = "", std::optional<Engine::Ticks> now = {}) : MenuTest(tables, now)
    {
        neighbours.areTutorialsDisabled = true;
    }
    void GoTo(const char* tab)
    {
        Tap(Part<NavigationBarWindow>((std::string("Bar/Buttons/") + tab).c_str()));
        Settle();
    }
    // The name may be a longer path, as in "Diamonds/Extra", since it is simply appended to that
    // of the content.
    Engine::Object& Section(const std::string& name) { return Part<ShopWindow>(("Scroll/Viewport/Content/" + name).c_str()).GetObject(); }
    // The index counts the offer tiles in the order in which they are found below the section. An
    // index past the end throws instead of reading beyond the list.
    Engine::Component& Pack(const std::string& section, int index)
    {
        return *Section(section).FindAllBelow<ShopOfferController>().at(index);
    }
    bool IsAtTop(const std::string& section)  // of the visible area
    {
        // Corner 1 is taken as an upper corner and corner 0, in IsWhole, as a lower one. Both
        // checks allow a difference of 2 for rounding and layout.
        auto top = [](const Engine::Object& object) { return object.GetTransform().Rect()->WorldCorners()[1].y; };
        return std::abs(top(Section(section)) - top(Part<ShopWindow>("Scroll/Viewport").GetObject())) < 2;
    }
    // A section that is taller than the viewport by 4 or more can never pass, so use this only for
    // sections that fit.
    bool IsWhole(const std::string& section)  // is completely visible
    {
        auto whole = Section(section).GetTransform().Rect()->WorldCorners();
        auto seen = Part<ShopWindow>("Scroll/Viewport").GetTransform().Rect()->WorldCorners();
        return whole[0].y > seen[0].y - 2 && whole[1].y < seen[1].y + 2;
    }
    // Goes to the tab first and requires that the facade accepts the group. The single step
    // afterwards is enough for the jump to the section.
    void OpenAt(Shop::ShopGroup group)
    {
        GoTo("Shop");
        EXPECT_TRUE(Get<Shop::ShopFacade>().TryOpenShop(group));
        Step();
    }
    void TapPart(const std::string& path)
    {
        Tap(*Section(path).GetTransform().Rect());
        Settle();
    }
    // The expectation makes a purchase without rewards fail here. The window has to go before the
    // next tap is aimed at the shop.
    void CloseRewards()
    {
        EXPECT_TRUE(ui.IsWindowVisible<RewardsWindow>());
        ui.HideWindow<RewardsWindow>();
        Settle();
    }
    std::string Says(const std::string& path) { return TextOf<ShopWindow>(("Scroll/Viewport/Content/" + path).c_str()); }
    // 1 is the top of the content, and lower values are further down.
    float Position() { return Part<ShopWindow>("Scroll").GetObject().Find<Engine::ScrollView>()->NormalizedPosition().y; }
    // The item found is used without a check, so ask only for items that the inventory knows, even
    // if the player has none of them.
    int Has(const char* item) { return Get<Inventory::InventoryFacade>().TryGetInventoryItem(item)->Amount(); }
};

TEST_F(ShopWindowTest, SellsOnceForADoubleTap)
{
    // Exactly the price of one pack. If the second tap were handled too, it would lack diamonds
    // and scroll the shop to them, so the position is compared as well as the balances.
    Have("HardCurrency", 100);
    Have("SoftCurrency", 0);
    GoTo("Shop");
    Get<Shop::ShopFacade>().TryOpenShop(Shop::ShopGroup::ScPacks);
    Step();
    float position = Position();
    Tap(Pack("Coins", 0));
    Tap(Pack("Coins", 0));
    Settle();
    EXPECT_TRUE(ui.IsWindowVisible<RewardsWindow>());
    EXPECT_EQ(Has("HardCurrency"), 0);
    EXPECT_EQ(Has("SoftCurrency"), 20'000);
    EXPECT_EQ(Position(), position);
}

TEST_F(ShopWindowTest, SellsNothingForAnExtraTapAfterAReward)
{
    Have("HardCurrency", 1'000);
    OpenAt(Shop::ShopGroup::HcPacks);
    Tap(Pack("Diamonds", 0));
    Settle();
    // The balance must be read after the 80 diamonds have arrived, or the checks below would count
    // them as a change.
    Step(120);
    int had = Has("HardCurrency");
    // The taps go to the place of this pack. The first two, 30 frames apart, must not buy it; the
    // third, once everything has settled, must cost 450. The balance suffices from the start, so a
    // lack of diamonds can't hide a wrong purchase.
    auto& below = Pack("Coins", 1);
    Tap(below);
    Step(30);
    Tap(below);
    Settle();
    EXPECT_EQ(Has("HardCurrency"), had);
    Tap(below);
    Settle();
    EXPECT_EQ(Has("HardCurrency"), had - 450) << "this tap is meant";
}

TEST_F(ShopWindowTest, SellsPacksOfEachKind)
{
    Have("HardCurrency", 165);
    // The rows build on one another, so their order matters: 165 + 80 from the first pack is 245,
    // less 100 for coins is 145, less 65 for a chest is 80.
    struct {
        const char* section;
        Shop::ShopGroup group;
        int diamonds;  // that the player has afterwards
    } packs[] = {
        {"Diamonds", Shop::ShopGroup::HcPacks, 245}, {"Coins", Shop::ShopGroup::ScPacks, 145}, {"Chests", Shop::ShopGroup::LootBoxes, 80}};
    for (auto& [section, group, diamonds] : packs) {
        OpenAt(group);
        Tap(Pack(section, 0));
        Settle();
        CloseRewards();
        EXPECT_EQ(Has("HardCurrency"), diamonds) << section;
    }
}

TEST_F(ShopWindowTest, StaysWholeWhenTabsAreTappedQuickly)
{
    for (auto* tab : {"Shop", "MainMenu", "Shop", "Team", "Shop", "MainMenu"}) {
        // Not GoTo, which would settle after each tap: the next tap has to come while the windows
        // are still changing.
        Tap(Part<NavigationBarWindow>((std::string("Bar/Buttons/") + tab).c_str()));
        Step(3);
    }
    Settle();
    GoTo("Shop");
    EXPECT_EQ(Position(), 1);
    // The section may also hold inactive tiles, so only the active ones are counted as deals.
    auto isOn = [](auto* tile) { return tile->IsActive(); };
    auto deals = Section("Daily").FindAllBelow<ShopDailyOfferController>();
    EXPECT_EQ(std::ranges::count_if(deals, isOn), 6);
    // Inactive tiles are included here. A second child would mean that a reward was built twice
    // during the quick changes.
    for (auto* deal : deals) EXPECT_EQ(deal->GetObject().FindChild("RewardHolder")->Children().size(), 1u);
}

TEST_F(ShopWindowTest, ScrollsToTheMissingCurrency)
{
    Have("HardCurrency", 10);
    GoTo("Shop");
    Get<Shop::ShopFacade>().TryOpenShop(Shop::ShopGroup::LootBoxes);
    Step();
    // Makes sure that the scrolling expected below has a distance to go.
    EXPECT_FALSE(IsAtTop("Diamonds"));
    Tap(Pack("Chests", 0));
    Step(60);
    EXPECT_TRUE(IsAtTop("Diamonds"));
    EXPECT_EQ(Notice(), "Not enough diamonds!");
    EXPECT_EQ(Has("HardCurrency"), 10);

    // The same for coins: the second deal costs more than 100 of them. Here the section only has
    // to be wholly visible, not aligned with the top.
    Have("SoftCurrency", 100);
    OpenAt(Shop::ShopGroup::DailyDeals);
    Tap(*Section("Daily").FindAllBelow<ShopDailyOfferController>().at(1));
    Step(60);
    EXPECT_TRUE(IsWhole("Coins"));
    EXPECT_EQ(Has("SoftCurrency"), 100);
}

TEST_F(ShopWindowTest, ShowsWhichPricesAreTooHigh)
{
    // One less than the price of the second pack. With exactly 450 its plate must change, so a
    // price equal to the balance counts as affordable.
    Have("HardCurrency", 449);
    GoTo("Shop");
    auto plate = [&](int index) {
        return Pack("Coins", index).GetObject().FindChild("Cost/Price")->Find<Engine::Image>()->GetSprite().Name();
    };
    EXPECT_THAT((std::vector{plate(0), plate(1), plate(2)}), testing::ElementsAre("PlateYes", "PlateOff", "PlateOff"));
    Have("HardCurrency", 450);
    EXPECT_THAT((std::vector{plate(0), plate(1), plate(2)}), testing::ElementsAre("PlateYes", "PlateYes", "PlateOff"));
}

TEST_F(ShopWindowTest, OpensAtTheSectionOfACounter)
{
    auto& more = Part<MetaHudWindow>("Top/Coins/More");
    // The counter has to lead to the coins both from another screen and when the shop is open
    // already.
    for (auto* from : {"MainMenu", "Shop"}) {
        GoTo(from);
        Tap(more);
        Settle();
        EXPECT_TRUE(ui.IsWindowVisible<ShopWindow>());
        EXPECT_TRUE(IsWhole("Coins")) << from;
        // Leaves the shop, so that the next visit opens it anew; the last one must start at the
        // top and not at the section asked for earlier.
        GoTo("MainMenu");
    }
    GoTo("Shop");
    EXPECT_EQ(Position(), 1) << "otherwise the shop opens at the top";
}

TEST_F(ShopWindowTest, GivesALittleForOneVideoADay)
{
    OpenAt(Shop::ShopGroup::HcPacks);
    int had = Has("HardCurrency");
    auto& extra = Section("Diamonds/Extra");
    // A refused attempt must not use up the video of the day, which the next tap still gets.
    neighbours.hasVideo = false;
    Tap(*extra.GetTransform().Rect());
    Settle();
    EXPECT_EQ(Notice(), "Reward video not ready. Try again later!");
    neighbours.hasVideo = true;
    Tap(*extra.GetTransform().Rect());
    // GoTo follows the tap without a pause, so the reward has to arrive although the shop is being
    // left.
    GoTo("MainMenu");  // the player leaves meanwhile
    ui.HideWindow<RewardsWindow>();
    Settle();
    EXPECT_EQ(Has("HardCurrency"), had + 20);
    OpenAt(Shop::ShopGroup::HcPacks);
    EXPECT_EQ(Says("Diamonds/Extra/Today/AdsCounter"), "0/1");
    Tap(*extra.GetTransform().Rect());
    Settle();
    EXPECT_EQ(Notice(), "Sold out.\nPlease come back tomorrow.");
    // Of the three taps only the second played a video: the first had none ready, and the third
    // came after the limit.
    EXPECT_EQ(neighbours.playedVideos.size(), 1u);
}

TEST_F(ShopWindowTest, SellsTheDealsOfTheDayOnceEach)
{
    Have("HardCurrency", 5'000);
    Have("SoftCurrency", 6'000);
    OpenAt(Shop::ShopGroup::DailyDeals);
    auto deals = Get<Shop::ShopFacade>().GetDailyOffers();
    // Looks the tile up again for each tap, so it doesn't matter whether a sale replaces the
    // tiles. The tiles must be in the order of the offers.
    auto tile = [&](int index) -> auto& { return *Section("Daily").FindAllBelow<ShopDailyOfferController>().at(index); };
    for (int i = 0; i < std::ssize(deals); ++i) {
        auto price = deals[i]->DefaultCost().GetPrice();
        // A deal without a valid price isn't paid from the inventory, so no balance is compared
        // for it. Exactly one video must have been played after the loop.
        int had = price.IsValid() ? Has(price.ItemId.c_str()) : 0;
        Tap(tile(i));
        Settle();
        CloseRewards();
        EXPECT_TRUE(deals[i]->IsSoldOut()) << deals[i]->Id();
        if (price.IsValid()) EXPECT_EQ(Has(price.ItemId.c_str()), had - price.Amount);
    }
    EXPECT_EQ(neighbours.playedVideos.size(), 1u);
    Tap(tile(0));
    Settle();
    EXPECT_EQ(Notice(), "Sold out.\nPlease come back tomorrow.");
}

TEST_F(ShopWindowTest, BringsTheNextDealsWhileItIsOpen)
{
    OpenAt(Shop::ShopGroup::DailyDeals);
    // One frame in which a whole day passes, while the window stays open.
    Step(1, 24 * 3600);
    Settle();
    std::vector<std::string> shown, today;
    for (auto* tile : Section("Daily").FindAllBelow<ShopDailyOfferController>())
        if (tile->IsActive()) shown.push_back(tile->GetObject().FindChild("Title")->Find<Halvene::UI::Label>()->Shown());
    for (auto* deal : Get<Shop::ShopFacade>().GetDailyOffers()) today.push_back(std::to_string(deal->FirstReward().Amount));
    // Compares the titles of the active tiles with the amounts of the new offers, in order, so a
    // leftover or missing tile fails too.
    EXPECT_EQ(shown, today);
    EXPECT_NE(Says("Daily/Head/Timer/Time"), "00m00s");
}

TEST_F(ShopWindowTest, OpensChestsForKeysDiamondsOrAVideo)
{
    Have("KeyCommon", 1);
    Have("KeyRare", 0);
    // Enough for one common chest at 50, which leaves 149. That must be too little for the rare
    // chest below.
    Have("HardCurrency", 199);
    OpenAt(Shop::ShopGroup::KeyPacks);
    EXPECT_EQ(Says("KeyChests/Common/Prices/DefaultPriceButton/Content/Amount"), "1/1");
    TapPart("KeyChests/Common/Prices/DefaultPriceButton");
    CloseRewards();
    EXPECT_EQ(Has("KeyCommon"), 0);

    EXPECT_EQ(Says("KeyChests/Common/Prices/AlternativePriceButton/Content/Amount"), "50");
    TapPart("KeyChests/Common/Prices/AlternativePriceButton");
    CloseRewards();
    EXPECT_EQ(Has("HardCurrency"), 149);

    // A refused video must leave the button usable and start no waiting time.
    neighbours.hasVideo = false;
    TapPart("KeyChests/Common/Prices/VideoPriceButton");
    EXPECT_EQ(Notice(), "Reward video not ready. Try again later!");
    neighbours.hasVideo = true;
    TapPart("KeyChests/Common/Prices/VideoPriceButton");
    CloseRewards();
    EXPECT_FALSE(Section("KeyChests/Common/Prices/VideoPriceButton").IsActive());
    // Only the minutes are compared, as seconds go by while the rewards are shown and closed.
    EXPECT_EQ(Says("KeyChests/Common/Prices/VideoButtonNotActive/VideoTimer").substr(0, 3), "59m");
    // Two steps of 1800 seconds make up the full hour, after which the button returns.
    Step(2, 1800);
    EXPECT_TRUE(Section("KeyChests/Common/Prices/VideoPriceButton").IsActive());

    for (auto* tooDear : {"Rare/Prices/AlternativePriceButton", "Epic/Prices/DefaultPriceButton"}) {
        // The tap before has scrolled to the diamonds, so each round must return to the chests
        // first.
        OpenAt(Shop::ShopGroup::KeyPacks);
        TapPart(std::string("KeyChests/") + tooDear);
        EXPECT_TRUE(IsAtTop("Diamonds")) << tooDear;
    }
    EXPECT_EQ(Has("HardCurrency"), 149);
}

TEST_F(ShopWindowTest, ListsTheChancesOfAChest)
{
    OpenAt(Shop::ShopGroup::KeyPacks);
    // Joins the title and the active rows into one string. Inactive rows are skipped, and opening
    // a second chest afterwards shows that nothing of the first remains.
    auto open = [&](const char* chest) {
        TapPart(fmt::format("KeyChests/{}/InfoButton", chest));
        std::string chances = TextOf<OfferDetailsWindow>("Panel/Title/Title");
        for (auto* row : Part<OfferDetailsWindow>("Panel/Content/Details").GetObject().FindAllBelow<OfferDetailController>())
            if (row->IsActive())
                for (auto* part : {"RewardNameText", "DropProbabilityText"})
                    chances += ", " + row->GetObject().FindChild(part)->Find<Halvene::UI::Label>()->Shown();
        Tap(Part<OfferDetailsWindow>("Panel/ExitButton"));
        Settle();
        EXPECT_FALSE(ui.IsWindowVisible<OfferDetailsWindow>());
        return chances;
    };
    EXPECT_EQ(open("Rare"), "Magic Chest, Rare player, 65%, Epic player, 35%");
    EXPECT_EQ(open("Common"), "Common Chest, Common player, 75%, Rare player, 25%");
}

// With a bundle that the tables switch off by default, at the time of an event years ago.
struct BundlesTest : ShopWindowTest {
    static constexpr Engine::Ticks eventStart = 638'107'200'000'000'000;
    // The JSON changes just this one flag in the tables. The fixed time keeps the event and its
    // timers independent of the real clock.
    BundlesTest() : ShopWindowTest(R"({"ShopSpecialOffersBalancning": {"_data": {"0": {"IsEnabled": true}}}})", eventStart)
    {
        using Tutorial::TutorialId;
        // The base constructors have already run at this point, so a step follows to let the game
        // notice the change.
        neighbours.completedTutorials = {TutorialId::ShopUnlock, TutorialId::OpenChest, TutorialId::ClaimQuest};
        Step();
    }
};

TEST_F(BundlesTest, AreGivenOnceWhileTheyLast)
{
    GoTo("Shop");
    EXPECT_TRUE(IsWhole("Special"));
    EXPECT_EQ(Says("Special/BundleOf6/Label"), "Welcome");
    int had = Has("HardCurrency");
    TapPart("Special/BundleOf6/Button");
    CloseRewards();
    EXPECT_EQ(Has("HardCurrency"), had + 200);
    // The bundle is gone for good after one purchase, while the event goes on until its time is
    // over.
    EXPECT_FALSE(Section("Special").IsActive());
    EXPECT_TRUE(Section("Event").IsActive());
    Step(1, 24 * 3600);
    Step();
    EXPECT_FALSE(Section("Event").IsActive());
}

TEST_F(BundlesTest, ComeBackAsTheyWereWhenAnotherScreenHasCoveredThem)
{
    GoTo("Shop");
    Get<Shop::ShopFacade>().TryOpenShop(Shop::ShopGroup::Event);
    Step();
    float position = Position();
    // At the top, a position that was lost and reset could not be told from one that was kept.
    EXPECT_NE(position, 1);
    ui.ShowWindow<SeasonPassWindow>();
    Settle();
    EXPECT_FALSE(Section("Event").IsActive());
    Step(1, 3600);
    ui.HideWindow<SeasonPassWindow>();
    Settle();
    EXPECT_EQ(Position(), position);
    // An hour passed while the other screen covered the shop, so the timer has to catch up rather
    // than go on from where it stopped.
    EXPECT_EQ(Says("Event/BundleOf6/BackgroundContainer/EventBackCurrency/Timer/Time"), "22h59m");
    // More than one child would mean that the slots were filled again on return.
    EXPECT_EQ(Section("Event/BundleOf6/Slots/Slot6").Children().size(), 1u);
    EXPECT_TRUE(Section("Daily").IsActive());
}

}  // namespace

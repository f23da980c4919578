/*
 * Buys from the shop in the menu and checks both the inventory and where the list is scrolled to.
 * The tests reach the shop by its tab, by a counter in the HUD or through the facade, and each way
 * leads to its own place in the list. Sections are found by name and packs by their index within a
 * section. Buying what cannot be paid scrolls to the diamonds, so the position also tells whether
 * a tap was taken.
 */
#include "screens/menu/hud/meta_hud_window.h"
#include "screens/menu/main_menu_window.h"
#include "screens/menu/navigation_bar_window.h"
#include "screens/rewards/rewards_window.h"
#include "screens/shop/tiles/shop_offer_controller.h"
#include "screens/shop/window/shop_window.h"
#include "tests/screens/menu/menu_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;

namespace {

struct ShopWindowTest : MenuTest {
    ShopWindowTest() { neighbours.areTutorialsDisabled = true; }
    void GoTo(const char* tab)
    {
        Tap(Part<NavigationBarWindow>((std::string("Bar/Buttons/") + tab).c_str()));
        Settle();
    }
    Engine::Object& Section(const std::string& name) { return Part<ShopWindow>(("Scroll/Viewport/Content/" + name).c_str()).GetObject(); }
    // An index beyond the packs of the section throws.
    Engine::Component& Pack(const std::string& section, int index)
    {
        return *Section(section).FindAllBelow<ShopOfferController>().at(index);
    }
    bool IsAtTop(const std::string& section)  // of what is seen
    {
        // Corner 1 is the upper left one and corner 0, used in IsWhole(), the lower left. Both
        // helpers allow a difference of 2 for rounding.
        auto top = [](const Engine::Object& object) { return object.GetTransform().Rect()->WorldCorners()[1].y; };
        return std::abs(top(Section(section)) - top(Part<ShopWindow>("Scroll/Viewport").GetObject())) < 2;
    }
    bool IsWhole(const std::string& section)  // and can be seen
    {
        auto whole = Section(section).GetTransform().Rect()->WorldCorners();
        auto seen = Part<ShopWindow>("Scroll/Viewport").GetTransform().Rect()->WorldCorners();
        return whole[0].y > seen[0].y - 2 && whole[1].y < seen[1].y + 2;
    }
    float Position() { return Part<ShopWindow>("Scroll").GetObject().Find<Engine::ScrollView>()->NormalizedPosition().y; }
    int Has(const char* item) { return Get<Inventory::InventoryFacade>().TryGetInventoryItem(item)->Amount(); }
};

TEST_F(ShopWindowTest, SellsOnceWhatIsTappedTwice)
{
    Have("HardCurrency", 100);
    Have("SoftCurrency", 0);
    GoTo("Shop");
    Get<Shop::ShopFacade>().TryOpenShop(Shop::ShopGroup::ScPacks);
    Step();
    // Read after the jump to the coin packs, so that any later movement comes from the taps.
    float position = Position();
    Tap(Pack("Coins", 0));
    // The first tap spends all 100 diamonds. If this one were taken, it could not be paid and the
    // list would move to the diamonds, which the check of the position rules out.
    Tap(Pack("Coins", 0));
    Settle();
    EXPECT_TRUE(ui.IsWindowVisible<RewardsWindow>());
    EXPECT_EQ(Has("HardCurrency"), 0);
    EXPECT_EQ(Has("SoftCurrency"), 20'000);
    EXPECT_EQ(Position(), position);
}

TEST_F(ShopWindowTest, LeadsToWhatIsMissing)
{
    Have("HardCurrency", 10);
    GoTo("Shop");
    Get<Shop::ShopFacade>().TryOpenShop(Shop::ShopGroup::LootBoxes);
    Step();
    // Makes sure that the jump to the chests has left the diamonds, or the check after the tap
    // would prove nothing.
    EXPECT_FALSE(IsAtTop("Diamonds"));
    Tap(Pack("Chests", 0));
    Step(60);
    EXPECT_TRUE(IsAtTop("Diamonds"));
    EXPECT_EQ(Has("HardCurrency"), 10);
}

TEST_F(ShopWindowTest, OpensAtTheSectionOfACounter)
{
    auto& more = Part<MetaHudWindow>("Top/Coins/More");
    // Starts once outside the shop and once with it open at the top, since the counter has to
    // scroll an open list as well.
    for (auto* from : {"MainMenu", "Shop"}) {
        GoTo(from);
        Tap(more);
        Settle();
        EXPECT_TRUE(ui.IsWindowVisible<ShopWindow>());
        EXPECT_TRUE(IsWhole("Coins")) << from;
        GoTo("MainMenu");
    }
    GoTo("Shop");
    EXPECT_EQ(Position(), 1) << "else at the top";
}

TEST_F(ShopWindowTest, GivesALittleForOneVideoADay)
{
    GoTo("Shop");
    int had = Has("HardCurrency");
    auto& extra = Section("Diamonds/Extra");
    // Without a video the tap brings a notice, and the offer of the day is not used up.
    neighbours.hasVideo = false;
    Tap(*extra.GetTransform().Rect());
    Settle();
    EXPECT_EQ(Notice(), "Reward video not ready. Try again later!");
    neighbours.hasVideo = true;
    Tap(*extra.GetTransform().Rect());
    // Leaves the shop right after the tap. The 20 diamonds must arrive all the same, and the
    // counter has to read 0/1 on the way back.
    GoTo("MainMenu");  // he leaves meanwhile
    ui.HideWindow<RewardsWindow>();
    Settle();
    EXPECT_EQ(Has("HardCurrency"), had + 20);
    GoTo("Shop");
    EXPECT_EQ(TextOf<ShopWindow>("Scroll/Viewport/Content/Diamonds/Extra/Today/AdsCounter"), "0/1");
    Tap(*extra.GetTransform().Rect());
    Settle();
    EXPECT_EQ(Notice(), "Sold out.\nPlease come back tomorrow.");
    // One video for three taps: the first found none ready, and the last came when the day's offer
    // was gone.
    EXPECT_EQ(neighbours.playedVideos.size(), 1u);
}

}  // namespace

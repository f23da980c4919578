/*
 * Checks the counters at the top of the menu: the amounts they show, which windows they lie above,
 * and where their buttons lead. Amounts are set with Have and read back as text after enough
 * frames for the counting to finish. The counter follows the visible amount, which can lag behind
 * the amount owned while rewards are on their way. Screens and popups are opened for real, since
 * they decide which counters are seen and in what order the windows lie.
 */
#include "screens/menu/energy_refill_window.h"
#include "screens/menu/hud/meta_hud_window.h"
#include "screens/menu/main_menu_window.h"
#include "screens/menu/profile/player_window.h"
#include "screens/rewards/rewards_window.h"
#include "screens/shop/window/shop_window.h"
#include "screens/talents/talents_window.h"
#include "tests/screens/menu/menu_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;

namespace {

struct CountersTest : MenuTest {
    std::string Coins() { return TextOf<MetaHudWindow>("Top/Coins/Amount"); }
    std::string EnergyLeft() { return TextOf<MetaHudWindow>("Top/Energy/Amount"); }
    bool IsSeen(const char* path) { return Part<MetaHudWindow>(path).GetObject().IsActive(); }
    template <class Window> bool AreAbove()
    {
        // A later sibling is drawn over an earlier one, so a higher index means that the counters
        // are on top. Both windows must already exist.
        return ui.FindWindow<MetaHudWindow>()->GetObject().SiblingIndex() > ui.FindWindow<Window>()->GetObject().SiblingIndex();
    }
};

TEST_F(CountersTest, CountToTheVisibleAmount)
{
    Have("SoftCurrency", 0);
    Step(60);
    EXPECT_EQ(Coins(), "0");
    Have("SoftCurrency", 1234);
    // After 5 frames the counter has to be on its way, neither at the old value nor at the new.
    Step(5);
    EXPECT_NE(Coins(), "0");
    EXPECT_NE(Coins(), "1.23k");
    Step(60);
    EXPECT_EQ(Coins(), "1.23k");

    auto& coins = Get<Inventory::InventoryFacade>().TryGetInventoryItem("SoftCurrency")->Quantity();
    // Holds back 1000 of 1234 under a name, which leaves 234 visible. Freeing 600 of them gives
    // 834, and freeing the rest without an amount gives 1234 again.
    coins.DecreaseVisualValue(1000, "on their way");
    Step(60);
    EXPECT_EQ(Coins(), "234");
    coins.RemoveLock("on their way", 600);
    Step(60);
    EXPECT_EQ(Coins(), "834");

    ui.HideWindow<MetaHudWindow>();
    Settle();
    coins.RemoveLock("on their way");
    ui.ShowWindow<MetaHudWindow>();
    // The counters were hidden during the change, so a single frame has to be enough: they must
    // not count up from 834 on opening.
    Step();
    EXPECT_EQ(Coins(), "1.23k") << "at once";
}

TEST_F(CountersTest, AreAboveRewardsButBelowOtherWindows)
{
    ui.ShowWindow<PlayerWindow>();
    Settle();
    EXPECT_FALSE(AreAbove<PlayerWindow>());
    auto shown = Get<Rewards::RewardsFacade>().ProvideRewardsWithView({.PlainRewards = {{BackendModel::Rewards::RewardId::CurrencySc, 25}}},
                                                                      "test", Rewards::AccrualType::Earned);
    Step(120);
    EXPECT_TRUE(AreAbove<RewardsWindow>());
    Tap(Part<MetaHudWindow>("Top/Gems/More"));  // continues to the end, as a tap anywhere does
    auto& room = *ui.FindWindow<RewardsWindow>()->GetObject().Find<Engine::CanvasGroup>();
    while (room.Alpha() > 0) Step();
    // One frame after the rewards have faded out, and before their task is awaited, the counters
    // must already be back below the popup.
    Step();
    EXPECT_FALSE(AreAbove<PlayerWindow>()) << "the rewards can no longer be seen";
    Wait(std::move(shown));
    Settle();
    EXPECT_FALSE(AreAbove<PlayerWindow>());
}

TEST_F(CountersTest, SayWhenEnergyComesBack)
{
    EXPECT_EQ(EnergyLeft(), "30/30");
    // With full energy there is nothing to wait for or to refill, so button and timer are both
    // hidden.
    EXPECT_FALSE(IsSeen("Top/Energy/More") || IsSeen("Top/Energy/TimerContainer"));
    // Two below the maximum brings the button and the timer back.
    Have("Energy", 28);
    Step(60);
    EXPECT_EQ(EnergyLeft(), "28/30");
    EXPECT_TRUE(IsSeen("Top/Energy/More") && IsSeen("Top/Energy/TimerContainer"));
    Tap(Part<MetaHudWindow>("Top/Energy/More"));
    Settle();
    EXPECT_TRUE(ui.IsWindowVisible<EnergyRefillWindow>());
    Back();
}

TEST_F(CountersTest, LeadToWhereThereIsMore)
{
    auto& more = Part<MetaHudWindow>("Top/Gems/More");
    Tap(more);
    Settle();
    EXPECT_EQ(Notice(), "Play more cups to unlock this.");
    EXPECT_FALSE(ui.IsWindowVisible<ShopWindow>());
    // The same button first gives a notice; with tutorials disabled the shop is no longer
    // withheld.
    neighbours.areTutorialsDisabled = true;
    Tap(more);
    Settle();
    EXPECT_TRUE(ui.IsWindowVisible<ShopWindow>());
    Tap(Part<MetaHudWindow>("Top/Player"));
    Settle();
    EXPECT_TRUE(ui.IsWindowVisible<PlayerWindow>());
}

TEST_F(CountersTest, DependOnTheScreen)
{
    auto& quests = Add<TabScreen<MainScreenType::Quests>>();
    // Opens a window, lets it settle and returns whether energy and skill tokens are seen, in that
    // order. Counters are judged by their opacity, since they may be faded out without being
    // inactive.
    auto seenAt = [this](Halvene::UI::Window& window) {
        window.Show().Forget();
        Settle();
        auto isSeen = [this](const char* path) {
            return Part<MetaHudWindow>(path).GetObject().Find<Engine::CanvasGroup>()->Alpha() > 0.5f;
        };
        return std::pair(isSeen("Top/Energy"), isSeen("Top/SkillTokens"));
    };
    EXPECT_EQ(seenAt(*ui.FindWindow<TalentsWindow>()), std::pair(false, true));
    // The popup opens over the talents screen, so the answer has to be the same as in the line
    // before.
    EXPECT_EQ(seenAt(*ui.GetWindow<PlayerWindow>()), std::pair(false, true)) << "a popup changes nothing";
    Back();
    EXPECT_EQ(seenAt(quests), std::pair(false, false));
    EXPECT_EQ(seenAt(*ui.FindWindow<MainMenuWindow>()), std::pair(true, false));
}

}  // namespace

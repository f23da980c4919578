/*
 * Plays through the kiosk screen as a customer would, by tapping its buttons and reading what its
 * labels show. The fixture loads the kiosk's scene on top of an inventory with 50 coins, and
 * purchases go through a confirmation window whose answer arrives some frames later. The tests
 * therefore step frames between the taps, and they check the coins, the notice and the open
 * windows at those moments. Later tests interrupt this path with deliveries, closed windows,
 * unloaded scenes and random input.
 */
#include "debug/kiosk/kiosk_window.h"
#include "debug/words.h"
#include "engine/canvas/controls/scroll_view.h"
#include "meta/economy/inventory/inventory_installer.h"
#include "screens/common/popups/confirm_window.h"
#include "screens/common/popups/tooltips_window.h"
#include "tests/support/screen_test.h"

#include <random>

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Kiosk;

namespace {

struct KioskTest : ScreenTest {
    // The inventory is installed before Begin, and the kiosk opens last, since it shows the coins
    // and takes payment from them.
    KioskTest()
    {
        AddDebugWords();
        Install<Inventory::InventoryInstaller>();
        Begin();
        Open();
    }
    // Also called by tests that have unloaded the scene and need a new window.
    void Open()
    {
        Wait(world.scenes.Load("Samples/Kiosk"));
        Settle();
    }

    int Coins() { return Get<Inventory::InventoryFacade>().TryGetInventoryItem("SoftCurrency")->Amount(); }
    Engine::Object& Window() { return ui.FindWindow<KioskWindow>()->GetObject(); }
    // The text of the tooltip shown last, which is where the kiosk thanks or refuses the customer.
    std::string Notice() { return ui.FindWindow<UI::TooltipsWindow>()->GetObject().FindBelow<UI::Label>()->Shown(); }
    Engine::Component& Part(const char* path) { return *Window().FindChild(path)->GetTransform().Rect(); }
    std::string TextOf(const char* path) { return Part(path).GetObject().Find<UI::Label>()->Shown(); }
    // The titles in the order of the rows, so comparing two lists reveals a new assortment as well
    // as a new order.
    std::vector<std::string> Names()
    {
        std::vector<std::string> names;
        for (auto* row : Rows()) names.push_back(row->GetObject().FindChild("Title")->Find<UI::Label>()->Shown());
        return names;
    }
    std::vector<SnackRow*> Rows() { return Window().FindAllBelow<SnackRow>(); }
    // Looks the row up anew on each call, because a delivery or a reopened window may have changed
    // the rows.
    UI::PriceButtonController& Price(int row) { return *Rows()[row]->GetObject().FindBelow<UI::PriceButtonController>(); }
    void SayYes() { Tap(*ui.FindWindow<UI::ConfirmWindow>()->GetObject().FindChild(yes)->GetTransform().Rect()); }

    static constexpr auto yes = "Panel/Content/Buttons/PositiveButton";
    static constexpr int popcorn = 0, hotDog = 1;  // for 15 and for 30 coins
};

TEST_F(KioskTest, SellsOnlyAffordableSnacks)
{
    ASSERT_EQ(Coins(), 50);
    // Both the price and the confirmation are tapped twice, but 50 - 30 = 20 coins must remain,
    // not -10.
    Tap(Price(hotDog));
    Tap(Price(hotDog));
    Settle();
    SayYes();
    SayYes();
    Step(1);
    EXPECT_EQ(Coins(), 50) << "nothing is paid before the response arrives";
    Settle();
    EXPECT_EQ(Coins(), 20) << "two taps are one purchase";
    Step(30);
    EXPECT_EQ(TextOf("Coins/Amount"), "20");
    EXPECT_EQ(Notice(), "Enjoy it!");

    Tap(Price(popcorn));
    Settle();
    // The coins fall below the price of 15 while the question is already on the screen, so the
    // purchase has to check them again after the yes.
    Get<Inventory::InventoryFacade>().TryGetInventoryItem("SoftCurrency")->SetQuantity(14);
    SayYes();
    Settle();
    EXPECT_EQ(Coins(), 14);
    EXPECT_EQ(Notice(), "Not enough coins!");

    // With 14 coins for a price of 30, the refusal comes at once and no confirmation opens.
    Tap(Price(hotDog));
    Settle();
    EXPECT_FALSE(ui.IsWindowVisible<UI::ConfirmWindow>());
    EXPECT_EQ(Notice(), "Not enough coins!");
}

TEST_F(KioskTest, IgnoresAPressFromBeforeADelivery)
{
    auto before = Names();
    auto& list = *Part("Food").GetObject().Find<Engine::ScrollView>();
    list.SetNormalizedPosition({0, 0.5f});
    // The finger stays down while a delivery replaces the snacks. The list keeps its length and
    // scroll position, so a different snack may now lie under the finger.
    Press(Price(popcorn));
    Step(20 * 60);
    EXPECT_NE(Names(), before);
    EXPECT_EQ(Names().size(), before.size());
    EXPECT_NEAR(list.NormalizedPosition().y, 0.5f, 0.01f);
    Release(Price(popcorn));
    Settle();
    EXPECT_FALSE(ui.IsWindowVisible<UI::ConfirmWindow>()) << "the tap was meant for what was there before";
}

TEST_F(KioskTest, CountsDownWhenTheDevicesClockChanges)
{
    // Moves the device's clock back by an hour. The countdown must not gain that hour.
    time.start -= 3600 * Engine::ticksPerSecond;
    Step(60);
    EXPECT_EQ(TextOf("Delivery/Countdown/Time"), "00:18");
    // Nineteen more seconds lead from 18 past zero to 19 of the next countdown, so deliveries are
    // 20 seconds apart.
    Step(60 * 19);
    EXPECT_EQ(TextOf("Delivery/Countdown/Time"), "00:19") << "the countdown to the next delivery";
}

TEST_F(KioskTest, HasATabForEachShelf)
{
    EXPECT_EQ(Names().front(), "Popcorn");
    Tap(Part("Tabs/DrinksTab"));
    Settle();
    EXPECT_EQ(Names().front(), "Water");
}

TEST_F(KioskTest, ComesBackAsItWas)
{
    auto before = Names();
    // With 0 frames the window is shown again directly after the tap that closes it.
    for (int frames : {60, 5, 0}) {  // also while it is still closing
        Tap(Part("CloseButton"));
        Step(frames);
        ui.ShowWindow<KioskWindow>();
        Settle();
        EXPECT_EQ(Names(), before);
    }
}

// Whatever a restless player presses, drags and releases, everything can be used afterwards, and every purchase is paid for.
TEST_F(KioskTest, SurvivesRandomTaps)
{
    // A fixed seed makes a failing round repeatable. The remainder is used in place of a standard
    // distribution, whose results may differ between libraries.
    std::mt19937 random(7);
    auto below = [&](std::size_t count) { return static_cast<int>(random() % count); };
    auto& screen = Halvene::Core::GetService<Halvene::UI::UIService>()->RootObject();
    int purchases = 0;
    for (int round = 0; round < 40 && !HasFailure(); ++round) {
        SCOPED_TRACE(round);
        for (int deeds = 0; deeds < 12; ++deeds) {
            auto buttons = screen.FindAllBelow<Engine::Button>();
            // The check for an empty list also keeps below from dividing by zero.
            if (!buttons.empty()) Press(*buttons[below(buttons.size())]);
            Step(below(10));
            // In one of four cases on average the finger is dragged to a random point, which may
            // lie off the pressed button.
            if (below(4) == 0) world.input.Report(0, {below(1242), below(2484)}, true), Step();
            if (below(12) == 0) Halvene::Core::RequestBack();
            if (below(50) == 0) Wait(world.scenes.Unload("Samples/Kiosk")), Wait(world.scenes.Load("Samples/Kiosk"));
            Lift();
            Step(below(30));
        }
        // Lets everything finish, then goes back until no modal window is left, so the kiosk can
        // be shown and judged from a known state.
        Settle();
        while (windows.IsLockedByModal()) Halvene::Core::RequestBack(), Settle();
        ui.ShowWindow<KioskWindow>();
        Settle();
        EXPECT_TRUE(ui.FindWindow<KioskWindow>()->IsEnabled());
        auto& coins = *Get<Inventory::InventoryFacade>().TryGetInventoryItem("SoftCurrency");
        // The displayed quantity may run behind the real one during an animation, but must have
        // caught up by now.
        EXPECT_EQ(coins.Quantity().VisualQty().Value(), coins.Amount());
        // Counts the rounds in which something was bought, not the single purchases. The coins
        // then return to 50, so the next round can buy again.
        purchases += coins.Amount() < 50;
        coins.SetQuantity(50);
    }
    // Without this, the test would also pass if the random taps never bought anything.
    EXPECT_GT(purchases, 3);
}

// While it asks for confirmation, buys or says thanks.
TEST_F(KioskTest, MayCloseAtAnyMoment)
{
    // Up to 40 frames, the scene goes before the answer. With 45 the yes comes after 40 frames and
    // the scene goes 5 later, with 70 it goes 30 later.
    for (int frames : {1, 10, 40, 45, 70}) {
        SCOPED_TRACE(frames);
        Tap(Price(popcorn));
        Step(std::min(frames, 40));
        if (frames > 40) SayYes();
        Step(frames - std::min(frames, 40));
        Wait(world.scenes.Unload("Samples/Kiosk"));
        Settle();
        // The confirmation window must not stay behind and block the other screens once the kiosk
        // is gone.
        EXPECT_FALSE(windows.IsLockedByModal());
        Open();
    }
}

}  // namespace

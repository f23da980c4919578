/*
 * Tests the buttons shared by the screens: plain ones, ones with a price, and a toggle bound to a
 * setting. Each test puts a widget on a bare canvas, sets it up, taps it and looks at its texts,
 * its sprite or the streams it reports to. A tap ends up in one of two streams, clicked or
 * refused, depending on whether the button is enabled and its price can be paid. Prices are tied
 * to the coins in the inventory, so changing the coins changes the button without another setup.
 */
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "meta/economy/inventory/inventory_installer.h"
#include "screens/common/buttons/observable_toggle_button.h"
#include "screens/common/buttons/price_button_controller.h"
#include "screens/common/popups/tooltips_window.h"
#include "tests/support/screen_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;

namespace {

struct ButtonsTest : ScreenTest {
    ButtonsTest()
    {
        Install<Inventory::InventoryInstaller>();
        Begin();
        canvas.SetActive(true);
    }
    // Activates the new widget, then returns the wanted controller from anywhere below its root.
    template <class Kind> Kind& Add(const char* widget)
    {
        auto& button = Engine::Instantiate(world.templates.Get(widget), &canvas, &scene->GetContainer());
        button.SetActive(true);
        return *button.FindBelow<Kind>();
    }
    Inventory::InventoryItemFacade& Coins() { return *Get<Inventory::InventoryFacade>().TryGetInventoryItem("SoftCurrency"); }
    static Engine::Object& Part(ButtonController& button, const char* path) { return *button.GetObject().FindChild(path); }

    Engine::Object& canvas = Engine::Instantiate(world.templates.Get("Widgets/Canvas"));
};

TEST_F(ButtonsTest, ShowTheirPrice)
{
    struct Case {
        int amount;
        // Left empty, the button shows the price alone; with a value it shows "owned/price", as in
        // "3/10".
        std::optional<int> owned;
        bool isFreeNamed, showsIcon;
        const char* text;
        bool hasIcon;
    };
    auto& button = Add<PriceButtonController>("Widgets/PriceButton");
    for (auto& [amount, owned, isFreeNamed, showsIcon, text, hasIcon] : std::initializer_list<Case>{{350, {}, true, false, "350", true},
                                                                                                    {10, 3, true, false, "3/10", true},
                                                                                                    {0, {}, true, false, "FREE", false},
                                                                                                    {0, {}, true, true, "FREE", true},
                                                                                                    {0, 7, false, false, "7/0", false}}) {
        // Both switches matter at a price of zero, and they are set before the price is, because
        // setting it draws the button. The last case turns the name off, so it reads "7/0" and not
        // "FREE".
        SetField(button, "_setTextFreeForZeroAmount", isFreeNamed);
        SetField(button, "_showImageForZeroAmount", showsIcon);
        auto price = Coins().ConstructPrice(amount);
        owned ? button.SetupPriceWithCurrentAmount(price, *owned) : button.SetupPrice(price);
        EXPECT_EQ(Part(button, "Content/Amount").Find<Halvene::UI::Label>()->Shown(), text);
        EXPECT_EQ(Part(button, "Content/Icon").IsActiveSelf(), hasIcon) << text;
    }
}

TEST_F(ButtonsTest, RefuseClicksWhenDisabledOrTooExpensive)
{
    auto& button = Add<PriceButtonController>("Widgets/PriceButton");
    std::string told;
    button.OnClicked().Join([&] { told += "clicked "; });
    button.OnNotInteractableClicked().Join([&] { told += "refused "; });
    // Returns all that one tap caused, first the stream and then the text of a notice, and empties
    // the record for the next tap. The notice is hidden again so that a later tap can't pick it
    // up.
    auto tap = [&] {
        Tap(button);
        Settle();
        if (ui.IsWindowVisible<TooltipsWindow>())
            told += ui.FindWindow<TooltipsWindow>()->GetObject().FindBelow<Halvene::UI::Label>()->Shown();
        ui.HideWindow<TooltipsWindow>();
        Settle();
        return std::exchange(told, {});
    };
    Coins().SetQuantity(100);
    button.SetupPrice(Coins().ConstructPrice(100));
    EXPECT_EQ(tap(), "clicked ");
    auto looksUsual = button.GetObject().Find<Engine::Image>()->GetSprite();
    // One coin short of 100: the look must change at once, although the price isn't set again.
    Coins().SetQuantity(99);
    EXPECT_NE(button.GetObject().Find<Engine::Image>()->GetSprite(), looksUsual);
    EXPECT_EQ(tap(), "refused Not enough coins!");
    Coins().SetQuantity(100);
    EXPECT_EQ(button.GetObject().Find<Engine::Image>()->GetSprite(), looksUsual);
    // A button that is switched off refuses without a notice, since coins aren't what is missing.
    button.SetInteractable(false);
    EXPECT_EQ(tap(), "refused ") << "there are enough coins";
    button.SetInteractable(true);
    button.SetupPrice(Coins().ConstructPrice(101));
    // The new price is set from inside the refusal. The notice of that tap still speaks of coins,
    // and the next tap goes through because the new price isn't one in coins.
    button.OnNotInteractableClicked().Join([&] { button.SetupPrice({.Amount = 1}); });  // the owner sets another price
    EXPECT_EQ(tap(), "refused Not enough coins!");
    EXPECT_EQ(tap(), "clicked ") << "a video, for instance";
}

TEST_F(ButtonsTest, MayBeDestroyedByTheirClick)
{
    auto& first = Add<ButtonController>("Widgets/Button");
    first.OnClicked().Join([&] { first.GetObject().Destroy(); });
    // A flow waits on the same click whose handler destroys the button, so the click has more than
    // one listener to serve while its sender goes away.
    auto wait = first.WaitForInteractableClick({});
    Tap(first);
    Step(2);

    auto& second = Add<ButtonController>("Widgets/Button");
    second.SetInteractable(false);
    // The same for the refused stream, which has a path of its own.
    second.OnNotInteractableClicked().Join([&] { second.GetObject().Destroy(); });
    Tap(second);
    Step(2);
    EXPECT_TRUE(canvas.Children().empty());
}

TEST_F(ButtonsTest, LetAFlowWaitForAClick)
{
    auto& button = Add<ButtonController>("Widgets/Button");
    Engine::CancellationSource stale;
    auto first = button.WaitForInteractableClick(stale.Token()), second = button.WaitForInteractableClick({});
    button.SetInteractable(false);
    // Cancelled before any tap. The tap on the disabled button must not end the second wait, and
    // the later valid one ends that wait but not the cancelled one.
    stale.Cancel();
    Tap(button);
    EXPECT_FALSE(second.IsCompleted());
    button.SetInteractable(true);
    Tap(button);
    EXPECT_TRUE(second.IsCompleted());
    EXPECT_FALSE(first.IsCompleted()) << "what follows a cancelled wait must not happen";
}

TEST_F(ButtonsTest, FollowASetting)
{
    ObservableProperty<bool> music(true), sounds;
    auto& toggle = Add<ObservableToggleButtonController>("Widgets/SwitchRow");
    auto looks = [&] { return toggle.GetObject().Find<Engine::Image>()->GetSprite().Name(); };
    toggle.SetupObservable(music);
    EXPECT_EQ(looks(), "SwitchedOn");
    toggle.SetupObservable(sounds);
    EXPECT_EQ(looks(), "SwitchedOff");
    // The toggle was moved from music to sounds, so switching music off has no lasting effect on
    // it and it ends up on with sounds.
    music.SetValue(false);
    sounds.SetValue(true);
    EXPECT_EQ(looks(), "SwitchedOn");
}

}  // namespace

/*
 * Sends gifts through the facade and taps through the window that presents them: an intro, a card
 * for each plain reward, then the chests, and a summary for a gift of several parts. A gift is
 * owned at once, but the visible quantity follows later, and NotYetSeen() measures the gap between
 * the two. Gifts wait in line, each with a task that completes when its own presentation is over.
 * The tests close, cover or break the window on the way and expect that gap to end at zero for the
 * gift that was shown.
 */
#include "screens/common/popups/confirm_window.h"
#include "screens/rewards/rewards_window.h"
#include "screens/screen_doors_installer.h"
#include "tests/support/player_modules.h"
#include "tests/support/screen_test.h"
#include "tests/support/winnings.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using BackendModel::Inventory::InventoryConstants::HardCurrencyId;
using BackendModel::Inventory::InventoryConstants::SoftCurrencyId;
using BackendModel::Rewards::AllRewardsData;
using testing::ElementsAre;

namespace {

struct RewardsWindowTest : ScreenTest {
    RewardsWindowTest()
    {
        Install<ScreenDoorsInstaller>();
        InstallPlayer(*this);
    }
    // The task ends when the player is through with this gift, not when the rewards are booked.
    Engine::Task<> Give(const AllRewardsData& gift)
    {
        return Get<Rewards::RewardsFacade>().ProvideRewardsWithView(gift, Rewards::RewardSources::Shop, Rewards::AccrualType::Bought);
    }
    AllRewardsData Win(std::vector<BackendModel::Rewards::RewardData> rewards) { return WinRewards(*this, std::move(rewards)); }

    // Gives null if there is no window, no such part, or the part is inactive, so a test can ask
    // for a part at any stage.
    const Engine::Object* Find(const char* path)
    {
        auto* window = ui.FindWindow<RewardsWindow>();
        auto* part = window ? window->GetObject().FindChild(path) : nullptr;
        return part && part->IsActive() ? part : nullptr;
    }
    void TapOn(const char* path)
    {
        // The assertion leaves just this helper when the part is missing. The test itself goes on
        // after it.
        ASSERT_TRUE(Find(path)) << path;
        Tap(*Find(path)->Find<Engine::Button>());
    }
    void GoOn() { TapOn("NextButton"); }
    std::string Card()  // its text
    {
        auto* place = Find("Stage/CardParent");
        auto* card = place ? place->FindBelow<RewardCardController>() : nullptr;
        return card ? card->GetObject().FindChild("Place/Corner/Value/Label")->Find<Halvene::UI::Label>()->Shown() : "";
    }
    // What the player owns minus what the counters show. Right after a gift of 500 coins it is
    // 500, and it falls to 0 once the card has been shown or skipped.
    int NotYetSeen(const char* id)
    {
        auto& quantity = Get<Inventory::InventoryFacade>().TryGetInventoryItem(id)->Quantity();
        return quantity.QtyValue() - quantity.VisualQty().Value();
    }
};

TEST_F(RewardsWindowTest, ShowsOneThingAfterTheOther)
{
    std::vector<std::string> opened;
    Get<LootBoxes::LootBoxesFacade>().OnLootBoxOpen().Subscribe([&](const std::string& type) { opened.push_back(type); });
    std::size_t burst = 0;
    // Fires when a chest bursts open after the tap. The subscription to the facade above fires
    // earlier, when the chest comes on stage.
    ui.GetWindow<RewardsWindow>()->OnChestOpen().Subscribe([&] { ++burst; });
    auto shown = Give(Win({{RewardId::CurrencySc, 500, {}, {}},
                           {RewardId::CurrencyHc, 25, {}, {}},
                           {RewardId::LootBoxRare, 1, {}, {}},
                           {RewardId::LootBoxEpic, 1, {}, {}}}));
    Step(20);
    EXPECT_TRUE(Find("JustRewardsIntro"));
    EXPECT_EQ(Card(), "");
    Step(20);
    EXPECT_FALSE(Find("JustRewardsIntro"));
    EXPECT_EQ(Card(), "+500");
    EXPECT_EQ(NotYetSeen(SoftCurrencyId), 500);
    // The card is still arriving, so this tap finishes its entrance instead of moving on. The next
    // tap follows two frames later and is swallowed, and only the third one leads to the gems.
    GoOn();
    Step(2);
    EXPECT_EQ(NotYetSeen(SoftCurrencyId), 0) << "a reward that was skipped counts as seen";
    GoOn();
    Step(30);
    EXPECT_EQ(Card(), "+500") << "a double tap counts as one";
    GoOn();
    Step(20);
    EXPECT_EQ(Card(), "+25");
    EXPECT_EQ(NotYetSeen(HardCurrencyId), 25);
    // Nobody taps here: the gems count as seen when their card has finished its entrance by
    // itself.
    Step(60);
    EXPECT_EQ(NotYetSeen(HardCurrencyId), 0);
    GoOn();

    for (auto* type : {"Rare", "Epic"}) {
        Step(20);
        EXPECT_EQ(opened.back(), type);
        EXPECT_EQ(Find("Stage/Ground/Chest/Bottom")->Find<Engine::Image>()->GetSprite().Name(), type + std::string("ChestBottom"));
        EXPECT_FALSE(Find("ChestIntro/OpenButton")) << "it still falls";
        Step(40);
        TapOn("ChestIntro/OpenButton");
        EXPECT_EQ(Card(), "");
        // For the first chest this is 0 against 1 - 1: it has been announced but has not burst
        // yet. After the 40 frames below both counts are 1.
        EXPECT_EQ(burst, opened.size() - 1);
        Step(40);
        EXPECT_EQ(Card(), "+1");
        EXPECT_EQ(burst, opened.size());
        Step(140);
        GoOn();
    }
    Step(20);
    EXPECT_THAT(opened, ElementsAre("Rare", "Epic"));
    // Two currencies and one card out of each of the two chests make four.
    EXPECT_THAT(Find("SummaryCardsParent")->FindAllBelow<RewardCardController>(), testing::SizeIs(4));
    EXPECT_FALSE(shown.IsCompleted());
    TapOn("CloseButton");
    Settle();
    EXPECT_TRUE(shown.IsCompleted());
    EXPECT_FALSE(ui.IsWindowVisible<RewardsWindow>());
    // Inactive objects are included, because a card left below the closed window would otherwise
    // go unnoticed.
    EXPECT_THAT(ui.FindWindow<RewardsWindow>()->GetObject().FindAllBelow<RewardCardController>(Engine::Inactive::Include),
                testing::IsEmpty());
}

// Something else may close it: the end of a state, or a developer.
TEST_F(RewardsWindowTest, LosesNothingWhenClosedAtAnyTime)
{
    // Each number stops the presentation at another stage, from the intro to the chests. A second
    // gift is already waiting, and closing the window must end the first gift alone.
    for (int frames : {1, 20, 45, 90, 150, 200, 260}) {
        SCOPED_TRACE(frames);
        auto shown =
            Give(Win({{RewardId::CurrencySc, 500, {}, {}}, {RewardId::LootBoxRare, 1, {}, {}}, {RewardId::LootBoxRare, 1, {}, {}}}));
        auto next = Give(Win({{RewardId::CurrencyHc, 25, {}, {}}}));
        // One frame passes for each count, but at 30, 70, 110 and so on a tap takes its place.
        // With 90 frames that makes two taps, at 30 and 70.
        for (int i = 0; i < frames; ++i)
            if (i % 40 == 30 && Find("ChestIntro/OpenButton")) TapOn("ChestIntro/OpenButton");
            else if (i % 40 == 30) GoOn();
            else Step();
        EXPECT_FALSE(shown.IsCompleted());
        ui.HideWindow<RewardsWindow>();
        Settle();
        EXPECT_TRUE(shown.IsCompleted());
        EXPECT_EQ(NotYetSeen(SoftCurrencyId), 0);
        EXPECT_EQ(NotYetSeen(HardCurrencyId), 25);
        Step(20);
        EXPECT_EQ(Card(), "+25") << "the next one has its turn";
        Step(60);
        // The waiting gift holds a single reward, so this one tap ends it and no summary has to be
        // closed.
        GoOn();
        Settle();
        EXPECT_TRUE(next.IsCompleted());
    }
}

// A reward may arrive late, when the player has opened another popup and waits there for its rewards.
TEST_F(RewardsWindowTest, StaysAboveWindowsThatOpenLater)
{
    auto shown = Give(Win({{RewardId::CurrencySc, 500, {}, {}}}));
    ui.ShowWindow<ConfirmWindow>({.Title = "More?"});
    Settle();
    // This lock is held while both gifts are shown. If the rewards obeyed it, the taps would do
    // nothing and the popup would wait for ever.
    ui.LockUiSilent("more");
    auto next = Give(Win({{RewardId::CurrencyHc, 25, {}, {}}}));
    for (auto* gift : {&shown, &next}) {
        Step(90);
        GoOn();
        Settle();
        EXPECT_TRUE(gift->IsCompleted());
    }
    ui.UnlockUiSilent("more");
    Settle();
    EXPECT_TRUE(ui.FindWindow<ConfirmWindow>()->IsFocused());
}

TEST_F(RewardsWindowTest, ClosesWhenItCannotGoOn)
{
    auto gift = Win({{RewardId::CurrencySc, 500, {}, {}}});
    // A chest of a kind that has no description. The coins before it are shown as usual, then the
    // window gives up with one complaint, and the task still completes.
    gift.LootBoxes.push_back({"Unheard-of", gift.PlainRewards});
    auto shown = Give(gift);
    Step(100);
    GoOn();
    Settle();
    EXPECT_TRUE(shown.IsCompleted());
    EXPECT_THAT(std::exchange(complaints, {}), ElementsAre(testing::HasSubstr("Unheard-of")));
    EXPECT_EQ(NotYetSeen(SoftCurrencyId), 0);
}

}  // namespace

/*
 * Shows a strip of reward tokens and follows each showing until its task completes. Win() has the
 * test rules grant a mixed bundle, the facade turns the plain part into results, and the strip
 * takes these with the chests and the bundle's id, which it needs for doubling. Time moves only by
 * Step(), so the frame counts decide which stage a test meets. The tests leave the strip by the
 * continue button, by a doubling that fails, or by deactivating its object, and the task has to
 * end each time.
 */
#include "screens/common/popups/tooltips_window.h"
#include "screens/rewards/reward_tokens_controller.h"
#include "tests/screens/rewards/reward_test.h"
#include "tests/support/winnings.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using BackendModel::Rewards::RewardData;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct RewardTokensTest : RewardTest {
    // Coins twice, points, a key, two rare chests and a common one.
    RewardTokensData Win()
    {
        // The order is mixed on purpose. The strip puts the points first and merges equal kinds,
        // so 100 and 7 coins become one token of 107 and the two rare chests one token of 2.
        auto given = WinRewards(*this, {{RewardId::CurrencySc, 100, {}, {}},
                                        {RewardId::SeasonPoints, 4, {}, {}},
                                        {RewardId::CurrencySc, 7, {}, {}},
                                        {RewardId::ChestKeyRare, 1, {}, {}},
                                        {RewardId::LootBoxRare, 1, {}, {}},
                                        {RewardId::LootBoxCommon, 1, {}, {}},
                                        {RewardId::LootBoxRare, 1, {}, {}}});
        auto results = rewards.ProvideRewards(given.PlainRewards, Rewards::RewardSources::LevelUp, Rewards::AccrualType::Earned);
        return {"rv_level_up_double_rewards", std::move(results), given.LootBoxes, given.RewardId};
    }
    std::vector<std::string> Amounts()  // only visible ones
    {
        std::vector<std::string> amounts;
        // A token that has not popped up yet exists already, with its body scaled to 0. The scale
        // therefore decides what counts as visible, and the texts come in the order of the strip.
        for (auto* token : strip.GetObject().FindAllBelow<RewardTokenController>())
            if (token->GetObject().FindChild("Body")->GetTransform().LocalScale().x > 0) amounts.push_back(TextOf(*token, "Body/Amount"));
        return amounts;
    }
    ButtonController& Button(const char* path) { return *strip.GetObject().FindChild(path)->Find<ButtonController>(); }

    Rewards::RewardsFacade& rewards = Get<Rewards::RewardsFacade>();
    // Has to stand above the two buttons: members are initialised in the order of declaration, and
    // Button() searches below the strip.
    RewardTokensController& strip = Add<RewardTokensController>("Rewards/Tokens/Strip");
    ButtonController& goOn = Button("Buttons/Right/ContinueButton");
    ButtonController& doubleThem = Button("Buttons/Left/DoubleButton");
};

TEST_F(RewardTokensTest, ComeOneAfterAnotherThenThePlayerGoesOn)
{
    neighbours.hasVideo = false;
    // Rewards that match this are left out of the strip. That is why four amounts are expected
    // below, while the same bundle shows five in the doubling test.
    auto isKey = [](const Rewards::RewardBase& reward) { return reward.ToRewardData().RewardId == RewardId::ChestKeyRare; };
    auto shown = strip.ShowRewards(Win(), true, "Next", isKey);
    Step(20);
    EXPECT_THAT(Amounts(), ElementsAre("4")) << "points first";
    Step(100);
    EXPECT_THAT(Amounts(), ElementsAre("4", "107", "2", "1"));
    EXPECT_FALSE(doubleThem.IsActive());
    EXPECT_EQ(TextOf(goOn, "Label"), "Next");
    Tap(goOn);
    EXPECT_TRUE(shown.IsCompleted());
    EXPECT_THAT(neighbours.shownRewards, IsEmpty()) << "the chests are opened after a video";

    strip.GetObject().SetActive(false);
    EXPECT_THAT(Amounts(), IsEmpty());
}

// Points are never doubled here: 4 stays 4, while 107 becomes 214 and the chests go from 2 and 1
// to 4 and 2. A video that was broken off leaves the strip open for the continue button, but a
// failed call to the backend ends it at once.
TEST_F(RewardTokensTest, AreDoubledForAVideo)
{
    struct Case {
        bool isWatched, hasConnection;
        std::string tooltip;
        std::vector<std::string> amounts;
        bool isOver;
    };
    for (auto& [isWatched, hasConnection, tooltip, amounts, isOver] : std::initializer_list<Case>{
             {true, true, "", {"4", "214", "2", "4", "2"}, false},
             {false, true, "Ad not watched.", {"4", "107", "1", "2", "1"}, false},
             {true, false, "Sorry, internal server error.", {"4", "107", "1", "2", "1"}, true},
         }) {
        SCOPED_TRACE(tooltip);
        neighbours.isVideoWatched = isWatched;
        // The list grows over the cases, so without this the count of 3 would hold for the first
        // one alone.
        neighbours.shownRewards.clear();
        auto shown = strip.ShowRewards(Win(), true);
        EXPECT_FALSE(goOn.IsActive()) << "of the last time";
        Step(170);
        // Set after Win() and the showing, so that a lost connection meets the doubling and not
        // the granting of the bundle.
        game.Resolve<Backend::BackendModel>().HasConnection.SetValue(hasConnection);
        Tap(doubleThem);
        Step(80);
        EXPECT_EQ(Amounts(), amounts);
        if (!tooltip.empty()) EXPECT_EQ(TextOf(*ui.FindWindow<TooltipsWindow>(), "Notice/Body/InfoText"), tooltip);
        EXPECT_EQ(shown.IsCompleted(), isOver);
        if (!isOver) Tap(goOn);
        EXPECT_TRUE(shown.IsCompleted());
        EXPECT_THAT(neighbours.shownRewards, testing::SizeIs(3));
    }
}

// The rules keep the last five bundles. A video for an older one would be watched in vain.
TEST_F(RewardTokensTest, AreDoubledOnlyWhileTheRulesKnowThem)
{
    auto won = Win();
    auto canBeDoubled = [&] {
        strip.ShowRewards(won, true).Forget();
        Step(170);
        return doubleThem.IsActive();
    };
    auto winMore = [this] { WinRewards(*this, {{RewardId::CurrencySc, 1, {}, {}}}); };
    // Four newer bundles and this one make five, which the rules still hold. The fifth newer one
    // pushes it out, and then the button for the video must stay away.
    for (int newer = 0; newer < 4; ++newer) winMore();
    EXPECT_TRUE(canBeDoubled());
    winMore();
    EXPECT_FALSE(canBeDoubled());
    EXPECT_TRUE(goOn.IsActive());
}

TEST_F(RewardTokensTest, EndWhenTheirWindowIsClosedAtAnyTime)
{
    // A video that runs until the test completes isWatched, so the strip can be closed while it is
    // still playing.
    struct LongVideo : Ads::IRewardedVideos {
        bool IsRewardedVideoAvailable(const std::string&) const override { return true; }
        Engine::Task<bool> TryPlayRewardedVideoAsync(std::string, bool) override { return isWatched.Task(); }
        Engine::Completion<bool> isWatched;
    } video;
    strip.Inject(rewards, pools, ui, video);
    auto& coins = Get<Inventory::InventoryFacade>().TryGetInventoryItem("SoftCurrency")->Quantity();
    // The strip is closed before the first token, between tokens, and at 170 with the video
    // running. After it is activated again, 120 frames must bring back nothing of the old showing.
    for (int frames : {0, 20, 40, 80, 170}) {
        auto shown = strip.ShowRewards(Win(), true);
        Step(frames);
        if (frames == 170) Tap(doubleThem);
        EXPECT_FALSE(shown.IsCompleted());
        strip.GetObject().SetActive(false);
        EXPECT_TRUE(shown.IsCompleted());
        strip.GetObject().SetActive(true);
        Step(120);
        EXPECT_THAT(Amounts(), IsEmpty());
        EXPECT_FALSE(goOn.IsActive());
    }
    // Read after the loop, because each round wins coins of its own. The finished video then adds
    // 100 + 7 once more, although its strip was closed long ago.
    int before = coins.QtyValue();
    video.isWatched.Complete(true);
    Step(2);
    EXPECT_EQ(coins.QtyValue(), before + 107) << "what was paid for is given";
}

}  // namespace

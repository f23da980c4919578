/*
 * Plays through the ladder of rewards for watched videos, using the real window and a clock that
 * the test moves. Helpers claim a reward, close the reward window and skip the break, while State
 * condenses the rungs into one sign each. The tests cover a full ladder, an unfinished video, the
 * restart after a day and a restart without a connection.
 */
#include "backend/backend_model.h"
#include "screens/ads_ladder/ads_ladder_window.h"
#include "screens/rewards/rewards_window.h"
#include "tests/screens/menu/menu_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using testing::HasSubstr;

namespace {

TEST(LadderPlace, GoesFromSideToSideInPairs)
{
    // From {200, 100}: the step within a pair adds 150 to y on the same side, the step to the next
    // pair adds 50 and changes sides. So y runs 100, 250, 300, 450, 500.
    LadderSteps steps{{200, 100}, 150, 50};
    Engine::Vector2 places[] = {{200, 100}, {200, 250}, {-200, 300}, {-200, 450}, {200, 500}};
    for (int index = 0; auto& place : places) EXPECT_EQ(LadderPlace(steps, index++), place) << index;
}

struct AdsLadderWindowTest : MenuTest {
    AdsLadderWindowTest()
    {
        neighbours.areTutorialsDisabled = true;
        Open();
    }
    void Open()
    {
        ui.ShowWindow<AdsLadderWindow>();
        Settle();
        Step(120);  // the first time, it scrolls down the ladder
    }
    std::vector<AdsLadderRewardController*> Rungs()
    {
        // Looked up on each call, since the window may have been closed and opened again in
        // between.
        return Part<AdsLadderWindow>(rungs).GetObject().FindAllBelow<AdsLadderRewardController>();
    }
    std::string State()  // of each reward: + claimed, ! ready, . later
    {
        std::string state;
        for (auto* rung : Rungs()) {
            auto has = [&](const char* sign) { return rung->GetObject().FindChild(sign)->IsActive(); };
            // The claimed sign is checked first and wins if both are active. A ladder of four with
            // one reward claimed, after the break, reads "+!..".
            state += has("ClaimedIndicator") ? '+' : has("CurrentIndicator") ? '!' : '.';
        }
        return state;
    }
    void TapOn(int index)
    {
        // Raises the click itself instead of tapping a position, so it also works on a rung
        // scrolled out of sight.
        Rungs().at(std::size_t(index))->Clicked().Raise();
        Settle();
    }
    void TapClaim()
    {
        Tap(Part<AdsLadderWindow>("Panel/Content/ClaimButton"));
        Settle();
    }
    bool SeeReward()
    {
        // Tells whether a reward was shown and closes it as well, so that the next tap reaches the
        // ladder.
        bool isShown = ui.IsWindowVisible<RewardsWindow>();
        if (isShown) ui.HideWindow<RewardsWindow>();
        Settle();
        return isShown;
    }
    // One step of 181 seconds ends the break, and two ordinary frames let the window show it.
    void PassBreak() { Step(1, 181), Step(2); }
    float Scrolled()
    {
        return Part<AdsLadderWindow>("Panel/Content/Scroll").GetObject().Find<Engine::ScrollView>()->NormalizedPosition().y;
    }

    static constexpr auto rungs = "Panel/Content/Scroll/Viewport/Content/RewardsHolder";
};

TEST_F(AdsLadderWindowTest, GivesARewardForEachVideo)
{
    // The number of rungs comes from the window, so the test holds for a ladder of another length.
    int count = static_cast<int>(Rungs().size());
    EXPECT_EQ(State(), "!" + std::string(std::size_t(count - 1), '.'));
    EXPECT_NEAR(Scrolled(), 0, 0.01);
    TapOn(1);
    EXPECT_EQ(Notice(), "Claim previous reward first");
    for (int index = 0; index < count; ++index) {
        SCOPED_TRACE(index);
        // Alternates between the rung and the button, because both have to claim the reward.
        if (index % 2) TapOn(index);
        else TapClaim();
        EXPECT_TRUE(SeeReward());
        EXPECT_EQ(State().find('!'), std::string::npos) << "there is a break";
        TapOn(index);
        EXPECT_EQ(Notice(), "Reward already claimed");
        // After the last reward no break follows and no next rung exists.
        if (index + 1 == count) break;
        TapClaim();
        EXPECT_EQ(Notice(), "Wait for cooldown to end");
        // Closes and opens the window during some of the breaks, which must neither end nor
        // restart them.
        if (index % 3 == 0) Back(), Open();
        PassBreak();
        EXPECT_EQ(State().find('!'), std::size_t(index + 1));
    }
    // The refused taps above must not have played a video.
    EXPECT_EQ(neighbours.playedVideos.size(), std::size_t(count));
    EXPECT_NEAR(Scrolled(), 1, 0.01);
    EXPECT_TRUE(Part<AdsLadderWindow>("Panel/Content/AllClaimedInfo").GetObject().IsActive());

    Step(1, 86'400);
    Settle();
    EXPECT_EQ(State().find('!'), 0u) << "it begins anew";
    TapClaim();
    EXPECT_TRUE(SeeReward());
}

TEST_F(AdsLadderWindowTest, GivesNothingForHalfAVideo)
{
    // A video that was not watched to the end gives no reward but leaves the rung ready, so the
    // next try succeeds without a break.
    neighbours.isVideoWatched = false;
    TapClaim();
    EXPECT_EQ(Notice(), "Failed to claim, try again...");
    EXPECT_FALSE(SeeReward());
    neighbours.isVideoWatched = true;
    TapClaim();
    EXPECT_TRUE(SeeReward());
}

// The day may end while the window is open, closed or covered by a reward.
TEST_F(AdsLadderWindowTest, RestartsAfterADayOnAnyScreen)
{
    // Day 0 ends with the ladder open, day 1 with the reward still on top of it, and day 2 with
    // the ladder closed. For day 1, the reward is closed only by the later SeeReward.
    for (int day = 0; day < 3; ++day) {
        SCOPED_TRACE(day);
        TapClaim();
        if (day != 1) EXPECT_TRUE(SeeReward());
        if (day == 2) Back();
        Step(1, 86'401);
        Settle();
        SeeReward();
        if (day == 2) Open();
        EXPECT_EQ(State().find('!'), 0u);
    }
}

TEST_F(AdsLadderWindowTest, ClosesWhenItCannotBeginAnew)
{
    auto& connection = game.Resolve<Backend::BackendModel>().HasConnection;
    // Without a connection the new day cannot begin. The window must complain and close instead of
    // showing the old ladder.
    connection.SetValue(false);
    Step(1, 86'401);
    Settle();
    EXPECT_THAT(complaints, testing::Contains(HasSubstr("Something went wrong with refreshing ads ladder")));
    complaints.clear();
    EXPECT_FALSE(ui.IsWindowVisible<AdsLadderWindow>());
    // Once the connection is back, opening the window is enough to begin at the first rung.
    connection.SetValue(true);
    Open();
    EXPECT_EQ(State().find('!'), 0u);
}

}  // namespace

/*
 * Walks the season pass window from the menu: reading progress, claiming slots and passing from
 * one season to the next. A tap on a slot sends a claim to the rules, the rewards window opens
 * above, and the slot is marked as claimed. A silent lock guards the window during the claim, so
 * the tests check again and again that no key of it is left. Seasons change by claiming the last
 * reward, by time running out, or by new user data arriving from the backend.
 */
#include "backend/backend_model.h"
#include "engine/canvas/controls/scroll_view.h"
#include "screens/menu/hud/meta_hud_window.h"
#include "screens/rewards/rewards_window.h"
#include "screens/season_pass/season_pass_new_season_window.h"
#include "screens/season_pass/season_pass_window.h"
#include "tests/screens/menu/menu_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using testing::HasSubstr;

namespace {

struct SeasonPassWindowTest : MenuTest {
    SeasonPassWindowTest() { neighbours.areTutorialsDisabled = true; }
    void Open()
    {
        Tap(Part<MetaHudWindow>("Top/SeasonPass"));
        Settle();
    }
    // Searches by index because the slots belong to the current season and may be rebuilt when it
    // changes. An index beyond the road throws, which one test uses to check its length.
    SeasonPassRewardController& Slot(int index)
    {
        for (auto* slot : ui.FindWindow<SeasonPassWindow>()->GetObject().FindAllBelow<SeasonPassRewardController>())
            if (slot->Index() == index) return *slot;
        throw std::out_of_range("no such slot");
    }
    // Raises the click directly instead of tapping the screen, so a slot that is scrolled out of
    // view can be claimed too.
    void TapOn(int index) { Slot(index).GetObject().Find<Engine::Button>()->clicked.Raise(); }
    // Expects the rewards window, closes it, and then leaves the slot 30 frames for its
    // celebration.
    void SeeReward()
    {
        Settle();
        EXPECT_TRUE(ui.IsWindowVisible<RewardsWindow>());
        ui.HideWindow<RewardsWindow>();
        Settle();
        Step(30);
    }
    bool IsClaimed(int index) { return Slot(index).GetObject().FindChild("Tile/ClaimedLabel")->IsActive(); }
    std::string Progress()
    {
        return TextOf<SeasonPassWindow>("Screen/Progress/Target/TargetRewardLevelText") + ": " +
               TextOf<SeasonPassWindow>("Screen/Progress/Groove/ValuesText");
    }
    // 1 is the top of the road, where the first reward stands, and 0 its end.
    float Scrolled() { return Part<SeasonPassWindow>("Screen/Scroll").GetObject().Find<Engine::ScrollView>()->NormalizedPosition().y; }

    SeasonPass::SeasonPassFacade& seasons = Get<SeasonPass::SeasonPassFacade>();
};

TEST_F(SeasonPassWindowTest, ShowsTheRoadAndGivesReachedRewards)
{
    // 150 points reach the slots 0 to 2, and slot 3 needs 200. The progress stays at the third
    // reward with 100 of 100 until that is collected, and then turns to 150 of 200.
    Have("SeasonPoints", 150);
    Open();
    ASSERT_TRUE(ui.IsWindowVisible<SeasonPassWindow>());
    EXPECT_EQ(Progress(), "3: 100/100") << "it waits to be collected";
    EXPECT_NEAR(Scrolled(), 1, 0.01);
    TapOn(3);
    Settle();
    EXPECT_EQ(Notice(), "Not enough points!");
    EXPECT_FALSE(ui.IsWindowVisible<RewardsWindow>());

    for (int index : {0, 1, 2}) {
        TapOn(index);
        // The second tap comes while the first claim is running and must not claim again. A third
        // one after the claim opens no window either.
        TapOn(index);
        SeeReward();
        EXPECT_TRUE(IsClaimed(index));
        TapOn(index);
        Settle();
        EXPECT_FALSE(ui.IsWindowVisible<RewardsWindow>());
        EXPECT_TRUE(ui.LockUiSilentKeys().empty());
    }
    EXPECT_EQ(Progress(), "4: 150/200");
    Back();
    Open();
    // The slots run from 0 to 10, so slot 3 lies three tenths of the way down: 1 - 3/10 = 0.7.
    EXPECT_NEAR(Scrolled(), 0.7f, 0.01) << "the next to reach";

    // This holds back the back key, but the close button still works.
    ui.FindWindow<SeasonPassWindow>()->IsBackLocked = true;
    Back();
    EXPECT_TRUE(ui.IsWindowVisible<SeasonPassWindow>());
    Tap(Part<SeasonPassWindow>("Screen/CloseButton"));
    Settle();
    EXPECT_FALSE(ui.IsWindowVisible<SeasonPassWindow>());
}

TEST_F(SeasonPassWindowTest, SaysWhenNothingCouldBeCollected)
{
    Have("SeasonPoints", 20);
    Open();
    auto& connection = game.Resolve<Backend::BackendModel>().HasConnection;
    connection.SetValue(false);
    TapOn(0);
    Settle();
    EXPECT_THAT(std::exchange(complaints, {}), testing::ElementsAre(HasSubstr("failed to claim")));
    EXPECT_EQ(Notice(), "Internal server error");
    EXPECT_TRUE(ui.LockUiSilentKeys().empty());
    // The refused claim must have changed nothing, so the same slot can be claimed once the
    // connection is back.
    connection.SetValue(true);
    TapOn(0);
    SeeReward();
    EXPECT_TRUE(IsClaimed(0));
}

// Something else may close it: the end of a state, or a developer.
TEST_F(SeasonPassWindowTest, LosesNothingWhenClosedAtAnyTime)
{
    // Enough for the slots 0 to 3. Each round closes the window one stage later: right after the
    // tap, with the rewards on screen, after they are gone, and during the celebration.
    Have("SeasonPoints", 250);
    for (int index = 0; index < 4; ++index) {
        SCOPED_TRACE(index);
        Open();
        TapOn(index);
        if (index > 0) Settle();
        if (index > 1) ui.HideWindow<RewardsWindow>();
        if (index > 2) Step(20);  // the slot celebrates
        ui.HideWindow<SeasonPassWindow>();
        Settle();
        // In the first two rounds nobody has closed the rewards window yet, so it must still show
        // up without the season window below it.
        if (index < 2) SeeReward();
        EXPECT_TRUE(ui.LockUiSilentKeys().empty());
        Open();
        EXPECT_TRUE(IsClaimed(index));
        Back();
    }
    Open();
    TapOn(4);
    Settle();
    // Here the whole scene goes away after a tap, and the lock must not outlive it.
    Wait(world.scenes.Unload("Menu"));
    EXPECT_TRUE(ui.LockUiSilentKeys().empty());
}

TEST_F(SeasonPassWindowTest, ShowsASeasonThatBeginsDuringARefusedCall)
{
    Have("SeasonPoints", 20);
    Open();
    // Changes the player on the side of the rules alone. The client still shows the old season
    // with slot 0 open, and the difference is kept to be delivered later.
    auto begun = rules.state.ReadAndWriteUserData([](BackendLogic::UserDataResource& player) {
        player->SeasonPassUserData->CurrentSeasonId = "seasonPass_5";
        player->SeasonPassUserData->CollectedRewardsIndexes = {0};
        return BackendLogic::BackendResponse<>::Ok();
    });
    Engine::Subscriptions watching;
    auto& calls = game.Resolve<Backend::BackendCallService>();
    // Delivers the new season just as the answer to the claim comes in. The window then has to
    // rebuild its road in the middle of a refused call.
    calls.OnMethodProcessed.Subscribe({watching, [&](auto&) { calls.OnNewUserDataDiff.Fire(*begun.UserDataDiff); }});
    TapOn(0);
    Settle();
    EXPECT_THAT(std::exchange(complaints, {}), testing::ElementsAre(HasSubstr("already collected")));
    EXPECT_TRUE(IsClaimed(0));
    EXPECT_NO_THROW(Slot(seasons.GetCurrentSeasonRewardsCount() - 1));
}

TEST_F(SeasonPassWindowTest, TellsOfTheSeasonAfterTheFirst)
{
    Have("SeasonPoints", 700);
    time.start += 600 * Engine::ticksPerDay;  // by then there is a new season every month
    Change([this](UserData& player) {
        // The season starts at the moved clock, so the 600 days do not count as part of it. With 0
        // to 9 collected, slot 10 is the last, and claiming it ends the season.
        player.SeasonPassUserData->SeasonStartTicks = rules.Now();
        for (int index = 0; index < 10; ++index) player.SeasonPassUserData->CollectedRewardsIndexes.push_back(index);
    });
    Open();
    EXPECT_NEAR(Scrolled(), 0, 0.01);
    TapOn(10);
    SeeReward();
    ASSERT_TRUE(ui.IsWindowVisible<SeasonPassNewSeasonWindow>());
    EXPECT_FALSE(seasons.IsCurrentSeasonFtue());
    EXPECT_THAT(Progress(), HasSubstr("1: 0/"));
    EXPECT_NEAR(Scrolled(), 1, 0.01);
    EXPECT_FALSE(IsClaimed(0));
    Tap(Part<SeasonPassNewSeasonWindow>("Panel/Content/Buttons/OkButton"));
    Settle();
    EXPECT_TRUE(seasons.WasSeasonSeenByPlayer());
}

TEST_F(SeasonPassWindowTest, ShowsTheNextSeasonAfterOneWithoutPoints)
{
    Open();
    EXPECT_EQ(Progress(), "1: 0/20");
    // A single frame that lasts 600 days, given in seconds, while the window is open. The new road
    // has its own price for the first reward, so the expected text asks the facade for it.
    Step(1, 600 * 86'400.0);
    Settle();
    EXPECT_EQ(Progress(), fmt::format("1: 0/{}", seasons.GetPointsRequiredForReward(0)));
}

TEST_F(SeasonPassWindowTest, GoesOnWhenTheTimeOfASeasonIsOver)
{
    Step(1, 600 * 86'400.0);
    Settle();
    Back();  // closes the announcement
    Open();
    ASSERT_TRUE(ui.IsWindowVisible<SeasonPassWindow>());
    Have("SeasonPoints", 5000);
    auto season = seasons.CurrentSeasonId();
    // Moves the clock without letting a frame pass. The claim is refused as finished, but the
    // client keeps its season.
    time.start += 32 * Engine::ticksPerDay;
    TapOn(0);
    Settle();
    EXPECT_THAT(std::exchange(complaints, {}), testing::ElementsAre(HasSubstr("finished")));
    EXPECT_EQ(seasons.CurrentSeasonId(), season) << "a clock that is wrong for a moment ends none";
    time.start -= 32 * Engine::ticksPerDay;
    // With the clock put right, the same 32 days now pass as real time, and this does end the
    // season. The 5000 points do not carry over.
    Step(1, 32 * 86'400.0);
    EXPECT_NE(seasons.CurrentSeasonId(), season);
    EXPECT_THAT(Progress(), HasSubstr("1: 0/"));
    EXPECT_FALSE(seasons.HasPointsForReward(0));
    EXPECT_TRUE(Slot(0).GetObject().FindChild("Lock")->IsActive());
    Back();
    EXPECT_TRUE(ui.IsWindowVisible<SeasonPassNewSeasonWindow>());
    EXPECT_TRUE(ui.LockUiSilentKeys().empty());
}

}  // namespace

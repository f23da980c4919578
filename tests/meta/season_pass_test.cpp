/*
 * Plays the season pass through points, claims, season changes and the purchase of the premium
 * pass. The fixture installs time, the daily quests and the season pass, and notes the indices of
 * reached and claimed rewards as the facade reports them. Tests win points, collect by index and
 * let time pass with Step, while RunAgain starts the game anew to show what was kept. Switching
 * the connection off makes the backend refuse, which must leave progress as it was.
 */
#include "meta/daily_quests/daily_quests_installer.h"
#include "meta/game/time/time_installer.h"
#include "meta/season_pass/season_pass_installer.h"
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct SeasonPassTest : PlayerTest {
    static constexpr double day = 86'400;

    SeasonPassTest() { StartSeasons(); }
    // The facade is installed anew for each run, so the listeners have to be subscribed again. The
    // two lists belong to the fixture and keep their entries from one run to the next.
    void StartSeasons()  // also called for the next run
    {
        Install<TimeInstaller>();
        Install<DailyQuests::DailyQuestsInstaller>();
        Begin(Install<SeasonPass::SeasonPassInstaller>());
        Season().OnRewardReached().Subscribe([this](int index) { reached.push_back(index); });
        Season().OnRewardClaimed().Subscribe([this](int index) { claimed.push_back(index); });
    }
    void RunAgain()
    {
        NextRun();
        Start();
        StartSeasons();
    }
    SeasonPass::SeasonPassFacade& Season() { return Get<SeasonPass::SeasonPassFacade>(); }
    void WinPoints(int amount) { Win(RewardId::SeasonPoints, amount); }
    // A null result means that the claim was refused.
    bool Collect(int index) { return Wait(Season().TryCollectRewardAsync(index)) != nullptr; }
    void SetConnection(bool isUp) { game.Resolve<Backend::BackendModel>().HasConnection.SetValue(isUp); }

    std::vector<int> reached, claimed;
};

TEST_F(SeasonPassTest, GivesEachRewardOnceItIsReached)
{
    EXPECT_EQ(Season().GetIndexOfNextTargetReward(), 0);
    WinPoints(20);
    // Having just as many points as a reward needs already counts as reached.
    EXPECT_THAT(reached, ElementsAre(0)) << "exactly its points";
    EXPECT_EQ(Season().GetIndexOfNextTargetReward(), 1);
    // Refused because its points are missing. This leaves no complaint, as the list checked below
    // holds only the failed claim of reward 0.
    EXPECT_FALSE(Collect(1));

    SetConnection(false);
    EXPECT_FALSE(Collect(0));
    EXPECT_THAT(complaints, ElementsAre(testing::HasSubstr("SeasonPass reward failed to claim. RewardIndex: 0")));
    SetConnection(true);
    EXPECT_TRUE(Collect(0));
    EXPECT_FALSE(Collect(0));
    EXPECT_THAT(claimed, ElementsAre(0));
    EXPECT_TRUE(backend.HasConnection().Value()) << "a refused claim must not count as a lost connection";

    WinPoints(180);
    // With 20 + 180 = 200 points several rewards are passed in one step, and each index is
    // reported in order, not just the last.
    EXPECT_THAT(reached, ElementsAre(0, 1, 2, 3));
    EXPECT_EQ(Season().TryGetFirstCanBeCollectedRewardIndex(), 1);
    EXPECT_EQ(complaints.size(), 1u);

    RunAgain();
    // After a restart the claimed reward 0, the open reward 3 and the unreached reward 4 must
    // still be told apart.
    EXPECT_TRUE(Season().DidCollectReward(0) && Season().CanCollectReward(3) && !Season().HasPointsForReward(4));
}

TEST_F(SeasonPassTest, LeadsFromTheFirstSeasonIntoTheCalendars)
{
    WinPoints(10'000);
    // With more points than the season asks for, the index stays on the last reward and does not
    // run past the end.
    EXPECT_EQ(Season().GetIndexOfNextTargetReward(), Season().GetCurrentSeasonRewardsCount() - 1);
    Season().SetSeasonAsSeenByPlayer();
    RunAgain();
    EXPECT_TRUE(Season().IsCurrentSeasonFtue() && Season().WasSeasonSeenByPlayer());
    EXPECT_TRUE(Season().GetMainImageForCurrentSeason());

    // Drops the indices of the first season, so that the check at the end sees only those of the
    // next one.
    reached.clear();
    // The count is read once, before the loop, because claiming the last reward switches to the
    // next season, whose count may differ.
    for (int index = 0, count = Season().GetCurrentSeasonRewardsCount(); index < count; ++index) EXPECT_TRUE(Collect(index)) << index;
    EXPECT_FALSE(Season().IsCurrentSeasonFtue() || Season().WasSeasonSeenByPlayer());
    // Neither claims nor points are carried over, so reward 0 is open again and has to be earned
    // anew.
    EXPECT_FALSE(Season().DidCollectReward(0) || Season().HasPointsForReward(0));
    ASSERT_TRUE(Season().GetCurrentSeasonData());
    EXPECT_EQ(Season().GetCurrentSeasonClaimedRewardsCount(), 0);
    WinPoints(Season().GetPointsRequiredForReward(0));
    EXPECT_THAT(reached, ElementsAre(0));
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(SeasonPassTest, IsOpenForItsDaysDespiteDamagedData)
{
    EXPECT_FALSE(Season().IsSeasonPassAvailable()) << "it opens with the quests";
    neighbours.areTutorialsDisabled = true;
    EXPECT_TRUE(Season().IsSeasonPassAvailable());
    // One second past seven days, 604,801 in all, closes the first season.
    Step(1, 7 * day + 1);
    EXPECT_FALSE(Season().IsSeasonPassAvailable());

    struct {
        Engine::Ticks start;
        int daysLeft;
    } cases[] = {{std::numeric_limits<Engine::Ticks>::max(), 30}, {std::numeric_limits<Engine::Ticks>::min(), 0}};
    // The extreme start times would overflow in a plain addition or subtraction. A start in the
    // far future is held to 30 days, and one in the far past leaves nothing, with std::max lifting
    // a negative rest to 0.
    for (auto& each : cases) {
        Change([&](UserData& player) { player.SeasonPassUserData->SeasonStartTicks = each.start; });
        EXPECT_EQ(std::max<Engine::Ticks>(0, Season().GetTicksLeft() / Engine::ticksPerSecond / 86'400), each.daysLeft);
    }
    Change([&](UserData& player) { player.SeasonPassUserData->CurrentSeasonId = "seasonPass_99"; });
    EXPECT_EQ(Season().GetTicksLeft(), 0);
    // For a season that the tables do not know, the highest int serves as a price that is out of
    // reach, so nothing can be collected by accident.
    EXPECT_EQ(Season().GetPointsRequiredForReward(0), std::numeric_limits<int>::max());
    EXPECT_FALSE(Season().CanCollectAnyReward() || Season().DidCollectAllRewards());
    EXPECT_THAT(complaints, IsEmpty());
}

// The tables have no season for some months.
TEST_F(SeasonPassTest, GivesWayToTheNextWhileTheGameRuns)
{
    int questions = 0;
    backend.OnMethodProcessed().Subscribe([&](auto& method) {
        // Other backend calls go through the same event and must not be counted.
        if (!method.Name.starts_with("SeasonPassRefresh")) return;
        ++questions;
        EXPECT_THAT(neighbours.locks, IsEmpty()) << "the screen must not be locked, since a match may be running";
    });
    // Passes the end of the first season in one frame. The 100 frames after it must not ask the
    // backend again.
    Step(1, 8 * day);
    Step(100);
    EXPECT_FALSE(Season().IsCurrentSeasonFtue() || Season().IsSeasonPassActive());
    EXPECT_EQ(questions, 1) << "the rules must not be asked in every frame";

    Step(1, 30 * day);
    EXPECT_TRUE(Season().IsSeasonPassActive());
    auto season = Season().CurrentSeasonId();
    WinPoints(20);
    // Sets the device's clock back while the game runs on: 31 days of play less 10 leave 21 days
    // by that clock, too few for a new season.
    time.start -= 10 * Engine::ticksPerDay;
    Step(1, 31 * day);
    EXPECT_EQ(Season().CurrentSeasonId(), season) << "the rules go by the device's clock";
    time.start += 10 * Engine::ticksPerDay;
    // By the restored clock the next season is due, but it can only come from the backend. The old
    // one stays until the connection is back, and is then replaced within a minute.
    SetConnection(false);
    Step(1, 60);
    EXPECT_EQ(Season().CurrentSeasonId(), season);
    SetConnection(true);
    Step(1, 60);
    EXPECT_NE(Season().CurrentSeasonId(), season);
    // The 20 points won in the old season do not count in the new one.
    EXPECT_TRUE(Season().IsSeasonPassActive() && !Season().HasPointsForReward(0));
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(SeasonPassTest, IsBoughtWhenTheRulesSaySo)
{
    EXPECT_FALSE(Wait(Season().TryActivatePremiumAsync())) << "there is nothing to buy";
    // Changes the first reward of the first season so that points alone no longer open it. The
    // patch takes effect with the next run, hence RunAgain.
    game.Resolve<Backend::BackendModel>().TitleData["ConfigDiff"] =
        R"({"SeasonPassBalancing": {"_data": {"0": {"RewardsData": {"0": {"RewardType": 41241}}}}}})";
    RunAgain();
    std::vector<std::string> bought;
    Season().OnSeasonPassBought().Subscribe([&](const std::string& season) { bought.push_back(season); });
    WinPoints(20);
    // The points are there, but the reward waits for the premium pass.
    EXPECT_FALSE(Season().CanCollectReward(0));
    SetConnection(false);
    EXPECT_FALSE(Wait(Season().TryActivatePremiumAsync()));
    // A failed purchase must not be announced, since listeners take the event as proof of the
    // sale.
    EXPECT_THAT(bought, IsEmpty());
    SetConnection(true);
    EXPECT_TRUE(Wait(Season().TryActivatePremiumAsync()));
    EXPECT_THAT(bought, ElementsAre("seasonPass_0"));
    EXPECT_TRUE(Season().CanCollectReward(0));
}

}  // namespace

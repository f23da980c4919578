/*
 * Moves a player through the seasons, by collecting rewards or by setting the clock, and checks
 * when the next season starts. The constructor starts a new player, so each test begins in
 * seasonPass_0 at the time in now. Requests go through Call(), while SetAmount() and Season()
 * touch the live state directly. Time passes only when a test changes now, which the rules read
 * through their clock.
 */
#include "tests/backend_rules/rules_test.h"

using namespace Tarnwick;
using namespace Tarnwick::BackendModel::SeasonPass;
using testing::IsEmpty;

namespace {

struct SeasonPassTest : RulesTest {
    SeasonPassTest() { StartNewPlayer(); }
    SeasonPassUserData& Season() { return *State().SeasonPassUserData; }
    auto Collect(int index)
    {
        return Call<SeasonPassCollectRewardResponse>("SeasonPassCollectReward", SeasonPassCollectRewardParameters(index));
    }
};

TEST_F(SeasonPassTest, TheFirstSeasonEndsWithItsLastReward)
{
    EXPECT_EQ(Season().CurrentSeasonId, "seasonPass_0");
    EXPECT_EQ(Season().SeasonStartTicks, now);
    SetAmount("SeasonPoints", 700);
    // Index 0 is left over on purpose: there are 11 rewards, and the season ends when none of them
    // is left.
    for (int index = 10; index > 0; --index) ASSERT_FALSE(Collect(index).IsError) << index;
    EXPECT_EQ(Collect(5).Message, "Reward already collected");
    // Collecting does not spend the points.
    EXPECT_EQ(Amount("SeasonPoints"), 700);

    auto answer = Collect(0);
    ASSERT_FALSE(answer.IsError);
    EXPECT_EQ(answer.Data->AllRewardsData->PlainRewards.size(), 2);  // two cards
    EXPECT_EQ(answer.UserDataDiff->SeasonPassUserData->CurrentSeasonId, "seasonPass_3");
    EXPECT_THAT(Season().CollectedRewardsIndexes, IsEmpty());
    EXPECT_EQ(Amount("SeasonPoints"), 0);
}

TEST_F(SeasonPassTest, ThePlayerFollowsTheCalendar)
{
    Call("SeasonPassSetPremiumUser");
    constexpr Engine::Ticks january2026 = 639'028'224'000'000'000;
    struct Case {
        Engine::Ticks time;
        std::string_view season;
        bool isPremium;
    };
    // Two boundaries are tested one tick before and at the tick itself, which already belongs to
    // the next season. The first season lasts 7 days, later ones follow the months: twelve months
    // after seasonPass_4 comes 4 + 12 = 16. 5000 days are over 160 months, yet the id is 63, so
    // the ids do not simply go on growing.
    for (auto& [time, season, isPremium] : std::initializer_list<Case>{{now + 7 * day - 1, "seasonPass_0", true},
                                                                       {now + 7 * day, "seasonPass_3", false},
                                                                       {january2026 - 1, "seasonPass_3", false},
                                                                       {january2026, "seasonPass_4", false},
                                                                       {january2026 + 31 * day, "seasonPass_5", false},
                                                                       {january2026 + 365 * day, "seasonPass_16", false},
                                                                       {january2026 + 5000 * day, "seasonPass_63", false}}) {
        now = time;
        ASSERT_FALSE(Call("SeasonPassRefresh").IsError);
        EXPECT_EQ(Season().CurrentSeasonId, season);
        // Premium holds for the season in which it was bought and is lost with the next one.
        EXPECT_EQ(Season().IsPremiumUser, isPremium) << season;
    }
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(SeasonPassTest, RefusesRewardsThatCannotBeCollected)
{
    // With 11 rewards the valid indexes are 0 to 10.
    EXPECT_EQ(Collect(11).Message, "Rewards array is does not have needed index: 11. Array's lenght: 11");
    EXPECT_TRUE(Collect(-1).IsError);
    now += 7 * day;
    // No refresh was requested after the clock moved, so the request has to notice the end of the
    // season by itself.
    EXPECT_EQ(Collect(0).Message, "User's season pass is finished");
    EXPECT_TRUE(Call("SeasonPassSetPremiumUser").IsError);
    Season().CurrentSeasonId = "";
    EXPECT_EQ(Collect(0).Message, "User does not have a season pass user data");
    EXPECT_EQ(Collect(0).ErrorCode, 100);
}

TEST_F(SeasonPassTest, PointsForAResult)
{
    using enum BackendModel::MatchResult;
    struct Case {
        int matches, tournaments;
        bool isTutorialDisabled;
        BackendModel::MatchResult result;
        int points;
    };
    // Points need a second match, and either a disabled tutorial or 4 played tournaments: with 3 a
    // win gives 0, with 4 it gives 4. The rule object is asked directly, so the checks in Call()
    // do not run.
    for (auto& [matches, tournaments, isTutorialDisabled, result, points] : std::initializer_list<Case>{{1, 4, true, Win, 0},
                                                                                                        {2, 3, false, Win, 0},
                                                                                                        {2, 4, false, Win, 4},
                                                                                                        {2, 0, true, Draw, 2},
                                                                                                        {2, 0, true, Lose, 1},
                                                                                                        {2, 0, true, Walkover, 0}}) {
        State().MatchUserData->PlayedMatchesCount = matches;
        State().TournamentUserData->PlayedTournamentsCount = tournaments;
        State().PlayerUserData->IsTutorialDisabled = isTutorialDisabled;
        EXPECT_EQ(rules.seasonPass.GetPointsForResult(Document(), result), points)
            << matches << " matches, " << tournaments << " tournaments";
    }
}

}  // namespace

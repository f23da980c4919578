/*
 * Feeds match results to the AI rule and reads back the difficulty it chose. The rule keeps its
 * memory in MatchUserData: an index of the difficulty, the last result, and counts of how often it
 * was repeated. Tests write those fields first, play one result, and compare the new index or
 * multipliers.
 */
#include "tests/backend_rules/rules_test.h"

using namespace Tarnwick::BackendModel::Match;

namespace {

struct MatchAiTest : RulesTest {
    using enum Tarnwick::BackendModel::MatchResult;

    MatchAiTest()
    {
        StartNewPlayer();
        // Puts the player past the first two matches, which follow a rule of their own.
        Match().PlayedMatchesCount = 10;
    }
    MatchUserData& Match() { return *State().MatchUserData; }
    void Play(Tarnwick::BackendModel::MatchResult result, int matchDiff)
    {
        auto userData = Document();
        rules.matchAi.HandleMatchResult(userData, {0, result, matchDiff, {}});
    }
};

TEST_F(MatchAiTest, StartsAtTheFirstDifficulty)
{
    EXPECT_EQ(Match().CurrentAiContainerName, "Dif_0");
    Match().CurrentAiContainerName = "Best";
    StartNewPlayer();
    // A later start keeps a difficulty that is already set; the first one is for new players.
    EXPECT_EQ(Match().CurrentAiContainerName, "Best");
}

TEST_F(MatchAiTest, TheFirstTwoMatchesMakeItOneStepHarder)
{
    auto& match = Match();
    match.CurrentAiIndex = 0;
    for (int played : {1, 2}) {
        match.PlayedMatchesCount = played;
        // Even a loss by 40 makes it one step harder here: the index goes from 0 to 1 to 2.
        Play(Lose, -40);
        EXPECT_EQ(match.CurrentAiIndex, played);
    }
    EXPECT_EQ(match.CurrentLevelMul, 1);
    EXPECT_EQ(match.CurrentStreakLevelMul, 1);
}

// Starts at difficulty 10, after the same result has been repeated `before` times; -1: after another result.
TEST_F(MatchAiTest, ClearResultsAndStreaksChangeTheDifficulty)
{
    auto& match = Match();
    // The steps add up. A win by 1500 gives 9 and the eleventh win in a row gives 4 more, so 10
    // becomes 23.
    struct {
        Tarnwick::BackendModel::MatchResult result;
        int before, matchDiff, index;
    } cases[] = {
        {Win, 0, -101, 6},  // a win that repeats the last one: the difference alone counts
        {Win, 0, -100, 6},  // a bound belongs to the band below it
        {Win, 0, -99, 7},   {Win, 0, -1, 10},  {Win, 0, 0, 11},    {Win, 0, 1, 12},    {Win, 0, 75, 17},
        {Win, 0, 500, 18},  {Win, 0, 501, 19}, {Win, 0, 1500, 19}, {Win, -1, -1, 14},   // the first win of a run
        {Win, 5, 15, 19},                                                               // the seventh
        {Win, 9, -1, 14},                                                               // the eleventh: the longer period wins
        {Lose, -1, -30, 5}, {Lose, 1, -30, 8}, {Draw, 2, -3, 9},   {Win, 9, 1500, 23},  // "Best"
        {Lose, 2, -500, 3},
    };
    for (auto& [result, before, matchDiff, index] : cases) {
        // Set anew for each case, as the rule changes all three fields and the next case would
        // otherwise build on the last.
        match.CurrentAiIndex = 10;
        match.LastResult = before < 0 ? None : result;
        match.SameResultContinuousCount = before;
        Play(result, matchDiff);
        EXPECT_EQ(match.CurrentAiIndex, index) << Engine::TextOf(result) << " after " << before << " by " << matchDiff;
    }
}

TEST_F(MatchAiTest, StreaksScaleTheOpponent)
{
    auto& match = Match();
    // The streak has a sign: one more win on 6 gives 1.8, one more loss on 0 gives 0.8, and one
    // more draw on -8 gives 0.2.
    struct {
        Tarnwick::BackendModel::MatchResult result;
        int streakBefore;
        float multiplier;
    } cases[] = {{Win, 6, 1.8f}, {Win, 1, 1.3f}, {Win, -1, 1.0f}, {Lose, 0, 0.8f}, {Draw, -8, 0.2f}};
    for (auto& [result, streakBefore, multiplier] : cases) {
        match.LastResult = result;
        match.SameResultStreak = streakBefore;
        Play(result, 0);
        EXPECT_EQ(match.CurrentStreakLevelMul, multiplier) << Engine::TextOf(result) << " after " << streakBefore;
    }
    // The last case was a draw, so this win breaks the streak and the multiplier returns to 1.
    Play(Win, 0);  // a new run
    EXPECT_EQ(match.CurrentStreakLevelMul, 1);
}

TEST_F(MatchAiTest, OpponentsVary)
{
    auto& match = Match();
    std::map<std::pair<float, int>, int> drawn;
    for (int i = 0; i < 600; ++i) {
        Play(Draw, 0);
        ++drawn[{match.CurrentLevelMul, match.CurrentRarityBonus}];
    }
    // Comes before the lookups below, because operator[] would add a missing pair and hide that it
    // was never drawn.
    ASSERT_EQ(drawn.size(), 3);
    // The shares are 4 to 1 to 1, so 600 draws give about 400, 100 and 100; the margins are over
    // four standard deviations wide.
    EXPECT_NEAR((drawn[{1.0f, 0}]), 400, 50);
    EXPECT_NEAR((drawn[{1.3f, 2}]), 100, 40);
    EXPECT_NEAR((drawn[{0.8f, -1}]), 100, 40);
}

}  // namespace

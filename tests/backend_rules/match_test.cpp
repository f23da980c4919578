/*
 * Sends match results through the named call and checks all that one result moves: the match
 * counts, the tournament's rewards, the league points and the stored bundle. The league is the
 * last step, so the tests make it fail to see that the earlier steps are undone with it. The
 * rewards by level are checked on the rule itself, with the level and the number of won matches
 * written into the document first.
 */
#include "tests/backend_rules/rules_test.h"

using namespace Tarnwick::BackendModel::Match;
using namespace Tarnwick::BackendModel::Rewards;
using testing::ElementsAre;

namespace {

struct MatchTest : RulesTest {
    using enum Tarnwick::BackendModel::MatchResult;

    MatchTest() { StartNewPlayer(); }
    BackendResponse<HandleResultResponse> Finish(Tarnwick::BackendModel::MatchResult result, int round = 0)
    {
        return Call<HandleResultResponse>("MatchHandleResult", HandleResultParameters(round, result, -40, {}));
    }
    // The start call creates the league here once the tournament allows it; PointsInLeague needs
    // that league to exist.
    void JoinLeague()
    {
        State().TournamentUserData->CurrentTournamentId = "tournament_2";
        StartNewPlayer();
    }
    int PointsInLeague() { return State().LeagueUserData->FakedLeagueData->UsersInLeague.at(0).Points; }
    MatchUserData& Match() { return *State().MatchUserData; }
};

TEST_F(MatchTest, TheFirstSevenCountAsWon)
{
    for (int i = 0; i < 7; ++i) Finish(Lose);
    // The losses are counted as won, but LastResult keeps what really happened. The eighth loss
    // raises the played count alone.
    EXPECT_EQ(Match().WonMatchesCount, 7);
    EXPECT_EQ(Match().LastResult, Lose);
    EXPECT_EQ(State().TournamentUserData->CurrentTournamentId, "tournament_0");
    Finish(Lose);
    EXPECT_EQ(Match().PlayedMatchesCount, 8);
    EXPECT_EQ(Match().WonMatchesCount, 7);
}

TEST_F(MatchTest, WithoutALeagueOnlyTheTournamentPays)
{
    auto answer = Finish(Win);
    ASSERT_FALSE(answer.IsError);
    // Without a league there is neither a standing nor a result to report, and the call still
    // succeeds.
    EXPECT_FALSE(answer.Data->StatusData);
    EXPECT_FALSE(answer.Data->ResultData);
    ASSERT_EQ(answer.Data->ProvidedAllRewards->PlainRewards.size(), 3);
    EXPECT_EQ(answer.Data->ProvidedAllRewards->PlainRewards[0].Amount, 15);
    EXPECT_EQ(Amount("SoftCurrency"), 50 + 15);
    // The bundle is also kept in the match record and, under the same id, at the end of the
    // player's last rewards.
    EXPECT_EQ(*Match().ProvidedRewards, *answer.Data->ProvidedAllRewards);
    EXPECT_EQ(State().RewardsUserData->LastRewards.back()->RewardId, answer.Data->ProvidedAllRewards->RewardId);
}

TEST_F(MatchTest, ALeagueTakesTheCountedResult)
{
    JoinLeague();
    struct {
        Tarnwick::BackendModel::MatchResult result;
        // With 6 played, a loss is the seventh match and pays the 3 points of a win, but a
        // walkover pays 0. With 7 played, the results count as they are.
        int played, points;
    } cases[] = {{Lose, 6, 3}, {Walkover, 6, 0}, {Lose, 7, 0}, {Draw, 7, 1}, {Win, 7, 3}};
    for (auto& [result, played, points] : cases) {
        // Points carry over between the cases, so each one is measured from the standing before
        // it: 0, 3, 3, 3, then 4.
        int before = PointsInLeague();
        Match().PlayedMatchesCount = played;
        auto answer = Finish(result);
        ASSERT_FALSE(answer.IsError);
        auto& last = answer.Data->ProvidedAllRewards->PlainRewards.back();
        EXPECT_EQ(last.RewardId, RewardId::LeaguePoints);
        EXPECT_EQ(last.Amount, points) << Engine::TextOf(result) << " after " << played;
        EXPECT_EQ(PointsInLeague(), before + points);
        EXPECT_EQ(Amount("LeaguePoints"), before + points);
        EXPECT_EQ(answer.Data->StatusData->CurrentPoints, before + points);
        // A walkover is not counted as a played match.
        EXPECT_EQ(Match().PlayedMatchesCount, result == Walkover ? played : played + 1);
    }
}

// The last step of a result fails, after the match was counted and paid.
TEST_F(MatchTest, AFailedAttemptGrantsNothing)
{
    JoinLeague();
    // The functions below use this reference after calls have failed, so it holds only if a
    // rollback keeps the same league record alive.
    auto& league = *State().LeagueUserData;
    struct {
        const char* how;
        std::function<void()> spoil, mend;
    } cases[] = {
        {"refused", [&] { league.IsInFakedLeague = false; }, [&] { league.IsInFakedLeague = true; }},
        {"thrown", [&] { league.FakedLeagueData->LeagueId = "unknown"; }, [&] { league.FakedLeagueData->LeagueId = "league_0"; }},
    };
    for (auto& [how, spoil, mend] : cases) {
        int coins = Amount("SoftCurrency"), played = Match().PlayedMatchesCount, points = PointsInLeague();
        spoil();
        // Saves the spoiled state, so that the text to compare with includes the damage and
        // differs by nothing else.
        store.ReplaceUserData(store.live);
        auto before = store.saved;
        // Several attempts, because a leak of coins or counts would grow with each one.
        for (int tries = 0; tries < 3; ++tries) EXPECT_TRUE(Finish(Win).IsError) << how;
        EXPECT_EQ(Engine::ToJson(State()), before) << how;
        mend();
        auto answer = Finish(Win);
        ASSERT_FALSE(answer.IsError) << how;
        EXPECT_EQ(Amount("SoftCurrency"), coins + answer.Data->ProvidedAllRewards->PlainRewards[0].Amount);
        EXPECT_EQ(Match().PlayedMatchesCount, played + 1);
        // Four calls were made, but the win counts once.
        EXPECT_EQ(PointsInLeague(), points + 3);
    }
}

TEST_F(MatchTest, OnlyTheFirstExtraTimeIsFree)
{
    auto userData = Document();
    rules.inventory.SetAmount(userData, "HardCurrency", 25);
    // The first call is free, the second takes 20, and the third takes the 5 that are left and
    // still succeeds.
    for (int left : {25, 5, 0}) {
        EXPECT_FALSE(Call("MatchStartExtraTime").IsError);
        EXPECT_EQ(Amount("HardCurrency"), left);
    }
}

TEST_F(MatchTest, RewardsByLevel)
{
    using Rewards = std::vector<std::pair<RewardId, int>>;
    using enum RewardId;
    struct {
        Tarnwick::BackendModel::MatchResult result;
        int level, won;
        Rewards rewards;  // before the points
    } cases[] = {
        {Win, 0, 1, {{CurrencySc, 25}, {Exp, 6}}},
        {Lose, 0, 2, {{CurrencySc, 10}, {Exp, 2}}},
        {Draw, 120, 2, {{CurrencySc, 312}, {Exp, 156}}},
        {Win, 9, 3, {{CurrencySc, 70}, {Exp, 35}, {ChestKeyRare, 1}, {CurrencyHc, 4}}},
        {Win, 10, 3, {{CurrencySc, 75}, {Exp, 37}, {ChestKeyRare, 1}, {CurrencyHc, 5}}},
        {Win, 10, 20, {{CurrencySc, 75}, {Exp, 37}, {ChestKeyCommon, 1}, {CurrencyHc, 7}}},
        {Win, 0, 0, {{CurrencySc, 25}, {Exp, 6}, {ChestKeyRare, 1}, {CurrencyHc, 7}}},
        {Win, 0, 21, {{CurrencySc, 25}, {Exp, 6}}},
    };
    auto userData = Document();
    for (auto& [result, level, won, rewards] : cases) {
        State().PlayerUserData->Level = level;
        Match().WonMatchesCount = won;
        auto all = std::make_shared<AllRewardsData>();
        // Called directly, so the number of won matches is the one set above and not one higher
        // after counting the match.
        rules.match.ProvideRewards(userData, result, all);
        Rewards given;
        for (auto& reward : all->PlainRewards) given.emplace_back(reward.RewardId, reward.Amount);
        auto expected = rewards;
        // The two kinds of points close the list in this order, and they are listed even when the
        // amount is 0.
        expected.insert(expected.end(), {{LeaguePoints, rules.leagues.GetPointsForResult(result)}, {SeasonPoints, 0}});
        EXPECT_EQ(given, expected) << Engine::TextOf(result) << " at level " << level << " with " << won << " won";
    }
}

}  // namespace

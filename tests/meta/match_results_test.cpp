/*
 * Sends match results through MatchFacade and checks what the player gets, what the counters show
 * and which rewards the summary lists. Rewards enter the inventory at once, but the counters stay
 * behind until each RewardResult is unlocked, so the tests compare Has and Sees before and after
 * that. Other tests cut the connection between results, to see that a result is neither lost nor
 * counted twice. The last ones cover the choice between season and league points, and the change
 * of difficulty between two updates of the player's data.
 */
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::BackendModel::Inventory::InventoryConstants;
using BackendModel::MatchResult;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct MatchResultsTest : PlayerTest {
    void SetConnection(bool isUp) { game.Resolve<Backend::BackendModel>().HasConnection.SetValue(isUp); }

    Match::MatchFacade& matches = Get<Match::MatchFacade>();
    const Match::HandleResultParameters won{0, MatchResult::Win, 5, {}};
};

// From the final whistle to the new level, in the order of the screens.
TEST_F(MatchResultsTest, LeadToTheNextLevel)
{
    auto& player = Get<Player::PlayerFacade>();
    // Collects the results of all matches, because each one holds back its own part of the
    // counters.
    std::vector<Rewards::RewardResult> summary;
    matches.OnMatchRewardsProvided().Subscribe([&](const Match::MatchProvidedRewardsData& provided) {
        summary.insert(summary.end(), provided.RewardResults.begin(), provided.RewardResults.end());
    });
    auto before = Has();
    // Each number is the count of rounds in a tournament. Play stops at the first level-up: 1 + 2
    // + 3 rounds pass without one and the first round of the fourth tournament brings it, hence
    // the seven wins below.
    for (int rounds : {1, 2, 3, 3})
        for (int round = 0; round < rounds && player.PendingLevelUps() == 0; ++round)
            Wait(matches.HandleMatchResultAsync({round, MatchResult::Win, 5, {}}));
    EXPECT_EQ(matches.WonMatchesCount(), 7);
    EXPECT_EQ(matches.MatchResultResponse().Value()->StatusData->CurrentPoints, Has()[LeaguePointsId]);
    for (auto& item : {SoftCurrencyId, KeyCommonId, KeyRareId, SkillTokensId}) {
        EXPECT_GT(Has()[item], before[item]) << item;
        EXPECT_EQ(Sees()[item], before[item]) << item;
    }
    for (auto& reward : summary) reward.UnlockVisualQty(false);
    EXPECT_EQ(Sees(), Has());
    // Unlocking the rewards does not display the new level; only ShowLevelUp does.
    EXPECT_EQ(player.Level().VisualQty().Value(), 0);

    Wait(player.ShowLevelUp());
    EXPECT_EQ(player.Level().VisualQty().Value(), 1);
    EXPECT_EQ(Sees(), Has());
    EXPECT_THAT(complaints, IsEmpty());
}

// A league does not count the match with which it begins, and takes its points away when it ends.
TEST_F(MatchResultsTest, ShowThePointsThatTheLeagueHas)
{
    Change([](UserData& player) { player.TournamentUserData->CurrentTournamentId = "tournament_2"; });
    struct {
        const char* when;
        // Points set before the match, the amount given for it, then what the player has and sees
        // before unlocking. In the middle case 7 + 3 makes 10 while the counter still shows 7. In
        // the last one 51 + 3 is enough to end the league, so both are 0.
        int before, given, has, sees;
    } cases[] = {{"it begins", 0, 0, 0, 0}, {"it goes on", 7, 3, 10, 7}, {"it ends", 51, 3, 0, 0}};
    for (auto& each : cases) {
        SCOPED_TRACE(each.when);
        // There is no league data before the first match, so the first case has nothing to set.
        if (auto& league = Player().LeagueUserData->FakedLeagueData) league->UsersInLeague.at(0).Points = each.before;
        Wait(matches.HandleMatchResultAsync(won));
        auto& results = matches.LastProvidedRewards()->RewardResults;
        // Relies on the league points being the last of the results.
        EXPECT_EQ(results.back().Reward->Amount, each.given);
        EXPECT_EQ(Has()[LeaguePointsId], each.has);
        EXPECT_EQ(Sees()[LeaguePointsId], each.sees);
        // Without this the amounts held back here would still be missing from the counters in the
        // next case.
        for (auto& reward : results) reward.UnlockVisualQty(false);
        EXPECT_EQ(Sees(), Has());
    }
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(MatchResultsTest, CanBeSentAgainWhenTheConnectionWasDown)
{
    auto before = Has();
    // A result that could not be sent leaves no rewards and changes nothing. Sending the same one
    // again counts as a single match.
    SetConnection(false);
    Wait(matches.HandleMatchResultAsync(won));
    EXPECT_FALSE(matches.LastProvidedRewards());
    EXPECT_EQ(Has(), before);

    SetConnection(true);
    Wait(matches.HandleMatchResultAsync(won));
    EXPECT_EQ(matches.PlayedMatchesCount(), 1);
    ASSERT_TRUE(matches.LastProvidedRewards());
    // One result for each plain reward, so the summary can unlock them all.
    EXPECT_EQ(matches.LastProvidedRewards()->RewardResults.size(), matches.LastProvidedRewards()->AllRewardsData.PlainRewards.size());
    EXPECT_THAT(complaints, IsEmpty());
}

// One round is played while the connection is down.
TEST_F(MatchResultsTest, ThatWereNotSentArriveWithTheNext)
{
    Change([](UserData& player) { player.TournamentUserData->CurrentTournamentId = "tournament_2"; });
    auto play = [&](int round) { Wait(matches.HandleMatchResultAsync({round, MatchResult::Win, 5, {}})); };
    play(0);
    SetConnection(false);
    play(1);
    SetConnection(true);
    // Counting starts after round 1 was played offline, so the two payments are the delayed round
    // 1 and round 2. With all three rounds won the player moves on to the next tournament.
    std::size_t paid = 0;
    matches.OnMatchRewardsProvided().Subscribe([&] { ++paid; });
    play(2);
    EXPECT_EQ(paid, 2u);
    EXPECT_EQ(matches.WonMatchesCount(), 3);
    EXPECT_EQ(Player().TournamentUserData->CurrentTournamentId, "tournament_3");
}

TEST_F(MatchResultsTest, ShowEitherThePointsOfTheSeasonOrOfTheLeague)
{
    auto isShown = [&](RewardId id, int amount) {
        return !matches.ShouldSkipReward(*Rewards::RewardsFacade::GetRewardFromData({id, amount, {}, {}}));
    };
    // Two and three are the two sides of the limit: season points are shown up to two played
    // matches, league points from the third on.
    for (int played : {0, 2, 3}) {
        Change([&](UserData& player) { player.MatchUserData->PlayedMatchesCount = played; });
        EXPECT_EQ(isShown(RewardId::LeaguePoints, 3), played > 2);
        EXPECT_EQ(isShown(RewardId::SeasonPoints, 4), played <= 2);
        EXPECT_TRUE(isShown(RewardId::CurrencySc, 1));
        // A reward of nothing is skipped, whatever its kind.
        EXPECT_FALSE(isShown(RewardId::CurrencySc, 0));
    }
}

TEST_F(MatchResultsTest, ReportChangesOfTheDifficulty)
{
    auto change = [&](int index, float level) {
        Change([&](UserData& player) {
            player.MatchUserData->CurrentAiIndex = index;
            player.MatchUserData->CurrentLevelMul = level;
        });
    };
    change(4, 1.5f);
    change(7, 2);
    // The difference between the last two updates: 7 - 4 = 3, and then 6 - 7 = -1.
    EXPECT_EQ(matches.LastAiIndexChange(), 3);
    change(6, 1);
    EXPECT_EQ(matches.LastAiIndexChange(), -1);
    EXPECT_EQ(std::pair(matches.PrevDifficulty().LevelMul, matches.Difficulty().LevelMul), std::pair(2.0f, 1.0f));
    Change([](UserData& player) { player.MatchUserData->ConsumedFreeExtraTime = true; });
    // An update that leaves the difficulty alone also counts as the last one, so the change goes
    // back to 0.
    EXPECT_EQ(matches.LastAiIndexChange(), 0);
}

}  // namespace

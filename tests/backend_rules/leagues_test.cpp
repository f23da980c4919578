/*
 * Tests leagues of 20 places in two forms. In the first, the league lies in the player's own
 * document with 19 bots, whose points follow from the time passed; tests edit that record or move
 * the clock, then refresh or play to see places, rewards and promotion. In the second, leagues are
 * documents in a map, and players who come one after the other take the places of bots. The shared
 * tests use a second set of rules with the same store and clock, so State() and Document() show
 * its changes too.
 */
#include "backend_rules/leagues/league_standing.h"
#include "tests/backend_rules/rules_test.h"

#include <limits>
#include <set>

using namespace Tarnwick;
using namespace Tarnwick::BackendModel::League;
using BackendModel::MatchResult;

namespace {

struct LeaguesTest : RulesTest {
    LeaguesTest() { StartNewPlayer(); }

    // An error fails the test but still returns a default response, so callers that need
    // StatusData or ResultData must not count on them after a failure.
    RefreshLeagueStatusResponse Refresh()
    {
        auto answer = Call<RefreshLeagueStatusResponse>("LeaguesRefreshLeagueStatus");
        EXPECT_FALSE(answer.IsError) << answer.Message.value_or("");
        return answer.Data.value_or(RefreshLeagueStatusResponse());
    }
    // Leagues open at "tournament_2"; the refresh then creates the league, so League() can be used
    // from here on.
    void JoinLeague()
    {
        State().TournamentUserData->CurrentTournamentId = "tournament_2";
        Refresh();
    }
    LeagueUserData& Player() { return *State().LeagueUserData; }
    // Needs a league that was joined before, since FakedLeagueData is dereferenced without a
    // check.
    LeagueData& League() { return *Player().FakedLeagueData; }
    // Calls the league rules without the match rules, so no match is counted or paid. The points
    // must go into the league first, because the second call reports the standing and decides on
    // promotion.
    RefreshLeagueStatusResponse Play(MatchResult result)
    {
        auto player = Document();
        rules.leagues.HandleMatchResultInFakedLeague(player, result);
        return *rules.leagues.HandleMatchResult(player, result).Data;
    }
};

TEST_F(LeaguesTest, OpenWithTheThirdTournament)
{
    State().TournamentUserData->CurrentTournamentId = "tournament_1";
    auto locked = Refresh();
    EXPECT_FALSE(locked.ResultData);
    EXPECT_FALSE(locked.StatusData->CurrentLeaguId);
    EXPECT_TRUE(locked.StatusData->Entries.empty());

    State().TournamentUserData->CurrentTournamentId = "tournament_2";
    State().PlayerUserData->Level = 5;
    auto status = *Refresh().StatusData;
    EXPECT_EQ(status.CurrentLeaguId, "league_0");
    EXPECT_EQ(status.TicksLeft, 72 * hour);
    ASSERT_EQ(status.Entries.size(), 20);
    EXPECT_EQ(status.Entries[static_cast<std::size_t>(status.CurrentPlace)].Id, store.playerId);

    std::multiset<std::string> names;
    for (auto& bot : League().BotsInLeague) {
        // Cuts the number off the nick, so that numbered guests count as one name. "Guest" may
        // occur several times, while other names must be unique.
        names.insert(bot.Nick.substr(0, bot.Nick.find_first_of("0123456789")));
        EXPECT_TRUE(bot.Level >= 4 && bot.Level <= 6);
        EXPECT_LT(bot.AvatarIndex, 25);
    }
    EXPECT_GT(names.count("Guest"), 1);
    for (auto& name : names) EXPECT_TRUE(name == "Guest" || names.count(name) == 1) << name;
}

TEST_F(LeaguesTest, GoOnWhenAnotherVersionHadOthers)
{
    JoinLeague();
    Play(MatchResult::Win);
    // Stands for a bot that the current tables do not have; the start must cope with it and keep
    // the 3 points of the win.
    League().BotsInLeague[0].BotIndex = 1000;
    StartNewPlayer();
    EXPECT_EQ(Refresh().StatusData->CurrentPoints, 3);

    // No table row has this id, so the league is found again by its index: 2 leads to "league_2".
    Player().CurrentLeagueId = League().LeagueId = "league_of_old";
    Player().CurrentLeagueIndex = 2;
    StartNewPlayer();
    EXPECT_EQ(Refresh().StatusData->CurrentLeaguId, "league_2");
}

TEST_F(LeaguesTest, BeginAnewWhenTheirRecordIsDamaged)
{
    JoinLeague();
    // The player's own row is gone as well. The start must bring it back with no points, so that
    // one win gives 3.
    League().UsersInLeague.clear();
    StartNewPlayer();
    EXPECT_EQ(Play(MatchResult::Win).StatusData->CurrentPoints, 3);

    Player().FakedLeagueData.reset();
    StartNewPlayer();
    EXPECT_EQ(Play(MatchResult::Win).StatusData->CurrentPoints, 3);
}

TEST_F(LeaguesTest, BotsFollowTheirCurves)
{
    struct Case {
        const char* league;
        int bot;
        // Share of the 72 hours that has passed; 2 lies far beyond the end and gives the final
        // points.
        double progress;
        int points;
    };
    // Points rise in steps, not evenly: bot 0 of "league_0" has 5 at 0.1 and 22 at 0.11. Halves go
    // to the even number, so 10.5 becomes 10 and 31.5 becomes 32.
    const Case cases[] = {
        {"league_0", 0, 0, 5},    {"league_0", 0, 0.1, 5},   {"league_0", 0, 0.11, 22}, {"league_0", 0, 0.69, 22}, {"league_0", 0, 0.7, 24},
        {"league_0", 0, 0.9, 24}, {"league_0", 0, 0.91, 27}, {"league_0", 0, 2, 27},    {"league_7", 10, 0.2, 10},  // 10.5
        {"league_4", 4, 0.2, 32},                                                                                   // 31.5
    };
    for (auto& bot : cases) {
        // The league starts now and has one bot and no users, so entry 0 is the bot.
        LeagueData league{now, bot.league, {}, {{bot.bot, "Bot", 0, 0}}};
        auto later = now + static_cast<Engine::Ticks>(bot.progress * 72 * hour);
        EXPECT_EQ(Pellaro::BackendLogic::League::GetEntriesFromLeague(rules.tables, league, later)[0].Points, bot.points)
            << bot.league << " " << bot.progress;
    }
}

TEST_F(LeaguesTest, TheFinalPlaceDecidesRewardsAndPromotion)
{
    struct Case {
        int betterBots, points, softCurrency;
        bool isPromoted;
    };
    // Places count from 0. The pairs around a bound show where it lies: place 5 is still promoted
    // and place 6 is not, though both get 600; place 15 gets 200 and place 16 gets 100.
    const Case cases[] = {{0, 20, 700, true},  {3, 27, 700, true},   {1, 20, 750, true},   {2, 20, 750, true},   {5, 20, 600, true},
                          {6, 20, 600, false}, {11, 20, 300, false}, {15, 20, 200, false}, {16, 20, 100, false}, {19, 20, 100, false}};
    for (auto& player : cases) {
        SCOPED_TRACE(testing::Message() << player.betterBots << " better bots");
        // Clears the last round's league and result, so that JoinLeague makes a fresh league that
        // starts at the current time.
        Player() = {};
        Player().CurrentLeagueId = "league_0";
        JoinLeague();
        // Bots with index 0 end above a player with 20 points and those with index 10 end below,
        // so the number of better bots is the player's place.
        for (int i = 0; i < 19; ++i)
            League().BotsInLeague[static_cast<std::size_t>(i)].BotIndex = i < player.betterBots ? 0 : 10;  // 27, 14
        League().UsersInLeague[0].Points = player.points;
        // One tick before the end the league still runs; the next tick closes it.
        now += 72 * hour - 1;
        EXPECT_FALSE(Refresh().ResultData);
        now += 1;
        // Coins add up over the rounds, so each reward is measured as a difference.
        int before = Amount("SoftCurrency");
        auto answer = Refresh();
        int place = player.points == 27 ? 0 : player.betterBots;  // above bots with the same points
        ASSERT_TRUE(answer.ResultData);
        EXPECT_EQ(answer.ResultData->Place, place);
        EXPECT_EQ(answer.ResultData->PromotionToNextLeague, player.isPromoted);
        EXPECT_FALSE(answer.ResultData->IsFastPromotion);
        EXPECT_EQ(Amount("SoftCurrency") - before, player.softCurrency);
        EXPECT_EQ(Player().LastFinishedLeaguePlace, place);
        EXPECT_EQ(answer.StatusData->CurrentLeaguId, player.isPromoted ? "league_1" : "league_0");
        EXPECT_EQ(answer.StatusData->TicksLeft, 72 * hour);
        EXPECT_FALSE(Refresh().ResultData);  // reported only once
    }
}

TEST_F(LeaguesTest, EnoughPointsPromoteAtOnce)
{
    JoinLeague();
    // Close to the bound for promotion: a loss keeps 47, a draw makes 48 and a win 51, which is
    // not yet enough; the next win makes 54 and is.
    League().UsersInLeague[0].Points = 47;
    State().PlayerUserData->Nick = "Striker";
    EXPECT_EQ(Play(MatchResult::Lose).StatusData->CurrentPoints, 47);
    // The next result carries the player's new nick into the league.
    EXPECT_EQ(League().UsersInLeague[0].Nick, "Striker");
    EXPECT_EQ(Play(MatchResult::Draw).StatusData->CurrentPoints, 48);
    EXPECT_EQ(Play(MatchResult::Win).StatusData->CurrentPoints, 51);

    auto answer = Play(MatchResult::Win);
    ASSERT_TRUE(answer.ResultData);
    EXPECT_TRUE(answer.ResultData->IsFastPromotion);
    EXPECT_EQ(answer.ResultData->LeaguId, "league_0");
    EXPECT_EQ(answer.ResultData->Points, 54);
    EXPECT_EQ(answer.ResultData->ResultAllRewards, State().RewardsUserData->LastRewards.back());
    EXPECT_EQ(answer.StatusData->CurrentLeaguId, "league_1");
    // Points do not move along to the next league.
    EXPECT_EQ(answer.StatusData->CurrentPoints, 0);
}

TEST_F(LeaguesTest, TheLastLeagueIsPlayedAgain)
{
    Player().CurrentLeagueIndex = 15;
    Player().CurrentLeagueId = "league_15";
    JoinLeague();
    League().UsersInLeague[0].Points = 150;
    EXPECT_EQ(Refresh().StatusData->CurrentLeaguId, "league_15");
    // The index still goes up, past the last league, while the id stays; code that looks up a
    // league by index must allow for that.
    EXPECT_EQ(Player().CurrentLeagueIndex, 16);
}

TEST_F(LeaguesTest, APlayerWithAnotherAccountKeepsTheirLeague)
{
    JoinLeague();
    Play(MatchResult::Win);
    store.playerId = "linked";
    // The row in the league is recognised as the player's although the id has changed, and takes
    // the new id with its points kept.
    auto status = *Refresh().StatusData;
    EXPECT_EQ(status.CurrentPoints, 3);
    EXPECT_EQ(status.Entries[static_cast<std::size_t>(status.CurrentPlace)].Id, "linked");
}

TEST_F(LeaguesTest, DevelopersSetPointsInSharedLeaguesOnly)
{
    EXPECT_EQ(Call("Debug_SetLeaguePoints", SetLeaguePointsParameters(7)).Message, "Player doesn't have a league");
    JoinLeague();
    EXPECT_EQ(Call("Debug_SetLeaguePoints", SetLeaguePointsParameters(7)).Message, "Player is in fake league");
}

// Leagues in the test's own database. Players join them one after the other.
struct SharedLeaguesTest : RulesTest {
    struct Documents final : Pellaro::BackendLogic::League::ILeagueDocuments {
        // A missing document gives a default response without a text, which the test with the
        // cleared map relies on.
        BackendResponse<std::string> Read(const std::string& collection, const std::string& id) override
        {
            auto found = texts.find(collection + "/" + id);
            return found == texts.end() ? BackendResponse<std::string>() : BackendResponse<std::string>({}, found->second);
        }
        BackendResponse<> Write(const std::string& collection, const std::string& id, const std::string& text) override
        {
            texts[collection + "/" + id] = text;
            return BackendResponse<>::Ok();
        }
        std::map<std::string, std::string> texts;
    };

    // Makes a blank document without the start call and sets just what a league needs. The index
    // is the largest int, so a promotion from here must not simply add 1 to it.
    void ComeAs(const std::string& id)
    {
        store.playerId = id;
        store.live = std::make_shared<UserData>();
        *State().LeagueUserData = {.CurrentLeagueIndex = std::numeric_limits<int>::max(), .CurrentLeagueId = "league_0"};
        State().TournamentUserData->CurrentTournamentId = "tournament_2";
    }
    // Hides the inherited Call, so that requests in these tests run on sharedRules.
    template <class Data = void> BackendResponse<Data> Call(const std::string& name, const BackendModel::RequestParameters& parameters = {})
    {
        return Engine::FromJson<BackendResponse<Data>>(sharedRules.functions.Run(name, &parameters));
    }
    // The answer must have 20 entries whatever the number of players, as bots fill the free
    // places. An empty result means that no shared league was joined.
    std::string Join(const std::string& id)  // returns the league that the player joins
    {
        ComeAs(id);
        auto answer = Call<RefreshLeagueStatusResponse>("LeaguesRefreshLeagueStatus");
        EXPECT_FALSE(answer.IsError) << answer.Message.value_or("");
        EXPECT_EQ(answer.Data->StatusData->Entries.size(), 20);
        return State().LeagueUserData->CurrentLeagueInstanceId.value_or("");
    }

    // Must stay above sharedRules: members are built in this order, and the rules are given the
    // documents when they are built.
    Documents documents;
    Pellaro::BackendLogic::BackendRules sharedRules{store, [this] { return now; }, documents};
};

TEST_F(SharedLeaguesTest, PlayersTakeThePlacesOfBots)
{
    auto first = Join("player 0");
    EXPECT_THAT(first, testing::StartsWith("uID_"));
    for (int i = 1; i < 20; ++i) EXPECT_EQ(Join("player " + std::to_string(i)), first);
    auto second = Join("player 20");  // the first league is full
    EXPECT_NE(second, first);
    // A quarter of the term, 18 hours, still lets players in; after the second quarter, at 36
    // hours, a new league is opened instead.
    now += 72 * hour / 4;
    EXPECT_EQ(Join("player 21"), second);
    now += 72 * hour / 4;
    EXPECT_NE(Join("player 22"), second);  // too old to join
}

TEST_F(SharedLeaguesTest, ResultsCountInTheSharedLeague)
{
    sharedRules.functions.SetDebugTooling(true);
    auto league = Join("player");
    auto player = Document();
    EXPECT_EQ(sharedRules.leagues.HandleMatchResult(player, MatchResult::Win).Data->StatusData->CurrentPoints, 3);
    // With 51 points set here, the next win makes 54 and promotes at once, as in a faked league.
    EXPECT_FALSE(Call("Debug_SetLeaguePoints", SetLeaguePointsParameters(51)).IsError);
    EXPECT_EQ(Amount("LeaguePoints"), 51);

    auto answer = sharedRules.leagues.HandleMatchResult(player, MatchResult::Win);
    EXPECT_TRUE(answer.Data->ResultData->IsFastPromotion);
    // Promotion moves the player to another shared league, so the instance id must change.
    EXPECT_NE(State().LeagueUserData->CurrentLeagueInstanceId, league);

    documents.texts.clear();
    EXPECT_EQ(Call("LeaguesRefreshLeagueStatus").Message, "Failed to get league data");
}

}  // namespace

/*
 * Plays the league through the match facade and checks place, time left and result as the player's
 * own game sees them. The fixture adds the league features to a running player, and RunAgain
 * repeats that setup in the same order to see what outlives a run. Most tests first call
 * ReachLeagues, because there is no current league before it. After that a league ends by points
 * or by time, and the tests tell a result of this run (Finished) from one that still waits to be
 * seen (Pending).
 */
#include "meta/game/time/time_installer.h"
#include "meta/league/league_installer.h"
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using BackendModel::MatchResult;
using testing::IsEmpty;

namespace {

struct LeagueTest : PlayerTest {
    static constexpr double hour = 3600;

    LeagueTest() { StartLeagues(); }
    // The early facade has to refresh the league status before LeagueInstaller is installed, so a
    // league that ended between two runs is already settled when LeagueFacade begins.
    void StartLeagues()  // also called for the next run
    {
        auto& container = scene->GetContainer();
        container.Bind<Game::GameModel>();
        container.Bind<Game::GameStateService>();
        container.BindModule<Game::GameFacade>([](Engine::Container&) {});
        Install<TimeInstaller>();
        Install<League::PreInitLeagueFacadeInstaller>();
        Begin();
        Wait(Get<League::PreInitLeagueFacade>().RefreshLeagueStatus());
        Begin(Install<League::LeagueInstaller>());
    }
    void RunAgain()
    {
        NextRun();
        Start();
        StartLeagues();
    }
    void ReachLeagues()
    {
        // The tournament is written straight into the player's data. The lost match after it is
        // the one with which the league begins, so it brings no points.
        Change([](UserData& player) { player.TournamentUserData->CurrentTournamentId = "tournament_2"; });
        Play(MatchResult::Lose);
    }
    void Play(MatchResult result) { Wait(Get<Match::MatchFacade>().HandleMatchResultAsync({0, result, 5, {}})); }
    void Enter(Halvene::States::IState& state)
    {
        // ActiveState keeps a pointer, which is why menu and match are members and not
        // temporaries. The step gives the features a frame to react.
        Get<Game::GameModel>().ActiveState.SetValue(&state);
        Step();
    }

    // Looked up on each call, since RunAgain installs the features anew and a kept reference would
    // belong to the previous run.
    League::LeagueFacade& Leagues() { return Get<League::LeagueFacade>(); }
    // Counts down to 0 at the top. It needs a current league, so call ReachLeagues first.
    int Place() { return Leagues().CurrentLeagueStatus().Value()->CurrentPlace; }
    double HoursLeft() { return double(Leagues().GetTicksLeft()) / Engine::ticksPerSecond / hour; }
    std::string Finished() { return Leagues().LeagueResult().Value() ? *Leagues().LeagueResult().Value()->LeaguId : ""; }
    std::string Pending() { return Leagues().PendingLeagueResult() ? *Leagues().PendingLeagueResult()->LeaguId : ""; }

    Game::MenuState menu;
    Game::MatchGameState match;
};

TEST_F(LeagueTest, MovesThePlayerWithEachMatch)
{
    EXPECT_EQ(Leagues().CurrentLeagueId(), "");
    ReachLeagues();
    EXPECT_TRUE(Leagues().IsInTutorialLeague());
    Step(1, 24 * hour);  // the bots win points
    Play(MatchResult::Lose);
    EXPECT_GT(Place(), 0);
    while (Place() > 0) {
        int before = Place();
        Play(MatchResult::Win);
        // The change is signed: climbing from place 4 to place 1 gives -3.
        EXPECT_EQ(Leagues().LeaguePlaceChange().Value(), Place() - before);
    }
    EXPECT_EQ(Finished(), "");

    // A win brings 3 points, so 18 wins are 54, enough to end a league even from zero. The limit
    // keeps a league that never ends from hanging the test.
    for (int match = 0; match < 18 && Finished().empty(); ++match) Play(MatchResult::Win);
    EXPECT_EQ(Finished(), "league_0");
    EXPECT_EQ(Leagues().CurrentLeagueId(), "league_1");
    EXPECT_EQ(Leagues().LeaguePlaceChange().Value(), 0);
    EXPECT_THAT(complaints, IsEmpty());
}

// The player stays in a league of the same kind and begins at the bottom again.
TEST_F(LeagueTest, StartsThePlayerAtTheBottomOfTheNextOne)
{
    ReachLeagues();
    while (Place() > 0) Play(MatchResult::Win);
    // A league lasts 72 hours. Its time runs out here, but it is the next match that settles it.
    Step(1, 72 * hour);
    Play(MatchResult::Lose);
    EXPECT_EQ(Finished(), "league_0");
    EXPECT_TRUE(Leagues().IsInTutorialLeague());
    EXPECT_GT(Place(), 0);
    EXPECT_EQ(Leagues().LeaguePlaceChange().Value(), 0);
}

TEST_F(LeagueTest, IsOverUntilThePlayerHasSeenIt)
{
    ReachLeagues();
    // User 0 is the player. Writing the points directly leaves the league unfinished until the
    // next start looks at it.
    Player().LeagueUserData->FakedLeagueData->UsersInLeague[0].Points = 60;
    RunAgain();  // it ends while the game is loading
    EXPECT_EQ(Finished(), "league_0");
    EXPECT_EQ(Pending(), "league_0");
    RunAgain();
    // The result is announced only in the run in which the league ended, while the pending one is
    // kept until it is cleared.
    EXPECT_EQ(Finished(), "");
    EXPECT_EQ(Pending(), "league_0");
    EXPECT_FALSE(Leagues().PendingLeagueResult()->ResultAllRewards->PlainRewards.empty());
    Leagues().ClearPendingLeagueResult();
    RunAgain();
    EXPECT_EQ(Pending(), "");
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(LeagueTest, EndsInTheMenuWhenItsTimeIsOver)
{
    ReachLeagues();
    Enter(menu);
    Step(1, 70 * hour);
    Enter(match);
    Enter(menu);  // this does not restart the league's time
    // 72 hours less the 70 that have passed.
    EXPECT_NEAR(HoursLeft(), 2, 0.01);
    Enter(match);
    // The time runs out during a match: it stops at 0, and the league does not end before the menu
    // is entered.
    Step(2, 2 * hour);
    EXPECT_EQ(HoursLeft(), 0);
    EXPECT_EQ(Finished(), "");

    auto& connection = game.Resolve<Backend::BackendModel>().HasConnection;
    // Entering the menu without a connection uses up the first attempt. The next one follows only
    // after a pause, so five frames are too few and a minute is enough.
    connection.SetValue(false);
    Enter(menu);
    connection.SetValue(true);
    Step(5);
    EXPECT_EQ(Finished(), "") << "the rules must not be asked in every frame";
    Step(1, 60);
    EXPECT_EQ(Finished(), "league_0");
    EXPECT_NEAR(HoursLeft(), 72, 0.01);
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(LeagueTest, HasABadgeOfItsOwn)
{
    std::set<std::string> badges;
    for (auto& league : Leagues().GetAllBalancing()) {
        auto& look = Leagues().GetLeagueSetting(league.Id);
        EXPECT_TRUE(look.BadgeForPlacement);
        badges.insert(look.Badge.Name());
        // Compares addresses, so the index must lead back to the very same entry and not just to
        // an equal one.
        EXPECT_EQ(&Leagues().GetAllBalancing()[std::size_t(Leagues().GetLeagueIndex(league.Id))], &league);
    }
    EXPECT_EQ(badges.size(), Leagues().GetAllBalancing().size());
    EXPECT_THAT(complaints, IsEmpty());
    EXPECT_EQ(Leagues().GetLeagueSetting("league_99").ID, Leagues().GetAllBalancing().back().Id)
        << "the last league replaces one that this version does not know";
    EXPECT_THAT(complaints, testing::SizeIs(1));
}

}  // namespace

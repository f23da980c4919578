/*
 * Checks the panels around the main menu: the league, the season pass, the ads ladder and the
 * chest. The fixture finds parts by paths below "Content/", taps panels and reports the notice or
 * window that follows. Tests feed league results, items or passing days into the game and compare
 * the texts shown. OpenAll unlocks the features, and Return hides and shows the menu so that it is
 * built up from the current state.
 */
#include "meta/ads_ladder/ads_ladder_facade.h"
#include "screens/ads_ladder/ads_ladder_window.h"
#include "screens/league/league_window.h"
#include "screens/menu/main_menu_window.h"
#include "screens/menu/navigation_bar_window.h"
#include "screens/rewards/rewards_window.h"
#include "screens/season_pass/season_pass_window.h"
#include "tests/screens/menu/menu_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;

namespace {

struct MenuPanelsTest : MenuTest {
    // Finds hidden parts too, which Has relies on. "League" stands for "Content/League".
    Engine::Component& At(const char* path) { return Part<MainMenuWindow>((std::string("Content/") + path).c_str()); }
    std::string TextAt(const char* path) { return TextOf<MainMenuWindow>((std::string("Content/") + path).c_str()); }
    bool Has(const char* path) { return At(path).GetObject().IsActive(); }
    std::string NoticeOf(const char* panel)
    {
        Tap(At(panel));
        Settle();
        return Notice();
    }
    // True only if the tap opened the window and going back closed it, so the next check starts
    // from an uncovered menu.
    template <class Window> bool Opens(const char* panel)
    {
        Tap(At(panel));
        Settle();
        bool isOpen = ui.IsWindowVisible<Window>();
        Back();
        return isOpen && !ui.IsWindowVisible<Window>();
    }
    void OpenAll()
    {
        // Both the cups and the tutorials are settled before Return, so the menu is shown with
        // both in force.
        Change([](UserData& player) { player.TournamentUserData->PlayedTournamentsCount = 20; });
        neighbours.areTutorialsDisabled = true;
        Return();
    }
    void Return()
    {
        ui.HideWindow<MainMenuWindow>();
        Settle();
        ui.ShowWindow<MainMenuWindow>();
        Settle();
    }
};

TEST_F(MenuPanelsTest, AreLockedUntilTheirFeaturesAreOpen)
{
    // With an empty status and no result, the league panel has to answer a tap as a locked one
    // does.
    Get<League::LeagueFacade>().Take(League::LeagueStatusData{}, {});
    Return();
    EXPECT_EQ(NoticeOf("League"), "Play more cups to unlock this.");
    EXPECT_EQ(NoticeOf("SeasonPass"), "Play more cups to unlock this.");
    for (auto* hidden : {"League/Root", "League/PlaceChange", "SeasonPass/ViewRoot", "Right/CustomizeHero/Root", "Right/AdsLadder/Root"})
        EXPECT_FALSE(Has(hidden)) << hidden;
    OpenAll();
    EXPECT_TRUE(Opens<SeasonPassWindow>("SeasonPass"));
    EXPECT_TRUE(Opens<AdsLadderWindow>("Right/AdsLadder/Root"));
}

TEST_F(MenuPanelsTest, ShowThePlayersLeagueAndHowItEnded)
{
    auto& leagues = Get<League::LeagueFacade>();
    auto hour = 3600 * Engine::ticksPerSecond;
    auto shown = [this] {
        return TextAt("League/Root/Name") + " " + TextAt("League/Root/Place/PlaceText") + " " + TextAt("League/Root/Points");
    };
    leagues.Take(League::LeagueStatusData{.CurrentPoints = 12, .CurrentPlace = 4, .CurrentLeaguId = "league_1", .TicksLeft = hour}, {});
    // Replaces the status before it. Places count from 0 and points are not shown below 0, so
    // place 6 with -3 points reads "7 0".
    leagues.Take(League::LeagueStatusData{.CurrentPoints = -3, .CurrentPlace = 6, .CurrentLeaguId = "league_1", .TicksLeft = hour}, {});
    Settle();
    EXPECT_EQ(shown(), "Junior League 7 0");
    // Settling has used up a little of the hour, and the seconds depend on the frames, so just the
    // minutes are compared.
    EXPECT_EQ(TextAt("League/Root/Timer/TimerText").substr(0, 3), "59m");
    EXPECT_TRUE(Opens<LeagueWindow>("League"));

    leagues.Take(League::LeagueStatusData{.CurrentPlace = 6, .CurrentLeaguId = "league_2", .TicksLeft = hour}, {});
    // The empty first argument leaves the status of league_2 in place. The result covers it,
    // without a timer, until it is cleared; then "Wooden League 7 0" comes from that status.
    leagues.Take({}, League::LeagueResultData{.LeaguId = "league_1", .Place = 1, .Points = 40});
    Settle();
    EXPECT_EQ(shown(), "Junior League 2 40") << "the later news counts";
    EXPECT_FALSE(Has("League/Root/Timer"));
    leagues.ClearLeagueResult();
    Settle();
    EXPECT_EQ(shown(), "Wooden League 7 0");
}

TEST_F(MenuPanelsTest, ShowTheNextRewardOfTheSeason)
{
    OpenAll();
    EXPECT_EQ(TextAt("SeasonPass/ViewRoot/SeasonName"), "Welcome!");
    auto& next = At("SeasonPass/ViewRoot/NextRewardRoot").GetObject();
    auto isAwake = [&] { return At("SeasonPass/ViewRoot/Indicator").GetObject().Find<IndicatorView>()->IsShowing(); };
    EXPECT_FALSE(isAwake());
    // Enough points for a reward, which wakes the indicator.
    Have("SeasonPoints", 30);
    EXPECT_TRUE(isAwake());
    EXPECT_EQ(next.Children().size(), 1u);
    // One step of ten days, or 864,000 seconds.
    Step(1, 10 * 86'400.0);  // into a month without a season
    Return();
    EXPECT_EQ(TextAt("SeasonPass/ViewRoot/SeasonName"), "Off season");
    EXPECT_FALSE(isAwake());
    EXPECT_TRUE(next.Children().empty());
    EXPECT_EQ(NoticeOf("SeasonPass"), "The season pass is not active at the moment. Check back tomorrow!");

    Step(1, 30 * 86'400.0);
    EXPECT_EQ(TextAt("SeasonPass/ViewRoot/SeasonName"), "Season 4") << "it changes while it is visible";
    EXPECT_EQ(next.Children().size(), 1u);
    Settle();
    Back();  // closes its announcement
    EXPECT_TRUE(Opens<SeasonPassWindow>("SeasonPass"));
}

TEST_F(MenuPanelsTest, FillTheChestWithTokens)
{
    auto progress = [this] { return TextAt("Left/Chest/Panel/NotCompletedContainer/ProgressText"); };
    auto isFull = [this] { return Has("Left/Chest/Panel/CompletedContainer"); };
    EXPECT_FALSE(Has("Left/Chest/Panel")) << "hidden until the player has a token";
    Have("ChestTokens", 1);
    // Gives the panel time to appear and to catch up with the new amount.
    Step(60);
    EXPECT_EQ(NoticeOf("Left/Chest/Panel"), "Collect chest tokens to fill up the next chest.");
    Have("ChestTokens", 12);
    Step(60);
    EXPECT_EQ(progress(), "12/10");
    EXPECT_TRUE(isFull());
    // A full chest must also be recognised when the menu is shown again, not just when tokens
    // arrive.
    Return();
    EXPECT_TRUE(isFull());
    Tap(At("Left/Chest/Panel"));
    // After two frames the panel must already stand for the next chest: of 12 tokens 10 are spent,
    // and the 2 left count towards 15.
    Step(2);
    EXPECT_FALSE(isFull());
    EXPECT_EQ(progress(), "2/15");
}

}  // namespace

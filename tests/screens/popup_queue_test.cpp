/*
 * Runs the queue that shows popups one at a time over the main menu, and checks which popup comes,
 * when, and what it leaves behind. Tasks come in two ways: a test schedules one itself, or it
 * changes the player, league or cup and lets the return to the menu find what is pending. The
 * tests then step the frames, tap the popup's button and look at the next task. Many also compare
 * the visible amount of coins with the owned one, since a reward is held back from the counter
 * until its popup has shown it.
 */
#include "meta/match/match_facade.h"
#include "screens/league/league_unlock_window.h"
#include "screens/league/league_window.h"
#include "screens/menu/main_menu_window.h"
#include "screens/menu/navigation_bar_window.h"
#include "screens/menu/settings_window.h"
#include "screens/popup_queue/level_up_window.h"
#include "screens/popup_queue/prompt_support_chest_window.h"
#include "screens/popup_queue/rate_us/rate_us_window.h"
#include "screens/popup_queue/scheduled_tasks.h"
#include "screens/popup_queue/task_scheduler_facade.h"
#include "screens/rewards/rewards_window.h"
#include "screens/season_pass/season_pass_new_season_window.h"
#include "screens/tournament/tournament_unlock_window.h"
#include "tests/screens/menu/menu_test.h"
#include "tests/support/winnings.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using namespace Tarnwick::TaskScheduler;
using testing::ElementsAre;

namespace {

struct PopupQueueTest : MenuTest {
    PopupQueueTest()
    {
        // Writes down each change of the current task, with an empty string when none is running.
        // One popup thus leaves its name followed by "", and a last entry of "" means that the
        // queue is idle.
        queue.CurrentTask().Subscribe([this](auto& task) { seen.push_back(task ? task->TaskToString() : ""); });
    }
    // Points the announcement at the talents button of the navigation bar, so that bar must exist
    // when this is called.
    FeatureUnlockWindowParameters Feature()
    {
        auto& button = *ui.FindWindow<NavigationBarWindow>()->GetNavigationButton(MainScreenType::Talents);
        return {{}, "Talents", button.GetObject()};
    }
    const ObservableProperty<int>& Coins()  // as the player sees them
    {
        return Get<Inventory::InventoryFacade>().TryGetInventoryItem("SoftCurrency")->Quantity().VisualQty();
    }
    void WinLeague(bool isPromoted, const char* league = "league_0")  // which gives 40 of the player's 100 coins
    {
        using namespace BackendModel::Rewards;
        // The total already contains the reward. While the 40 are held back the counter shows 100
        // - 40 = 60, and once they are released it shows 100.
        Have("SoftCurrency", 100);
        auto won = std::make_shared<AllRewardsData>();
        won->PlainRewards = {{RewardId::CurrencySc, 40, {}, {}}};
        // Place counts from zero, while the summary counts from one: 4 is shown as "#5!".
        Get<League::LeagueFacade>().Take(
            {}, League::LeagueResultData{.LeaguId = league, .Place = 4, .PromotionToNextLeague = isPromoted, .ResultAllRewards = won});
    }
    // Stores the result first and then leaves and reenters the menu, which brings up the summary.
    // The returned reference stays connected to the counter, so a caller can read it again after
    // later steps.
    const ObservableProperty<int>& EndLeague(bool isPromoted, const char* league = "league_0")
    {
        WinLeague(isPromoted, league);
        ui.HideWindow<MainMenuWindow>();
        Settle();
        ui.ShowWindow<MainMenuWindow>();
        Settle();
        return Coins();
    }
    void LeaveSummary()
    {
        // The continue button is tapped only after the summary has had 180 steps to play.
        Step(180);
        Tap(Part<LeagueSummaryWindow>("Tokens/Buttons/Right/ContinueButton"));
        Settle();
    }

    Tournament::TournamentFacade& cups = Get<Tournament::TournamentFacade>();
    TaskSchedulerFacade& queue = Get<TaskSchedulerFacade>();
    std::vector<std::string> seen;
};

TEST_F(PopupQueueTest, ShowsOneAfterTheOtherByRank)
{
    // The feature is scheduled first but shown second. Both tasks are queued before a step passes,
    // so rank and not the order of the calls decides.
    queue.ScheduleTask<FeatureUnlockScheduledTask>(ui, Feature());
    queue.ScheduleTask<TournamentUnlockScheduledTask>(ui, cups, [] {});
    EXPECT_TRUE(queue.IsScheduled<FeatureUnlockScheduledTask>());
    Step(3);
    EXPECT_THAT(seen, ElementsAre("Tournament summary task"));
    Settle();
    Step(60);
    Tap(Part<TournamentUnlockWindow>("Panel/ContinueButton"));
    Settle();
    EXPECT_THAT(seen, ElementsAre("Tournament summary task", "", "Feature unlock"));
    // Nobody taps here: the announcement of a feature goes away by itself within these steps.
    Step(180);
    EXPECT_FALSE(ui.IsWindowVisible<FeatureUnlockWindow>());
    EXPECT_EQ(seen.back(), "");
    EXPECT_TRUE(queue.Tasks().empty());
}

TEST_F(PopupQueueTest, AnnouncesAFeatureUntilATapWhichReachesNothingElse)
{
    auto& button = *ui.FindWindow<NavigationBarWindow>()->GetNavigationButton(MainScreenType::Talents);
    int clicks = 0;
    button.OnClick().Join([&] { ++clicks; });
    queue.ScheduleTask<FeatureUnlockScheduledTask>(ui, Feature());
    Step(40);
    // The taps land where the button is, but the announcement lies above it and takes them. The
    // count of clicks must stay at 0 until the popup has gone, and the same tap then counts as 1.
    for (int tap = 0; tap < 3; ++tap) Tap(button);
    Step(30);
    EXPECT_FALSE(ui.IsWindowVisible<FeatureUnlockWindow>());
    EXPECT_EQ(clicks, 0);
    Tap(button);
    EXPECT_EQ(clicks, 1);
}

// The victory is stored until it has been shown, so this also works in the next run.
TEST_F(PopupQueueTest, AnnouncesTheNextCup)
{
    // Moves the player on twice, so the last change is a step from the first cup to the second.
    // The menu goes on naming the first until the popup has been confirmed.
    for (auto* next : {"tournament_1", "tournament_2"})
        Change([&](UserData& player) { player.TournamentUserData->CurrentTournamentId = next; });
    ui.HideWindow<MainMenuWindow>();
    Settle();
    ui.ShowWindow<MainMenuWindow>();
    // Leaves and returns once more before anything has settled. The same victory must not be
    // queued a second time: the running task is no longer among Tasks(), so a duplicate would make
    // the size 1.
    ui.HideWindow<MainMenuWindow>();
    ui.ShowWindow<MainMenuWindow>();
    Settle();
    EXPECT_EQ(queue.Tasks().size(), 0u) << "it runs, once";
    EXPECT_EQ(TextOf<MainMenuWindow>("Content/ArenaText"), "1. Welcome");
    Step(60);
    EXPECT_EQ(TextOf<TournamentUnlockWindow>("Panel/Title/NameText"), "Suburbs Tournament");
    auto& boosts = Part<TournamentUnlockWindow>("Panel/Content/Prizes/Boosts").GetObject().Children();
    ASSERT_EQ(boosts.size(), 1u);
    EXPECT_EQ(boosts.front()->FindChild("NameText")->Find<Halvene::UI::Label>()->Shown(), "Big Gloves");
    Tap(*boosts.front()->GetTransform().Rect());
    EXPECT_EQ(Notice(), "Your keeper saves more shots.");
    // The back key must not close this popup; the continue button does, and that also clears the
    // pending victory.
    Back();
    EXPECT_TRUE(ui.IsWindowVisible<TournamentUnlockWindow>());
    Tap(Part<TournamentUnlockWindow>("Panel/ContinueButton"));
    Settle();
    EXPECT_EQ(TextOf<MainMenuWindow>("Content/ArenaText"), "2. Suburbs");
    EXPECT_FALSE(cups.PendingTournamentWinResult());
    // A key left in this list would mean that the popup has gone but its lock on the screen has
    // not.
    EXPECT_TRUE(ui.LockUiSilentKeys().empty());
}

// The coins are added once the player has seen them, and reported once. The rules were not reached in this run.
TEST_F(PopupQueueTest, TellsHowALeagueHasEnded)
{
    std::vector<int> reported;
    Get<Rewards::RewardsFacade>().OnRewardProvided().Subscribe([&](auto& provided) { reported.push_back(provided.Amount); });
    auto& coins = EndLeague(true);
    EXPECT_EQ(coins.Value(), 60);
    // Takes the menu away while the summary is open and unconfirmed. The held coins are released
    // at once, from 60 to 100, but the result stays pending.
    Wait(world.scenes.Unload("Menu"));
    EXPECT_EQ(coins.Value(), 100);
    Open();
    EXPECT_EQ(TextOf<LeagueSummaryWindow>("RankNumberText"), "#5!");
    // The summary has come back with the reopened menu, and the same 40 coins are held back for it
    // again.
    EXPECT_EQ(coins.Value(), 60);
    LeaveSummary();
    EXPECT_EQ(coins.Value(), 100);
    // Two showings of one result still give a single report of 40.
    EXPECT_THAT(reported, ElementsAre(40));
    auto& leagues = Get<League::LeagueFacade>();
    EXPECT_FALSE(leagues.PendingLeagueResult());
    ASSERT_TRUE(ui.IsWindowVisible<LeagueUnlockWindow>());
    // The player was promoted out of league_0, so the league announced next is league_1.
    EXPECT_EQ(TextOf<LeagueUnlockWindow>("Name/LeagueNameText"), leagues.GetLeagueData("league_1").Name);
    Step(60);
    Tap(Part<LeagueUnlockWindow>("ContinueButton"));
    Settle();
    EXPECT_FALSE(ui.IsWindowVisible<LeagueUnlockWindow>());
    EXPECT_TRUE(ui.LockUiSilentKeys().empty());
}

TEST_F(PopupQueueTest, AnnouncesNoLeagueAfterTheLast)
{
    // The result says promoted, but no league follows this one, so the summary must not lead to an
    // announcement.
    EndLeague(true, "league_15");
    LeaveSummary();
    EXPECT_FALSE(ui.IsWindowVisible<LeagueUnlockWindow>());
}

// The player has been away for long, and hears how each league ended before a new one is announced.
TEST_F(PopupQueueTest, TellsOfEachLeagueThatHasEnded)
{
    auto& leagues = Get<League::LeagueFacade>();
    auto& tabs = *ui.FindWindow<NavigationBarWindow>();
    // On another tab the results pile up without being shown, which lets two of them wait at the
    // same time.
    tabs.ShowMenuWindow(MainScreenType::Team, false);
    for (int place : {3, 7}) {
        Settle();
        // Only the second result carries a promotion. Places 3 and 7 become "#4!" and "#8!" in the
        // summaries, in the order in which they arrived.
        leagues.Take({}, League::LeagueResultData{.LeaguId = "league_0", .Place = place, .PromotionToNextLeague = place == 7});
    }
    tabs.ShowMenuWindow(MainScreenType::MainMenu, false);
    Settle();
    for (auto* rank : {"#4!", "#8!"}) {
        EXPECT_TRUE(leagues.PendingLeagueResult());
        EXPECT_EQ(TextOf<LeagueSummaryWindow>("RankNumberText"), rank);
        // The new league must wait for both summaries, even while the one with the promotion is
        // open.
        EXPECT_FALSE(ui.IsWindowVisible<LeagueUnlockWindow>());
        LeaveSummary();
    }
    EXPECT_FALSE(leagues.PendingLeagueResult());
    EXPECT_TRUE(ui.IsWindowVisible<LeagueUnlockWindow>());
}

TEST_F(PopupQueueTest, AnnouncesOneLeagueAfterTheOther)
{
    // Two tasks of the same type may wait together. Neither replaces the other, and they run in
    // the order in which they were scheduled.
    for (auto* league : {"league_1", "league_2"}) queue.ScheduleTask<LeagueUnlockScheduledTask>(ui, league);
    for (auto* league : {"league_1", "league_2"}) {
        Settle();
        Step(60);
        EXPECT_EQ(TextOf<LeagueUnlockWindow>("Name/LeagueNameText"), Get<League::LeagueFacade>().GetLeagueData(league).Name);
        Tap(Part<LeagueUnlockWindow>("ContinueButton"));
    }
    Settle();
    EXPECT_FALSE(ui.IsWindowVisible<LeagueUnlockWindow>());
}

// The league ends while the player is in the menu. No popup covers a window that the player has opened.
TEST_F(PopupQueueTest, AnnouncesTheEndOfALeagueInTheUncoveredMenu)
{
    auto& leagues = Get<League::LeagueFacade>();
    leagues.Take(League::LeagueStatusData{.CurrentLeaguId = "league_0", .TicksLeft = Engine::ticksPerHour}, {});
    int place = 0;
    auto end = [&] {
        // Each end gets a new place, 1, 2, 3 and 4, so a summary left over from an earlier round
        // would show the wrong rank.
        leagues.Take({}, League::LeagueResultData{.LeaguId = "league_0", .Place = ++place});
        Settle();
    };
    // Answers whether a summary has come up. If so, it also checks the rank, closes the summary
    // and makes sure that the result is no longer pending, so the next round starts from a quiet
    // menu.
    auto isTold = [&] {
        Settle();
        if (!ui.IsWindowVisible<LeagueSummaryWindow>()) return false;
        EXPECT_EQ(TextOf<LeagueSummaryWindow>("RankNumberText"), fmt::format("#{}!", place + 1));
        LeaveSummary();
        EXPECT_FALSE(leagues.PendingLeagueResult() || ui.IsWindowVisible<LeagueSummaryWindow>()) << "once";
        return true;
    };
    end();
    EXPECT_TRUE(isTold());

    ui.ShowWindow<LeagueWindow>();
    Settle();
    // The same pattern follows for three ways of covering the menu: the league table, the settings
    // and another tab. The result arrives while the menu is covered, stays untold, and is told as
    // soon as the cover has gone.
    end();
    EXPECT_FALSE(isTold()) << "the player is looking at the table";
    ui.HideWindow<LeagueWindow>();
    EXPECT_TRUE(isTold());

    ui.ShowWindow<SettingsWindow>();
    Settle();
    end();
    EXPECT_FALSE(isTold());
    ui.HideWindow<SettingsWindow>();
    EXPECT_TRUE(isTold());

    auto& tabs = *ui.FindWindow<NavigationBarWindow>();
    tabs.ShowMenuWindow(MainScreenType::Team, false);
    Settle();
    end();
    EXPECT_FALSE(isTold());
    tabs.ShowMenuWindow(MainScreenType::MainMenu, false);
    EXPECT_TRUE(isTold());
}

// Rewards of a league can be spent at once, long before the player is back in the menu.
TEST_F(PopupQueueTest, HoldsNoRewardsBackOutsideTheMenu)
{
    auto& tabs = *ui.FindWindow<NavigationBarWindow>();
    // Covers both orders. First the player is on another tab when the league ends; then the league
    // ends in the menu and the player leaves before the summary can come up.
    for (bool isThereBefore : {true, false}) {
        if (!isThereBefore) WinLeague(false);
        tabs.ShowMenuWindow(MainScreenType::Team, false);
        Settle();
        if (isThereBefore) WinLeague(false);
        EXPECT_EQ(Coins().Value(), 100);
        // Spends 80 of the 100 coins. If the 40 were still held back, the counter could not show
        // the 20 that are left.
        Have("SoftCurrency", 20);
        EXPECT_EQ(Coins().Value(), 20);
        tabs.ShowMenuWindow(MainScreenType::MainMenu, false);
        Settle();
        LeaveSummary();
        // Leaving the summary must not add the reward again: the counter stays at 20 and does not
        // go to 60.
        EXPECT_EQ(Coins().Value(), 20);
    }
}

TEST_F(PopupQueueTest, AnnouncesASeasonThatBeginsInTheOpenMenu)
{
    neighbours.areTutorialsDisabled = true;
    for (int days : {40, 31}) {
        // Passes whole days in a single step: 40 days are 40 * 86,400 = 3,456,000 seconds. The
        // menu stays open throughout, so the popup comes from the passing of time and not from a
        // return to the menu. The second round does the same for a later season.
        Step(1, days * 86'400.0);
        Settle();
        ASSERT_TRUE(ui.IsWindowVisible<SeasonPassNewSeasonWindow>());
        Tap(Part<SeasonPassNewSeasonWindow>("Panel/Content/Buttons/OkButton"));
        Settle();
        EXPECT_FALSE(ui.IsWindowVisible<SeasonPassNewSeasonWindow>());
    }
}

TEST_F(PopupQueueTest, ReleasesShownRewardsBeforeTheNextPopup)
{
    // Without a promotion no announcement follows the summary, so the queue is empty at the end
    // and the coins can be read with no popup in the way.
    auto& coins = EndLeague(false);
    LeaveSummary();
    EXPECT_EQ(seen.back(), "");
    EXPECT_EQ(coins.Value(), 100);
}

TEST_F(PopupQueueTest, LetsTheRewardsOfACupFlyToTheCounters)
{
    using namespace BackendModel::Rewards;
    Have("SoftCurrency", 100);
    auto& coins = Get<Inventory::InventoryFacade>().TryGetInventoryItem("SoftCurrency")->Quantity();
    std::vector<RewardData> won{{RewardId::CurrencySc, 40, {}, {}}};
    // Providing the reward holds its 40 coins back from the counter. The result is handed to the
    // cup, which keeps it until the player is back in the menu.
    auto held = Get<Rewards::RewardsFacade>().ProvideRewards(won, Rewards::RewardSources::MatchEnd, Rewards::AccrualType::Earned);
    cups.CurrentTournamentProvidedRewards().AddRewardsData(held, {});
    EXPECT_EQ(coins.VisualQty().Value(), 60);
    ui.HideWindow<MainMenuWindow>();
    ui.ShowWindow<MainMenuWindow>();
    // The flight has to end within these steps. Its landing releases the held coins, and the
    // counter goes from 60 to 100.
    Step(240);
    EXPECT_EQ(coins.VisualQty().Value(), 100);
    EXPECT_THAT(seen, ElementsAre("Match reward results, count: 1", ""));
}

// Each match of the cup has given some.
TEST_F(PopupQueueTest, LetsNoPointsFlyToALeagueThatIsOver)
{
    using namespace BackendModel::Rewards;
    std::vector<RewardData> won{{RewardId::CurrencySc, 40, {}, {}}, {RewardId::LeaguePoints, 3, {}, {}}};
    for (int match = 0; match < 2; ++match) {
        auto held = Get<Rewards::RewardsFacade>().ProvideRewards(won, Rewards::RewardSources::MatchEnd, Rewards::AccrualType::Earned);
        cups.CurrentTournamentProvidedRewards().AddRewardsData(held, {});
    }
    // The league ends while the points from both matches are still waiting to be shown, so they no
    // longer have a running league to fly to.
    EndLeague(false);
    LeaveSummary();
    // Asks only that the match rewards had their turn. The summary has entries of its own in the
    // list, and their order is left open here.
    EXPECT_THAT(seen, testing::Contains("Match reward results, count: 2"));
}

TEST_F(PopupQueueTest, CelebratesEachLevelWithItsRewards)
{
    WinRewards(*this, {{BackendModel::Rewards::RewardId::Exp, 65 + 70, {}, {}}});
    auto& player = Get<Player::PlayerFacade>();
    // The number of levels comes from the player and is not fixed here. With two pending, the loop
    // expects "Reached lv. 2" and then "Reached lv. 3".
    int levels = player.PendingLevelUps();
    ASSERT_GT(levels, 0);
    ui.HideWindow<MainMenuWindow>();
    ui.ShowWindow<MainMenuWindow>();
    for (int level = 2; level < levels + 2; ++level) {
        Step(240);
        EXPECT_EQ(TextOf<LevelUpWindow>("Panel/Title/MainText"), "Reached lv. " + std::to_string(level));
        // Back must leave the popup open, or the tap on its continue button would find nothing.
        Back();
        Tap(Part<LevelUpWindow>("Panel/Tokens/Buttons/Right/ContinueButton"));
        Settle();
    }
    EXPECT_FALSE(ui.IsWindowVisible<LevelUpWindow>());
    EXPECT_EQ(player.PendingLevelUps(), 0);
}

// The level's chest opens above the popup, which waits for it.
TEST_F(PopupQueueTest, OpensTheChestOfALevelThatWasDoubled)
{
    Change([](UserData& player) { player.PlayerUserData->Level = 4; });  // the next level brings a chest
    // Enough experience for one level, from 4 to 5, which is the level checked at the end.
    WinRewards(*this, {{BackendModel::Rewards::RewardId::Exp, 125, {}, {}}});
    ui.HideWindow<MainMenuWindow>();
    ui.ShowWindow<MainMenuWindow>();
    Step(240);
    Tap(Part<LevelUpWindow>("Panel/Tokens/Buttons/Left/DoubleButton"));
    Step(60);
    // Continuing opens the chest first. The level popup closes only after the rewards window has
    // gone.
    Tap(Part<LevelUpWindow>("Panel/Tokens/Buttons/Right/ContinueButton"));
    Settle();
    Step(60);
    Tap(Part<RewardsWindow>("ChestIntro/OpenButton"));
    // The number of cards is not fixed here, so it taps until the window closes. The limit of 20
    // keeps a window that never closes from hanging the test.
    for (int taps = 0; taps < 20 && ui.IsWindowVisible<RewardsWindow>(); ++taps) {
        Step(60);
        Tap(Part<RewardsWindow>("NextButton"));
    }
    Settle();
    EXPECT_FALSE(ui.IsWindowVisible<LevelUpWindow>());
    EXPECT_EQ(Get<Player::PlayerFacade>().Level().VisualQty().Value(), 5);
}

TEST_F(PopupQueueTest, AsksForAnOpinionOnceInARun)
{
    // The saved answer is removed before both scenes are unloaded and loaded again, so what starts
    // with them finds nothing stored and may ask.
    storage.RemoveData(RateUs::RateUsModel::SaveKey);
    for (auto* scene : {"Menu", "Meta"}) Wait(world.scenes.Unload(scene));
    Wait(world.scenes.Load("Meta"));
    Open();
    auto come = [this] {
        ui.HideWindow<MainMenuWindow>();
        ui.ShowWindow<MainMenuWindow>();
        Settle();
        return ui.IsWindowVisible<RateUsWindow>();
    };
    ASSERT_TRUE(come());
    EXPECT_TRUE(Part<RateUsWindow>("Panel/Content/RegularViewHolder").GetObject().IsActive());
    Tap(Part<RateUsWindow>("Panel/Content/Buttons/LaterButton"));
    Settle();
    // "Later" holds for the rest of the run: a second return to the menu does not ask again.
    EXPECT_FALSE(come());
}

// A popup waits until the player has unpacked all rewards, since it might open below them.
TEST_F(PopupQueueTest, WaitsUntilAllRewardsAreUnpacked)
{
    auto won = WinRewards(*this, {{BackendModel::Rewards::RewardId::CurrencySc, 40, {}, {}}});
    // Opens the rewards window and returns a task that completes when the player has gone through
    // it.
    auto shown = Get<Rewards::RewardsFacade>().ProvideRewardsWithView(won, Rewards::RewardSources::Shop, Rewards::AccrualType::Bought);
    Step(60);
    queue.ScheduleTask<TournamentUnlockScheduledTask>(ui, cups, [] {});
    Step(60);
    // The popup is still queued after 60 steps, because the rewards window is open.
    EXPECT_TRUE(queue.IsScheduled<TournamentUnlockScheduledTask>());
    // The step stands in the loop's last part, so it follows each of the two taps and gives the
    // window time to move on.
    for (int tap = 0; tap < 2; ++tap, Step(60)) Tap(Part<RewardsWindow>("NextButton"));
    EXPECT_TRUE(shown.IsCompleted());
    Step(60);
    Tap(Part<TournamentUnlockWindow>("Panel/ContinueButton"));
    Settle();
    EXPECT_THAT(seen, ElementsAre("Tournament summary task", ""));
}

// The menu may be unloaded while a popup waits for the player.
TEST_F(PopupQueueTest, EndsWithTheMenu)
{
    // The callback is for a popup that the player has confirmed. Unloading the menu ends the task
    // without calling it, and must also release the lock on the screen.
    queue.ScheduleTask<TournamentUnlockScheduledTask>(ui, cups, [] { FAIL() << "nobody has seen it"; });
    Settle();
    Wait(world.scenes.Unload("Menu"));
    EXPECT_TRUE(ui.LockUiSilentKeys().empty());
}

// On the return to the menu, but only once.
TEST_F(PopupQueueTest, ShowsTheChangeOfPlaceOnceAfterAMatch)
{
    // Returns the change as a difference of place numbers: above zero the player has fallen, below
    // zero the player has climbed. The badge turns the sign round, so a change of 2 reads "-2" and
    // one of -2 reads "+2".
    auto play = [this](BackendModel::MatchResult result) {
        Wait(Get<Match::MatchFacade>().HandleMatchResultAsync({0, result, 5, {}}));
        return Get<League::LeagueFacade>().LeaguePlaceChange().Value();
    };
    auto badge = [this] {
        ui.HideWindow<MainMenuWindow>();
        Settle();
        ui.ShowWindow<MainMenuWindow>();
        Step(240);  // after the rewards
        auto& shown = Part<MainMenuWindow>("Content/League/PlaceChange").GetObject();
        // A hidden badge is reported as an empty string, whatever text its label may still hold.
        return shown.IsActive() ? TextOf<MainMenuWindow>("Content/League/PlaceChange/Main/ValueChangeText") : "";
    };
    Change([](UserData& player) { player.TournamentUserData->CurrentTournamentId = "tournament_2"; });
    // The change of cup above leaves a victory pending. It is cleared so that its popup does not
    // come between the match and the badge.
    cups.ClearPendingResult();
    play(BackendModel::MatchResult::Lose);
    Step(1, 24 * 3600.0);  // the other players go on playing
    // The second defeat comes a day later, when the others have gained points, so the player must
    // have dropped.
    int down = play(BackendModel::MatchResult::Lose);
    ASSERT_GT(down, 0);
    EXPECT_EQ(badge(), fmt::format("-{}", down));
    EXPECT_EQ(badge(), "");
    int up = 0;
    // Wins until the place improves, but at most 20 times, so the loop also ends if the player
    // never overtakes anyone.
    for (int wins = 0; up == 0 && wins < 20; ++wins) up = play(BackendModel::MatchResult::Win);  // the others' points are random
    ASSERT_LT(up, 0);
    EXPECT_EQ(badge(), fmt::format("+{}", -up));
    EXPECT_EQ(badge(), "");
}

TEST_F(PopupQueueTest, OffersAChestForAVideo)
{
    // Both rounds begin with a video that is not watched to the end, which leaves the popup open.
    // The first round then declines, and the second watches a whole video.
    for (auto* answer : {"Buttons/DeclineButton", "Buttons/WatchButton"}) {
        queue.ScheduleTask<PromptSupportChestScheduledTask>(ui, "Rare", "rv_support_chest");
        Settle();
        Back();
        ASSERT_EQ(TextOf<PromptSupportChestWindow>("Panel/Title/TitleText"), "Magic Chest!");
        neighbours.isVideoWatched = false;
        Tap(Part<PromptSupportChestWindow>("Panel/Content/Buttons/WatchButton"));
        Settle();
        EXPECT_TRUE(ui.IsWindowVisible<PromptSupportChestWindow>());
        neighbours.isVideoWatched = true;
        Tap(Part<PromptSupportChestWindow>((std::string("Panel/Content/") + answer).c_str()));
        Settle();
        EXPECT_FALSE(ui.IsWindowVisible<PromptSupportChestWindow>());
        EXPECT_EQ(seen.back(), "");
    }
    // One video is started in the round that declines and two in the other, which makes three.
    EXPECT_EQ(neighbours.playedVideos, std::vector<std::string>(3, "rv_support_chest"));
}

}  // namespace

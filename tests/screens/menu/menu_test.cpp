/*
 * Plays through the main menu, its tabs and the windows it opens: starting a cup, changing the
 * arena, leaving, settings and energy. The tests tap real buttons and let the windows settle
 * before they look at the visible windows, texts and models. Changes to the player's cups are made
 * in the data, and the menu is hidden and shown again where it has to pick up a new arena. The
 * last test presses random buttons and checks that the menu can be reached again.
 */
#include "tests/screens/menu/menu_test.h"

#include "engine/window/application.h"
#include "meta/outfits/dresser.h"
#include "presentation/localization/localization_service.h"
#include "screens/common/texts.h"
#include "screens/menu/energy_refill_window.h"
#include "screens/menu/exit_popup_window.h"
#include "screens/menu/main_menu_window.h"
#include "screens/menu/navigation_bar_window.h"
#include "screens/menu/settings_window.h"
#include "screens/talents/talents_window.h"

#include <random>

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using testing::HasSubstr;

namespace {

// Both modal and fullscreen, with nothing of its own, so that showing it does no more than cover
// the menu.
struct Cover final : ModalWindow, IFullscreenWindow {
    FIELDS_OF(ModalWindow, Cover)
};

TEST_F(MenuTest, StartsTheNextCup)
{
    auto& play = Part<MainMenuWindow>("Content/Play");
    int started = 0;
    // Resolved from the Meta scene, where Get would ask the container of the Menu scene.
    auto& cups = world.scenes.Find("Meta")->GetContainer().Resolve<Tournament::IngameTournamentFacade>();
    cups.OnTournamentStarted().Subscribe([&] { ++started; });
    EXPECT_EQ(TextOf<MainMenuWindow>("Content/ArenaText"), "Tutorial");
    Have("Energy", 0);
    Tap(play);
    Settle();
    EXPECT_TRUE(ui.IsWindowVisible<EnergyRefillWindow>());
    Back();
    EXPECT_FALSE(ui.IsWindowVisible<EnergyRefillWindow>());

    // With enough energy, the missing connection alone keeps the cup from starting.
    Have("Energy", 10);
    auto& hasConnection = game.Resolve<Backend::BackendModel>().HasConnection;
    hasConnection.SetValue(false);
    Tap(play);
    EXPECT_EQ(neighbours.tooltips.size(), 1u);
    EXPECT_EQ(started, 0);
    hasConnection.SetValue(true);
    Tap(play);
    EXPECT_EQ(started, 1);
}

// The hero moves along to the new arena.
TEST_F(MenuTest, ShowsTheArenaOfTheNextCup)
{
    auto& menu = ui.FindWindow<MainMenuWindow>()->GetObject();
    // The path of the hero's object names the arena it stands in. Inactive objects are searched
    // too.
    auto place = [&] { return menu.FindBelow<Outfits::Dresser>(Engine::Inactive::Include)->GetObject().Path(); };
    EXPECT_THAT(place(), HasSubstr("/arena_0/"));
    Change([](UserData& player) { player.TournamentUserData->CurrentTournamentId = "tournament_17"; });
    ui.HideWindow<MainMenuWindow>();
    Settle();
    ui.ShowWindow<MainMenuWindow>();
    Settle();
    EXPECT_EQ(TextOf<MainMenuWindow>("Content/ArenaText"), "17. Secrets");
    EXPECT_THAT(place(), HasSubstr("/arena_6/"));
    // The preview of the former arena must be gone, or there would be two.
    EXPECT_EQ(menu.FindChild("Arena/ContainerForArenaPreview")->Children().size(), 1u);
}

TEST_F(MenuTest, SlidesTheArenaOutAndIn)
{
    auto& arena = *ui.FindWindow<MainMenuWindow>()->GetObject().FindBelow<MenuArenaView>();
    // The part that slides is the container inside the preview, not the preview itself.
    auto& picture =
        *arena.GetObject().FindChild("ContainerForArenaPreview")->Children().at(0)->FindChild("Container")->GetTransform().Rect();
    arena.PlayOutAnim(0.2f);
    Step(20);
    // It leaves to the left by its own width, and the next one comes in from the right, where x is
    // above 0.
    EXPECT_EQ(picture.AnchoredPosition().x, -picture.Size().x);
    // The token is not cancelled in this test, so it is hiding the menu that has to bring the
    // slide to its end.
    Engine::CancellationSource leaving;
    auto slide = arena.PlayInAnimAsync(0.2f, leaving.Token());
    Step(6);
    EXPECT_GT(picture.AnchoredPosition().x, 0);
    ui.HideWindow<MainMenuWindow>();
    Wait(std::move(slide));
    EXPECT_EQ(picture.AnchoredPosition().x, 0) << "also when the menu is left meanwhile";
}

TEST_F(MenuTest, HasTabsThatFollowTheScreens)
{
    auto& bar = *ui.FindWindow<NavigationBarWindow>();
    auto& talents = Part<NavigationBarWindow>("Bar/Buttons/Talents");
    // Taps the tabs in the given order without settling in between, and returns the tab the bar
    // ends up with.
    auto tapped = [&](auto&... tabs) {
        (Tap(tabs), ...);
        Settle();
        return bar.GetCurrentType();
    };
    EXPECT_EQ(tapped(talents), MainScreenType::MainMenu) << "it is too early";
    EXPECT_EQ(Notice(), "Play more cups to unlock this.");
    Change([](UserData& player) { player.TournamentUserData->PlayedTournamentsCount = 2; });
    auto& home = Part<NavigationBarWindow>("Bar/Buttons/MainMenu");
    // The tap on home follows too soon and is ignored. Ten frames after the tap on Talents, as
    // below, it counts.
    EXPECT_EQ(tapped(talents, home), MainScreenType::Talents) << "one after the other";
    EXPECT_TRUE(ui.IsWindowVisible<TalentsWindow>());
    // Going back from another tab leads to the main menu and does not ask whether to leave.
    Back();
    EXPECT_EQ(bar.GetCurrentType(), MainScreenType::MainMenu);
    EXPECT_TRUE(ui.IsWindowVisible<MainMenuWindow>());
    Tap(talents);
    Step(10);
    EXPECT_EQ(tapped(home), MainScreenType::MainMenu) << "the player may change their mind right away";
    EXPECT_EQ(tapped(home, home), MainScreenType::MainMenu);
    EXPECT_TRUE(ui.IsWindowVisible<MainMenuWindow>());
}

TEST_F(MenuTest, IsInactiveWhileItIsCovered)
{
    auto& menu = ui.FindWindow<MainMenuWindow>()->GetObject();
    auto& cover = Add<Cover>();
    for (bool hasTransition : {true, false}) {
        cover.Show().Forget();
        Settle();
        EXPECT_FALSE(menu.IsActive());
        (hasTransition ? cover.Hide() : cover.HideWithoutTransition()).Forget();
        // A single frame is enough for both ways of hiding: the menu must be active while the
        // cover may still be on its way out.
        Step();
        EXPECT_TRUE(menu.IsActive());
        Settle();
    }
}

TEST_F(MenuTest, AsksBeforeThePlayerLeaves)
{
    for (auto* way : {"Panel/Content/Buttons/CancelButton", "Panel/CloseButton", "Veil/BgButton"}) {
        Back();
        ASSERT_TRUE(ui.IsWindowVisible<ExitPopupWindow>()) << way;
        // Compares the text, not the pointers. The veil is not tapped; a second request to go back
        // closes the popup in its place.
        if (way == std::string_view("Veil/BgButton")) Back();
        else Tap(Part<ExitPopupWindow>(way));
        Settle();
        ASSERT_FALSE(ui.IsWindowVisible<ExitPopupWindow>()) << way;
    }
    // Three dismissed popups must not have ended the game; that takes the confirm button.
    EXPECT_FALSE(Engine::Application::Current().HasQuit());
    Back();
    Tap(Part<ExitPopupWindow>("Panel/Content/Buttons/ConfirmButton"));
    EXPECT_TRUE(Engine::Application::Current().HasQuit());
}

TEST_F(MenuTest, ChangesSettingsAtOnce)
{
    Tap(Part<MainMenuWindow>("Content/Settings"));
    Settle();
    auto tap = [&](const char* path) { Tap(Part<SettingsWindow>(path)); };
    auto& settings = Get<Game::GameFacade>();
    auto& languages = *Halvene::Core::GetService<Halvene::Localization::LocalizationService>();
    EXPECT_EQ(TextOf<SettingsWindow>("Panel/Content/Player/PlayerId"), "ID: " + backend.PlayerId());
    tap("Panel/Content/Music/Switch");
    tap("Panel/Content/Options/Low");
    tap("Panel/Content/Language/LanguageButton");
    // Read without closing the window first. The sound effects must stay on, as just the music was
    // switched.
    EXPECT_FALSE(settings.IsMusicOn().Value());
    EXPECT_TRUE(settings.IsSfxOn().Value());
    EXPECT_EQ(settings.ResolutionQuality().Value(), Game::GameResolutionQuality::Low);
    EXPECT_TRUE(Part<SettingsWindow>("Panel/Content/Options/Low/Selected").GetObject().IsActive());
    EXPECT_FALSE(Part<SettingsWindow>("Panel/Content/Options/High/Selected").GetObject().IsActive());
    EXPECT_EQ(TextOf<SettingsWindow>("Panel/Title/TitleText"), "Einstellungen");
    EXPECT_EQ(TextOf<SettingsWindow>("Panel/Content/Language/LanguageButton/Label"), "Deutsch");
    // Other texts follow the language as well: 25 hours are one day and one hour, and German
    // writes the day as "T".
    EXPECT_EQ(TimeLeft(25 * 3600, {}), "1T01h");

    // One tap has already moved on by one language, so a tap less than there are languages leads
    // round to the first again. With two languages, that is one more tap.
    for (std::size_t language = 1; language < languages.GetAllLanguages().size(); ++language) tap("Panel/Content/Language/LanguageButton");
    EXPECT_EQ(TextOf<SettingsWindow>("Panel/Title/TitleText"), "Settings");
}

TEST_F(MenuTest, GivesEnergyForSomeVideosADay)
{
    // The lambda runs at once, and its button is tapped again after each later show of the window.
    auto& confirm = [this]() -> Engine::Component& {
        ui.ShowWindow<EnergyRefillWindow>();
        Settle();
        return Part<EnergyRefillWindow>("Panel/Content/Buttons/ConfirmButton");
    }();
    // A video that is not watched to its end leaves the window open and uses up no attempt, so the
    // count below still starts at 3.
    neighbours.isVideoWatched = false;
    Tap(confirm);
    Settle();
    EXPECT_TRUE(ui.IsWindowVisible<EnergyRefillWindow>());
    neighbours.isVideoWatched = true;
    for (auto* left : {"3", "2", "1"}) {
        ui.ShowWindow<EnergyRefillWindow>();
        Settle();
        EXPECT_THAT(TextOf<EnergyRefillWindow>("Panel/Content/UsagesLeftText"), HasSubstr(left));
        Tap(confirm);
        // The second tap must not play another video: one unwatched and three watched make 4,
        // where doubled taps would make 7.
        Tap(confirm);
        Settle();
        EXPECT_FALSE(ui.IsWindowVisible<EnergyRefillWindow>());
    }
    EXPECT_EQ(neighbours.playedVideos.size(), 4u);
    ui.ShowWindow<EnergyRefillWindow>();
    Settle();
    Tap(confirm);
    Settle();
    EXPECT_EQ(Notice(), "Today's attempts used up!");
    EXPECT_EQ(neighbours.playedVideos.size(), 4u);
}

// Whatever a restless player presses, in the end the menu is back and a cup can be played.
TEST_F(MenuTest, SurvivesRandomTaps)
{
    Change([](UserData& player) { player.TournamentUserData->PlayedTournamentsCount = 2; });
    // A fixed seed, so that a failure comes back with the same taps.
    std::mt19937 random(5);
    // Gives 0 to count - 1. The count must not be 0, which is why an empty list of buttons is
    // skipped below.
    auto below = [&](std::size_t count) { return static_cast<int>(random() % count); };
    auto& screen = Halvene::Core::GetService<Halvene::UI::UIService>()->RootObject();
    auto& home = Part<NavigationBarWindow>("Bar/Buttons/MainMenu");
    // Stops at the first failure, as later rounds would start from a menu that is already broken.
    for (int round = 0; round < 30 && !HasFailure(); ++round) {
        SCOPED_TRACE(round);
        Have("Energy", below(3));
        for (int deeds = 0; deeds < 12; ++deeds) {
            // Gathered anew for each press, because the one before may have opened or closed
            // windows.
            auto buttons = screen.FindAllBelow<Engine::Button>();
            if (!buttons.empty()) Press(*buttons[below(buttons.size())]);
            Step(below(10));
            // Comes between press and lift, so a window may go away while the finger is still on
            // its button.
            if (below(6) == 0) Halvene::Core::RequestBack();
            Lift();
            Step(below(20));
        }
        // Modal windows lock the tabs, so they are closed before home is tapped.
        Settle();
        while (windows.IsLockedByModal()) Back();
        Tap(home);
        Settle();
        EXPECT_TRUE(ui.FindWindow<MainMenuWindow>()->IsEnabled());
        EXPECT_EQ(ui.FindWindow<NavigationBarWindow>()->GetCurrentType(), MainScreenType::MainMenu);
        EXPECT_LE(windows.VisibleWindows().size(), 5u) << "bar, counters, what flies there, menu and perhaps a notice";
    }
}

}  // namespace

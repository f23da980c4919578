// The way from the first frame to the menu, and what can block it.
#include "backend/backend_facade.h"
#include "backend/hosted/local_playfab_client.h"
#include "engine/files/preferences.h"
#include "engine/window/application.h"
#include "meta/game/states.h"
#include "meta/match/match_facade.h"
#include "presentation/localization/localization_service.h"
#include "publisher/consent/privacy_policy_window.h"
#include "screens/common/popups/backend_error_window.h"
#include "screens/common/popups/force_update_window.h"
#include "screens/common/start/splash_screen_window.h"
#include "screens/menu/main_menu_window.h"
#include "screens/menu/settings_window.h"
#include "tests/app/game_scenes.h"
#include "tests/support/full_disk.h"

using namespace Tarnwick::Pellaro::UI;
using Halvene::Core;
using Halvene::PlayFab::LocalPlayFabClient;
using Halvene::PlayFab::PlayFabError;
using Halvene::Privacy::PrivacyPolicyWindow;

namespace {

// The start screen disappears a moment after the menu has opened, and receives all touches until then.
bool IsMenuOpen(GameScenesTest& game)
{
    // Null as soon as the start screen is gone altogether, which counts as hidden.
    auto* start = game.Find<SplashScreenWindow>();
    return game.IsVisible<MainMenuWindow>() && game.Find<MainMenuWindow>()->IsEnabled() && (!start || start->IsHidden());
}

// Unlike other fixtures it does not call Start, so that a test can step in during the first
// frames, before the menu is there.
struct GameStartTest : GameScenesTest {
    ~GameStartTest() override
    {
        game->End([&] { Step(); });
    }
    // Steps only until the client is there. Tests call it first, so that the failures or data they
    // prepare are in place before the game asks for them.
    LocalPlayFabClient& Hosted()
    {
        StepUntil([] { return Core::GetService<LocalPlayFabClient>() != nullptr; });
        return *Core::GetService<LocalPlayFabClient>();
    }

    std::optional<App::Game> game{std::in_place};
};

// From home to the pitch and back.
TEST_F(GameStartTest, PlayBeginsOneCup)
{
    Start();
    auto& states = *Core::States();
    auto& cups = world.scenes.Find("Meta")->GetContainer().Resolve<Tarnwick::Pellaro::Tournament::IngameTournamentFacade>();
    int started = 0;
    cups.OnTournamentStarted().Subscribe([&] { ++started; });
    for (int time : {1, 2}) {
        SCOPED_TRACE(time);
        StepUntil([&] { return IsMenuOpen(*this); });
        Tap<MainMenuWindow>("Content/Play");
        // The second tap and the request to go back come while the first tap is still being
        // handled. They must neither start another cup nor stop this one, so `started` is 1 after
        // the first round and 2 after the second.
        Tap<MainMenuWindow>("Content/Play");
        Core::RequestBack();
        StepUntil([&] { return !states.IsSwitchingState() && &world.scenes.Active() == world.scenes.Find("Match"); });
        EXPECT_EQ(started, time);
        states.SwitchState<Tarnwick::Pellaro::Game::MenuState>();
    }
    StepUntil([&] { return IsMenuOpen(*this); });
    EXPECT_THAT(complaints, testing::IsEmpty());
}

// A new player, of whom nothing is saved yet.
struct FirstStartTest : GameStartTest {
    // The base class has already built a game, which must end before the preferences are cleared,
    // or it could write to them again. Tutorials are skipped after that, since clearing would undo
    // it, and before the new game is built.
    FirstStartTest()
    {
        End();
        world.preferences.Clear();
        Tarnwick::Pellaro::Tutorial::SkipTutorials();
        game.emplace();
    }
    // Leaves `game` empty. Whoever calls this has to build a new one before the test is over,
    // because the destructor ends it once more.
    void End()
    {
        game->End([&] { Step(); });
        game.reset();
        Halvene::Config::ConfigTools::ResetConfigCache();
    }

    // Ends the program at this very moment. The next run finds only what is on disk.
    void Kill()
    {
        // Copies the folder before the game ends, since an orderly end may still save something.
        // The copy then takes the place of the folder, and whatever the end has written is lost,
        // as it would be if the program were killed.
        auto& persistent = world.directories.persistent;
        auto left = folder.path / "left";
        // Begins with an error so that the loop runs at least once; a successful copy clears it.
        for (std::error_code error(1, std::generic_category()); error;) {  // tries again if a file that was being written has disappeared
            std::filesystem::remove_all(left);
            std::filesystem::copy(persistent, left, std::filesystem::copy_options::recursive, error);
        }
        End();
        world.preferences.Flush();  // nothing writes to them any more
        std::filesystem::remove_all(persistent);
        std::filesystem::rename(left, persistent);
        // Reads the restored file again. The old object still has values in memory that never
        // reached the disk.
        world.preferences = Engine::Preferences(persistent / "preferences");
        game.emplace();
    }
    // Waits for whichever comes first, so it also returns, with false, when the game goes to the
    // menu without a question.
    bool IsAsked()
    {
        StepUntil([&] { return IsVisible<PrivacyPolicyWindow>() || world.scenes.IsLoaded("Menu"); });
        return IsVisible<PrivacyPolicyWindow>();
    }
    static constexpr auto accept = "Panel/Content/AcknowledgeButton";
};

TEST_F(FirstStartTest, WaitsForConsent)
{
    ASSERT_TRUE(IsAsked());
    Step(300);
    EXPECT_TRUE(IsVisible<SplashScreenWindow>());
    auto& popup = Find<PrivacyPolicyWindow>()->GetObject();
    auto& message = *popup.FindChild("CancelMessage");
    // Neither going back nor touching the corner outside the panel may close the question; both
    // bring up the message. It is hidden before each attempt, so that the second cannot pass
    // because of the first.
    for (bool isBack : {true, false}) {
        message.SetActive(false);
        if (isBack) Core::RequestBack();
        else world.input.Report(0, {5, 5}, true), Step(), world.input.Report(0, {5, 5}, false);
        Step(60);
        EXPECT_TRUE(message.IsActive()) << isBack;
    }
    Tap<PrivacyPolicyWindow>("Panel/Content/Links/TermsOfServiceButton");
    ASSERT_TRUE(IsVisible<PrivacyPolicyWindow>());
    EXPECT_FALSE(world.scenes.IsLoaded("Menu"));
    Tap<PrivacyPolicyWindow>(accept);
    Start();
    Step(30);
    EXPECT_TRUE(Find<PrivacyPolicyWindow>()->IsHidden());
    // A modal lock that stayed behind would keep blocking the windows below, even though the
    // question itself is hidden.
    EXPECT_FALSE(Find<PrivacyPolicyWindow>()->ParentHierarchy()->IsLockedByModal());
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(FirstStartTest, AsksForConsentUntilItIsGiven)
{
    for (int frames : {1, 20}) {  // before and after the question appears
        Step(frames);
        Kill();
    }
    ASSERT_TRUE(IsAsked());
    Tap<PrivacyPolicyWindow>(accept);
    // The answer must already be on disk when the tap returns, because nothing that is saved later
    // survives this.
    Kill();
    for (int frames : {10, 100}) {
        Step(frames);
        EXPECT_FALSE(IsVisible<PrivacyPolicyWindow>());
        Kill();
    }
    EXPECT_FALSE(IsAsked());
    Start();
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(FirstStartTest, KeepsSettingsWhenTheGameIsKilled)
{
    ASSERT_TRUE(IsAsked());
    Tap<PrivacyPolicyWindow>(accept);
    StepUntil([&] { return IsMenuOpen(*this); });
    Tap<MainMenuWindow>("Content/Settings");
    StepUntil([&] { return IsVisible<SettingsWindow>(); });
    Tap<SettingsWindow>("Panel/Content/Language/LanguageButton");
    // Opens the file afresh each time, because world.preferences would also show what is only in
    // memory and would be lost in a kill.
    auto kept = [&] { return Engine::Preferences(world.directories.persistent / "preferences").Get("chunk_1_0"); };
    auto before = kept();
    Core::RequestBack();
    StepUntil([&] { return kept() != before; });  // another thread writes it
    Kill();
    Start();
    EXPECT_EQ(Core::GetService<Halvene::Localization::LocalizationService>()->ActiveLanguage()->name, "German");
}

TEST_F(FirstStartTest, KeepsThePlayerWhenTheClockJumps)
{
    ASSERT_TRUE(IsAsked());
    Tap<PrivacyPolicyWindow>(accept);
    Start();
    // Looked up at each use, since every restart builds new scenes and a reference from before
    // would dangle. The return type is spelled out because a plain lambda would return a copy.
    auto cups = [&]() -> auto& {
        return world.scenes.Find("Meta")->GetContainer().Resolve<Tarnwick::Pellaro::Tournament::TournamentFacade>();
    };
    auto player = [&] { return world.scenes.Find("Base")->GetContainer().Resolve<Tarnwick::Backend::BackendFacade>().PlayerId(); };
    auto id = player();
    auto won = world.scenes.Find("Meta")->GetContainer().Resolve<Tarnwick::Pellaro::Match::MatchFacade>().HandleMatchResultAsync(
        {0, Tarnwick::BackendModel::MatchResult::Win, 5, {}});
    StepUntil([&] { return won.IsCompleted(); });
    ASSERT_EQ(cups().PlayedTournaments(), 1);
    // The jumps add up: the clock stands 20 years early, then 20 years late, and finally where it
    // began.
    for (int years : {-20, 40, -20}) {
        SCOPED_TRACE(years);
        End();
        // Moved while no game is running. The seconds are multiplied as int: 40 years are
        // 1,261,440,000 and fit into 32 bits, but 69 years would not.
        time.start += years * 365 * 24 * 3600 * Engine::ticksPerSecond;
        game.emplace();
        Start();
        EXPECT_EQ(player(), id);
        EXPECT_EQ(cups().PlayedTournaments(), 1);
    }
    PlayCup();
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(GameStartTest, IsCoveredUntilTheMenuIsThere)
{
    StepUntil([&] { return IsVisible<SplashScreenWindow>(); });
    auto& splash = *Find<SplashScreenWindow>();
    auto* loading = Core::UI()->GetLoadingWindow();
    while (!world.scenes.IsLoaded("Menu")) {
        Step();
        // Checked in every frame, as a single frame without the cover would show the player a
        // half-loaded game.
        ASSERT_TRUE(splash.IsVisible() && loading->IsHidden());
    }
    Start();
    Step(30);
    EXPECT_TRUE(splash.IsHidden());
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(GameStartTest, GoesOnWhenThePlayerTriesAgain)
{
    Hosted().FailNext("LogIn", {PlayFabError::NoConnection, "no network"});
    // The failures are used up in order: the first attempt finds no network, the second is
    // refused, and the third succeeds. Going back must not close the error window; only trying
    // again leads on.
    Hosted().FailNext("LogIn", {1002, "this account is closed"});
    for (int time : {1, 2}) {
        StepUntil([&] { return IsVisible<BackendErrorWindow>(); });
        Core::RequestBack();
        Step(60);
        ASSERT_TRUE(IsVisible<BackendErrorWindow>()) << time;
        Tap<BackendErrorWindow>("Panel/Content/Buttons/TryAgainButton");
    }
    Start();
    Step(30);
    EXPECT_TRUE(Find<BackendErrorWindow>()->IsHidden());
    EXPECT_FALSE(Find<BackendErrorWindow>()->ParentHierarchy()->IsLockedByModal());
    EXPECT_THAT(complaints, testing::ElementsAre(testing::HasSubstr("no network"), testing::HasSubstr("will hardly help: this account")));
}

TEST_F(FirstStartTest, LeadsToTheMenuEvenIfNothingCanBeSaved)
{
    // Stays in force until the test's body ends, so the whole way to the menu runs with it.
    FullDisk disk(10);
    ASSERT_TRUE(IsAsked());
    Tap<PrivacyPolicyWindow>(accept);
    Start();
    EXPECT_THAT(complaints, testing::Contains(testing::HasSubstr("hosted_backend.json")));
}

// For example, if the file belongs to another user.
TEST_F(FirstStartTest, QuitsWhenTheBackendsFileCannotBeRead)
{
    End();
    std::filesystem::remove(world.directories.persistent / "hosted_backend.json");
    // A folder of the same name cannot be read as a file. The file has to be removed first, or the
    // folder could not be created.
    std::filesystem::create_directory(world.directories.persistent / "hosted_backend.json");
    game.emplace();
    StepUntil([&] { return world.application.HasQuit(); });
    EXPECT_THAT(complaints, testing::ElementsAre(testing::HasSubstr("hosted_backend.json")));
}

TEST_F(GameStartTest, EndsWithAVersionThatIsTooOld)
{
    Hosted().Stored().titleData["MinimumCodeVersion"] = "13";
    StepUntil([&] { return IsVisible<ForceUpdateWindow>(); });
    Core::RequestBack();
    Tap<ForceUpdateWindow>("Panel/Content/Buttons/GoToStoreButton");
    // Neither going back nor visiting the store may get the player past this window, however long
    // he waits.
    Step(300);
    EXPECT_TRUE(IsVisible<ForceUpdateWindow>());
    auto& base = world.scenes.Find("Base")->GetContainer();
    EXPECT_FALSE(base.Resolve<Tarnwick::Backend::BackendFacade>().UserData().Value()) << "somebody has called the backend";
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace

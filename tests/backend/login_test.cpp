/*
 * Logs players in through the login service against a local platform and a local PlayFab, and
 * checks which account they end up in. The device and the platform player both lead to an account,
 * and linking ties the two together. When they lead to different accounts, a conflict is handed to
 * a listener, which keeps one or merges them. Tests restart the framework to stand for a new
 * launch of the game and remove the local files to stand for a new phone, while the backend's
 * accounts stay. Timeouts, failed calls and damaged files are played through as well.
 */
#include "backend/classes.h"
#include "backend/hosted/local_game_services.h"
#include "backend/hosted/local_playfab_client.h"
#include "backend/login/game_services.h"
#include "backend/login/login_service.h"
#include "backend/start/account_links.h"
#include "engine/values/guid.h"
#include "tests/support/data.h"

using namespace Halvene;
using namespace Halvene::GameBackend;
using PlayFab::PlayFabError;
using testing::HasSubstr;

namespace LoginTests {

struct LoginTest : DataTest {
    LoginTest()
    {
        AddBackendServices(services);
        Configure("");
    }
    // The text is inserted behind the list of controllers, inside the same object, so it has to
    // begin with a comma. It takes effect at the next Start().
    void Configure(const std::string& more)
    {
        configuration = R"(,"playFabAuth":{"defaultLoginControllerKey":"Platform","loginControllersDefinitions":[
            {"key":"Platform","type":"Halvene.PlayFab.GameServicesPlayFabLoginController","loginToAuthenticationService":false}])" +
                        more + "}";
    }

    // Starts the game as if the last one had been killed: signs in at the platform, then at the backend. Returns the account.
    std::string StartGame()
    {
        // The result of the sign-in is ignored: a player without a platform account still gets one
        // at the backend, through the device.
        Start();
        SignIn();
        return Wait(Service().LogInAsync()).result.PlayFabId;
    }
    bool SignIn() { return Wait(Core::GetService<GameServices::IGameServicesService>()->LogIn()); }
    std::string StartGameAs(const std::string& platformPlayer)
    {
        // Asks a service of the running framework, so Start() must have been called before, also
        // after TakeAnotherPhone(). The player stays signed in for later starts.
        Platform().Enter({platformPlayer, platformPlayer});
        return StartGame();
    }
    void TakeAnotherPhone()
    {
        // Ended first, so that it cannot write its files again after they are removed. The files
        // of the hosted backend are kept, as accounts do not live on the phone. The listing is
        // copied because files are deleted during the loop.
        framework.reset();
        for (auto& file : std::vector(std::filesystem::directory_iterator(world.directories.persistent), {}))
            if (!file.path().filename().string().starts_with("hosted_backend")) std::filesystem::remove(file);
    }
    static IGameBackendLoginService& Service() { return *Core::GetService<IGameBackendLoginService>(); }
    static GameServices::LocalGameServicesPlatform& Platform() { return *Core::GetService<GameServices::LocalGameServicesPlatform>(); }
    static PlayFab::LocalPlayFabClient& Backend() { return *Core::GetService<PlayFab::LocalPlayFabClient>(); }
};

TEST_F(LoginTest, FindsTheFirstAccountAndLogsNoSecrets)
{
    std::string log;
    // Listen returns a listener that is set again below, before the string this one writes to goes
    // away.
    auto listener = Engine::Console::Listen([&](Engine::ConsoleLevel, std::string_view line) { log.append(line) += '\n'; });
    auto account = StartGame();
    EXPECT_EQ(StartGame(), account);
    // A long random name cannot turn up in the log by chance, as "ann" could.
    auto ann = Engine::Guid::New().ToText();
    EXPECT_EQ(StartGameAs(ann), account);
    EXPECT_TRUE(Wait(Service().LinkAsync({})));
    Engine::Console::Listen(listener);
    EXPECT_TRUE(complaints.empty());
    EXPECT_THAT(log, HasSubstr("playFabIsLinked_android_"));
    for (auto& secret : {account, ann, *Engine::Preferences::Current().Get("deviceIdentifier")}) {
        // Guards the search below, which would prove little with a missing or shortened value.
        EXPECT_EQ(secret.size(), 36u);
        EXPECT_EQ(log.find(secret), std::string::npos);
    }
}

TEST_F(LoginTest, FindsTheLinkedAccountOnAnotherPhone)
{
    auto account = StartGame();
    EXPECT_EQ(StartGameAs("ann"), account);
    // The account was found through the device. Signing in at the platform does not link the two
    // by itself.
    EXPECT_FALSE(Service().IsLinked("Platform"));
    EXPECT_TRUE(Wait(Service().LinkAsync({})));
    TakeAnotherPhone();
    Start();
    // The new phone has another identifier, so only the link can lead to the old account.
    EXPECT_EQ(StartGameAs("ann"), account);
    EXPECT_EQ(StartGameAs("ann"), account);
    EXPECT_NE(StartGameAs(""), account);  // this phone alone has no account yet

    EXPECT_NE(StartGameAs("bob"), account);
    EXPECT_EQ(StartGameAs("ann"), account);
    // The second call starts while the first may still be running, and both have to report
    // success.
    auto first = Service().UnlinkAsync(), second = Service().UnlinkAsync();
    EXPECT_TRUE(Wait(first) && Wait(second));
    // Without the link the device decides, and this phone belongs to another account.
    EXPECT_NE(StartGameAs("ann"), account);
}

using Conflict = std::shared_ptr<AccountLinkConflict>;

// The conflict is taken by value, so it stays alive while the coroutine waits. The current account
// is merged into the other one, and the conflict is marked as resolved only after both the merge
// and the new link have succeeded.
Engine::Task<> Merge(Conflict conflict)
{
    auto& service = LoginTest::Service();
    auto from = conflict->GetCurrentPlayerProfile().PlayFabId;
    auto to = co_await conflict->GetAlternativePlayerProfileAsync();
    bool isMerged = co_await service.MergeAccount(from, to.result.PlayFabId, conflict->ControllerName, conflict->ControllerLoginType);
    if (isMerged && co_await service.SetLinkedState(conflict->ControllerName, true)) conflict->MarkConflictResolved();
}

// This phone had another account before the player signed in at the platform.
TEST_F(LoginTest, LetsThePlayerKeepOneOfTwoAccounts)
{
    struct Case {
        const char* name;
        std::function<void(Conflict)> decide;
        bool isLinked = false, isRestartRequired = false, takesOther = false;
    };
    // Keeps the merge alive after the listener has returned, since it goes on over several frames.
    std::optional<Engine::Task<>> merging;
    // The flags are, in order, isLinked, isRestartRequired and takesOther. Giving up, deciding
    // nothing and throwing leave them false: the player keeps the current account, unlinked.
    const Case cases[] = {
        {"the current one", [](Conflict conflict) { conflict->UseCurrentAccount(); }, true},
        {"the other one", [](Conflict conflict) { conflict->UseAlternativeAccount(); }, true, true, true},
        {"the player has given up", [](Conflict conflict) { conflict->FailConflictResolution(); }},
        {"nobody has decided", [](Conflict) {}},
        {"the listener has failed", [](Conflict) { throw std::runtime_error("no window"); }},
        {"both in one", [&](Conflict conflict) { merging = Merge(std::move(conflict)); }, true, false, true},
    };
    for (auto& each : cases) {
        SCOPED_TRACE(each.name);
        TakeAnotherPhone();
        // Removes the hosted accounts too, so that the cases do not find each other's players.
        std::filesystem::remove_all(world.directories.persistent);
        Start();
        auto other = StartGameAs("ann");
        // The first phone has made an account for ann. This one makes its own and saves a level in
        // it, so signing in as ann brings two accounts into conflict.
        TakeAnotherPhone();
        auto current = StartGame();
        EXPECT_NE(current, other);
        EXPECT_TRUE(Wait(Backend().UpdateUserData({{"level", "7"}}, {})));
        EXPECT_EQ(StartGameAs("ann"), current);

        auto link = Wait(Service().LinkAsync(each.decide));
        EXPECT_EQ(bool{link}, each.isLinked);
        EXPECT_EQ(link.result.IsCoreRestartRequired, each.isRestartRequired);
        EXPECT_FALSE(Service().IsLinking());
        EXPECT_EQ(StartGame(), each.takesOther ? other : current);
        EXPECT_EQ(Service().IsLinked("Platform"), each.isLinked);
        // The level was saved in the current account. It is lost only when the other account is
        // taken as it is, and a merge carries it over.
        EXPECT_EQ(Service().LastLoginAnswer()->UserData->contains("level"), !each.isRestartRequired);
    }
}

// The game decides for the player.
TEST_F(LoginTest, GoesOnWithTheAccountThatHasBeenPlayedIn)
{
    struct Case {
        const char* name;
        int savesOfOther = 0, failedMerges = 0;
        bool isOtherUnreachable = false;
        bool isLinked = false, keepsLevel = true;
    };
    // A save in the other account makes it the one that goes on, and the level is lost. Without
    // one, the current account is merged into it: two failed merges are overcome, but after three
    // the player stays in the current account, unlinked.
    const Case cases[] = {
        {"the other one", 1, 0, false, true, false},
        {"the current one", 0, 2, false, true},
        {"they cannot be merged", 0, 3},
        {"nobody knows", 1, 0, true},
    };
    for (auto& each : cases) {
        SCOPED_TRACE(each.name);
        TakeAnotherPhone();
        std::filesystem::remove_all(world.directories.persistent);
        Start();
        auto other = StartGameAs("ann");
        for (int save = 0; save < each.savesOfOther; ++save) Wait(Backend().UpdateUserData({{"team", "A"}}, {}));
        TakeAnotherPhone();
        auto current = StartGame();
        Wait(Backend().UpdateUserData({{"level", "7"}}, {}));
        StartGameAs("ann");

        for (int merge = 0; merge < each.failedMerges; ++merge) Backend().FailNext("ExecuteFunction", {PlayFabError::Unknown, "busy"});
        // Set after the game has logged in, so it hits the look at the other account. With its
        // state unknown, nothing may be linked or given up.
        if (each.isOtherUnreachable) Backend().FailNext("LogIn", {PlayFabError::NoConnection, "no net"});
        Tarnwick::Backend::AccountLinks links;
        Wait(links.LinkPlatformAccount());
        EXPECT_EQ(Service().IsLinked("Platform"), each.isLinked);
        // After a merge the game runs under the identifier of the other account, even though the
        // progress is that of the current one.
        EXPECT_EQ(StartGame(), each.isLinked ? other : current);
        EXPECT_EQ(Service().LastLoginAnswer()->UserData->contains("level"), each.keepsLevel);
    }
}

TEST_F(LoginTest, IgnoresChoicesAfterTheFrameworkHasEnded)
{
    Start();
    StartGameAs("ann");
    TakeAnotherPhone();
    StartGame();
    StartGameAs("ann");
    // Outlives the framework on purpose, like a window that is still open when the game restarts.
    Conflict conflict;
    Service().LinkAsync([&](Conflict found) { conflict = std::move(found); }).Forget();
    Step(10);
    // The test has to stop here without a conflict, as the pointer is used below.
    ASSERT_TRUE(conflict);
    framework.reset();
    conflict->UseAlternativeAccount();
    Step(10);
    StartGame();
    EXPECT_FALSE(Service().IsLinked("Platform"));
}

TEST_F(LoginTest, EndsWithOneResult)
{
    struct Case {
        const char* reason;
        std::function<Engine::Task<LoginResult>()> logIn;
    };
    // Naming a different controller while a login is running is refused, whereas the second case,
    // which names none, may join in.
    auto twice = [] {
        Service().LogInAsync("DeviceId").Forget();
        return Service().LogInAsync("Platform");
    };
    const Case cases[] = {
        {"", [] { return Service().LogInAsync(); }},
        {"", [] { return Service().LogInAsync("DeviceId").Forget(), Service().LogInAsync(); }},
        {"already in progress using different login controller", twice},
        {"no net", [] { return Backend().FailNext("LogIn", {PlayFabError::NoConnection, "no net"}), Service().LogInAsync(); }},
        {"does not answer", [] { return Backend().Seconds = 1e6, Service().LogInAsync(); }},
        {"'nobody' not found", [] { return Service().LogInAsync("nobody"); }},
        {"Game Services is not logged in", [] { return Service().LogInAsync("Platform"); }},
    };
    for (auto& each : cases) {
        SCOPED_TRACE(each.reason);
        Start();
        int answers = 0;
        Service().PlayerLoggedIn().Subscribe([&] { ++answers; });
        Service().LoginFailed().Subscribe([&](const PlayFabError&) { ++answers; });
        auto login = each.logIn();
        Step(20, 1);
        auto answer = Wait(login);
        EXPECT_EQ(bool{answer}, std::string_view(each.reason).empty());
        if (!answer) EXPECT_THAT(answer.error->ErrorMessage, HasSubstr(each.reason));
        // The events are counted before the next login. One attempt must not report both success
        // and failure, nor the same thing twice.
        EXPECT_LE(answers, 1);
        Backend().Seconds = 0;
        // Whatever went wrong, the next login must work: nothing may still count as in progress.
        EXPECT_TRUE(Wait(Service().LogInAsync()));
    }
    Platform().Seconds = 1e6;
    auto signIn = Core::GetService<GameServices::IGameServicesService>()->LogIn();
    // The sign-in at the platform has its own limit, which has to run out within these 40 seconds.
    Step(40, 1);
    EXPECT_TRUE(signIn.IsCompleted() && !Wait(signIn));
}

// The late answer arrives after the game has logged in again, to another account.
TEST_F(LoginTest, IgnoresALateResponse)
{
    Start();
    Platform().Enter({"ann", "Ann"});
    SignIn();
    Backend().Seconds = 20;
    auto first = Service().LogInAsync();
    // The first login has given up by 18 seconds, while its answer is due after 20.
    Step(18, 1);
    EXPECT_TRUE(first.IsCompleted() && !Wait(first));
    Backend().Seconds = 0;
    auto account = Wait(Service().LogInAsync()).result.PlayFabId;
    // Now 28 seconds have passed, so the late answer has arrived. If it were accepted, the update
    // below would go to the wrong account.
    Step(10, 1);
    EXPECT_TRUE(Wait(Backend().UpdateUserData({{"level", "7"}}, {})));
    // One update has been counted in the account of the second login, so that is where it went.
    EXPECT_EQ(Backend().Stored().accounts[account].userDataVersion, 1u);
}

TEST_F(LoginTest, WorksWithDamagedFiles)
{
    for (auto* file : {"preferences", "platform_player.json", "hosted_backend.json"}) {
        SCOPED_TRACE(file);
        StartGame();
        // Ended before the file is overwritten, or it could write its own version over the damaged
        // one.
        framework.reset();
        Engine::WriteFile(world.directories.persistent / file, "{\"id\":");
        EXPECT_FALSE(StartGame().empty());
    }
}

TEST_F(LoginTest, LeadsPlayersFromTheirGoogleAccountsToThePlatform)
{
    using enum PlayFab::IdentityKind;
    Configure(R"(,"isGoogleAccountLinkingSupported":true)");
    Start();
    // An account known by its Google identity alone, with no device and no platform player.
    Backend().Stored().accounts["old"] = {.id = "old", .identities = {{GoogleAccount, "ann"}}};
    Backend().Save();
    EXPECT_EQ(StartGameAs("ann"), "old");
    auto& identities = Backend().Stored().accounts["old"].identities;
    // Logging in through the Google identity has also added the platform, so the next start finds
    // the account by that.
    EXPECT_EQ(identities[GamePlayServices], "ann");
    EXPECT_EQ(StartGame(), "old");
    EXPECT_TRUE(Wait(Service().UnlinkAsync()));
    // Unlinking takes away the Google identity together with that of the platform.
    EXPECT_EQ(Backend().Stored().accounts["old"].identities.size(), 1u);  // the phone

    TakeAnotherPhone();
    Start();
    auto bob = StartGameAs("bob");
    // A new player gets the phone, the Google account and the platform at once.
    EXPECT_EQ(Backend().Stored().accounts[bob].identities.size(), 3u);
}

TEST_F(LoginTest, RejectsReusedCodesAndUnknownAccounts)
{
    using PlayFab::IdentityKind;
    using enum PlayFab::IPlayFabClient::Session;
    Start();
    auto account = StartGameAs("ann");
    // Talks to the client directly, past the login service, so that the test chooses the code.
    auto logIn = [](const std::string& code) { return Backend().LogIn({IdentityKind::GamePlayServices, code}, true, {}, Main); };
    auto code = Wait(Platform().RequestServerSideAccess(true));
    EXPECT_EQ(Wait(logIn(code)).result.PlayFabId, account);
    EXPECT_FALSE(Wait(logIn(code)));  // a code is valid only once
    // The name of the player is no code: knowing it must not be enough to log in.
    EXPECT_FALSE(Wait(logIn("ann")));

    Backend().Stored().accounts["stranger"] = {.id = "stranger", .userData = {{"coins", "1000"}}};
    // The stranger exists at the backend, but this player has not logged in to it, so its coins
    // must not be merged into the player's account.
    EXPECT_FALSE(Wait(Service().MergeAccount("stranger", account, "Platform", BackendLoginType::GameCenter)));
    EXPECT_THAT(complaints, testing::ElementsAre("Error on player device get Merge result unknown account"));
}

}  // namespace LoginTests

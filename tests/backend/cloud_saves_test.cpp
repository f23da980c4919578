#include "backend/classes.h"
#include "backend/hosted/local_game_services.h"
#include "backend/hosted/local_playfab_client.h"
#include "backend/login/login_service.h"
#include "data/cloud/playfab_data_service.h"
#include "tests/support/data.h"
#include "tests/support/full_disk.h"

using namespace Halvene;
using namespace Halvene::Data;
using PlayFab::PlayFabError;
using testing::ElementsAre;

namespace CloudSavesTests {

struct CloudSavesTest : DataTest {
    // The services have to be registered before Start() builds the framework.
    CloudSavesTest() { AddBackendServices(services); }
    bool LogIn(const std::string& device = "device")
    {
        // The device identifier decides which account the login finds, so another name here means
        // another player.
        Engine::Preferences::Current().Set("deviceIdentifier", device);
        return bool{Wait(Core::GetService<GameBackend::IGameBackendLoginService>()->LogInAsync())};
    }
    // Adds a copy of the first container under the key "Cloud" and swaps the provider in its
    // newest definition. It has to be called before Start().
    void Use(const std::string& provider)
    {
        auto& cloud = node.dataContainers.emplace_back(node.dataContainers.front());
        cloud.key = cloud.uniqueDataIdentifier = "Cloud";
        cloud.dataContainerDefinitionHistory.back().providerTypeName = "Halvene.Data." + provider;
    }
    IDataService& StartAndLogIn()
    {
        auto& data = Start();
        EXPECT_FALSE(data.IsContainerInitialized("Cloud"));
        EXPECT_TRUE(LogIn());
        // Gives up after 100 frames. Initializing also ends when it fails, so callers that expect
        // damaged data must still ask whether the container is initialized.
        for (int frames = 0; frames < 100 && data.FindContainer("Cloud")->IsInitializing(); ++frames) Step();
        return data;
    }
    static PlayFab::LocalPlayFabClient& Service() { return *Core::GetService<PlayFab::LocalPlayFabClient>(); }
    // Takes the first stored account, which suits tests that log in with a single device.
    static PlayFab::LocalPlayFabClient::Account& Account() { return Service().Stored().accounts.begin()->second; }
    static std::vector<std::string> RecordNames()
    {
        std::vector<std::string> names;
        for (auto& [name, value] : Account().userData) names.push_back(name);
        return names;
    }
};

TEST_F(CloudSavesTest, ComeBackFromEveryStore)
{
    for (auto* provider : {"PlayerDataPlayFabCompressedDataProvider", "PlayerDataPlayFabDataProvider", "PlayFabDataProvider"}) {
        SCOPED_TRACE(provider);
        std::filesystem::remove_all(world.directories.persistent);
        // Drops the container and the files of the last provider, so that Use() adds exactly one
        // and no old account is found.
        node.dataContainers.resize(1);
        Use(provider);
        {
            auto& data = StartAndLogIn();
            data.GetProperty<int>("level", 0, "Cloud")->SetValue(1);
            EXPECT_TRUE(Wait(data.Save("Cloud")));
            data.GetProperty<int>("level", 0, "Cloud")->SetValue(2);
            // Not awaited: the save of 3 starts while the save of 2 may still be running. After
            // the restart the value must be 3, whichever finishes last.
            auto first = data.SaveProperty("level");
            data.GetProperty<int>("level", 0, "Cloud")->SetValue(3);
            auto overtaking = data.SaveProperty("level", true);
            EXPECT_TRUE(Wait(first) && Wait(overtaking));
        }
        {
            auto& data = StartAndLogIn();
            auto level = data.GetProperty<int>("level", 0, "Cloud");
            EXPECT_EQ(level->Value(), 3);
            level->SetValue(4);
            // The providers differ in how they save, as records or as files, so a failure is set
            // up for both calls.
            for (auto* call : {"UpdateUserData", "Upload"}) Service().FailNext(call, {PlayFabError::NoConnection, "timed out"});
            EXPECT_FALSE(Wait(data.Save("Cloud")));
        }
        auto& data = StartAndLogIn();
        auto level = data.GetProperty<int>("level", 0, "Cloud");
        // The 4 never reached the backend, so the last successful save counts.
        EXPECT_EQ(level->Value(), 3);
        level->SetValue(5);
        EXPECT_TRUE(Wait(data.Save("Cloud")));  // even after the upload that was interrupted
        EXPECT_EQ(Core::GetService<PlayFab::IPlayerLogin>()->LastLoginAnswer()->UserData,
                  Account().userData);  // what a restart reads without another login
    }
}

TEST_F(CloudSavesTest, WorkAgainAfterOneHasFailed)
{
    Use("PlayerDataPlayFabDataProvider");
    auto& data = StartAndLogIn();
    auto level = data.GetProperty<int>("level", 0, "Cloud");
    level->SetValue(1);
    {
        // The disk is full only within this block. The save after it repeats the same value and
        // must not be held up by the failed one.
        FullDisk disk(10);
        EXPECT_FALSE(Wait(data.Save("Cloud")));
    }
    EXPECT_TRUE(Wait(data.Save("Cloud")));
    EXPECT_EQ(StartAndLogIn().GetProperty<int>("level", 0, "Cloud")->Value(), 1);
}

TEST_F(CloudSavesTest, BelongToOnePlayerEach)
{
    for (auto* provider : {"PlayerDataPlayFabCompressedDataProvider", "PlayFabDataProvider"}) {
        SCOPED_TRACE(provider);
        std::filesystem::remove_all(world.directories.persistent);
        node.dataContainers.resize(1);
        Use(provider);
        auto& data = StartAndLogIn();
        // The default is 1, so a new account has to show 1 and not the 5 or 50 of the player
        // before.
        auto level = data.GetProperty<int>("level", 1, "Cloud"), coins = data.GetProperty<int>("coins", 1, "Cloud");
        // Changes the account without a restart. The properties fetched above stay in use and must
        // take on the values of the new player.
        auto logIn = [&](const char* device) {
            EXPECT_TRUE(LogIn(device));
            for (int frames = 0; frames < 100 && !data.IsContainerInitialized("Cloud"); ++frames) Step();
        };
        level->SetValue(5);
        coins->SetValue(50);
        EXPECT_TRUE(Wait(data.Save("Cloud")));
        level->SetValue(6);
        // Still running when the account changes. It may succeed or fail, but its 6 must not land
        // in the other account.
        auto late = data.Save("Cloud");
        logIn("another device");
        EXPECT_EQ(level->Value(), 1);
        EXPECT_EQ(coins->Value(), 1);
        level->SetValue(7);
        EXPECT_TRUE(Wait(data.SaveProperty("level")));
        logIn("device");
        // Either the late save went through and left 6, or it failed and 5 remains. The 7 of the
        // other player would be wrong in both cases.
        EXPECT_EQ(level->Value(), Wait(late) ? 6 : 5);
        EXPECT_EQ(coins->Value(), 50);
        logIn("another device");
        EXPECT_EQ(level->Value(), 7);
        EXPECT_EQ(coins->Value(), 1);
    }
}

TEST_F(CloudSavesTest, MovingPropertiesAreSavedLocallyUntilTheLogin)
{
    auto x = [](IDataService& data, const char* container) { return data.GetProperty<int>("x", 0, container); };
    {
        auto& data = Start();
        x(data, "Local")->SetValue(1);
        EXPECT_TRUE(Wait(data.Save("Local")));
    }
    Use("PlayerDataPlayFabDataProvider");
    // From now on x is defined in the cloud container, while its old value 1 is still in the local
    // file.
    node.dataContainers[1].propertiesDefinitions = {{"x"}};
    {
        auto& data = Start();
        // Nobody is logged in yet, so the new value is kept by the save of the local container.
        x(data, "Cloud")->SetValue(2);
        data.GetProperty<int>("y")->SetValue(5);
        EXPECT_TRUE(Wait(data.Save("Local")));
    }
    {
        auto& data = StartAndLogIn();
        // The 2 set before the login wins over the older 1, and it moves to the cloud with
        // SaveAll().
        EXPECT_EQ(x(data, "Cloud")->Value(), 2);
        EXPECT_EQ(data.GetProperty<int>("y")->Value(), 5);
        EXPECT_TRUE(Wait(data.SaveAll()));
    }
    // Once moved, x is gone from the local data: without a login the default 0 shows, and with one
    // the 2 comes back.
    EXPECT_EQ(x(Start(), "Cloud")->Value(), 0);
    EXPECT_EQ(x(StartAndLogIn(), "Cloud")->Value(), 2);
}

TEST_F(CloudSavesTest, ClearedOnesDoNotComeBackFromTheDevice)
{
    {
        auto& data = Start();
        data.GetProperty<int>("level")->SetValue(1);
        EXPECT_TRUE(Wait(data.Save("Local")));
    }
    // The container keeps its local definition as the older entry and gets a cloud one as the
    // newest, so its data has to move from the device to the cloud.
    auto& history = node.dataContainers[0].dataContainerDefinitionHistory;
    history.push_back(history[0]);
    history[1].providerTypeName = "Halvene.Data.PlayerDataPlayFabDataProvider";
    node.dataContainers[0].key = "Cloud";
    node.defaultDataContainerKey = "Cloud";
    {
        auto& data = StartAndLogIn();
        EXPECT_EQ(data.GetProperty<int>("level")->Value(), 1);
        EXPECT_TRUE(Wait(data.Clear("Cloud")));
    }
    // A copy left on the device would be moved again here and bring back the 1.
    EXPECT_EQ(StartAndLogIn().GetProperty<int>("level")->Value(), 0);
}

TEST_F(CloudSavesTest, AreSplitIntoRecordsAndUnusedOnesAreDeleted)
{
    Use("PlayerDataPlayFabDataProvider");
    auto& data = StartAndLogIn();
    auto text = data.GetProperty<std::string>("text", "", "Cloud");
    // About 533,000 characters when encoded: one full record of 275,000 and a rest that goes into
    // CombinedData_0.
    text->SetValue(std::string(400'000, 'x'));  // a third more in Base64
    EXPECT_TRUE(Wait(data.Save("Cloud")));
    EXPECT_THAT(RecordNames(), ElementsAre("CombinedData", "CombinedData_0"));
    EXPECT_EQ(Account().userData["CombinedData"].size(), 275'000u);
    text->SetValue(std::string(900'000, 'x'));
    // Emptied so that the one complaint counted below belongs to the save that is too large.
    complaints.clear();
    EXPECT_FALSE(Wait(data.Save("Cloud")));  // too large: the old records stay
    EXPECT_EQ(complaints.size(), 1u);
    EXPECT_THAT(RecordNames(), ElementsAre("CombinedData", "CombinedData_0"));
    text->SetValue("small");
    EXPECT_TRUE(Wait(data.Save("Cloud")));
    // The text fits into one record again, and the second has to go, or a later read could join
    // old data to new.
    EXPECT_THAT(RecordNames(), ElementsAre("CombinedData"));
    EXPECT_EQ(StartAndLogIn().GetProperty<std::string>("text", "", "Cloud")->Value(), "small");
}

TEST_F(CloudSavesTest, DamagedRecordsAreLeftAlone)
{
    Use("PlayerDataPlayFabCompressedDataProvider");
    StartAndLogIn();
    for (auto* text : {"", "{\"ENC\":\"True\",\"DATA\":\"AAAA\"}", "{\"chunk_Cloud_0\":\"AA", "nothing"}) {
        Account().userData = {{"CombinedData", text}};
        // Writes the damaged account to the disk, where the next start finds it.
        Service().Save();
        auto& data = StartAndLogIn();
        EXPECT_FALSE(data.IsContainerInitialized("Cloud")) << text;
        // A container that could not be read must refuse to save, as its defaults would replace
        // records that might still be rescued.
        EXPECT_FALSE(Wait(data.Save("Cloud")));
        EXPECT_EQ(Account().userData["CombinedData"], text);
    }
}

TEST_F(CloudSavesTest, UnreadableEntriesAreSetAsideAndKept)
{
    Use("PlayerDataPlayFabDataProvider");
    StartAndLogIn();
    Account().userData = {{"CombinedData", R"({"chunk_Cloud_0":"damaged"})"}};
    Service().Save();
    for (int level = 1; level < 3; ++level) {
        complaints.clear();
        auto& data = StartAndLogIn();
        // The first start complains and renames the entry. The second finds it under its new name
        // and stays quiet, and the entry survives both saves.
        EXPECT_EQ(complaints.size(), level == 1 ? 1u : 0u);
        data.GetProperty<int>("level", 0, "Cloud")->SetValue(level);
        EXPECT_TRUE(Wait(data.Save("Cloud")));
        EXPECT_THAT(Account().userData["CombinedData"], testing::HasSubstr(R"("unreadable_chunk_Cloud_0":"damaged")"));
    }
}

TEST_F(CloudSavesTest, MoveFromFilesToRecords)
{
    Use("PlayFabDataProvider");
    {
        auto& data = StartAndLogIn();
        data.GetProperty<int>("level", 0, "Cloud")->SetValue(6);
        // An upload left pending is no reason to fail: the provider has to get past this one
        // error, and the save succeeds.
        Service().FailNext("InitiateFileUpload", {PlayFabError::FileOperationPending, "pending"});
        EXPECT_TRUE(Wait(data.Save("Cloud")));
    }
    node.dataContainers.back().dataContainerDefinitionHistory.back().providerTypeName =
        "Halvene.Data.ConversionFromFilePlayFabDataProvider";
    {
        auto& data = StartAndLogIn();
        EXPECT_EQ(data.GetProperty<int>("level", 0, "Cloud")->Value(), 6);
        EXPECT_TRUE(Wait(data.Save("Cloud")));
        EXPECT_THAT(RecordNames(), ElementsAre("CombinedData"));
        // With the files gone, the 6 read after the next start can come from the records alone.
        Account().files.clear();
        Service().Save();
    }
    EXPECT_EQ(StartAndLogIn().GetProperty<int>("level", 0, "Cloud")->Value(), 6);
}

}  // namespace CloudSavesTests

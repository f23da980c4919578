/*
 * Saves and reloads models through StorageFacade on top of the data module and checks what each
 * model is told about its data. The first test starts storage twice, so the second start has to
 * find what the first one saved, and then loads an older version and a wrong type. The second test
 * clears the progress and checks that a local setting remains. Storage is initialised before any
 * direct load or save; only the asynchronous load may be asked for earlier.
 */
#include "engine/scenes/scenes.h"
#include "tests/support/data.h"
#include "toolkit/storage/storage_installer.h"

using namespace Tarnwick;

namespace StorageTests {

struct Slot {
    int item = 0;
    FIELDS(Slot, item)
};
// Setup and Migrate write words to the log so that a test can tell which were called and in what
// order. A null pointer means that nothing was stored; the current slots are then kept.
struct TeamModel : SaveDataBase, ISaveConsumer<TeamModel> {
    std::vector<Slot> slots;
    std::string log;  // not saved

    void Setup(TeamModel* loaded, TeamModel&) override
    {
        log += loaded ? "setup " : "default ";
        if (loaded) slots = std::move(loaded->slots);
    }
    void Migrate(TeamModel* loaded) override { log += loaded ? "migrate " : "new "; }
    FIELDS_OF(SaveDataBase, TeamModel, slots)
};
struct OtherModel : SaveDataBase {
    FIELDS_OF(SaveDataBase, OtherModel)
};

struct StorageTest : DataTest {
    StorageFacade& StartStorage()
    {
        Start();
        // The counter gives each start a scene name of its own. Bindings go in before the
        // container starts, and the facade is resolved after that.
        auto& scene = world.scenes.Create("Storage" + std::to_string(++starts));
        scene.Add("storage").Add<StorageInstaller>().InstallBindings(scene.GetContainer());
        scene.GetContainer().Start();
        return scene.GetContainer().Resolve<StorageFacade>();
    }
    int starts = 0;
};

TEST_F(StorageTest, ModelsComeBackWithTheirVersion)
{
    TeamModel model;
    {
        auto& storage = StartStorage();
        auto waiting = storage.LoadDataToConsumerAsync("Team", model, model, {});
        // Nothing may reach the model before storage is initialised; the waiting load goes on only
        // afterwards.
        EXPECT_EQ(model.log, "");
        Wait(storage.Initialize({}));
        Wait(waiting);
        storage.LoadDataToConsumer("Team", model, model);
        EXPECT_EQ(model.log, "default new default ");
        model.slots = {{3}, {4}};
        storage.SaveData("Team", model);
        // The slots are emptied before the property is written, yet item 4 is read back later, so
        // SaveData has to capture the model at the moment of the call.
        model.slots = {};
        EXPECT_TRUE(Wait(Halvene::Core::Data()->SaveProperty("Team")));
    }
    auto& storage = StartStorage();
    Wait(storage.Initialize({}));
    model.log = "";
    storage.LoadDataToConsumer("Team", model, model);
    EXPECT_EQ(model.log, "setup ");
    EXPECT_EQ(model.slots.at(1).item, 4);

    TeamModel old;
    old.SaveVersion = 11;
    Halvene::Core::Data()->GetProperty<Halvene::Data::StoredValue>("Old")->SetValue(
        Halvene::Data::StoredValue::Of(old, Halvene::Data::SerializationFormat::Binary));
    storage.LoadDataToConsumer("Old", model, model);
    // The log was not cleared, so the first word belongs to the load of "Team". The load of
    // version 11 adds the other two: data is migrated before it is set up.
    EXPECT_EQ(model.log, "setup migrate setup ");
    EXPECT_TRUE(complaints.empty()) << complaints[0];

    EXPECT_EQ(storage.GetData<OtherModel>("Team"), nullptr);  // unreadable, so it is kept elsewhere
    EXPECT_EQ(complaints.size(), 1u);
    // Reading the kept data under its proper type shows that the failed attempt did not destroy
    // it.
    EXPECT_NE(storage.GetData<TeamModel>("Team.unreadable"), nullptr);
}

TEST_F(StorageTest, ClearingTheProgressKeepsTheSettings)
{
    framework.emplace(services);  // with the game's own configuration
    ASSERT_TRUE(Wait(Halvene::Core::Initialize()));
    auto& data = *Halvene::Core::Data();
    StorageFacade storage;
    Wait(storage.Initialize({}));
    TeamModel model;
    storage.SaveData("Team", model);
    // The setting lives in the local container, which is what keeps it apart from the progress.
    // Both are saved first, so clearing has stored data to deal with.
    data.GetProperty<int>("volume", 1, data.DefaultLocalContainerKey())->SetValue(5);
    EXPECT_TRUE(Wait(data.SaveAll()));
    storage.ClearAllData();
    EXPECT_FALSE(storage.DataExists("Team"));
    EXPECT_EQ(data.GetProperty<int>("volume", 1, data.DefaultLocalContainerKey())->Value(), 5);
    EXPECT_TRUE(complaints.empty()) << complaints[0];
}

}  // namespace StorageTests

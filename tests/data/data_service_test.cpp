/*
 * Saves properties through the data service, starts it again on the same preferences and checks
 * what comes back, across formats, containers and profiles and after failures. A test fills node
 * before Start(), since a start works with that configuration; a block in braces stands for one
 * run of the program. Save, delete and move requests answer with tasks, whose result Wait()
 * yields. Some tests write to world.preferences between two runs, to damage stored data or to
 * imitate an interrupted move. FullDisk makes writing fail as long as it lives.
 */
#include "data/properties/property_converter.h"
#include "data/stores/preferences_data_provider.h"
#include "engine/description/classes.h"
#include "engine/files/files.h"
#include "engine/files/preferences.h"
#include "engine/window/application.h"
#include "tests/support/data.h"
#include "tests/support/full_disk.h"

#include <fmt/format.h>

using namespace Halvene;
using namespace Halvene::Data;
using testing::ElementsAre;
using testing::HasSubstr;

namespace DataServiceTests {

struct DataServiceTest : DataTest {
    // The key is also the identifier under which the data is stored, so containers with different
    // keys keep apart in the same preferences, as in chunk_Text_0. The history has a single entry,
    // so data is read and written in the same form.
    static Configuration::DataContainerConfiguration Container(std::string key, std::string formatter = "DictionaryContainerFormatter",
                                                               SerializationFormat format = SerializationFormat::Json)
    {
        Configuration::DataContainerConfiguration container;
        container.key = container.uniqueDataIdentifier = std::move(key);
        container.dataContainerDefinitionHistory = {{"Halvene.Data.PreferencesDataProvider", "Halvene.Data." + formatter, format}};
        return container;
    }
};

TEST_F(DataServiceTest, SavedValuesAreRestoredInEveryFormat)
{
    struct Case {
        const char* formatter;
        SerializationFormat format;
    };
    for (auto& [formatter, format] : {Case{"StringContainerToDictionaryProviderFormatter", SerializationFormat::Binary},
                                      Case{"StringContainerToDictionaryProviderFormatter", SerializationFormat::Json},
                                      Case{"DictionaryContainerFormatter", SerializationFormat::Binary},
                                      Case{"DictionaryContainerFormatter", SerializationFormat::Json}}) {
        SCOPED_TRACE(fmt::format("{} {}", formatter, static_cast<int>(format)));
        // Each combination has a key of its own, because the preferences outlive a turn of the
        // loop and one format would otherwise meet the data of another.
        auto key = fmt::format("{}{}", formatter, static_cast<int>(format));
        node.dataContainers = {Container(key, formatter, format)};
        node.defaultDataContainerKey = key;
        std::string large(300'000, 'x');
        {
            auto& data = Start();
            data.GetProperty<int>("level")->SetValue(7);
            data.GetProperty<std::string>("large")->SetValue(large);
            data.GetProperty<std::vector<float>>("list")->SetValue({1, 2.5f});
            EXPECT_TRUE(Wait(data.Save(key)));
            data.GetProperty<int>("level")->SetValue(8);
            EXPECT_TRUE(Wait(data.SaveProperty("level")));
            // Not saved, so the next run must see 8: Save() stored the 7, SaveProperty() the 8.
            data.GetProperty<int>("level")->SetValue(9);
        }
        {
            auto& data = Start();
            EXPECT_EQ(data.GetProperty<int>("level", 1)->Value(), 8);
            EXPECT_EQ(data.GetProperty<std::string>("large")->Value(), large);
            // Far shorter than the 300,000 characters stored before. The next run must read just
            // this, without remains of the old text.
            data.GetProperty<std::string>("large")->SetValue("small");
            EXPECT_TRUE(Wait(data.Save(key)));
        }
        {
            auto& data = Start();  // what was not requested in the last run is still there
            EXPECT_EQ(data.GetProperty<std::string>("large")->Value(), "small");
            EXPECT_THAT(data.GetProperty<std::vector<float>>("list")->Value(), ElementsAre(1, 2.5f));
            EXPECT_TRUE(Wait(data.DeleteProperty("large")));
            // One unknown key makes the request fail as a whole: level is still 8 in the next run.
            EXPECT_FALSE(Wait(data.DeleteProperties({"level", "none"})));
        }
        {
            auto& data = Start();
            EXPECT_FALSE(data.ContainsPropertyKey("large"));
            EXPECT_EQ(data.GetProperty<int>("level")->Value(), 8);
            EXPECT_TRUE(Wait(data.Clear(key)));
            // A cleared container can be used on: this property is saved, while level stays gone.
            data.GetProperty<int>("new")->SetValue(1);
            EXPECT_TRUE(Wait(data.SaveProperty("new")));
        }
        auto& data = Start();
        EXPECT_FALSE(data.ContainsPropertyKey("level"));
        EXPECT_EQ(data.GetProperty<int>("new")->Value(), 1);
    }
}

TEST_F(DataServiceTest, EverythingIsSavedBeforeAPauseReturnsAlsoDuringASave)
{
    {
        auto& data = Start();
        auto level = data.GetProperty<int>("level");
        level->SetValue(1);
        // Not awaited, so that the changes below can meet a save that is still running. The pause
        // must complete the waiting request and also store the newest value, 3, for which no save
        // was requested, before Raise() returns.
        auto running = data.Save("Local");
        level->SetValue(2);
        auto waiting = data.SaveProperty("level");
        level->SetValue(3);
        world.application.pauseChanged.Raise(true);
        EXPECT_TRUE(waiting.IsCompleted());
        EXPECT_THAT(Engine::ReadFile(world.directories.persistent / "preferences").value_or(""), HasSubstr("chunk_0_0"));
        EXPECT_TRUE(Wait(running));
    }
    EXPECT_EQ(Start().GetProperty<int>("level")->Value(), 3);
}

TEST_F(DataServiceTest, AFullDiskIsReportedAndLeavesTheOldState)
{
    for (bool immediately : {false, true}) {
        {
            auto& data = Start();
            auto text = data.GetProperty<std::string>("text");
            text->SetValue("old");
            EXPECT_TRUE(Wait(data.Save("Local", immediately)));
            text->SetValue(std::string(5000, 'x'));
            // Writing fails from here to the end of the block. The limit has to be gone before the
            // next start, which must find the old text.
            FullDisk disk(1000);
            EXPECT_FALSE(Wait(data.Save("Local", immediately)));
            EXPECT_FALSE(Wait(data.SaveProperty("text", immediately)));  // nothing new, but still not saved
        }
        EXPECT_EQ(Start().GetProperty<std::string>("text")->Value(), "old");
    }
}

TEST_F(DataServiceTest, ADeletionThatFailsDoesNotHappenLater)
{
    for (auto* formatter : {"StringContainerToDictionaryProviderFormatter", "DictionaryContainerFormatter"}) {
        SCOPED_TRACE(formatter);
        node.dataContainers = {Container(formatter, formatter)};
        node.defaultDataContainerKey = formatter;
        auto keys = {std::string(formatter) + "first", std::string(formatter) + "second"};
        {
            auto& data = Start();
            for (auto& key : keys) data.GetProperty<int>(key)->SetValue(1);
            EXPECT_TRUE(Wait(data.SaveAll()));
            {
                // Both requests fail here, and neither may stay queued: the save of other, which
                // has room again, would otherwise carry the deletions along.
                FullDisk disk(10);
                EXPECT_FALSE(Wait(data.DeleteProperty(*keys.begin())));
                EXPECT_FALSE(Wait(data.Clear(formatter)));
            }
            data.GetProperty<int>("other")->SetValue(1);
            EXPECT_TRUE(Wait(data.SaveProperty("other")));
        }
        for (auto& key : keys) EXPECT_EQ(Start().GetProperty<int>(key)->Value(), 1) << key;
    }
}

TEST_F(DataServiceTest, UnreadableDataIsSetAsideAndSavingWorks)
{
    node.dataContainers = {Container("Text", "StringContainerToDictionaryProviderFormatter", SerializationFormat::Binary),
                           Container("Entries")};
    for (auto* key : {"Text", "Entries"}) {
        SCOPED_TRACE(key);
        {
            auto& data = Start();
            data.GetProperty<int>(std::string(key) + "Level", 0, key)->SetValue(7);
            EXPECT_TRUE(Wait(data.Save(key, true)));
            // The two formatters store differently: one packs the container into chunks, the other
            // keeps an entry for each property under its own key. So the damage goes either to
            // chunk_Text_0 or to EntriesLevel.
            world.preferences.Set(key == std::string("Text") ? "chunk_Text_0" : "EntriesLevel", "damaged");
            world.preferences.Flush();
            complaints.clear();
        }
        {
            auto& data = Start();
            // The damage is reported once, and the default 1 takes the place of the lost 7.
            EXPECT_EQ(complaints.size(), 1u);
            auto level = data.GetProperty<int>(std::string(key) + "Level", 1, key);
            EXPECT_EQ(level->Value(), 1);
            level->SetValue(2);
            EXPECT_TRUE(Wait(data.Save(key)));
        }
        complaints.clear();
        EXPECT_EQ(Start().GetProperty<int>(std::string(key) + "Level", 1, key)->Value(), 2);
        EXPECT_TRUE(complaints.empty());
    }
    EXPECT_EQ(world.preferences.Get("unreadable_chunk_Text_0"), "damaged");
    EXPECT_EQ(world.preferences.Get("unreadable_EntriesLevel"), "damaged");
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(world.directories.persistent / "DataContainerDump"), {}), 2);
}

TEST_F(DataServiceTest, UnreadableDataIsKeptAlsoWithoutItsFile)
{
    Start();
    // The meta entry names the chunk to load. Both are written by hand, since this test has not
    // saved anything yet.
    world.preferences.Set("dict_formatter_meta_0", "chunk_0_0");
    world.preferences.Set("chunk_0_0", "damaged");
    world.preferences.Flush();
    // A plain file takes the folder's name, so no dump can be written there and the copy in the
    // preferences has to be enough.
    Engine::WriteFile(world.directories.persistent / "DataContainerDump", "no folder");
    auto& data = Start();
    EXPECT_FALSE(data.IsDataFormatCorrect("Local"));
    data.GetProperty<int>("level")->SetValue(1);
    EXPECT_TRUE(Wait(data.Save("Local")));
    EXPECT_EQ(world.preferences.Get("unreadable_chunk_0_0"), "damaged");

    world.preferences.Set("chunk_0_0", "damaged again");
    world.preferences.Flush();
    Start();
    EXPECT_EQ(world.preferences.Get("unreadable_chunk_0_0"), "damaged");
    // The second damage gets a number, so that it does not overwrite the first copy.
    EXPECT_EQ(world.preferences.Get("unreadable_chunk_0_0_2"), "damaged again");
}

TEST_F(DataServiceTest, AValueOfAnotherClassIsPassedOverAndKept)
{
    {
        auto& data = Start();
        data.GetProperty<std::string>("level")->SetValue("seven");
        data.GetProperty<int>("coins")->SetValue(5);
        EXPECT_TRUE(Wait(data.Save("Local")));
        // In this run the property exists with another type, so asking for it as int gives null.
        // In the next run only the stored text is there: the int starts at its default 1, and the
        // text is kept under level.unreadable.
        EXPECT_EQ(data.GetProperty<int>("level"), nullptr);
    }
    {
        auto& data = Start();
        complaints.clear();
        EXPECT_EQ(data.GetProperty<int>("level", 1)->Value(), 1);
        EXPECT_EQ(data.GetProperty<int>("coins")->Value(), 5);
        EXPECT_EQ(complaints.size(), 1u);
        EXPECT_TRUE(Wait(data.SaveProperty("level")));
    }
    auto& data = Start();
    EXPECT_EQ(data.GetProperty<int>("level")->Value(), 1);
    EXPECT_EQ(data.GetProperty<std::string>("level.unreadable")->Value(), "seven");
}

TEST_F(DataServiceTest, ContainersExchangePropertiesWhenTheConfigurationSaysSo)
{
    node.dataContainers = {Container("A", "StringContainerToDictionaryProviderFormatter"), Container("B")};
    node.dataContainers[0].propertiesDefinitions = {{"x"}};
    node.dataContainers[1].propertiesDefinitions = {{"y"}};
    {
        auto& data = Start();
        data.GetProperty<int>("x", 0, "A")->SetValue(1);
        data.GetProperty<int>("y", 0, "B")->SetValue(2);
        EXPECT_TRUE(Wait(data.SaveAll()));
    }
    // From now on x belongs in B and y in A, while the stored values are still the other way
    // round.
    std::swap(node.dataContainers[0].propertiesDefinitions, node.dataContainers[1].propertiesDefinitions);
    for (int run = 0; run < 3; ++run) {
        auto& data = Start();
        auto x = data.GetProperty<int>("x", 0, "B"), y = data.GetProperty<int>("y", 0, "A");
        // Run 0 finds 1 and 2 in the old containers, run 1 finds 2 and 3 in the new ones. y
        // reaches 3 although only x was named in the first save.
        EXPECT_EQ(x->Value(), 1 + run);
        EXPECT_EQ(y->Value(), 2 + run);
        x->SetValue(2 + run);
        y->SetValue(3 + run);
        EXPECT_TRUE(Wait(run ? data.SaveAll() : data.SaveProperty("x")));  // the first save moves both
        EXPECT_TRUE(data.Registry().MovedProperties.empty());
    }
    // B keeps each property under its own key, so x can be seen here. y now lies inside a chunk of
    // A, and its old entry must be gone.
    EXPECT_TRUE(world.preferences.Get("x"));
    EXPECT_FALSE(world.preferences.Get("y"));
}

TEST_F(DataServiceTest, APropertyMovesBetweenContainersThatKeepItUnderTheSameName)
{
    // Both containers write x to the same preferences entry, so the old owner must not delete it
    // after the new one has written it.
    node.dataContainers = {Container("A"), Container("B")};
    node.dataContainers[0].propertiesDefinitions = {{"x"}};
    for (int run = 0; run < 4; ++run) {
        auto& data = Start();
        auto x = data.GetProperty<int>("x", 0, run % 2 ? "B" : "A");
        EXPECT_EQ(x->Value(), run);
        x->SetValue(run + 1);
        // Run 1 moves x with SaveAll(), runs 2 and 3 with SaveProperty(), so both ways of saving
        // are tried on a move.
        EXPECT_TRUE(Wait(run < 2 ? data.SaveAll() : data.SaveProperty("x")));
        std::swap(node.dataContainers[0].propertiesDefinitions, node.dataContainers[1].propertiesDefinitions);
    }
}

TEST_F(DataServiceTest, APropertyIsNeverLostWhileItMoves)
{
    node.dataContainers = {Container("A"), Container("B", "DictionaryContainerFormatter", SerializationFormat::Binary), Container("C")};
    node.dataContainers[2].enableSaveBatching = true;
    // The long batching time holds back the save of C, so a move to C is still open when its run
    // ends.
    node.dataContainers[2].saveBatchingDuration = 60;
    {
        auto& data = Start();
        data.GetProperty<int>("x", 0, "A")->SetValue(1);
        EXPECT_TRUE(Wait(data.SaveAll(true)));
        EXPECT_TRUE(Wait(data.MoveProperties("A", "B")));
    }
    world.preferences.Set("dict_formatter_meta_A", "x");  // the program ended while both had it
    world.preferences.Flush();
    for (int run = 0; run < 2; ++run) {
        auto& data = Start();
        // B counts as the owner. Saving A, whose list names x again, must not take the value away
        // from B.
        EXPECT_EQ(data.GetProperty<int>("x", 0, "B")->Value(), 1);
        EXPECT_TRUE(Wait(data.Save("A")));
    }
    {
        auto& data = Start();
        auto moved = data.MoveProperties("B", "A");
        data.MoveProperties("A", "C").Forget();  // which is no longer saved
        EXPECT_TRUE(Wait(moved));
    }
    {
        auto& data = Start();
        EXPECT_EQ(data.GetProperty<int>("x", 0, "A")->Value(), 1);
        // Three requests overlap: x leaves A for C, A is saved, and x is sent on from C to B
        // before the first move was awaited. The value must arrive in B whatever is finished
        // first.
        data.MoveProperties("A", "C").Forget();
        auto saved = data.Save("A");
        auto moved = data.MoveProperties("C", "B");  // while it leaves A
        EXPECT_TRUE(Wait(saved) && Wait(moved));
    }
    EXPECT_EQ(Start().GetProperty<int>("x", 0, "B")->Value(), 1);
}

TEST_F(DataServiceTest, APropertyDeletedWhileItMovesDoesNotComeBack)
{
    node.dataContainers = {Container("A"), Container("B", "StringContainerToDictionaryProviderFormatter")};
    // Four cases: the move is either only noted for the next save or already begun, and x is
    // deleted by its key or together with its whole new container.
    for (bool hasBegun : {false, true})
        for (bool clears : {false, true}) {
            {
                auto& data = Start();
                data.GetProperty<int>("x", 0, "A")->SetValue(1);
                EXPECT_TRUE(Wait(data.Save("A")));
            }
            {
                auto& data = Start();
                if (hasBegun) data.MoveProperties("A", "B").Forget();
                else data.GetProperty<int>("x", 0, "B");  // moves with the next save
                // The answer is taken without Wait(), so the test does not let the move finish
                // first.
                EXPECT_TRUE((clears ? data.Clear("B") : data.DeleteProperty("x")).await_resume());
            }
            EXPECT_FALSE(Start().ContainsPropertyKey("x")) << hasBegun << clears;
        }
}

TEST_F(DataServiceTest, EachProfileHasItsOwnValues)
{
    node.profiles = {{"first", ""}, {"second", "2"}};
    auto& data = Start();
    auto level = data.GetProperty<int>("level", 1);
    auto volume = data.GetProperty<int>("volume", 1, "Internal");  // the same for all
    // Switching restarts the core, which the loop waits for. The service object stays the same, so
    // data, level and volume remain usable and just take on other values.
    auto restart = [&](const char* profile) {
        data.SwitchProfile(profile);
        while (Core::IsDeinitializing() || !Core::IsInitialized()) Step();
        ASSERT_EQ(&data, Core::Data());
        EXPECT_EQ(data.CurrentProfile()->key, profile);
    };
    level->SetValue(5);
    volume->SetValue(5);
    EXPECT_TRUE(Wait(data.Save("Local")));
    restart("second");
    // The second profile has no data yet, so level falls back to its default 1, while the shared
    // volume keeps its 5.
    EXPECT_EQ(level->Value(), 1);
    EXPECT_EQ(volume->Value(), 5);
    EXPECT_TRUE(Wait(data.GetProfileState("second")).isEmpty);
    level->SetValue(8);
    EXPECT_TRUE(Wait(data.SaveProperty("level")));
    // Entries of this profile begin with 2#, which keeps them apart from those of the first one.
    EXPECT_TRUE(world.preferences.Get("2#chunk_0_0"));
    restart("first");
    EXPECT_EQ(level->Value(), 5);
    EXPECT_TRUE(Wait(data.ClearProfileData("second")));
    EXPECT_TRUE(Wait(data.GetProfileState("second")).isEmpty);
    EXPECT_FALSE(Wait(data.GetProfileState("first")).isEmpty);

    EXPECT_EQ(Start().GetProperty<int>("level")->Value(), 5);
}

TEST_F(DataServiceTest, ClearingAProfileKeepsSharedData)
{
    node.profiles = {{"first", ""}, {"second", "2"}};
    auto& data = Start();
    data.GetProperty<int>("level")->SetValue(5);
    EXPECT_TRUE(Wait(data.SaveAll()));
    data.SwitchProfile("second");
    while (Core::IsDeinitializing() || !Core::IsInitialized()) Step();
    {
        FullDisk disk(10);
        EXPECT_FALSE(Wait(data.ClearProfileData("first")));
    }
    // This save has room again and belongs to the other profile. It must not make up for the
    // clearing that failed.
    EXPECT_TRUE(Wait(data.SaveAll()));
    EXPECT_FALSE(Wait(data.GetProfileState("first")).isEmpty) << "clearing has failed, so the data must still be there";
    EXPECT_TRUE(Wait(data.ClearProfileData("first")));
    EXPECT_TRUE(Wait(data.GetProfileState("first")).isEmpty);
    // The choice of profile does not belong to the first profile's data, so it survives the
    // clearing and the new start.
    EXPECT_EQ(Start().CurrentProfile()->key, "second");
}

TEST_F(DataServiceTest, DataCannotBeDeletedWhileItIsLoaded)
{
    auto& data = Start();
    auto level = data.GetProperty<int>("level");
    level->SetValue(1);
    EXPECT_TRUE(Wait(data.Save("Local")));
    level->SetValue(2);
    // Both start as true, so the test also fails if the handler is not called.
    bool isCleared = true, isRemoved = true;
    level->ValueChanged().Subscribe([&](int) {
        isCleared = data.Clear("Local").await_resume();
        isRemoved = data.RemoveProperty("level");
    });
    // Makes the container load again: level goes from 2 back to the saved 1, and the handler runs
    // in the middle of that. Both deletions must be refused there.
    data.FindContainer("Local")->Container()->Provider().DataUpdated.Raise();
    EXPECT_EQ(level->Value(), 1);
    EXPECT_FALSE(isCleared || isRemoved);
    EXPECT_TRUE(data.ContainsPropertyKey("level"));
}

TEST_F(DataServiceTest, RequestsWithinTheBatchingTimeBecomeOneSave)
{
    for (auto* batcher : {"TaskSaveRequestBatcher", "Halvene.Data.RoutineSaveRequestBatcher"}) {
        node.saveRequestBatcherTypeName = batcher;
        node.dataContainers[0].enableSaveBatching = true;
        auto& data = Start();
        int saves = 0;
        data.Events().WillSaveContainer.Subscribe([&](const std::string&) { ++saves; });
        std::vector<Engine::Task<bool>> answers;
        for (auto* key : {"a", "b"}) {
            data.GetProperty<int>(key)->SetValue(1);
            answers.push_back(data.SaveProperty(key));
        }
        // Three requests, two for properties and one for the container, wait for the same save and
        // each get its result.
        answers.push_back(data.Save("Local"));
        EXPECT_EQ(saves, 0);
        for (auto& answer : answers) EXPECT_TRUE(Wait(answer));
        EXPECT_EQ(saves, 1);
    }
}

struct Shape {
    virtual ~Shape() = default;
    FIELDS(Shape)
};
// Is not added to the known classes, unlike the converters below, so a property that holds one
// cannot be written.
struct UnregisteredShape final : Shape {};

TEST_F(DataServiceTest, AValueThatCannotBeWrittenKeepsTheStoredData)
{
    {
        auto& data = Start();
        data.GetProperty<int>("level")->SetValue(1);
        EXPECT_TRUE(Wait(data.Save("Local")));
        data.GetProperty<std::shared_ptr<Shape>>("shape")->SetValue(std::make_shared<UnregisteredShape>());
        data.GetProperty<int>("level")->SetValue(2);
        // The save fails as a whole. level could be written by itself, but its 2 must not be
        // stored without the shape, so the next run finds 1.
        EXPECT_FALSE(Wait(data.Save("Local")));
        EXPECT_FALSE(Wait(data.SaveProperty("shape")));
    }
    EXPECT_EQ(Start().GetProperty<int>("level")->Value(), 1);
}

struct Failing final : ISmartPropertyConverter {
    StoredValue ConvertSmartProperty(const StoredValue&) override { throw std::runtime_error("no such format"); }
};

TEST_F(DataServiceTest, AConverterThatFailsLeavesItsPropertyAsItIs)
{
    Engine::Classes::Known().Add<Failing>().As<ISmartPropertyConverter>();
    for (int run = 0; run < 2; ++run) {
        auto& data = Start();
        EXPECT_EQ(data.GetProperty<int>("first")->Value(), run);
        EXPECT_EQ(data.GetProperty<int>("second")->Value(), run);
        for (auto* key : {"first", "second"}) data.GetProperty<int>(key)->SetValue(run + 1);
        EXPECT_TRUE(Wait(data.Save("Local")));
        // Takes effect with the next start. Run 0 has no converter and saves 1. In run 1 the
        // converter of first throws, yet the stored 1 must still be there, and the failure is
        // reported just once.
        node.dataContainers[0].propertiesDefinitions = {{"first", {Engine::FullName<Failing>()}}};
    }
    EXPECT_THAT(complaints, ElementsAre(testing::AllOf(HasSubstr("first"), HasSubstr("Local"), HasSubstr("no such format"))));
}

struct AddTen final : ISmartPropertyConverter {
    StoredValue ConvertSmartProperty(const StoredValue& value) override { return StoredValue::Of(*value.Read<int>() + 10, value.format); }
};

TEST_F(DataServiceTest, OldDataMovesToTheNewStoreAndFormat)
{
    Engine::Classes::Known().Add<AddTen>().As<ISmartPropertyConverter>();
    {
        auto& data = Start();
        data.GetProperty<int>("level")->SetValue(1);
        EXPECT_TRUE(Wait(data.Save("Local")));
    }
    auto& local = node.dataContainers[0];
    // Added behind the entry with which the data was saved, so the next start still knows the old
    // form besides the new one.
    local.dataContainerDefinitionHistory.push_back(
        {"Halvene.Data.PreferencesDataProvider", "Halvene.Data.DictionaryContainerFormatter", SerializationFormat::Json, false});
    local.uniqueDataIdentifier = "0";
    local.propertiesDefinitions = {{"level", {Engine::FullName<AddTen>(), Engine::FullName<AddTen>()}}};
    // The converter is listed twice and runs twice: 1 + 10 + 10 = 21. The second run must not
    // reach 41, so a value saved in the new form is not converted again.
    for (int run = 0; run < 2; ++run) {
        auto& data = Start();
        EXPECT_EQ(data.GetProperty<int>("level")->Value(), 21);
        EXPECT_TRUE(Wait(data.Save("Local")));
    }
}

TEST_F(DataServiceTest, ConflictsFoundTogetherAreOfferedAsOne)
{
    node.dataContainers = {Container("A"), Container("B")};
    auto& data = Start();
    std::string log;
    auto record = [&](const char* text) { return Engine::Action<void()>([&log, text] { log += text; }); };
    auto other = std::make_shared<PreferencesDataProvider>();
    other->Formatter = std::make_shared<DictionaryContainerFormatter>();
    data.Events().DataConflictFound.Subscribe([&](DataConflict& conflict) {
        log += fmt::format("{} conflicts ", conflict.DataContainersConflicts.size());
        EXPECT_NE(conflict.Find("A")->GetAlternativeReadOnlyDataContainer("DefaultProfile"), nullptr);
        // Only B is still undecided here, so this logs a single alternative. The next call finds
        // everything decided and logs nothing.
        conflict.UseAlternativeData();
        conflict.UseCurrentData();
        EXPECT_TRUE(conflict.IsResolved());
    });
    data.Events().DataConflictLegacy.Subscribe(
        [&](const std::string& key, IReadonlyDataContainer& current, IReadonlyDataContainer& alternative, auto useCurrent, auto) {
            EXPECT_TRUE(current.IsInitialized() && alternative.IsInitialized());
            log += key + " ";
            // A is settled here, before the joint event, and B is left open.
            if (key == "A") useCurrent();
        });
    data.Events().DataConflictResolutionFinished.Subscribe([&](const DataConflictResolutionStatus& status) {
        log += fmt::format("finished {} {}", status.IsSuccessful(), status.IsCoreRestartRequired);
    });
    auto& a = data.FindContainer("A")->Container()->Provider();
    auto& b = data.FindContainer("B")->Container()->Provider();
    // Both announce their check before either reports a conflict. The service can then wait until
    // both are checked and offer the two conflicts in one event.
    for (auto* provider : {&a, &b}) provider->WillCheckDataConflict.Raise();
    for (auto* provider : {&a, &b}) {
        provider->DataUpdateConflict.Raise({{"", {other, other}}}, {record("current "), record("alternative "), record("failed ")});
        provider->DataConflictChecked.Raise();
    }
    EXPECT_TRUE(data.IsResolvingConflict());
    // The end is reported once, after both providers: B has failed, so the whole is not
    // successful, and a restart is required.
    a.DataConflictResolutionFinished.Raise(true, "");
    b.DataConflictResolutionFinished.Raise(false, "broken");
    EXPECT_EQ(log, "A current B 2 conflicts alternative finished false true");
}

}  // namespace DataServiceTests

/*
 * Checks how the configuration is put together: a packaged config.json with its tables and further
 * files is read once and cached, and patches from several sources are laid over it. A patch that
 * is kept is stored along with a counter-patch of what it replaced, so that the next one from the
 * same source can undo it first. Restart drops the cache, and the next LoadConfig reads the
 * package and the stored patches as a new start would. Typed nodes such as Shop are changed in
 * place, so a pointer taken before a patch shows the new values.
 */
#include "engine/files/files.h"
#include "engine/files/preferences.h"
#include "framework/configuration/config_tools.h"
#include "framework/core/core.h"
#include "framework/json/json_parser.h"
#include "framework/primitives/exceptions.h"
#include "tests/support/world.h"

#include <fmt/format.h>
#include <sys/stat.h>

using namespace Halvene;
using Config::ConfigNode;
using Config::ConfigTools;
using Config::PatchSource;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::StartsWith;

namespace {

enum class Day { Monday, Tuesday };
ENUMERATORS(Day, Monday, Tuesday)

struct Shop : ConfigNode {
    std::string_view Key() const override { return "shop"; }
    Day day = Day::Monday;
    // The defaults differ from the packaged values, so a test can tell a field that went back to
    // its default from one that went back to the package.
    int x = 100;
    int y = 100;
    int added = 100;
    std::vector<int> prices;
    FIELDS(Shop, day, x, y, added, prices)
};

struct ConfigPatchesTest : WorldTest {
    ConfigPatchesTest()
    {
        // Has to come before Package, which writes into this folder.
        world.directories.assets = folder.path / "assets";
        Package(R"({"tables":["Rows"],"shop":{"x":1,"y":2,"prices":[1,2]},"other":"5"})");
        // The table may be written after Package, since that just drops the cache; files are read
        // at the first LoadConfig. The quotes and brackets in the text have to survive the
        // reading.
        Engine::WriteFile(world.directories.assets / "Tables/Rows.json", R"([{"Id":"é;[\"a\"]"}])");
    }
    // The cache is shared by the process and would carry this configuration into the next test.
    ~ConfigPatchesTest() override { ConfigTools::ResetConfigCache(); }

    void Package(std::string_view config)
    {
        Engine::WriteFile(world.directories.assets / "Core/config.json", config);
        Restart();
    }
    void Restart() { ConfigTools::ResetConfigCache(); }
    std::string Live(std::string_view path)
    {
        auto property = ConfigTools::LoadConfig().GetProperty(path);
        // "(none)" means that the path leads nowhere, while "null" comes from a property that is
        // there without a value. The tests tell these apart.
        return property ? property->Value() : "(none)";
    }
    std::filesystem::path Stored(std::string_view file) { return world.directories.persistent / file; }
};

TEST_F(ConfigPatchesTest, TablesAndListedFilesAreNodesOfTheConfiguration)
{
    // The rows of a table are found by their index below _data.
    EXPECT_EQ(Live("Rows/_data/0/Id"), R"(é;["a"])");
    Engine::WriteFile(world.directories.assets / "Core/shop.json", R"({"x":1})");
    // A listed file that is missing costs one complaint, and the rest is still loaded.
    Package(R"({"tables":["Missing"],"nodes":["shop"]})");
    EXPECT_EQ(Live("shop/x"), "1");
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("lists Tables/Missing")));
}

TEST_F(ConfigPatchesTest, ModulesAddToTheNodesOfOthers)
{
    Engine::WriteFile(world.directories.assets / "Core/Fans.json", R"({"shop":{"prices":[3,4]},"songs":{"first":"Olé"}})");
    Package(R"({"extensions":["Fans","Missing"],"shop":{"x":1,"prices":[1,2]}})");
    auto shop = ConfigTools::LoadConfig().GetDeserializedPropertyTree<Shop>("shop");
    // Lists of a module are added at the end. A patch is different: its list replaces entries from
    // the first one on.
    EXPECT_THAT(shop->prices, ElementsAre(1, 2, 3, 4));
    EXPECT_EQ(shop->x, 1);
    EXPECT_EQ(Live("songs/first"), "Olé");
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("lists Core/Missing")));
}

TEST_F(ConfigPatchesTest, TheBuildKnowsTheConfigurationItWasMadeWith)
{
    ConfigTools::LoadConfig();
    EXPECT_FALSE(ConfigTools::IsConfigFileUnchanged());
    // Goes from the fixture's folder to the game's own assets, looked up from the working
    // directory. The configuration there is the one that the build knows.
    world.directories.assets = "assets";
    Restart();
    ConfigTools::LoadConfig();
    EXPECT_TRUE(ConfigTools::IsConfigFileUnchanged());
    EXPECT_THAT(complaints, ElementsAre());
}

TEST_F(ConfigPatchesTest, ANewPatchUndoesTheLastOne)
{
    auto shop = ConfigTools::LoadConfig().GetDeserializedPropertyTree<Shop>("shop");
    // With true the patch is stored and applies again after a restart; with false it lasts for
    // this run.
    ConfigTools::ApplyPatch(R"({"shop":{"x":10,"added":3},"new":{"a":1}})", true);
    EXPECT_EQ(shop->x, 10);
    EXPECT_EQ(shop->added, 3);
    Restart();
    EXPECT_EQ(Live("shop/x"), "10");

    // The restart dropped the cache, so the node is fetched again instead of using the old
    // pointer.
    shop = ConfigTools::LoadConfig().GetDeserializedPropertyTree<Shop>("shop");
    ConfigTools::ApplyPatch(R"({"shop":{"y":20},"new":{"b":2}})", true);
    // The new patch does not mention x, so it goes back to the packaged 1. The packaged shop has
    // no "added", so that field goes back to the default of 100.
    EXPECT_EQ(shop->x, 1);
    EXPECT_EQ(shop->y, 20);
    EXPECT_EQ(shop->added, 100);
    EXPECT_EQ(Live("new/a"), "null");
    EXPECT_EQ(Live("new/b"), "2");
    // The counter-patch holds what leads back to the package: null removes the node that the patch
    // brought in, and y becomes 2 again. The x of the first patch has been undone and is no longer
    // in it.
    EXPECT_EQ(Engine::ReadFile(Stored("lastCounterPatch.json")), R"({"new":null,"shop":{"y":2}})");

    ConfigTools::ApplyPatch(R"({"shop":{"y":30}})", true);
    EXPECT_EQ(Engine::ReadFile(Stored("lastCounterPatch.json")), R"({"shop":{"y":2}})") << "the packaged value, not the last patch's";
    EXPECT_THAT(complaints, ElementsAre());
}

TEST_F(ConfigPatchesTest, ATemporaryPatchIsGoneAfterARestart)
{
    ConfigTools::ApplyPatch(R"({"shop":{"x":10}})", false);
    EXPECT_EQ(Live("shop/x"), "10");
    Restart();
    EXPECT_EQ(Live("shop/x"), "1");
}

TEST_F(ConfigPatchesTest, SourcesDoNotUndoEachOther)
{
    ConfigTools::ApplyPatch(R"({"shop":{"x":10,"y":10}})", true, PatchSource::TitleData);
    // An object with indexes for keys changes single entries of a list: here just the second
    // price.
    ConfigTools::ApplyPatch(R"({"shop":{"x":20,"prices":{"1":20}}})", true, PatchSource::RemoteParameter);
    // Title data was applied first and still wins. The same must hold after a restart, so the rank
    // of the sources decides and not the order of the calls.
    auto expectBoth = [&] {
        EXPECT_EQ(Live("shop/x"), "10") << "title data wins";
        EXPECT_EQ(Live("shop/y"), "10");
        EXPECT_EQ(Live("shop/prices/1"), "20");
    };
    expectBoth();
    Restart();
    expectBoth();
    // Title data no longer mentions the shop: x falls back to the 20 of the other source, and y,
    // which no source sets now, to the packaged 2.
    ConfigTools::ApplyPatch(R"({"other":6})", true, PatchSource::TitleData);
    EXPECT_EQ(Live("shop/x"), "20") << "the other source's value applies again";
    EXPECT_EQ(Live("shop/y"), "2");
    // An empty patch takes back everything that its source had set.
    ConfigTools::ApplyPatch("{}", true, PatchSource::RemoteParameter);
    EXPECT_EQ(Live("shop/x"), "1");
    EXPECT_EQ(Live("other"), "6");

    // Both sources add to a node that the package lacks. Taking one back must not remove the node,
    // because the other still has entries in it.
    ConfigTools::ApplyPatch(R"({"new":{"a":1,"both":1}})", true, PatchSource::TitleData);
    ConfigTools::ApplyPatch(R"({"new":{"b":2,"both":2}})", true, PatchSource::RemoteParameter);
    ConfigTools::ApplyPatch("{}", true, PatchSource::TitleData);
    EXPECT_EQ(Live("new/a"), "null");
    EXPECT_EQ(Live("new/b"), "2");
    EXPECT_EQ(Live("new/both"), "2");
}

TEST_F(ConfigPatchesTest, ARestoredNodeHasTheValuesOfOtherSources)
{
    auto apply = [](const char* patch, PatchSource source) { ConfigTools::ApplyPatch(patch, true, source); };
    apply(R"({"shop":{"x":10}})", PatchSource::RemoteConfig);
    // A null removes the whole node, including the x that another source had set.
    apply(R"({"shop":null})", PatchSource::TitleData);
    EXPECT_EQ(Live("shop/x"), "(none)");
    // The node that comes back is made of the package and the patches still in force: x from
    // RemoteConfig, y and the prices from the package.
    apply("{}", PatchSource::TitleData);
    EXPECT_EQ(Live("shop/x"), "10");
    EXPECT_EQ(Live("shop/y"), "2");
    EXPECT_EQ(Live("shop/prices/1"), "2");
    // The node is removed first and RemoteConfig then puts x into a new one, so x is 10 and y has
    // no value.
    apply(R"({"shop":null})", PatchSource::RemoteParameter);
    EXPECT_EQ(Live("shop/x"), "10") << "this source is applied after the one that removes the node";
    EXPECT_EQ(Live("shop/y"), "null");
    apply("{}", PatchSource::RemoteParameter);
    EXPECT_EQ(Live("shop/y"), "2");

    // A source of higher rank removes the node that holds the longer list, and then the list
    // alone. Once both sources are taken back, nothing of 7, 8, 9 may remain.
    apply(R"({"shop":{"prices":[7,8,9]}})", PatchSource::RemoteParameter);
    apply(R"({"shop":null})", PatchSource::RemoteConfig);
    apply(R"({"shop":{"prices":null}})", PatchSource::RemoteConfig);
    for (auto source : {PatchSource::RemoteParameter, PatchSource::RemoteConfig}) apply("{}", source);
    EXPECT_THAT(ConfigTools::LoadConfig().GetDeserializedPropertyTree<Shop>("shop")->prices, ElementsAre(1, 2));
}

TEST_F(ConfigPatchesTest, AreDeletedByAnotherBuild)
{
    ConfigTools::ApplyPatch(R"({"shop":{"x":10}})", true);
    // The stored hash tells which build the patches were made for. Another value makes the next
    // start delete them together with their id.
    world.preferences.Set("Core_PatchedConfigHash", "of another build");
    Restart();
    EXPECT_EQ(Live("shop/x"), "1");
    EXPECT_FALSE(std::filesystem::exists(Stored("lastPatch.json")));
    EXPECT_EQ(world.preferences.Get("Core_LastPatchId"), "");
}

TEST_F(ConfigPatchesTest, ABadPatchChangesNothing)
{
    ConfigTools::ApplyPatch(R"({"shop":{"x":10}})", true);
    // Applying the same patch again is no error.
    ConfigTools::ApplyPatch(R"({"shop":{"x":10}})", true);
    EXPECT_THAT(complaints, ElementsAre());
    ConfigTools::ApplyPatch(R"({"shop":{"x" 11}})", true);
    EXPECT_THAT(complaints, ElementsAre(StartsWith("Unable to apply patch. Invalid json format.")));
    auto shop = ConfigTools::LoadConfig().GetDeserializedPropertyTree<Shop>("shop");
    Exceptions::Initialize(nullptr);  // misuse throws, as in the running game
    // Both patches have good parts ahead of the bad one: the first a valid x before an unknown
    // day, the second a new "other" before a repeated key. None of these parts may stay, in the
    // object, in the tree or on the disk.
    for (auto* patch : {R"({"shop":{"x":11,"day":"Someday"}})", R"({"other":7,"shop":{"x":11,"x":12}})"}) {
        ConfigTools::ApplyPatch(patch, true);
        EXPECT_THAT(complaints.back(), StartsWith("Unable to apply patch."));
        EXPECT_EQ(shop->x, 10);
        EXPECT_EQ(Live("shop/x"), "10");
        EXPECT_EQ(Engine::ReadFile(Stored("lastPatch.json")), R"({"shop":{"x":10}})");
    }
    Exceptions::Deinitialize();
    // Without its counter-patch the last patch cannot be undone, so the new one is refused and the
    // old value stays.
    std::filesystem::remove(Stored("lastCounterPatch.json"));
    ConfigTools::ApplyPatch(R"({"shop":{"x":12}})", true);
    EXPECT_THAT(complaints.back(), StartsWith("Can't load last patch's counter-patch."));
    EXPECT_EQ(Live("shop/x"), "10");
}

TEST_F(ConfigPatchesTest, AnObjectCannotTakeThePlaceOfASingleValue)
{
    for (auto source : {PatchSource::RemoteParameter, PatchSource::RemoteConfig}) {
        // Unlike a bad patch, this one is not refused as a whole: the object for x is left out and
        // y is applied.
        ConfigTools::ApplyPatch(R"({"shop":{"x":{"a":1},"y":20}})", true, source);
        EXPECT_THAT(complaints.back(), HasSubstr("an object for x"));
        // The loop restarts after each run, so the second one reads the stored patch, which must
        // give the same values.
        for (int run = 0; run < 2; ++run, Restart()) {
            auto shop = ConfigTools::LoadConfig().GetDeserializedPropertyTree<Shop>("shop");
            EXPECT_EQ(shop->x, 1);
            EXPECT_EQ(shop->y, 20);
        }
    }
    // Both sources still set y to 20 from the loop above; their new patches leave it out, so it
    // goes back to 2.
    for (auto source : {PatchSource::RemoteParameter, PatchSource::RemoteConfig})
        ConfigTools::ApplyPatch(R"({"shop":{"x":3}})", true, source);
    EXPECT_EQ(Live("shop/x"), "3");
    EXPECT_EQ(Live("shop/y"), "2");
}

TEST_F(ConfigPatchesTest, ListsGrowWithTheirEntriesNotTheirIndexes)
{
    auto shop = ConfigTools::LoadConfig().GetDeserializedPropertyTree<Shop>("shop");
    std::string dense, sparse;
    // Indexes 2 to 2999 follow directly on the two packaged prices, which makes 3000 entries.
    for (int index = 2; index < 3000; ++index) dense += fmt::format(R"({}"{}":1)", dense.empty() ? "" : ",", index);
    // These are 107 indexes with wide gaps, up to 99300. A list that grew to the highest index
    // would have more than 99000 entries, mostly empty.
    for (int index = 3900; index < 100'000; index += 900) sparse += fmt::format(R"(,"{}":1)", index);
    ConfigTools::ApplyPatch(R"({"shop":{"prices":{)" + dense + "}}}", false);
    EXPECT_EQ(shop->prices.size(), 3000);
    ConfigTools::ApplyPatch(R"({"shop":{"prices":{"0":7)" + sparse + "}}}", false);
    EXPECT_LT(shop->prices.size(), 5000);
}

TEST_F(ConfigPatchesTest, ListsLoseTheEntriesOfThePreviousPatch)
{
    // Each case has a package, two patches in turn and the prices that must remain. In the first,
    // four prices cover the two packaged ones; the next patch undoes them and replaces the first
    // entry, which leaves 5 and 2. The last has no packaged list, so 5 stands alone.
    struct {
        const char *packaged, *first, *next;
        std::vector<int> prices;
    } cases[] = {
        {R"({"shop":{"prices":[1,2]}})", R"({"shop":{"prices":[7,8,9,10]}})", R"({"shop":{"prices":[5]}})", {5, 2}},
        {R"({"shop":{"prices":[1,2]}})", R"({"shop":{"prices":[7,8,9]}})", R"({"shop":{"x":1}})", {1, 2}},
        {R"({"shop":{"x":1}})", R"({"shop":{"prices":[7,8,9]}})", R"({"shop":{"prices":[5]}})", {5}},
    };
    for (auto& [packaged, first, next, prices] : cases) {
        Package(packaged);
        // Taken before the patches, so this object has to shrink in place.
        auto inUse = ConfigTools::LoadConfig().GetDeserializedPropertyTree<Shop>("shop");
        ConfigTools::ApplyPatch(first, true);
        ConfigTools::ApplyPatch(next, true);
        EXPECT_EQ(inUse->prices, prices) << packaged << next;
        // Letting go of the object makes the next call build a new one, which checks the stored
        // tree and not just the object in use.
        inUse = nullptr;
        EXPECT_EQ(ConfigTools::LoadConfig().GetDeserializedPropertyTree<Shop>("shop")->prices, prices) << "read anew, " << next;
        // These patches are kept, and would otherwise lie over the package of the next case.
        ConfigTools::ApplyPatch("{}", true);
    }
    EXPECT_THAT(complaints, ElementsAre());
}

TEST_F(ConfigPatchesTest, AFullDiskKeepsAPatchForThisRunOnly)
{
    ConfigTools::LoadConfig();
    // A directory in the place of the file makes the writing fail, much as a full disk would.
    std::filesystem::create_directories(Stored("lastCounterPatch.json"));
    ConfigTools::ApplyPatch(R"({"shop":{"x":10}})", true);
    EXPECT_EQ(complaints.back(), "Could not save patch on the disk because of I/O Exception");
    EXPECT_EQ(Live("shop/x"), "10");
    // The patch worked in memory but was not stored, so it is gone now, like a temporary one.
    Restart();
    EXPECT_EQ(Live("shop/x"), "1");
}

TEST_F(ConfigPatchesTest, AHostileStoredPatchLeavesAWorkingStart)
{
    // A reader that calls itself for each bracket without a limit would run out of stack here.
    std::string deep(100'000, '[');
    // The cases are nesting that is too deep, a text that breaks off inside an escape, a number in
    // place of an object, an index far too large for a list, and a type name put into the node.
    for (std::string patch : {R"({"shop":{"x":)" + deep + "}}", std::string(R"({"shop":{"x":"\u12)"), std::string("1"),
                              std::string(R"({"shop":{"prices":{"2000000000":1}}})"),
                              std::string(R"({"shop":{"core_InstanceType":"Halvene.Config.Config"},"other":{"a":1}})")}) {
        // A good patch comes first, so that the other stored files and the hash are in order and
        // lastPatch.json alone is bad.
        ConfigTools::ApplyPatch(R"({"shop":{"x":10}})", true);
        Engine::WriteFile(Stored("lastPatch.json"), patch);
        Restart();
        // What is counted below has to come from this start alone.
        complaints.clear();
        auto shop = ConfigTools::LoadConfig().GetDeserializedPropertyTree<Shop>("shop");
        EXPECT_EQ(shop->x, 1) << patch.substr(0, 80);
        EXPECT_THAT(shop->prices, ElementsAre(1, 2));
        EXPECT_LE(complaints.size(), 1u) << patch.substr(0, 80);
    }
}

TEST_F(ConfigPatchesTest, ACorruptConfigurationStopsTheStart)
{
    // An empty list is valid JSON but no object. It gives a configuration without entries and no
    // complaint, while the broken text below stops the start with an exception.
    Package("[]");
    EXPECT_EQ(Live("shop/x"), "(none)");
    Package("{1}");
    EXPECT_THROW(Core::Activate(), Serialization::Json::InvalidJsonFormatException);
    EXPECT_THAT(complaints, ElementsAre("Corrupted config file. Check config.json."));
    std::filesystem::remove_all(world.directories.assets);
    complaints.clear();
    // No Restart is needed after the failed start: the complaint below shows that the file was
    // looked for again.
    EXPECT_EQ(Live("shop/x"), "(none)");
    EXPECT_THAT(complaints, ElementsAre("Local config not found"));
}

}  // namespace

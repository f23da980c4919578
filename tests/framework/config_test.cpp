/*
 * Checks how a configuration tree becomes shared node objects, and how a JSON patch changes the
 * objects already handed out. The fixture builds its tree from one literal and keeps the "audio"
 * node in use, then the tests request nodes or patch the tree and compare fields. The complaints
 * gathered on the way count as part of the result, so a test that provokes an error has to account
 * for it.
 */
#include "framework/configuration/config.h"
#include "framework/json/json_parser.h"
#include "tests/support/world.h"

using namespace Halvene;
using Config::ConfigNode;
using testing::ElementsAre;
using testing::HasSubstr;

namespace ConfigTests {

struct Sound {
    std::string key;
    int volume = 50;
    FIELDS(Sound, key, volume)
};
struct AudioNode : ConfigNode {
    std::string_view Key() const override { return "audio"; }
    bool isLoud = true;
    int limit = 5;
    std::vector<Sound> sounds;
    std::map<std::string, int> volumes;
    std::shared_ptr<Sound> first;
    std::vector<std::shared_ptr<Sound>> more;
    FIELDS(AudioNode, isLoud, limit, sounds, volumes, first, more)
};
struct FixedNode : ConfigNode {
    std::string_view Key() const override { return "fixed"; }
    // Opts out of patches: the test sends 9 while the node is held, and the value stays at the 2
    // it was read with.
    bool WantsExternalUpdates() const override { return false; }
    int value = 1;
    FIELDS(FixedNode, value)
};
// Defines no Key, yet is found under "ConfigTests.NamedNode", its full type name.
struct NamedNode : Config::JsonConfigNode {
    int value = 1;
    FIELDS(NamedNode, value)
};

struct ConfigurationTest : WorldTest {
    Config::Config config{std::move(*Serialization::Json::GetPropertyTreeFromJson(
        R"({"audio":{"limit":7,"sounds":[{"key":"a"},{"key":"b"}],"volumes":{"x":1}},"fixed":{"value":2},"ConfigTests.NamedNode":{"value":3}})"))};
    void Patch(std::string_view json) { config.Update(*Serialization::Json::GetPropertyTreeFromJson(json)); }
    // Declared after config because members are initialized in order and this initializer reads
    // it. Holding the pointer keeps the node in use, so a patch has something to reach.
    std::shared_ptr<AudioNode> audio = config.GetDeserializedPropertyTree<AudioNode>("audio");
};

TEST_F(ConfigurationTest, ReadersShareANodeForAsLongAsOneKeepsIt)
{
    EXPECT_EQ(audio->limit, 7);
    EXPECT_EQ(audio, config.GetDeserializedPropertyTree<AudioNode>("audio"));
    auto missing = config.GetDeserializedPropertyTree<AudioNode>("missing");
    EXPECT_EQ(missing->limit, 5);
    EXPECT_EQ(missing, config.GetDeserializedPropertyTree<AudioNode>("missing"));
    EXPECT_EQ(config.GetConfigNode<NamedNode>()->value, 3);
    EXPECT_THAT(complaints, ElementsAre());

    // "audio" is already held as an AudioNode, so a request for another type gets defaults and a
    // complaint.
    EXPECT_EQ(config.GetDeserializedPropertyTree<FixedNode>("audio")->value, 1);
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("is incompatible with instance cache (type 'ConfigTests.AudioNode')")));
}

TEST_F(ConfigurationTest, APatchReachesTheNodesInUse)
{
    int updates = 0;
    audio->ExternallyUpdated.Subscribe([&] { ++updates; });
    auto fixed = config.GetDeserializedPropertyTree<FixedNode>("fixed");
    Patch(R"({"audio":{"limit":8,"isLoud":false,"sounds":{"1":{"volume":9},"3":{"key":"d"}},"volumes":{"x":2,"y":3},)"
          R"("first":{"key":"f"},"more":{"0":{"key":"m"}}},"fixed":{"value":9}})");
    EXPECT_EQ(updates, 1);
    EXPECT_EQ(audio->limit, 8);
    // The list had two entries. Patching index 3 stretches it to four, and index 2, which the
    // patch skips, is filled with a default Sound.
    EXPECT_EQ(audio->sounds.size(), 4u);
    EXPECT_EQ(audio->sounds[1].key, "b");
    EXPECT_EQ(audio->sounds[1].volume, 9);
    EXPECT_EQ(audio->sounds[2].volume, 50);
    // A patch changes keys the map already has; "y" was not there and is not added.
    EXPECT_THAT(audio->volumes, ElementsAre(std::pair("x", 2)));
    EXPECT_EQ(audio->first->key, "f");
    EXPECT_EQ(audio->more.at(0)->key, "m");
    EXPECT_EQ(fixed->value, 2);

    auto first = audio->first;
    Patch(R"({"audio":{"limit":null,"isLoud":null,"first":{"volume":1},"more":null}})");
    EXPECT_EQ(audio->limit, 5) << "null takes the value back to the default";
    EXPECT_TRUE(audio->isLoud);
    // The pointer taken before the patch sees the new volume, so the object was changed in place
    // and not replaced.
    EXPECT_EQ(first->volume, 1);
    EXPECT_TRUE(audio->more.empty());
    EXPECT_THAT(complaints, ElementsAre());
}

TEST_F(ConfigurationTest, AnUnreasonablePatchLeavesTheNodeWorking)
{
    Patch(
        R"({"audio":{"sounds":{"2000000000":{"key":"x"},"-1":{},"word":{}},"limit":"many","nothing":1,"first":{"core_InstanceType":"No.Such"}}})");
    EXPECT_EQ(audio->sounds.size(), 2u);
    // Text that is no number gives 0, neither the former 7 nor the default 5.
    EXPECT_EQ(audio->limit, 0);
    EXPECT_EQ(audio->first, nullptr);
    EXPECT_EQ(complaints.size(), 6u);
    // Letting go of the node makes the next request read the patched tree afresh, which brings
    // complaints of its own.
    audio = nullptr;
    complaints.clear();
    EXPECT_EQ(config.GetDeserializedPropertyTree<AudioNode>("audio")->sounds.size(), 2u);
    EXPECT_EQ(complaints.size(), 5u);
}

}  // namespace ConfigTests

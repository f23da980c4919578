/*
 * Checks how objects are written to JSON and read back: the exact round trip, the lenient
 * readings, the values that are refused and the classes that may be created by name. Most checks
 * go through Read, which wraps one member in braces and reads it into a fresh Everything, so
 * whatever the member does not touch keeps its default. The fixture registers the classes first,
 * since a polymorphic member depends on that.
 */
#include "engine/description/classes.h"
#include "framework/json/json.h"
#include "framework/json/json_interfaces.h"
#include "framework/json/json_marks.h"
#include "tests/support/world.h"

#include <cmath>

using namespace Halvene;
using namespace Halvene::Serialization::Json;
using testing::ElementsAre;
using testing::HasSubstr;

namespace JsonTests {

enum class Rarity : std::int32_t { None = 0, Epic = 9890, Common = 19713 };
ENUMERATORS(Rarity, None, Epic, Common)

struct Reward {
    // Makes the type polymorphic, which the dynamic_cast to Coins in the round trip needs.
    virtual ~Reward() = default;
    FIELDS(Reward)
};
struct Coins : Reward {
    int amount = 1;
    FIELDS_OF(Reward, Coins, amount)
};
struct Unrelated {
    int amount = 0;
    FIELDS(Unrelated, amount)
};

// Writes and reads its own form, so the property is called "word" although the member is first.
struct Words : ICustomJsonSerialization {
    std::string first;
    std::shared_ptr<PropertyTree> Serialize() const override
    {
        auto tree = std::make_shared<PropertyTree>();
        tree->AddProperty("word", first);
        return tree;
    }
    void Deserialize(const PropertyTree& tree) override { first = tree.GetProperty("word")->Value(); }
    FIELDS(Words)
};

// The number defaults of 7 differ from 0, so a member left alone can be told from one that failed
// to parse.
struct Everything : IDeserializationListener {
    bool flag = true;
    std::uint8_t small = 7;
    std::uint64_t large = 7;
    double real = 7;
    std::string text = "default";
    std::optional<std::string> maybe = "default";
    Rarity rarity = Rarity::Common;
    Rarity named = Rarity::Epic;
    int renamed = 7;
    int hidden = 7;
    std::vector<std::optional<Unrelated>> list;
    std::map<Rarity, std::vector<int>> map;
    std::shared_ptr<Reward> reward;
    std::shared_ptr<PropertyTree> tree;
    Words words;
    // Left out of FIELDS, so it counts the reads without showing up in the text.
    int timesRead = 0;
    void OnDeserialization() override { ++timesRead; }
    FIELDS(Everything, flag, small, large, real, text, maybe, rarity, (named, SerializeToJsonAsString{}),
           (renamed, SerializeToJsonAs{"re-named"}), (hidden, DontSerializeToJson{}), list, map, reward, tree, words)
};

struct JsonObjectsTest : WorldTest {
    JsonObjectsTest()
    {
        Engine::Classes::Known().Add<Coins>().As<Reward>();
        // Known, but not as a Reward, so naming it for the reward is refused.
        Engine::Classes::Known().Add<Unrelated>();
    }
    // Reads one member into fresh defaults.
    std::shared_ptr<Everything> Read(std::string_view member)
    {
        // Limits the complaints to this one read, so counts do not add up over several calls.
        complaints.clear();
        return DeserializeFromString<Everything>("{" + std::string(member) + "}");
    }
};

TEST_F(JsonObjectsTest, ComeBackAsTheyWere)
{
    auto* text = R"({"flag":false,"small":255,"large":18446744073709551615,"real":1E+300,"text":"null","maybe":null,"rarity":9890,)"
                 R"("named":"Common","re-named":1,"list":[null,{"amount":1},null],"map":{"Epic":[1,2]},)"
                 R"("reward":{"core_InstanceType":"JsonTests.Coins","amount":5},"tree":{"any":{"thing":1.50}},"words":{"word":"x"}})";
    auto read = DeserializeFromString<Everything>(text);
    // Compares text, so the members in the literal must stand in the order of FIELDS. Even "1.50"
    // inside the tree keeps its last zero.
    EXPECT_EQ(SerializeToString(*read), text);
    EXPECT_EQ(read->timesRead, 1);
    EXPECT_EQ(dynamic_cast<Coins&>(*read->reward).amount, 5);
    EXPECT_THAT(complaints, ElementsAre());
}

TEST_F(JsonObjectsTest, AreReadLeniently)
{
    EXPECT_EQ(Read(R"("unknown":1,"renamed":3,"hidden":1,"other":{"a":1})")->renamed, 3);
    EXPECT_EQ(Read(R"("hidden":1)")->hidden, 7);
    // Spaces around a value, thousands separators and capital letters are tolerated in quoted
    // values.
    EXPECT_EQ(Read(R"("large":" 5 ","real":"1,234.5","flag":" FALSE ")")->real, 1234.5);
    EXPECT_TRUE(std::isnan(Read(R"("real":"NaN")")->real));
    auto empty = Read(R"("flag":null,"small":null,"text":null,"rarity":null,"list":null,"reward":null)");
    EXPECT_EQ(empty->small, 7) << "null leaves a field that cannot be empty at its default";
    // A string can be empty, so null clears it, unlike the number above.
    EXPECT_EQ(empty->text, "");
    EXPECT_EQ(empty->rarity, Rarity::Common);
    EXPECT_THAT(complaints, ElementsAre());
}

TEST_F(JsonObjectsTest, RejectValuesThatDoNotFit)
{
    EXPECT_EQ(Read(R"("small":1.5)")->small, 0);
    EXPECT_THAT(complaints, ElementsAre("Can't parse and match type for field: small with value '1.5'"));
    // One above the largest value of eight bits: the result is 0, neither a wrapped value nor the
    // default 7.
    EXPECT_EQ(Read(R"("small":256)")->small, 0);
    EXPECT_EQ(Read(R"("large":-1)")->large, 0u);
    EXPECT_EQ(Read(R"("large":1.5)")->large, 0u);
    EXPECT_EQ(Read(R"("real":"12 days")")->real, 0);
    // An object in place of a number is skipped, so the default survives, where an unfit value
    // would have given 0.
    EXPECT_EQ(Read(R"("small":{"a":1})")->small, 7);
    EXPECT_EQ(complaints.size(), 1u);
    EXPECT_EQ(Read(R"("rarity":"Epic")")->rarity, Rarity::Epic);
    // A number without an enumerator is taken as it is, whereas an unknown name throws.
    EXPECT_EQ(Read(R"("rarity":5)")->rarity, static_cast<Rarity>(5));
    EXPECT_THROW(Read(R"("rarity":"Mythical")"), std::invalid_argument);
    // "Epic" and "9890" are the same key once read, and a duplicate key throws.
    EXPECT_THROW(Read(R"("map":{"Epic":[],"9890":[]})"), std::invalid_argument);
}

TEST_F(JsonObjectsTest, AreOnlyOfAllowedClasses)
{
    for (auto* member : {R"("reward":{"core_InstanceType":"JsonTests.Unrelated","amount":1})",
                         R"("reward":{"core_InstanceType":"JsonTests.Everything"})", R"("reward":{"core_InstanceType":"No.Such"})"}) {
        EXPECT_EQ(Read(member)->reward, nullptr) << member;
        EXPECT_EQ(complaints.size(), 1u) << member;
    }
    // The part after the comma does not hinder the lookup of the class.
    EXPECT_NE(Read(R"("reward":{"core_InstanceType":"JsonTests.Coins, Game"})")->reward, nullptr);
}

}  // namespace JsonTests

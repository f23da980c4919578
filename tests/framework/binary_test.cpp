/*
 * Writes objects in the binary form and reads them back: as the same class, as a later version of
 * it, as an unrelated one, and from damaged bytes. Saved has fields of many kinds, and the fixture
 * fills them with values that are hard to keep. Objects behind pointers are written with the name
 * of their class, so the register of known classes decides what can be made from the data. That
 * register is shared by the process, and its former names let old data find classes that were
 * renamed. Bad data has to end in a BinaryFormatError.
 */
#include "engine/description/classes.h"
#include "framework/binary/binary_serializer.h"
#include "tests/support/world.h"

#include <limits>

using namespace Halvene::Serialization;
using testing::ElementsAre;

namespace BinaryTests {

struct Item {
    // The virtual destructor also makes the dynamic_cast to Box possible.
    virtual ~Item() = default;
    int amount = 0;
    FIELDS(Item, amount)
};
struct Box : Item {
    std::vector<std::shared_ptr<Item>> content;
    FIELDS_OF(Item, Box, content)
};
struct Stranger {
    int amount = 0;
    FIELDS(Stranger, amount)
};
struct Saved {
    std::string text;
    std::optional<std::string> maybe;
    std::uint64_t large = 0;
    std::int64_t least = 0;
    double real = 0;
    float half = 0;
    bool flag = false;
    std::map<std::string, std::vector<int>> map;
    std::shared_ptr<Item> item;
    FIELDS(Saved, text, maybe, large, least, real, half, flag, map, item)
};
struct SavedLater {  // text has become a number, one field is new, others were removed
    int text = 7;
    int added = 7;
    bool flag = false;
    FIELDS(SavedLater, text, added, flag)
};

struct BinaryTest : WorldTest {
    BinaryTest()
    {
        Engine::Classes::Known().Add<Box>().As<Item>().FormerlyKnownAs("BinaryTests.Crate");
        // Lets data that was written as Saved be read as SavedLater.
        Engine::Classes::Known().Add<SavedLater>().FormerlyKnownAs("BinaryTests.Saved");
        // The length is given because the text starts with a null character, which would end it
        // otherwise. The second byte is not valid UTF-8.
        saved.text = std::string("\0\xff text", 7);
        // Both ends of the 64-bit ranges are used, and the 300 below does not fit into one byte.
        saved.large = std::numeric_limits<std::uint64_t>::max();
        saved.least = std::numeric_limits<std::int64_t>::min();
        saved.real = 0.1;
        saved.half = 0.1f;
        saved.flag = true;
        saved.map = {{"a", {1, -1}}, {"b", {}}};
        auto box = std::make_shared<Box>();
        box->content = {nullptr, std::make_shared<Item>()};
        box->content[1]->amount = 300;
        saved.item = box;
    }
    Saved saved;
};

TEST_F(BinaryTest, ValuesComeBackAsTheyWere)
{
    // The asynchronous form needs frames to go on, and must give the same string as the direct
    // one.
    auto task = BinarySerializer::SerializeToStringAsync(saved);
    while (!task.IsCompleted()) Step();
    EXPECT_EQ(task.await_resume(), BinarySerializer::SerializeToString(saved));
    auto read = BinarySerializer::DeserializeFromString<Saved>(task.await_resume());
    EXPECT_EQ(read->text, saved.text);
    EXPECT_EQ(read->maybe, std::nullopt);
    EXPECT_EQ(read->large, saved.large);
    EXPECT_EQ(read->least, saved.least);
    EXPECT_EQ(read->real, 0.1);
    EXPECT_EQ(read->half, 0.1f);
    EXPECT_TRUE(read->flag);
    EXPECT_EQ(read->map, saved.map);
    auto& box = dynamic_cast<Box&>(*read->item);
    EXPECT_EQ(box.content.at(0), nullptr);
    EXPECT_EQ(box.content.at(1)->amount, 300);
}

TEST_F(BinaryTest, LaterVersionsReadTheFieldsThatTheyKnow)
{
    auto read = BinarySerializer::Deserialize<SavedLater>(BinarySerializer::Serialize(saved));
    // A text cannot be read as a number, so the field keeps its 7 and one complaint is made. The
    // new field keeps its 7 and the removed ones are skipped, both without a complaint.
    EXPECT_EQ(read->text, 7);
    EXPECT_EQ(read->added, 7);
    EXPECT_TRUE(read->flag);
    EXPECT_EQ(complaints.size(), 1u);
}

TEST_F(BinaryTest, OnlyTheExpectedClassesAreMade)
{
    // Stranger is tied to Saved neither by a base class nor by a former name, so the data is
    // refused instead of giving an object with defaults.
    EXPECT_THROW(BinarySerializer::Deserialize<Stranger>(BinarySerializer::Serialize(saved)), BinaryFormatError);
    auto bytes = BinarySerializer::Serialize(saved);
    std::string_view box = "BinaryTests.Box";
    // The wrong name is as long as the right one, so no other byte moves and the name alone is at
    // fault.
    bytes.replace(bytes.find(box), box.size(), "BinaryTests.Bix");
    EXPECT_THROW(BinarySerializer::Deserialize<Saved>(bytes), BinaryFormatError);
    // The class is given with a part after a comma, which the name in the data lacks. The bytes
    // that failed a moment ago can now be read.
    EXPECT_TRUE(Engine::Classes::Known().AddFormerName("BinaryTests.Box, Game", "BinaryTests.Bix"));
    EXPECT_NE(BinarySerializer::Deserialize<Saved>(bytes)->item, nullptr);
}

TEST_F(BinaryTest, DamagedBytesAreAnErrorAtWorst)
{
    const auto bytes = BinarySerializer::Serialize(saved);
    // No beginning of the data may pass for the whole.
    for (std::size_t length = 0; length < bytes.size(); ++length)
        EXPECT_THROW(BinarySerializer::Deserialize<Saved>(bytes.substr(0, length)), BinaryFormatError) << length;
    // Flips the lowest bit, the low seven, the highest and all bits of one byte at a time. Some
    // changes just give another value, so success is accepted as well; any other exception fails
    // the test.
    for (std::size_t at = 0; at < bytes.size(); ++at)
        for (int change : {1, 0x7f, 0x80, 0xff}) {
            auto damaged = bytes;
            damaged[at] = static_cast<char>(damaged[at] ^ change);
            try {
                BinarySerializer::Deserialize<Saved>(damaged);
            } catch (const BinaryFormatError&) {
            }
        }
    EXPECT_THROW(BinarySerializer::DeserializeFromString<Saved>("no Base64!"), BinaryFormatError);

    // Empty values make a list with a high count and little data behind it.
    auto noRecords = BinarySerializer::Serialize(std::vector<std::optional<int>>(100'000));
    EXPECT_THROW(BinarySerializer::Deserialize<std::vector<Saved>>(noRecords), BinaryFormatError)
        << "the records would need far more memory than the data";
}

}  // namespace BinaryTests

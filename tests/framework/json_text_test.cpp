/*
 * Parses small texts and compares what the tree writes back, or what the parser's exception says,
 * with the expected wording. The fixture's helpers stack: one parses and writes again, the other
 * wraps it and turns both outcomes into a single string, so one table can hold successes and
 * failures. Recoverable oddities go to the shared list of complaints instead of an exception.
 */
#include "framework/json/json_parser.h"
#include "tests/support/world.h"

using namespace Halvene;
using namespace Halvene::Serialization::Json;
using testing::HasSubstr;
using testing::StartsWith;

namespace {

struct JsonTextTest : WorldTest {
    std::string Rewritten(std::string_view text) { return GetJsonFromPropertyTree(*GetPropertyTreeFromJson(text)); }
    // The prefix keeps a successful reading apart from an error message. Exceptions of other types
    // pass through and fail the test.
    std::string Failure(std::string_view text)
    {
        try {
            return "read as " + Rewritten(text);
        } catch (const InvalidJsonFormatException& error) {
            return error.what();
        }
    }
};

TEST_F(JsonTextTest, KeepsTextsAndKindsAsTheyWere)
{
    // Numbers stay text, so 1.50 keeps its last zero. Array elements are reached by position: b/4
    // is the 2 after the nested object.
    auto* text = R"({"a":1.50,"b":[true,null,"x",{"deep":[]},2],"c":{}})";
    auto tree = GetPropertyTreeFromJson(text);
    EXPECT_EQ(tree->GetProperty("a")->Value(), "1.50");
    EXPECT_EQ(tree->GetProperty("b/1")->ObjectType(), JsonObjectType::Null);
    EXPECT_EQ(tree->GetProperty("b/4")->Value(), "2");
    EXPECT_TRUE(tree->GetPropertyTree("b")->HasSequentialLayout);
    EXPECT_FALSE(tree->GetPropertyTree("c")->HasSequentialLayout);
    EXPECT_EQ(GetJsonFromPropertyTree(*tree), text);
}

TEST_F(JsonTextTest, ReadsTextsThatEarlierBuildsAccepted)
{
    // Properties are written before subtrees, so b and a swap places. A last value without a comma
    // or bracket after it is lost, as d is. Malformed numbers become quoted texts with one
    // complaint each, hence six.
    struct {
        const char *text, *rewritten;
        std::size_t complaints = 0;
    } cases[] = {
        {R"({"b":{},"a":1})", R"({"a":1,"b":{}})"},
        {"", "{}"},
        {" [ ] ", "[]"},
        {R"({"a":1,,"b":2,})", R"({"a":1,"b":2})"},
        {R"({"a":1} and more)", R"({"a":1})"},
        {R"({"a":1,"b":{"c":2,"d":3)", R"({"a":1,"b":{"c":2}})"},
        {R"({"a":tr ue})", R"({"a":"tr"})", 1},
        {R"([1e+5,-0.5,10,0])", R"([1e+5,-0.5,10,0])"},
        {R"([1e+,01,+1,.5,1.,-])", R"(["1e+","01","+1",".5","1.","-"])", 6},
        {"{\"a\"\u00a0:\u2003\"two\nlines\"\u3000}", R"({"a":"two\nlines"})"},
        {R"("text")", "{}"},
        {R"("a":1,)", R"({"a":1})"},
    };
    for (auto& [text, rewritten, expected] : cases) {
        complaints.clear();
        EXPECT_EQ(Failure(text), std::string("read as ") + rewritten) << text;
        EXPECT_EQ(complaints.size(), expected) << text;
    }
}

TEST_F(JsonTextTest, ReportsInvalidText)
{
    // A trailing comma is an error in an array, though objects tolerate it. The row with [1] [2
    // expects success, because reading ends with the first closed root.
    struct {
        const char *text, *message;
    } cases[] = {
        {R"({:1})", "JSON error at '1' '{:1}': Read a ':' character, but there is no key before it."},
        {R"({"":1})", "no key before it"},
        {"1", "JSON error at '0' '1': Read a '1' character, but because currently not parsing neither key, nor value"},
        {R"({"a":1 "b":2})", "Read a '\"' character, but currently parsing unenquoted value"},
        {R"({"a":"\q"})", "The incoming character 'q' (113) is not a valid escaped character!"},
        {R"({"a":"\u12x4"})", "The incoming unicode sequence '0x12x4' can not be parsed to an integer!"},
        {R"({"a":"\u12)", "unicode sequence"},
        {R"({"a":"\)", "ends within an escaped character"},
        {"[1,]", "A value is missing here"},
        {R"({"a":,"b":1})", "A value is missing here"},
        {R"({"a":1{"b":2}})", "Read a '{'"},
        {"[1] [2", "read as [1]"},
        {"é", "Read a 'é'"},
    };
    for (auto& [text, message] : cases) EXPECT_THAT(Failure(text), HasSubstr(message)) << text;
}

TEST_F(JsonTextTest, RefusesTextThatIsNestedTooDeeply)
{
    auto nested = [](std::size_t depth) { return std::string(depth, '[') + std::string(depth, ']'); };
    EXPECT_EQ(Rewritten(nested(200)), nested(200));
    EXPECT_THAT(Failure(nested(100'000)), HasSubstr("nested deeper"));
    // Without closing brackets the depth is still what gets reported, not the unfinished text.
    EXPECT_THAT(Failure(std::string(100'000, '[')), HasSubstr("nested deeper"));
}

TEST_F(JsonTextTest, EscapesInvisibleCharacters)
{
    EXPECT_EQ(Escape("\t\u2028/é\"\\\v\u007f\ufeff😀"), R"(\t\u2028/é\"\\\u000b\u007f\ufeff😀)");
    // The pair d83d, de00 joins into one emoji. The second d83d has no partner, so it becomes the
    // replacement character and the A after it survives.
    auto text = GetPropertyTreeFromJson(R"(["\u00e9\ud83d\ude00\/\ud83d\u0041"])")->GetProperty("0")->Value();
    EXPECT_EQ(text, "é😀/\ufffdA");
}

TEST_F(JsonTextTest, AnArrayKeepsItsOrderThroughPatches)
{
    auto tree = GetPropertyTreeFromJson(R"([0,{"a":1},2])");
    // Key 4 comes before 3 and still lands behind it. The huge, the negative and the non-numeric
    // key are refused with a complaint each.
    tree->Update(*GetPropertyTreeFromJson(R"({"4":4,"3":{"b":1},"1":null,"2000000000":9,"-1":9,"word":9})"));
    EXPECT_EQ(GetJsonFromPropertyTree(*tree), R"([0,null,2,{"b":1},4])");
    EXPECT_EQ(complaints.size(), 3u);
}

TEST_F(JsonTextTest, IsPrintedForPeople)
{
    EXPECT_EQ(PrettyPrintJson("{}"), "{\n\t\n}");
    // The key ends in an escaped backslash, so the quote after it closes the text; the escaped
    // quote in the value does not.
    EXPECT_EQ(PrettyPrintJson(R"({"a\\":"b{\",:","c":[1,2]})"), "{\n\t\"a\\\\\": \"b{\\\",:\",\n\t\"c\": [\n\t\t1,\n\t\t2\n\t]\n}");
}

}  // namespace

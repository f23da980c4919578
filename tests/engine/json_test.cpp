/*
 * Writes values as JSON text, reads them back and checks the messages for text that does not fit.
 * Everything gathers the supported kinds of member, and Filled gives them values that are easily
 * damaged on the way. ErrorOf turns a failed read into its message, so that the error cases can be
 * a plain table. DeepCopy is tested with the same data, since it walks the same described members.
 */
#include "engine/description/copy.h"
#include "engine/json/json.h"
#include "engine/values/guid.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using namespace Engine;

namespace {

// Written as its number, also as the key of a map, where JSON demands a string: Red becomes
// "19713".
enum class Colour : std::int16_t { None = 0, Red = 19713 };

struct Bundle {
    int Amount = 0;
    std::optional<std::string> Note;
    FIELDS(Bundle, Amount, Note)
};

struct Everything {
    bool Flag = false;
    std::int64_t Ticks = 0;
    std::uint64_t Bits = 0;
    std::int8_t Small = 0;
    float Real = 0;
    double Precise = 0;
    std::string Text = "default";
    Colour Paint = Colour::None;
    Guid Id;
    std::vector<Bundle> Bundles;
    std::map<std::string, int> Counts;
    std::map<Colour, float> Shares;
    std::optional<Bundle> Best;
    // One pointer is filled and the other stays null, so both forms are written and read.
    std::shared_ptr<Bundle> Held;
    std::shared_ptr<Bundle> Missing;
    FIELDS(Everything, Flag, Ticks, Bits, Small, Real, Precise, Text, Paint, Id, Bundles, Counts, Shares, Best, Held, Missing)
};

Everything Filled()
{
    // Values at the edges: Ticks lies above 2^53 and would lose its last digit in a double, Bits
    // is the largest 64-bit number, and -128 the smallest std::int8_t. 0.1f has to come out as
    // 0.1, not with the digits it gains when widened to double.
    Everything filled{.Flag = true, .Ticks = 638'000'000'000'000'001, .Bits = ~0ull, .Small = -128, .Real = 0.1f, .Precise = 0.1};
    filled.Text = "\"quoted\" \\ \n \x01 żółć";
    filled.Paint = Colour::Red;
    filled.Id = *Guid::Parse("00112233-4455-6677-8899-aabbccddeeff");
    filled.Bundles = {{1, "one"}, {2, std::nullopt}};
    filled.Counts = {{"a", 1}};
    filled.Shares = {{Colour::Red, 0.5f}};
    filled.Best = Bundle{3, ""};
    filled.Held = std::make_shared<Bundle>(Bundle{4, "held"});
    return filled;
}

std::string ErrorOf(std::string_view text)
{
    try {
        FromJson<Everything>(text);
    } catch (const JsonError& error) {
        return error.what();
    }
    // Matches no expected message, so text that is wrongly accepted fails the comparison.
    return "no error";
}

}  // namespace

TEST(Json, WritesEveryKindAndReadsItBackExactly)
{
    auto text = ToJson(Filled());
    EXPECT_EQ(text, R"({"Flag":true,"Ticks":638000000000000001,"Bits":18446744073709551615,"Small":-128,"Real":0.1,"Precise":0.1,)"
                    R"("Text":"\"quoted\" \\ \n \u0001 żółć","Paint":19713,"Id":"00112233-4455-6677-8899-aabbccddeeff",)"
                    R"("Bundles":[{"Amount":1,"Note":"one"},{"Amount":2,"Note":null}],"Counts":{"a":1},"Shares":{"19713":0.5},)"
                    R"("Best":{"Amount":3,"Note":""},"Held":{"Amount":4,"Note":"held"},"Missing":null})");
    // Comparing the two texts checks each listed member without an equality operator for
    // Everything.
    EXPECT_EQ(ToJson(FromJson<Everything>(text)), text);

    // The largest float, the smallest one above zero and a third need the full precision; infinity
    // has no number in JSON and still has to return.
    for (float real : {1.0f / 3, 3.4028235e38f, 1e-45f, -0.0f, std::numeric_limits<float>::infinity()})
        EXPECT_EQ(FromJson<float>(ToJson(real)), real);
    // NaN is unequal to itself, so it cannot join the loop above.
    EXPECT_TRUE(std::isnan(FromJson<float>(ToJson(std::numeric_limits<float>::quiet_NaN()))));
}

TEST(Json, ReadsTextOfOtherVersions)
{
    // The unknown member holds brackets inside a string, which must not end the skipping early.
    // 5.0 and 1e2 are whole numbers and fit integers, and null leaves the string at its default.
    auto read =
        FromJson<Everything>(R"( { "Unknown" : {"a":[1,{"b":null}],"c":"]}"}, "Ticks" : 5.0, "Text":null, "Bundles":[ ], "Small":1e2 } )");
    EXPECT_EQ(read.Ticks, 5);
    EXPECT_EQ(read.Small, 100);
    EXPECT_EQ(read.Text, "default");
    EXPECT_EQ(FromJson<std::string>(R"("\u0041\u017c\u20ac\ud83d\ude00\ud83d\u005a\/")"), "Aż€😀\xef\xbf\xbdZ/");
}

TEST(Json, NamesTheMemberThatItCannotRead)
{
    struct Case {
        std::string_view text, error;
    };
    // Positions count from 0 and point at the offending value: in {"Flag":1} eight characters come
    // before the 1, hence character 8. The path in front joins members with dots and puts list
    // indices in brackets.
    for (auto& [text, error] : std::initializer_list<Case>{
             {R"({"Bundles":[{"Amount":1},{"Amount":"2"}]})", "JSON: Bundles[1].Amount: expected a number, found a string at character 35"},
             {R"({"Counts":{"a":{}}})", "JSON: Counts.a: expected a number, found an object at character 15"},
             {R"({"Flag":1})", "JSON: Flag: expected a boolean, found a number at character 8"},
             {R"({"Ticks":null})", "JSON: Ticks: expected a number, found null at character 9"},
             {R"({"Small":128})", "JSON: Small: expected an integer in range, found 128 at character 12"},
             {R"({"Bits":-1})", "JSON: Bits: expected an integer in range, found -1 at character 10"},
             {R"({"Small":1.5})", "JSON: Small: expected an integer in range, found 1.5 at character 12"},
             {R"({"Text":["a"]})", "JSON: Text: expected a string, found an array at character 8"},
             {R"({"Id":"12"})", "JSON: Id: \"12\" is not a valid Engine.Guid at character 10"},
             {R"({"Text":"a)", "JSON: Text: the string does not end at character 10"},
             {R"({"Flag":true)", "JSON: expected a comma or the end of the object, found the end of the text at character 12"},
             {R"({} x)", "JSON: expected the end of the text at character 3"},
             {"", "JSON: expected an object, found the end of the text at character 0"},
         })
        EXPECT_EQ(ErrorOf(text), error);
}

TEST(Json, RefusesTextThatIsNestedTooDeeply)
{
    // Sits under an unknown member, so the limit has to hold while skipping too; recursion without
    // one could exhaust the stack.
    std::string deep(100'000, '[');
    EXPECT_THAT(ErrorOf(R"({"Unknown":)" + deep), testing::HasSubstr("nested too deeply"));
}

TEST(DeepCopy, SharesNothingWithItsOriginal)
{
    std::vector<std::map<int, Everything>> original{{{1, Filled()}}};
    auto copy = DeepCopy(original);
    // Writes through the original's pointer: a copy that shared the Bundle would show 99 instead
    // of 4.
    original[0][1].Held->Amount = 99;
    EXPECT_EQ(copy[0][1].Held->Amount, 4);
    EXPECT_EQ(copy[0][1].Missing, nullptr);
}

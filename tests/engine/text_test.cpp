/*
 * Checks the way from text to placed glyphs: markup becomes characters with styles, Shape picks
 * fonts and glyphs for them, and Arrange breaks, scales and aligns the result in a box. Many cases
 * run that whole chain through ShapeWith and Lines and compare one string, in which a bar marks a
 * new line. Others look at the shaped runs, the measured size or the UTF-8 conversion directly.
 * Font names and named icons are shared by the process, so the tests that set them empty them
 * again.
 */
#include "engine/text/fonts.h"
#include "engine/text/text_layout.h"
#include "engine/text/utf8.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <algorithm>

using namespace Engine;

namespace {

const Font& Title() { return Fonts::Installed().Find("League Spartan ExtraBold"); }

ShapedText ShapeWith(std::string_view text, float size = 100) { return Shape(ReadMarkup(text, {size, {}, false}), Title(), Title()); }

// The lines of a laid-out text from left to right. Each glyph is shown as the first character that it stands for.
std::string Lines(const ShapedText& text, const TextArrangement& arrangement, Rect box)
{
    std::u32string lines;
    auto placed = Arrange(text, arrangement, box);
    float lastLine = 0;
    for (auto& glyph : placed.glyphs) {
        // The y axis points up, so a lower pen means a new line. The margin of 1 ignores small
        // differences in height within a line.
        if (!lines.empty() && glyph.pen.y < lastLine - 1) lines += '|';
        lastLine = glyph.pen.y;
        lines += text.characters[glyph.character];
    }
    return EncodeUtf8(lines);
}

TEST(Texts, BreakIntoLines)
{
    struct Case {
        std::string_view text;
        float widthInLetters;
        std::string_view lines;
    };
    // Widths are multiples of an n at size 100, the default of ShapeWith, so the cases need no
    // real measures of the font. In 5.9 letters there is room for the four letters and the space
    // of "nn nn", but not for a third pair.
    float letter = Title().Advance('n') * 100;
    for (auto& [text, width, lines] : std::initializer_list<Case>{
             {"nn nn nn", 5.9f, "nn nn|nn"},
             {"nn nn", 2, "nn|nn"},
             {"nn nn nn nn", 7.9f, "nn nn|nn nn"},  // rather than one word alone
             {"nnnnnn n", 3, "nnnnnn|n"},           // a word that is too long is not split
             {"nnn n nn", 5.9f, "nnn|n nn"},        // a single letter stays with the next word
             {"nn\nnn\r\nnn", 9, "nn|nn|nn"},
             {"nn-nn", 3, "nn-|nn"},
             {"日本語。日本", 4.8f, "日本|語。|日本"},  // no line begins with a full stop
             {"日本ボール", 5, "日本|ボール"},
             {"試合は負けです。", 12, "試合は|負けです。"},  // between phrases, if one fits
         })
        EXPECT_EQ(Lines(ShapeWith(text), {}, {0, 0, letter * width, 1000}), lines) << text;
}

TEST(Texts, ReadFromRightToLeftWhereTheirScriptDoes)
{
    Rect box{0, 0, 5000, 1000};
    // The first strong letter is Latin, so the paragraph runs from left to right. The number
    // follows the Hebrew word and therefore stands to the left of it.
    EXPECT_EQ(Lines(ShapeWith("ab אבג 12"), {}, box), "ab 12 גבא");
    EXPECT_EQ(Lines(ShapeWith("אבג ab"), {}, box), "ab גבא");
    // The invisible right-to-left mark comes first and turns the whole paragraph: the number moves
    // to the right and "ab" to the left.
    auto marked = ShapeWith("\u200f12 ab");
    EXPECT_EQ(Lines(marked, {}, box), "ab 12\u200f");
    EXPECT_TRUE(std::ranges::all_of(marked.paragraphs[0].runs, [](auto& run) { return run.font == &Title(); })) << "a mark needs no font";
    auto joined = ShapeWith("سلام");
    // With spaces between them the letters take their isolated forms, to be compared with the
    // joined forms above.
    auto letters = ShapeWith("س ل ا م");
    ASSERT_EQ(joined.paragraphs[0].runs.size(), 1u);
    EXPECT_LT(joined.paragraphs[0].runs[0].glyphs.size(), 4u) << "lam and alef are one glyph";
    EXPECT_NE(joined.paragraphs[0].runs[0].glyphs.back().glyph, letters.paragraphs[0].runs[0].glyphs.back().glyph);
}

TEST(Texts, TakeTheirFontsFromTheTableOfScripts)
{
    for (auto* text : {"Żółć", "Ελλάδα", "Привет", "สวัสดี", "नमस्ते", "שלום", "⚽", "🧑‍🦱", "🇵🇱"}) {
        auto shaped = ShapeWith(text);
        // Glyph 0 is the one that a font shows for a character it lacks.
        for (auto& run : shaped.paragraphs[0].runs)
            for (auto& glyph : run.glyphs) EXPECT_NE(glyph.glyph, 0u) << text;
    }
    // A person, a zero-width joiner and curly hair are three characters that the font has to
    // merge.
    EXPECT_EQ(ShapeWith("🧑‍🦱").paragraphs[0].runs[0].glyphs.size(), 1u);
}

TEST(Texts, BorrowLettersFromTheGamesOwnFonts)
{
    auto& fonts = Fonts::Installed();
    fonts.SetNames({{"Small", "Lato Black"}});
    EXPECT_EQ(fonts.For(U'П', Title()).Name(), "Lato Black");
    // For has to hand back the very font it was given, so addresses are compared, not names.
    // "Title" was not among the names set above.
    for (auto* name : {"Title", "Small"}) EXPECT_EQ(&fonts.For(0x10fffd, fonts.Find(name)), &fonts.Find(name)) << "no other font has it";
    fonts.SetNames({});
}

TEST(Texts, ShrinkToTheirBoxAndAlignInIt)
{
    auto text = ShapeWith("Harbour Cup");
    auto wanted = Measure(text, {.wraps = false});
    // Without wrapping, half the wanted width can be met only by a scale of one half.
    auto placed = Arrange(text, {.wraps = false, .smallestScale = 0.1f}, {10, 0, wanted.x / 2, 500});
    EXPECT_NEAR(placed.scale, 0.5f, 0.01f);
    EXPECT_NEAR(placed.glyphs.front().pen.x, 10, 2);
    // Fitting this box would take a far smaller scale, so the text stops at its limit and sticks
    // out.
    EXPECT_EQ(Arrange(text, {.wraps = false, .smallestScale = 0.8f}, {0, 0, 10, 10}).scale, 0.8f);

    Rect narrow{0, 0, wanted.x / 2, 500};
    EXPECT_EQ(Arrange(text, {.smallestScale = 0.1f}, narrow).lineCount, 2);
    EXPECT_EQ(Arrange(text, {.smallestScale = 0.1f, .mostLines = 1}, narrow).lineCount, 1);

    auto right = Arrange(text, {.alignment = Alignment::LowerRight, .wraps = false}, {0, 0, 2000, 500}).glyphs.back();
    EXPECT_NEAR(right.pen.x + right.advance, 2000, 0.1f);
    EXPECT_LT(right.pen.y, 50);
    auto middle = Arrange(text, {}, {0, 0, 2000, 500}).glyphs.front();
    // The pen is on the baseline and capitals are CapitalHeight times 100 high, so 50 times
    // CapitalHeight above it is their middle. That has to lie at 250, half the height of the box.
    EXPECT_NEAR(middle.pen.y + Title().CapitalHeight() * 50, 250, 0.1f);
    EXPECT_NEAR(Arrange(ShapeWith("Cup 🏆"), {}, {0, 0, 2000, 500}).glyphs.front().pen.y, middle.pen.y, 2) << "emoji move no letters";
}

TEST(Texts, TakeTagsForStyles)
{
    SetNamedIcons({{"coin", "🪙"}});
    // Tags of different kinds may overlap: the colour ends while the bold goes on, so d at index 3
    // is white and bold. Sizes are stacked: 50% of 40 is 20, 30 is absolute, and two closing tags
    // lead back to 40. The unknown tag and the lone bracket stay as text.
    auto text = ReadMarkup("a<#FF0000>b<b>c</color>d</b><size=50%>e<size=30>f</size></size>g<sprite name=coin><i>x < y", {40, {}, false});
    EXPECT_EQ(EncodeUtf8(text.characters), "abcdefg🪙<i>x < y");
    std::vector<std::string> styles;
    for (auto& [begin, style] : text.stretches)
        styles.push_back(std::to_string(begin) + style.color.ToString() + (style.isBold ? "b" : "") +
                         std::to_string(static_cast<int>(style.size)));
    EXPECT_THAT(styles,
                testing::ElementsAre("0#FFFFFF40", "1#FF000040", "2#FF0000b40", "3#FFFFFFb40", "4#FFFFFF20", "5#FFFFFF30", "6#FFFFFF40"));
    EXPECT_EQ(PlainText("<b>", {}).characters, U"<b>");
    SetNamedIcons({});
}

TEST(Texts, ReplaceInvalidUtf8)
{
    EXPECT_EQ(DecodeUtf8("a\xff\xc3"), U"a\xfffd\xfffd");
    // An overlong slash of two bytes and an encoded surrogate of three: each sequence gives one
    // replacement character, not one for each byte.
    EXPECT_EQ(DecodeUtf8("\xc0\xaf\xed\xa0\x80"), U"\xfffd\xfffd");
    EXPECT_EQ(EncodeUtf8(DecodeUtf8("aé日🪙")), "aé日🪙");
}

}  // namespace

/*
 * Compares the output of the text helpers with exact strings: durations, changes of case, label
 * markup and a saved table. Only the table test touches the disk, in a temporary folder.
 */
#include "engine/files/files.h"
#include "tests/support/world.h"
#include "toolkit/text/label_markup.h"
#include "toolkit/text/strings.h"
#include "toolkit/text/tsv_file.h"

using namespace Tarnwick;

namespace {

TEST(Strings, TellDurations)
{
    constexpr auto second = Engine::ticksPerSecond, hour = 3600 * second;
    // 26 hours are 1 day and 2 hours; the minutes are 0 and left out. Each part of a negative
    // duration carries its own sign.
    EXPECT_EQ(ToReadableString(26 * hour + 5 * second), "1 day, 2 hours, 5 seconds");
    EXPECT_EQ(ToReadableString(-61 * second), "-1 minutes, -1 seconds");
    EXPECT_EQ(ToReadableString(second / 2), "0 seconds");
    EXPECT_EQ(ToReadableStringShort(26 * hour + 5 * second, true, true, true, false), "1d, 2h");
    // Only minutes are asked for and 45 seconds do not fill one, so the text falls back to zero
    // seconds.
    EXPECT_EQ(ToReadableStringShort(45 * second, false, false, true, false), "0s");
}

TEST(Strings, ChangeTheCaseOfLetters)
{
    // Every capital begins a new part, as does a run of digits, while underscores already present
    // are dropped.
    EXPECT_EQ(ToSnakeCase("PlayerHP2"), "player_h_p_2");
    EXPECT_EQ(ToSnakeCase("a_b12"), "ab_12");
    // The accented letter takes more than one byte in UTF-8, so changing the first byte alone
    // would not do.
    EXPECT_EQ(FirstCharToUpper("élan"), "Élan");
    EXPECT_EQ(FirstCharToUpper(""), "");
}

TEST(LabelMarkup, MarksParts)
{
    EXPECT_EQ(SetColor(SetBold("go"), {1, 0, 0, 0.5f}), "<#FF0000><b>go</b></color>");
    EXPECT_EQ(InsertIconAtFront("5", "coin", true), "<sprite name=coin> 5");
}

TEST(TsvFile, KeepsEmptyValues)
{
    Engine::TemporaryFolder folder;
    TsvLine line;
    // An empty first value must still leave its tab, or "b" would move into the first column.
    line.AddValueToLine("");
    line.AddValueToLine("b");
    TsvFile file;
    file.AddLine(line);
    file.Save(folder.path / "table.tsv");
    EXPECT_EQ(Engine::ReadFile(folder.path / "table.tsv"), "\tb\n");
}

}  // namespace

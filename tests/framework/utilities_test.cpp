/*
 * Checks the file, digest, Base64, identifier, letter case and text direction helpers against
 * fixed expected values. The tests do not build on each other; they share the WorldTest fixture,
 * which gives them the complaints that were reported and Step(), by which asynchronous work goes
 * on. File functions take a path relative to a TargetDirectory and answer a refusal with false,
 * and the tests count complaints to see that it was reported too.
 */
#include "framework/utilities/base64.h"
#include "framework/utilities/cryptography_utility.h"
#include "framework/utilities/file_utility.h"
#include "framework/utilities/simple_guid.h"
#include "framework/utilities/text_utility.h"
#include "tests/support/world.h"

using namespace Halvene::Utility;
using testing::ElementsAre;

namespace {

struct UtilitiesTest : WorldTest {};

TEST_F(UtilitiesTest, FilesStayInTheirDirectory)
{
    constexpr auto directory = TargetDirectory::PersistentDataPath;
    // The path is normalized before use: a/./b/../file names the same file as a/file, which the
    // next line reads back.
    EXPECT_TRUE(FileUtility::WriteTextFile("a/./b/../file", "text", directory));
    EXPECT_EQ(FileUtility::ReadTextFile("a/file", directory), "text");
    EXPECT_EQ(FileUtility::ReadTextFile("a/none", directory), std::nullopt);
    EXPECT_TRUE(FileUtility::WriteTextFile("occupied", "text", directory));
    // A missing file is an ordinary answer of a read, so nothing may have been reported up to
    // here.
    EXPECT_THAT(complaints, ElementsAre());

    // Each of these leads out of the directory; a/../../file, for example, enters one folder and
    // leaves two. Both calls must refuse it with one complaint each, which makes two for a path
    // because the list is cleared at the start of each round.
    for (auto* path : {"../cache/file", "a/../../file", "/tmp/pellaro-escaped", ".."}) {
        complaints.clear();
        EXPECT_FALSE(FileUtility::WriteTextFile(path, "text", directory)) << path;
        EXPECT_FALSE(FileUtility::DeleteDirectory(path, directory)) << path;
        EXPECT_EQ(complaints.size(), 2u) << path;
    }
    complaints.clear();
    // Three refusals in a row: a move onto an existing file, a deletion in StreamingAssets, and a
    // path that runs through a plain file as if it were a folder.
    EXPECT_FALSE(FileUtility::MoveFile("a/file", "occupied", directory));
    EXPECT_FALSE(FileUtility::DeleteFile("file", TargetDirectory::StreamingAssets));
    EXPECT_FALSE(FileUtility::WriteTextFile("occupied/below", "text", directory));
    EXPECT_EQ(complaints.size(), 3u);
    EXPECT_TRUE(FileUtility::MoveFile("a/file", "new/place", directory));
    EXPECT_TRUE(FileUtility::FileExists("new/place", directory));
    // Once normalized, all four name the directory itself, and deleting that would take new/place
    // with it.
    for (auto* whole : {"", ".", "new/..", "./"}) EXPECT_FALSE(FileUtility::DeleteDirectory(whole, directory)) << whole;
    EXPECT_TRUE(FileUtility::FileExists("new/place", directory));
    EXPECT_TRUE(FileUtility::DeleteDirectory("new", directory));
    EXPECT_FALSE(FileUtility::DirectoryExists("new", directory));
}

TEST_F(UtilitiesTest, FilesAreWrittenWhileTheGameGoesOn)
{
    // The task goes on only while the world is stepped, and its result may be fetched only after
    // it has completed.
    auto task = FileUtility::WriteTextFileAsync("file", "text", TargetDirectory::Cache);
    while (!task.IsCompleted()) Step();
    EXPECT_TRUE(task.await_resume());
    EXPECT_EQ(FileUtility::ReadTextFile("file", TargetDirectory::Cache), "text");
}

TEST_F(UtilitiesTest, PathsAreJoinedWithOneSeparator)
{
    // An empty part adds no separator, and the slash that "a/" brings along is not doubled.
    EXPECT_EQ(FileUtility::CombinePath({"a/", "", "b", "c"}), "a/b/c");
    EXPECT_EQ(FileUtility::FixPathFileProtocol("/a"), "file:///a");
    EXPECT_EQ(FileUtility::FixPathFileProtocol("https://a"), "https://a");
}

TEST_F(UtilitiesTest, DigestsAndBase64FollowTheirStandards)
{
    EXPECT_EQ(CryptographyUtility::MD5(""), "d41d8cd98f00b204e9800998ecf8427e");
    EXPECT_EQ(CryptographyUtility::MD5("abcdefghijklmnopqrstuvwxyz"), "c3fcd3d76192e4007dfb496cca67e13b");
    // These 80 bytes exceed one MD5 block of 64, so the state must be carried on to a second
    // block.
    EXPECT_EQ(CryptographyUtility::MD5("12345678901234567890123456789012345678901234567890123456789012345678901234567890"),
              "57edf4a22be3c955ac49da2e2107b67a");
    // One byte left over needs two padding signs, two bytes need one, and three need none. The
    // last row has bytes that encode to both '/' and '+'.
    for (auto& [bytes, text] : {std::pair("", ""), {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}, {"foob\xff\xfe", "Zm9vYv/+"}}) {
        EXPECT_EQ(EncodeBase64(bytes), text);
        EXPECT_EQ(DecodeBase64(text), bytes);
    }
    // Decoding is strict: missing, short or surplus padding and a trailing line break all give an
    // empty result.
    for (auto* text : {"Zg=", "Zg", "Z===", "Zm9v\n", "===="}) EXPECT_EQ(DecodeBase64(text), std::nullopt) << text;
}

TEST_F(UtilitiesTest, ShortIdentifiersHaveAnOrder)
{
    EXPECT_EQ(SimpleGuid::NextGuid(""), "0");
    // Identifiers count up like numbers whose digits begin with 0 and end with z, so the z becomes
    // 0 and carries into the digit before it. When all digits are z, the result grows by one digit
    // and starts again from zeros.
    EXPECT_EQ(SimpleGuid::NextGuid("0z"), "10");
    EXPECT_EQ(SimpleGuid::NextGuid("9"), "A");
    EXPECT_EQ(SimpleGuid::NextGuid("zz"), "000");
    // The second argument limits the length: the successor of zz would need a third digit.
    EXPECT_THROW(SimpleGuid::NextGuid("zz", 2), std::length_error);
    EXPECT_EQ(SimpleGuid::NextGuidOfLength("abc", 5), "00000");
    EXPECT_NE(SimpleGuid::NewGuid(20), SimpleGuid::NewGuid(20));
}

TEST_F(UtilitiesTest, TextsChangeTheirCase)
{
    // Rows may leave out the culture. Turkish pairs i with İ and ı with I, so it changes the
    // result in both directions. Sentence case trims the ends but keeps inner double spaces; title
    // case starts a new word after a hyphen but not after an apostrophe.
    struct {
        const char* text;
        TextCaseFormat format;
        const char *result, *culture = "";
    } cases[] = {
        {"Straße iİ", TextCaseFormat::Raw, "Straße iİ"},
        {"élan i", TextCaseFormat::UpperCase, "ÉLAN I"},
        {"ı i", TextCaseFormat::UpperCase, "I İ", "tr-TR"},
        {"ЁЖ I", TextCaseFormat::LowerCase, "ёж ı", "tr"},
        {" HELLO you. and ME.  ", TextCaseFormat::SentenceCase, "Hello you. And me."},
        {"one.  TWO", TextCaseFormat::SentenceCase, "One.  Two"},
        {"   ", TextCaseFormat::SentenceCase, ""},
        {"the PLAYER'S éclair-run", TextCaseFormat::TitleCase, "The Player's Éclair-Run"},
    };
    for (auto& [text, format, result, culture] : cases) EXPECT_EQ(TextUtility::ToCase(text, format, culture), result);
}

TEST_F(UtilitiesTest, HebrewAndArabicRunFromRightToLeft)
{
    EXPECT_TRUE(TextUtility::IsCharacterRAndAlCat("a\u05be", 1));
    EXPECT_TRUE(TextUtility::IsCharacterRAndAlCat("\u200f", 0));
    // A Hebrew mark that combines with a letter does not count by itself.
    EXPECT_FALSE(TextUtility::IsCharacterRAndAlCat("\u05bf", 0));
    EXPECT_FALSE(TextUtility::IsCharacterRAndAlCat("\U00010b80", 0));
    EXPECT_TRUE(TextUtility::IsAnyCharacterRightToLeft("Latin \u05d0 letters"));
    // The stray byte at the end is not valid UTF-8 and must not be taken for a letter.
    EXPECT_FALSE(TextUtility::IsAnyCharacterRightToLeft("Latin 😀 letters\xff"));
}

}  // namespace

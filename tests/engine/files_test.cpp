/*
 * Checks that files and preferences survive full disks, damage and late writes, that a folder has
 * one owner, and that worker jobs answer on the main thread. The preference tests write a file,
 * spoil it or its timing, and open it again with a new object, so that only what reached the disk
 * counts. Damage that can be set aside gives a complaint and a fallback; a file that cannot be
 * read or set aside gives a FileError.
 */
#include "engine/files/files.h"
#include "engine/files/preferences.h"
#include "engine/threads/main_thread.h"
#include "engine/threads/workers.h"
#include "tests/support/full_disk.h"
#include "tests/support/world.h"

#include <fmt/format.h>

#include <fstream>
#include <future>

using namespace Engine;

namespace {

struct FilesTest : WorldTest {
    // The folder `deep` is not created here, so the first write has to do it.
    std::filesystem::path file = folder.path / "deep" / "file";
};

TEST_F(FilesTest, AreReplacedWholeOrNotAtAll)
{
    EXPECT_EQ(ReadFile(file), std::nullopt);
    WriteFile(file, "old");
    {
        FullDisk disk(1000);
        EXPECT_THROW(WriteFile(file, std::string(5000, 'x')), FileError);
    }
    EXPECT_EQ(ReadFile(file), "old");
    // Only the file itself is left; the failed write may not leave a partial one beside it.
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(file.parent_path()), {}), 1);
}

TEST_F(FilesTest, PreferencesComeBackAfterAFlush)
{
    // The length is given because the text begins with a zero byte, where a plain literal would
    // end. The rest has spaces, digits and a line break, which look like the file's own header of
    // lengths.
    const std::string odd("\0 12 3\nё", 9);
    {
        Preferences preferences(file);
        preferences.Set("key", odd);
        preferences.Set("", "");
        preferences.SetNumber("number", -0.1);
        preferences.Flush();
        // Set after the flush and never written, since destroying the preferences does not save
        // them.
        preferences.Set("key", "lost with the process");
    }
    Preferences again(file);
    EXPECT_EQ(again.Get("key"), odd);
    EXPECT_EQ(again.Get(""), "");
    EXPECT_EQ(again.Get("none"), std::nullopt);
    EXPECT_EQ(again.GetNumber("number"), -0.1);
    EXPECT_EQ(again.GetNumber("key"), std::nullopt);
}

TEST_F(FilesTest, ALateWriteNeverReplacesNewerPreferences)
{
    Preferences preferences(file);
    std::promise<void> release;  // the workers are busy until then
    auto released = release.get_future().share();
    for (int i = 0; i < 4; ++i) world.workers.Post([released] { released.wait(); });
    preferences.Set("key", "old");
    // This takes the state with "old" but waits behind the blocked jobs, so the direct flush below
    // writes "new" first.
    auto late = preferences.FlushOnWorker();
    preferences.Set("key", "new");
    preferences.Flush();
    release.set_value();
    while (!late.IsCompleted()) Step();
    // A write that has been overtaken counts as done, not as an error.
    EXPECT_FALSE(late.IsFaulted());
    EXPECT_EQ(Preferences(file).Get("key"), "new");
}

TEST_F(FilesTest, DamagedPreferencesAreKeptAndTheirFormerStateIsUsed)
{
    auto save = [&](const char* value) {
        Preferences preferences(file);
        preferences.Set("key", value);
        preferences.Flush();
    };
    // Two saves are needed: the second one leaves the first state in the file ending in ".former".
    save("old");
    save("new");
    const auto whole = ReadFile(file).value(), former = ReadFile(file.string() + ".former").value();
    // The last round, where `at` equals the size, changes nothing and must give "new" without a
    // complaint.
    for (std::size_t at = 0; at <= whole.size(); ++at) {
        SCOPED_TRACE(at);
        auto damaged = whole.substr(0, at);  // every second time the rest is lost, otherwise one byte is changed
        // For example, 6 keeps only the first six bytes, while 7 keeps the length and flips one
        // bit in the byte at index 7.
        if (at % 2 && at < whole.size()) damaged = whole, damaged[at] ^= 4;
        WriteFile(file, damaged);
        complaints.clear();
        EXPECT_EQ(Preferences(file).Get("key"), damaged == whole ? "new" : "old");
        EXPECT_EQ(complaints.size(), damaged == whole ? 0u : 1u);
        // Each round leaves one more damaged file, so the numbers go on from 1 and none is
        // overwritten.
        if (damaged != whole) EXPECT_EQ(ReadFile(fmt::format("{}.damaged-{}", file.string(), at + 1)), damaged);
    }
    // Now the former state is damaged too: it promises a value of 5 bytes and has 3. The
    // preferences start empty but can still be saved.
    WriteFile(file, "");
    WriteFile(file.string() + ".former", "3 5\nkeyval");
    EXPECT_EQ(Preferences(file).Get("key"), std::nullopt);
    save("newer");
    EXPECT_EQ(Preferences(file).Get("key"), "newer");
}

TEST_F(FilesTest, PreferencesOfOlderVersionsHaveNoChecksum)
{
    // A key of 3 bytes and a value of 5, then both without a separator, and a line break as the
    // end.
    WriteFile(file, "3 5\nkeyvalue\n");
    EXPECT_EQ(Preferences(file).Get("key"), "value");
    // In turn: a value cut short, a length beyond 64 bits, a negative length, a wrong end and no
    // lengths at all.
    for (auto* torn : {"3 5\nkeyval", "99999999999999999999 1\n", "-1 2\nab", "3 5\nkeyvalueX", "x"}) {
        WriteFile(file, torn);
        complaints.clear();
        EXPECT_EQ(Preferences(file).Get("key"), std::nullopt);
        EXPECT_EQ(complaints.size(), 1u) << torn;
    }
}

TEST_F(FilesTest, PreferencesThatCannotBeReadNowStayAsTheyAre)
{
    std::filesystem::create_directories(file);  // reading this fails, even for an administrator
    // Starting empty here would let the next flush replace data that may only be unreadable for
    // now.
    EXPECT_THROW(Preferences{file}, FileError);
    EXPECT_TRUE(std::filesystem::is_directory(file));
    auto damaged = folder.path / std::string(250, 'n');  // so long that the name for a damaged file would be too long
    std::ofstream(damaged) << "damaged";
    // 250 letters and ".damaged-1" make 260, more than the 255 that common file systems allow. As
    // the file cannot be set aside, it must stay in place.
    EXPECT_THROW(Preferences{damaged}, FileError);
    EXPECT_EQ(ReadFile(damaged), "damaged");
}

TEST_F(FilesTest, AFolderBelongsToOneRunningGame)
{
    // The world of the fixture already holds this folder.
    EXPECT_THROW(FolderLock{world.directories.persistent}, FileError);
    std::optional<FolderLock> lock(std::in_place, folder.path / "other");
    // Letting go of the lock must free the folder at once, or the next line would throw.
    lock.reset();
    lock.emplace(folder.path / "other");
}

TEST_F(FilesTest, WorkersReturnResultsOnTheMainThread)
{
    struct Asker : TaskOwner {
        std::string answer;
        Task<> Ask()
        {
            answer = co_await Workers::Current().Run([] { return MainThread::Current().IsHere() ? std::string("main") : "worker"; });
            answer += MainThread::Current().IsHere() ? " main" : " worker";
            try {
                // The error is thrown on a worker but must arrive at this wait, where the flow can
                // catch it.
                co_await Workers::Current().Run([] { throw std::runtime_error("job"); });
            } catch (const std::runtime_error& error) {
                answer += std::string(" ") + error.what();
            }
        }
    } asker;
    auto task = asker.Ask();
    while (!task.IsCompleted()) Step();
    EXPECT_EQ(asker.answer, "worker main job");
}

}  // namespace

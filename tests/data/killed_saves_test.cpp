// A program that saves continuously is killed again and again, and its disk is sometimes full. Whatever it reported as saved is there at
// the next start, and its values always belong together.
#include "data/classes.h"
#include "data/saving/data_save_controller.h"
#include "engine/files/preferences.h"
#include "tests/support/framework.h"

#include <fmt/format.h>
#include <sanitizer/allocator_interface.h>
#include <sys/resource.h>
#include <sys/wait.h>

#include <csignal>
#include <random>

using namespace Halvene;
using namespace Halvene::Data;

namespace {

// Crosses the pipe as raw bytes, since both ends are the same program after a fork. Two ints are
// far below PIPE_BUF, so a kill cannot leave half a message for the parent.
struct Message {
    enum Kind : int { Loaded, Saved, Mixed } kind;
    int number;
};

// Has only the parts that save, since it starts often.
struct KilledProgram : FrameworkTest {
    KilledProgram(const std::filesystem::path& store, int pipe, unsigned seed) : pipe_(pipe), random_(seed)
    {
        world.preferences = Engine::Preferences(store);
        AddDataClasses();
        node_->dataContainers.front().serializeOnThread = random_() % 2;
        properties_.Initialize(node_);
        saves_.Initialize(node_->saveRequestBatcherTypeName);
        containers_.BuildForProfile(*node_, "");
    }
    void TestBody() override
    {
        first_ = properties_.GetProperty<int>("first", 0, "Local");
        text_ = properties_.GetProperty<std::string>("text", "", "Local");
        last_ = properties_.GetProperty<int>("last", 0, "Local");
        int number = first_->Value();
        // An empty store gives 0, "" and 0, and TextOf(0) is "", so the very first life counts as
        // whole. Any complaint makes the state Mixed, even when the values agree.
        bool isWhole = last_->Value() == number && text_->Value() == TextOf(number) && complaints.empty();
        Tell(isWhole ? Message::Loaded : Message::Mixed, number);
        while (true) {
            FillDisk();
            Set(++number);
            auto slow = saves_.SaveContainer("Local", false);
            // Kept apart because number may go up before slow is waited for. The newer save is
            // then told first, so the parent takes the maximum. A failed save is not told at all.
            int slowNumber = number;
            if (random_() % 2) {  // a newer save overtakes it
                Set(++number);
                if (Wait(saves_.SaveContainer("Local", true))) Tell(Message::Saved, number);
            }
            if (Wait(slow)) Tell(Message::Saved, slowNumber);
        }
    }

private:
    static std::string TextOf(int number)
    {
        // Length and letter both follow from the number, so text from another save shows: 1 gives
        // 2919 times 'b', 2 gives 838 times 'c'.
        return number ? std::string(static_cast<std::size_t>(number * 7919 % 5'000), 'a' + number % 26) : "";
    }
    void Set(int number)
    {
        first_->SetValue(number);
        text_->SetValue(TextOf(number));
        last_->SetValue(number);
    }
    void FillDisk()
    {
        rlimit limit{};
        getrlimit(RLIMIT_FSIZE, &limit);
        // Three in four draws on average lift the soft limit to the hard one; the others cap files
        // at 0 to 7999 bytes. The hard limit stays as it is, so that the soft one can rise again.
        limit.rlim_cur = random_() % 4 ? limit.rlim_max : random_() % 8'000;
        setrlimit(RLIMIT_FSIZE, &limit);
    }
    void Tell(Message::Kind kind, int number)
    {
        Message message{kind, number};
        if (::write(pipe_, &message, sizeof message) != sizeof message) ::_exit(1);
    }

    int pipe_;
    std::minstd_rand random_;
    std::shared_ptr<Configuration::DataConfigNode> node_ = std::make_shared<Configuration::DataConfigNode>();
    DataEvents events_;
    Properties properties_;
    DataContainerControllers containers_{properties_, events_};
    DataSaveController saves_{properties_, containers_, events_};
    std::shared_ptr<SmartProperty<int>> first_, last_;
    std::shared_ptr<SmartProperty<std::string>> text_;
};

TEST(KilledSaves, LoseNothingThatWasReportedAsSaved)
{
    __sanitizer_purge_allocator();      // forks take long when the process is large
    ::setenv("TMPDIR", "/dev/shm", 0);  // killing a program needs no slow disk
    Engine::TemporaryFolder folder;
    ::unsetenv("TMPDIR");
    std::minstd_rand random(1);
    int saved = 0, saves = 0;
    for (int life = 0; life < 300; ++life) {
        int ends[2];
        ASSERT_EQ(::pipe(ends), 0);
        auto child = ::fork();
        if (child == 0) {
            ::setenv("TMPDIR", folder.path.c_str(), 1);
            // By default this signal ends the process. Ignored, it lets a write beyond the limit
            // fail with an error that the saving code can report.
            std::signal(SIGXFSZ, SIG_IGN);
            KilledProgram(folder.path / "store", ends[1], static_cast<unsigned>(life + 1)).TestBody();
            ::_exit(0);
        }
        ::close(ends[1]);
        auto toHear = random() % 8 ? 1 + random() % 4 : 0;  // 0: it is killed while it starts
        // With toHear at 3, three messages are read, then the child is killed and the loop reads
        // on, since what already lay in the pipe was promised too. The unsigned count wraps below
        // 0, so the kill comes once. The read ends only because the parent closed its own write
        // end.
        for (Message message{};; --toHear) {
            if (toHear == 0) {
                ::usleep(static_cast<useconds_t>(random() % 5000));
                ::kill(child, SIGKILL);
                ::waitpid(child, nullptr, 0);
            }
            if (::read(ends[0], &message, sizeof message) != sizeof message) break;
            ASSERT_NE(message.kind, Message::Mixed) << "in life " << life << " with " << message.number;
            // More than saved is fine: a save can be complete when the kill comes before its
            // message.
            if (message.kind == Message::Loaded) ASSERT_GE(message.number, saved) << "in life " << life;
            else saved = std::max(saved, message.number), ++saves;
        }
        ::close(ends[0]);
    }
    // Without more than one reported save per life on average, the checks above would prove
    // little.
    EXPECT_GT(saves, 300);
}

}  // namespace

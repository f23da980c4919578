/*
 * Checks how the progress of nested operations adds up and how wrong use is reported. The fixture
 * subscribes to the tracker before a test registers anything, so told and completed hold what was
 * announced from the start. An operation registered while another is open counts as a part of it,
 * with the share that was set just before.
 */
#include "presentation/states/operation_progress.h"
#include "tests/support/world.h"

using namespace Halvene::States;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

struct ProgressTest : WorldTest {
    ProgressTest()
    {
        tracker.ProgressChangedTo.Subscribe([this](float progress) { told.push_back(progress); });
        tracker.OperationCompleted.Subscribe([this] { ++completed; });
    }
    OperationsProgressTracker tracker;
    std::vector<float> told;
    int completed = 0;
};

TEST_F(ProgressTest, OfPartsMovesTheWhole)
{
    auto& whole = tracker.RegisterOperation();
    tracker.SetNextSuboperationMagnitude(0.4f);
    auto& part = tracker.RegisterOperation();
    // Half of a subprogress worth 0.5 makes 0.25 of the part, and the part is worth 0.4 of the
    // whole: 0.25 * 0.4 = 0.1.
    part.StartSubprogress(0.5f).SetProgress(0.5f);
    EXPECT_FLOAT_EQ(tracker.Progress(), 0.1f);
    tracker.UnregisterOperation(part);
    EXPECT_FLOAT_EQ(tracker.Progress(), 0.4f) << "its whole share, however far it came";
    whole.Advance(0.6f);
    EXPECT_EQ(completed, 1);
    tracker.UnregisterOperation(whole);
    EXPECT_EQ(tracker.Progress(), 0);
    // The return to 0 after unregistering is not announced.
    EXPECT_THAT(told, ElementsAre(testing::FloatEq(0.1f), testing::FloatEq(0.4f), 1));
    EXPECT_TRUE(complaints.empty());
}

TEST_F(ProgressTest, EqualSharesAddUpToTheWhole)
{
    // Sums of a rounded 1 / parts may miss 1 slightly, yet completion has to be reported, and just
    // once.
    for (int parts = 1; parts <= 40; ++parts) {
        completed = 0;
        auto& whole = tracker.RegisterOperation();
        for (int part = 0; part < parts; ++part) {
            whole.StartSubprogress(1 / static_cast<float>(parts));
            whole.FinishSubprogress();
        }
        EXPECT_EQ(completed, 1) << parts;
        tracker.UnregisterOperation(whole);
    }
    EXPECT_TRUE(complaints.empty());
}

TEST_F(ProgressTest, ComplainsAboutWrongUse)
{
    auto& whole = tracker.RegisterOperation();
    // Without a magnitude, this gives the first complaint. It stays open as a part, so SetProgress
    // on the outer operation gives the second.
    tracker.RegisterOperation();
    whole.SetProgress(0.5f);
    whole.FinishSubprogress();
    whole.SetProgress(1.2f);
    EXPECT_EQ(whole.Progress(), 1);
    tracker.SetNextSuboperationMagnitude(0.1f);
    tracker.SetNextSuboperationMagnitude(0.2f);
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("magnitude was not set"), HasSubstr("while subprogress is active"),
                                        HasSubstr("Passed progress: 1.2"), HasSubstr("was not consumed")));
}

}  // namespace

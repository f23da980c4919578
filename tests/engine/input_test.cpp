/*
 * Checks how reports from the window become the state of one frame. Reports only gather until
 * Step, after which pointers and strokes can be read; a press and a release that arrive together
 * are spread over two frames.
 */
#include "engine/values/vector.h"
#include "engine/window/input.h"
#include "tests/support/world.h"

using namespace Engine;

namespace {

struct InputsTest : WorldTest {
    Input& input = world.input;
};

TEST_F(InputsTest, ShowWhereATapThatIsShorterThanAFrameBeganAndEnded)
{
    // A press, a move, a release and a move after it, all before one step. The first frame shows
    // the press at its start; the second shows the release at 30, 30, not the later 90, 90.
    input.Report(0, {10, 20}, true);
    input.Report(0, {25, 20}, true);
    input.Report(0, {30, 30}, false);
    input.Report(0, {90, 90}, false);
    Step();
    EXPECT_TRUE(input.Primary().wentDown && input.Primary().isHeld);
    EXPECT_EQ(input.Primary().position, Vector2(10, 20));
    Step();
    EXPECT_TRUE(input.Primary().wentUp && !input.Primary().isHeld && !input.Primary().wentDown);
    EXPECT_EQ(input.Primary().position, Vector2(30, 30));
    Step();
    EXPECT_FALSE(input.Primary().wentUp);
}

TEST_F(InputsTest, TakeTheFirstTouchAsPrimary)
{
    input.Report(0, {1, 1}, false);
    input.Report(4, {50, 50}, true);
    input.Report(2, {60, 60}, true);
    Step();
    // Touch 4 was pressed before touch 2, and the pointer 0 is not pressed, so neither takes its
    // place.
    EXPECT_EQ(input.Primary().id, 4);
    input.ReleaseAll();
    Step();
    EXPECT_TRUE(input.Primary().wentUp);
    Step();
    // The released touches are shown for one frame and then removed, which leaves pointer 0.
    EXPECT_EQ(input.Primary().id, 0);
    EXPECT_EQ(input.Pointers().size(), 1u);
}

TEST_F(InputsTest, KeepTheOrderOfKeysAndText)
{
    input.Report(Stroke{.key = {}, .text = "ä"});
    input.Report(Stroke{.key = Key::Backspace, .text = {}});
    // Typed text and keys share one list. Apart, it could not be told which letter Backspace was
    // meant for.
    input.Report(Stroke{.key = {}, .text = "b"});
    Step();
    ASSERT_EQ(input.Strokes().size(), 3u);
    EXPECT_EQ(input.Strokes()[0].text, "ä");
    EXPECT_TRUE(input.WentDown(Key::Backspace));
    EXPECT_FALSE(input.WentDown(Key::Back));
}

}  // namespace

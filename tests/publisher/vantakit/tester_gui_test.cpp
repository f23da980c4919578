/*
 * Tests the hidden tester panel in three parts: the corner gesture that opens it, the frame rate
 * it shows, and the panel in a running framework. The gesture is fed pointer states directly,
 * without a world. The panel test sends real touches instead, and each touch has to be followed by
 * steps and drawing, because the panel reacts only while it is drawn.
 */
#include "engine/graphics/immediate_gui.h"
#include "publisher/classes.h"
#include "publisher/consent/consent_status_data.h"
#include "publisher/sdk/local_mediation_sdk.h"
#include "publisher/vantakit/vantakit.h"
#include "tests/support/drawing.h"
#include "tests/support/framework.h"
#include "toolkit/debug/gui_drawer.h"

using namespace Dravendt::Vantaplay;
using testing::IsEmpty;

namespace {

struct TesterGuiTest : WorldTest {
    // How often the drag completes the gesture. A digit is a corner (1 2 at the top, 3 4 at the bottom), a dot the middle, and a space
    // lifts the finger.
    static int Count(std::string_view sequence, std::string_view drag)
    {
        CornerGesture gesture(sequence);
        Engine::Pointer pointer;
        int count = 0;
        for (char place : drag) {
            bool wasHeld = std::exchange(pointer.isHeld, place != ' ');
            // True only in the first frame of a touch, as it would be with a real finger.
            pointer.wentDown = pointer.isHeld && !wasHeld;
            // The screen is 100 by 200 with y pointing up. Odd digits lie on the left and those
            // below 3 at the top, so '4' is {90, 10}, the bottom right.
            pointer.position = place == '.' ? Engine::Vector2{50, 100} : Engine::Vector2{place % 2 ? 10 : 90, place < '3' ? 190 : 10};
            count += gesture.Follow(pointer, {100, 200});
        }
        return count;
    }
};

TEST_F(TesterGuiTest, OpensWithOneDragThroughItsCorners)
{
    // Letter case, the names "ul" and "dr" and a final semicolon make no difference, and a drag
    // may begin elsewhere. Lifting the finger or touching a wrong corner in between spoils it. The
    // same corner twice needs a departure, as in "1.1", resting on a corner counts once, and an
    // empty sequence never completes.
    struct Case {
        const char *sequence, *drag;
        int count;
    } cases[] = {
        {"TL;BR;TR;", "11..44.2", 1}, {"ul;dr;UR", "1.4.2", 1},   {"TL;BR;TR", "3.2.1.4.2", 1},
        {"TL;BR;TR", "1.4 .2", 0},    {"TL;BR;TR", "1.4.3.2", 0}, {"TL;TL", "1.1", 1},
        {"TL;BR", "1.4.1.4", 2},      {"TL", "1111", 1},          {"", "1.2.3.4", 0},
    };
    for (auto& row : cases) EXPECT_EQ(Count(row.sequence, row.drag), row.count) << row.sequence << " " << row.drag;
    EXPECT_THAT(complaints, IsEmpty());
    // A wrong sequence complains once, however many frames follow, and then never completes.
    for (auto wrong : {"TL;XX", "TL;;BR", ";", "TLBR"}) {
        EXPECT_EQ(Count(wrong, "1.4.1.4"), 0) << wrong;
        EXPECT_EQ(std::exchange(complaints, {}).size(), 1u) << wrong;
    }
}

TEST_F(TesterGuiTest, ShowsTheFrameRateAfterAFrameOfNoLength)
{
    FPSCounter counter;
    // A frame of no length must not spoil the later average, as a division by zero would.
    counter.Measure(0, 0);
    for (int i = 0; i < 200; ++i) counter.Measure(1 / 60.0f, 1 / 60.0f);
    EXPECT_EQ(counter.Shown(), 60);
}

struct TesterPanelTest : FrameworkTest {
    // The place is given in fractions of the screen's size from the top left.
    void Touch(float x, float y, bool isHeld)
    {
        auto size = world.screen.Size();
        // The input counts y from the bottom, so 0.05 from the top becomes 0.95 of the height.
        world.input.Report(0, {size.x * x, size.y * (1 - y)}, isHeld);
        for (int i = 0; i < 2; ++i) {
            Step();
            if (Tarnwick::GuiDrawer::HasGui()) gui.Draw(&Tarnwick::GuiDrawer::DrawGui);
        }
    }
    void Tap(float x, float y)
    {
        // Begins with a lifted finger, so that the press is seen as a new one.
        for (bool isHeld : {false, true, false}) Touch(x, y, isHeld);
    }
    Engine::Window& window = DrawingTest::Window();
    Engine::ImmediateGui gui;
};

TEST_F(TesterPanelTest, ShowsVideosOnceItIsOpen)
{
    world.screen.Resize({621, 1242});
    AddPublisherServices(services);
    RewardWithoutVideos();
    Halvene::Privacy::GrantEverything();
    framework.emplace(services);
    ASSERT_TRUE(Wait(Halvene::Core::Initialize()));
    Step(100);
    EXPECT_FALSE(Tarnwick::GuiDrawer::HasGui()) << "there is no panel yet";
    auto& vantakit = *Halvene::Core::GetService<Vantakit>();
    TesterGUI panel(vantakit, "TL;BR");
    int videos = 0;
    vantakit.Videos().VideoSuccessEvent.Subscribe([&] { ++videos; });
    // Taps the place of the video button, lets 100 frames pass for the reward and returns the
    // total so far. Before the panel is open, the same tap must do nothing.
    auto countAfterTap = [&] {
        Tap(0.1f, 0.05f);
        Step(100);
        return videos;
    };
    EXPECT_EQ(countAfterTap(), 0);
    // One drag from the top left to the bottom right without lifting, as the sequence asks; the
    // finger is lifted only at the end.
    Touch(0.1f, 0.1f, true);
    Touch(0.9f, 0.9f, true);
    Touch(0.9f, 0.9f, false);
    EXPECT_EQ(countAfterTap(), 1);
    // The tap at the top right closes the panel, so the next tap on the button leaves the total at
    // 1.
    Tap(0.9f, 0.05f);
    EXPECT_EQ(countAfterTap(), 1) << "closed again";
    EXPECT_THAT(complaints, IsEmpty());
}

}  // namespace

// How the winners of a round leave for the next one.
#include "match/show/camera/camera_facade.h"
#include "screens/match/boosts/match_boosts_window.h"
#include "screens/match/match_curtain_window.h"
#include "tests/support/match_screens_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using namespace Tarnwick::Pellaro::UI;

namespace {

struct MatchExitTest : MatchScreensTest {
    auto CountFigures()
    {
        return std::ranges::count_if(OfMatch<IngameCharactersFacade>().AllCharacters(), &IngameCharacterFacade::Enabled);
    }
    // The ray starts at the centre and is as long as the whole pitch, while the goal line is half
    // that far away, so it reaches a net standing behind the line.
    bool IsNetThere()
    {
        auto& pitch = OfMatch<PitchFacade>();
        return pitch.Ground().Cast({0, 0}, {0, 1}, pitch.GetSize().y, Physics::Layer::Nets).has_value();
    }
    void WaitFor(bool offer)
    {
        // A failed ASSERT leaves just this helper; the test itself goes on and reports its own
        // failures after it.
        for (int frames = 0; ui.IsWindowVisible<MatchBoostsWindow>() != offer; ++frames, Step()) ASSERT_LT(frames, 900);
    }
    void ChooseBoost()
    {
        WaitFor(true);
        Step(200);  // until the cards have stopped
        auto& card = ui.FindWindow<MatchBoostsWindow>()->GetObject().FindBelow<MatchBoostController>()->GetObject();
        Tap(*card.FindChild("Body")->GetTransform().Rect());
        WaitFor(false);
    }
};

TEST_F(MatchExitTest, WinnersRunOffAndPlayTheNextMatch)
{
    OfMatch<CurrentMatch>().tournamentIndex = 1;
    auto& eye = OfMatch<CameraFacade>().Eye().GetTransform();
    // The first pass waits 900 frames, by which time the winners are gone and four figures fewer
    // are counted. The second waits 100, so the boost is chosen while all are still on the pitch
    // with the net up. Both must lead to the same fresh match.
    for (bool doAllLeave : {true, false}) {  // before the player chooses a boost
        KickOff();
        auto all = CountFigures();
        auto height = eye.Position().y;
        Score(TeamId::TeamA, 1000);
        Step(doAllLeave ? 900 : 100);
        EXPECT_EQ(CountFigures(), doAllLeave ? all - 4 : all) << "the goalkeepers and the other team stay";
        EXPECT_EQ(IsNetThere(), !doAllLeave) << "first it catches the ball, then the winners can leave";
        ChooseBoost();
        // The curtain is checked in each frame until the start picture appears, because a single
        // frame without it would show the pitch.
        for (int frames = 0; Shown() != "Start"; ++frames, Step())
            ASSERT_TRUE(frames < 600 && ui.IsWindowVisible<MatchCurtainWindow>()) << "the pitch is not seen between two matches";
        Step(60);
        EXPECT_EQ(CountFigures(), all);
        EXPECT_NEAR(eye.Position().y, height, 0.5f);
    }
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace

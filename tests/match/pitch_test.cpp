/*
 * Checks the pitch from two sides: its sums, which turn positions into cells, shares and poses for
 * each team, and its walls, which stop figures and balls. The field is 12 m wide and 24 m long
 * with its middle at zero, and the places of TeamB are those of TeamA with the sign turned. The
 * tests of the walls move a character's view or a ball's body directly and compare where it ends
 * up.
 */
#include "tests/support/match_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector2;
using Engine::Vector3;

namespace {

struct PitchTest : MatchTest {
    PitchFacade& pitch = Get<PitchFacade>();
};

TEST_F(PitchTest, ConvertsPositionsToCellsAndShares)
{
    // Cells are 2 m wide, counted from the corner at (-6, -12). For x = -0.1 the column is 5.9 / 2
    // = 2.95, cut to 2, and the share 5.9 / 12 = 0.4917. Positions outside are drawn to the edge
    // first, and the far edge belongs to the last cell, 5 and 11, not to one beyond it.
    struct {
        Vector3 position;
        CellAddress cell;
        Vector2 share;
    } cases[] = {{{-20, 3, -20}, {0, 0}, {0, 0}},
                 {{20, 0, 20}, {5, 11}, {1, 1}},
                 {{0.1f, 0, 0.1f}, {3, 6}, {0.5083f, 0.5042f}},
                 {{-0.1f, 0, -6.1f}, {2, 2}, {0.4917f, 0.2458f}}};
    for (auto& [position, cell, share] : cases) {
        EXPECT_EQ(pitch.GetCellForWorldPosition(position), cell) << position.x;
        EXPECT_NEAR(glm::distance(pitch.GetNormalizedPosition(position), share), 0, 1e-3f) << position.x;
    }
    for (int column = 0; column < pitch.GridColumns(); ++column)
        for (int row = 0; row < pitch.GridRows(); ++row) {
            CellAddress cell{column, row};
            EXPECT_EQ(pitch.GetCellForWorldPosition(pitch.GetWorldCellCenter(cell)), cell);
            EXPECT_EQ(pitch.GetWorldCellCenter(pitch.TransformCellAddress(TeamId::TeamB, cell)), -pitch.GetWorldCellCenter(cell));
        }
    EXPECT_EQ(pitch.GetWorldPoseFromNormalized({0.5f, 0.5f}), Vector3(0));
    EXPECT_EQ(pitch.ClampToPitch({9, 0, -30}, 1), Vector3(5, 0, -11));
    // The same 2 m are a larger share of the width than of the length, so the distance is taken
    // along a diagonal, with 1.41421 m on either axis: about 0.132.
    EXPECT_NEAR(pitch.GetNormalizedDistance(2), std::hypot(1.41421f / 12, 1.41421f / 24), 1e-5f);
}

TEST_F(PitchTest, HasAPlaceForEveryMemberInEveryMoment)
{
    // Moment 0 is the start, 1 and 2 are the two values of GetPose's flag, and 3 is an attack with
    // the ball.
    for (auto& member : match.data->Team(TeamId::TeamA).Characters)
        for (auto moment : {0, 1, 2, 3}) {
            auto pose = [&](TeamId team) {
                if (moment == 0) return pitch.GetInitialPose(team, member.Position);
                if (moment == 3) return pitch.GetPoseForAttackWithBall(team, member.Position);
                return pitch.GetPose(team, member.Position, moment == 2);
            };
            auto ours = pose(TeamId::TeamA), theirs = pose(TeamId::TeamB);
            // Zero is the fallback for a missing place, so no real place may be there.
            EXPECT_NE(ours.Position, Vector3(0));
            // A clamp that changes nothing proves that the whole body, not just its centre, is on
            // the pitch.
            EXPECT_EQ(ours.Position, pitch.ClampToPitch(ours.Position, AthleteSharedBodySettings().Radius));
            EXPECT_EQ(ours.Position, -theirs.Position);
            EXPECT_EQ(ours.FacingDirection, Vector3(0, 0, 1));
            EXPECT_EQ(theirs.FacingDirection, Vector3(0, 0, -1));
        }
    EXPECT_THAT(complaints, testing::IsEmpty());
    EXPECT_EQ(pitch.GetInitialPose(TeamId::TeamA, {CharacterRole::Defender, CharacterSide::Left}).Position, Vector3(0));
    EXPECT_THAT(complaints, testing::ElementsAre(testing::HasSubstr("No pitch position for Defender Left, return fallback pose")));
    complaints.clear();
}

TEST_F(PitchTest, LetsOnlyTheKeeperIntoTheMouthOfAGoal)
{
    for (auto& member : match.data->Team(TeamId::TeamB).Characters) {
        IngameCharacterView view(pitch, {}, {.Match = match.data, .InitData = &member});
        view.SetPose({{0.5f, 0, 8}});
        // One single move that would end at z = 17, far behind the goal. The keeper gets as far as
        // the net, the others only to 1 m before the line.
        view.Move({0, 0, 9});
        float end = member.Position.Role == CharacterRole::Goalkeeper ? 12.7f : 11;
        EXPECT_NEAR(view.Position().z, end - AthleteSharedBodySettings().Radius, 1e-3f);
    }
}

TEST_F(PitchTest, LeadsRunnersOnTheGoalLineRoundTheGoalMouth)
{
    auto& runner = match.data->Team(TeamId::TeamA).Characters.back();
    IngameCharacterView view(pitch, {}, {.Match = match.data, .InitData = &runner});
    // 11.72 is 12 less the figure's radius, so the runner touches the goal line from the start.
    for (float line : {-11.72f, 11.72f})
        for (float side : {-1.0f, 1.0f}) {
            view.SetPose({{-4 * side, 0, line}});
            // Pushes only sideways, 12.6 m in all where 8 would do on a straight way. The runner
            // has to be led out round the closed area by sliding, and must not get stuck at its
            // edge.
            for (int step = 0; step < 180; ++step) view.Move({0.07f * side, 0, 0});
            // Multiplied by the side, so that one comparison serves both directions.
            EXPECT_GT(view.Position().x * side, 4) << line;
        }
}

TEST_F(PitchTest, LetsTheBallIntoTheGoalOnlyBetweenThePosts)
{
    auto& body = Get<BallsFacade>().CreateBall({0, 0, 0}).Body();
    // Shoots along the length of the pitch from y = 8 and tells where the ball is three seconds
    // later.
    auto shoot = [&](float x) {
        body.SetPosition({x, 8});
        body.Kick({0, 15});
        RunSteps(180);
        return body.Position().y;
    };
    // The posts are 1.8 m from the middle. At x = 1.6 the ball reaches out to 1.74 and passes,
    // while at x = 2 it hits the wall and comes back.
    EXPECT_GT(shoot(1.6f), 12);
    EXPECT_LT(shoot(2), 11);
    // Half of 4.6 is 2.3, so the same shot at x = 2 now goes in. The new width must reach the
    // walls that already stand.
    pitch.SetGoalWidth(TeamId::TeamB, 4.6f);
    EXPECT_GT(shoot(2), 12);
    pitch.SetVerticalCollidersActive(false);
    // With the walls off not even the net holds the ball, which rolls far beyond the pitch.
    EXPECT_GT(shoot(2), 20);
}

}  // namespace

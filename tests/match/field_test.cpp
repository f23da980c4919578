/*
 * Puts figures and a ball on the field, lets time run in steps and checks what the facades report
 * about them. The fixture's ball lies at the origin before a test body starts, and the figures
 * come from the test itself. Ownership is read from both sides, figure and ball, since the two
 * must agree after a takeover, a kick or the ball's removal.
 */
#include "engine/window/input.h"
#include "engine/window/screen.h"
#include "match/kicks/kick_facade.h"
#include "tests/support/match_test.h"
#include "toolkit/input/input_facade.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;

namespace {

struct FieldTest : MatchTest {
    IngameBallFacade& ball = Get<BallsFacade>().CreateBall({0, 0, 0});
    KickFacade& kicks = Get<KickFacade>();

    void Kick(Engine::Vector3 force)
    {
        KickData kick;
        kick.Ball = ball;
        kick.KickForce = force;
        kicks.Kick(kick);
    }
};

TEST_F(FieldTest, StartsPlaysAndEndsWithoutAComplaint)
{
    AddTeams();
    Kick({-6, 0, 0});
    Step(60);
    EXPECT_EQ(Get<IngameCharactersFacade>().AllCharacters().Count(), 10);
    EXPECT_LT(ball.Position().x, -2);
    Finish(world.scenes.Unload("Field"));
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(FieldTest, HasAtMostOneHolderOfTheBall)
{
    auto& hero = Add(TeamId::TeamA, HeroPosition, Engine::Vector3(0, 0, -3));
    auto& rival = Add(TeamId::TeamB, HeroPosition, Engine::Vector3(0, 0, 3));
    // A lambda, so that both flags are read afresh at each check.
    auto holders = [&] { return std::pair(hero.HasBall().Value(), rival.HasBall().Value()); };

    hero.TakeControlOverBall(ball);
    RunSteps(60);
    // The hero stands at z = -3, so the ball rests 0.65 in front of it, towards the middle.
    EXPECT_NEAR(ball.Position().z, -2.35f, 0.01f) << "the ball is at the hero's foot";
    rival.TakeControlOverBall(ball);
    EXPECT_EQ(holders(), std::pair(false, true));
    hero.EndControllingBall();
    EXPECT_TRUE(ball.HasOwner().Value()) << "the hero can no longer let go of the rival's ball";
    Kick({3, 0, 0});
    EXPECT_EQ(holders(), std::pair(false, false));

    rival.TakeControlOverBall(ball);
    Get<BallsFacade>().DestroyAllBalls();
    EXPECT_EQ(holders(), std::pair(false, false));
    EXPECT_EQ(rival.OwnedBall(), nullptr);
}

TEST_F(FieldTest, GivesEachFigureAPlaceAndMirrorsItForTheOtherTeam)
{
    auto& ours = Add(TeamId::TeamA, {CharacterRole::Midfielder, CharacterSide::Left});
    auto& theirs = Add(TeamId::TeamB, {CharacterRole::Midfielder, CharacterSide::Left});
    EXPECT_LT(ours.Position().z, 0);
    // Mirroring goes through the origin, so x and z both change sign; a flip of z alone would
    // leave both left midfielders on the same x.
    EXPECT_EQ(ours.Position(), -theirs.Position());
    EXPECT_EQ(ours.FacingDirection(), Engine::Vector3(0, 0, 1));

    auto& pitch = Get<PitchFacade>();
    auto cell = pitch.GetCellForWorldPosition(ours.Position());
    EXPECT_EQ(cell, (CellAddress{1, 4}));
    EXPECT_EQ(pitch.GetCellForWorldPosition(theirs.Position()), pitch.TransformCellAddress(TeamId::TeamB, cell));
}

TEST_F(FieldTest, SteersANewFigureWithARestingFingerAtOnce)
{
    auto& first = Add(TeamId::TeamA, HeroPosition);
    auto& second = Add(TeamId::TeamA, {CharacterRole::Defender, CharacterSide::Center});
    Get<InputFacade>().AssignController(first.InputController());
    world.screen.Resize({600, 1200});
    Step();
    world.input.Report(1, {300, 300}, true);
    Step();
    world.input.Report(1, {300, 400}, true);
    // Control passes to the second figure in the middle of the step that also brings the finger's
    // move. The direction must be there when that step ends: 400 - 300 = 100 on the screen's y
    // becomes 100 on z.
    steps.Join(MatchPhase::Minds, [&](float) { Get<InputFacade>().AssignController(second.InputController()); });
    Step();
    EXPECT_EQ(second.InputController().Direction().Value(), Engine::Vector3(0, 0, 100));
}

}  // namespace

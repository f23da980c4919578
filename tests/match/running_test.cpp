#include "engine/window/input.h"
#include "engine/window/screen.h"
#include "match/pitch/pitch_facade.h"
#include "tests/support/match_test.h"
#include "toolkit/input/input_facade.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector2;
using Engine::Vector3;

namespace {

constexpr Vector3 up{0, 0, 1}, right{1, 0, 0};

struct Running : MatchTest {
    Figure& hero = Add(TeamId::TeamA, HeroPosition, Vector3(0, 0, -2));

    void Steer(Vector3 direction) { hero.InputController().SetDirection(direction); }
    float RunFor(int count, Vector3 direction)
    {
        Vector3 start = hero.Position();
        for (; count > 0; --count) {
            Steer(direction);
            RunSteps(1);
        }
        return glm::distance(start, hero.Position());
    }
};

struct Finger : Running {
    Finger()
    {
        world.screen.Resize({600, 1200});
        Get<InputFacade>().AssignController(hero.InputController());
        Step();
    }
    void Drag(Vector2 by) { Touch(start + by, true); }
    void LetGo() { Touch(start, false); }
    void Touch(Vector2 position, bool isHeld)
    {
        world.input.Report(1, position, isHeld);
        Step();
    }
    Vector2 start{300, 300};
};

TEST_F(Finger, TurnsAndMovesHisManInItsOwnFrame)
{
    Drag({0, 0});
    EXPECT_EQ(hero.Position(), Vector3(0, 0, -2)) << "a tap moves nobody";

    Drag({80, 0});
    EXPECT_TRUE(hero.IsMoving().Value());
    EXPECT_GT(glm::distance(hero.Position(), Vector3(0, 0, -2)), 0.01f);
    EXPECT_NEAR(hero.FacingDirection().x, std::sin(1.5708f * 13 / 60), 1e-3f) << "he turns to the right";

    float toTheRight = hero.FacingDirection().x;
    for (int frame = 0; frame < 60; ++frame) {
        Step();  // the finger rests
        EXPECT_GE(hero.FacingDirection().x, std::exchange(toTheRight, hero.FacingDirection().x) - 1e-6f);
    }
    EXPECT_NEAR(toTheRight, 1, 1e-5f);

    LetGo();
    Vector3 place = hero.Position();
    EXPECT_FALSE(hero.IsMoving().Value());
    Step(10);
    EXPECT_EQ(hero.Position(), place);
    EXPECT_NEAR(hero.FacingDirection().x, 1, 1e-5f);

    Drag({0, 0});
    Drag({-300, 0});  // it comes back, and wants the opposite
    for (int frame = 0; frame < 15; ++frame) Step();
    EXPECT_LT(hero.FacingDirection().x, -0.9f);
    EXPECT_LT(hero.LastCoveredDistance(), 0.1f);
}

}  // namespace

// Tools with which developers look into a match.
#include "debug/samples/pitch_helpers.h"
#include "tests/support/match_test.h"

namespace {

// The ball lies straight along z from the hero, while the steering goes along x. The hero can
// therefore face z only through the lock: the first key press turns it on, the second turns it off
// again.
TEST_F(MatchTest, AKeyMakesTheSteeredFigureFaceTheBall)
{
    auto& hero = Add(TeamId::TeamA, Tarnwick::Pellaro::HeroPosition, {{0, 0, -4}});
    Get<Tarnwick::Pellaro::Ingame::MatchTeams>().Get(TeamId::TeamA).selected = &hero;
    Get<Tarnwick::Pellaro::Ingame::BallsFacade>().CreateBall({0, 0, 8});
    auto& facing = world.scenes.Find("Field")->Add("Facing");
    // Kept inactive until Inject has run, so that the component has its dependencies before it
    // becomes active.
    facing.SetActive(false);
    facing.Add<Tarnwick::Pellaro::Debug_IngameCharacterLockRunSystem>();
    facing.Inject(field);
    facing.SetActive(true);
    for (bool isFacingBall : {true, false}) {
        world.input.Report(Engine::Stroke{Engine::Key{'a'}, ""});
        Step();
        hero.InputController().SetDirection({isFacingBall ? 1 : -1, 0, 0});
        Step(40);
        EXPECT_EQ(hero.FacingDirection().z > 0.5f, isFacingBall);
    }
}

}  // namespace

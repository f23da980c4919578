/*
 * Sends kicks, holds and goals through the simulation facades and checks what the scene then shows
 * for the ball. The fixture puts a ball at the origin; a test acts on it, advances frames with
 * Step and reads object positions, visible effect names and world texts. The checks find their
 * objects by name, so renaming a child such as "Flying" in the scene breaks them.
 */
#include "match/show/ball/ball_views.h"
#include "tests/support/match_show_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector3;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct BallPicturesTest : MatchShowTest {
    BallsFacade& balls = Get<BallsFacade>();
    KickFacade& kicks = Get<KickFacade>();
    IngameBallFacade* ball = &balls.CreateBall({0, 0, 0});

    Engine::Object& Picture() { return *world.scenes.FindAll<IngameBallView>().at(0)->GetObject().FindChild("Picture"); }
    // 0.3 is the local height at which the ball rests, so a local y of 0.5 gives a height of 0.2
    // and a ball on the grass gives 0.
    float Height() { return Picture().FindChild("Flying")->GetTransform().LocalPosition().y - 0.3f; }
    std::vector<std::string> Effects()  // that are visible now
    {
        std::vector<std::string> names;
        // Effects outside the ball views, such as those of figures, do not count. ElementsAre on
        // this list therefore also proves that no second ball effect is visible.
        for (auto* effect : world.scenes.FindAll<Tarnwick::VfxEffect>())
            if (effect->IsShown() && effect->GetObject().FindAbove<BallViews>()) names.push_back(effect->GetObject().Name());
        return names;
    }
};

TEST_F(BallPicturesTest, FlyForThePredictedDistanceAndRollOn)
{
    kicks.Pass({{.Ball = *ball, .KickForce = {0, 0, 9}, .PredictedDistance = 5}});
    Step(20);
    EXPECT_GT(Height(), 0.2f);
    EXPECT_THAT(Effects(), ElementsAre("Pass"));
    EXPECT_EQ(Picture().GetTransform().Position(), ball->Position());
    Step(40);
    EXPECT_EQ(Height(), 0);
    auto turned = [&] { return Picture().FindChild("Flying/Body/Roll")->GetTransform().WorldRotation() * Vector3(0, 1, 0); };
    auto before = turned();
    Step(1);
    // The followed point may be on the upper or lower half. A lower point has a negative before.y
    // and moves backwards in a forward roll, so the product is positive in both cases.
    EXPECT_GT((turned() - before).z * before.y, 0) << "its upper side goes forward";

    auto& hero = Add(TeamId::TeamA, HeroPosition, Vector3(0, 0, 0));
    kicks.Shoot({{.Ball = *ball, .KickForce = {0, 0, 15}, .PredictedDistance = 9}, {}, {}, 0, false, 0, 0, ShotType::Weak});
    Step(10);
    EXPECT_THAT(Effects(), ElementsAre("Weak"));
    hero.TakeControlOverBall(*ball);
    float height = Height();
    Step(1);
    EXPECT_GT(Height(), height / 2) << "it falls and does not leap";
    Step(10);
    EXPECT_EQ(Height(), 0);
    EXPECT_THAT(Effects(), IsEmpty());
}

TEST_F(BallPicturesTest, LieOnTheGrassWhenAShotFallsShort)
{
    kicks.Shoot({{.Ball = *ball, .KickForce = {0, 0, 6}, .PredictedDistance = 9}, {}, {}, 0, false, 0, 0, ShotType::Weak});
    Step(600);
    EXPECT_NEAR(Height(), 0, 0.01f);
}

// The holder would hide it from the camera, which is behind them.
TEST_F(BallPicturesTest, AreSeenBesideAHolderWhoRunsUpThePitch)
{
    auto& hero = Add(TeamId::TeamA, HeroPosition, Vector3(0, 0, 0));
    hero.TakeControlOverBall(*ball);
    for (Vector3 way : {Vector3(0, 0, 1), Vector3(0.5f, 0, 1), Vector3(-0.5f, 0, 1)}) {
        hero.SetPose({Vector3(0), glm::normalize(way)});
        Step(60);
        EXPECT_GT(std::abs(Picture().GetTransform().Position().x - hero.Position().x), 0.5f);
    }
}

TEST_F(BallPicturesTest, ShowTheirBouncesAndBurstInTheGoal)
{
    kicks.Pass({{.Ball = *ball, .KickForce = {14, 0, 0}, .PredictedDistance = 9}});
    Step(40);
    EXPECT_THAT(Effects(), ElementsAre("Bounce"));
    Step(60);
    // The second number adds a bonus only where it exceeds the first: {15, 20} reads "15+5", while
    // {15, 0} stays "15".
    struct {
        GoalDamageData damage;
        const char *effect, *text;
    } goals[] = {{{15, 15}, "GoalBlast", "15"}, {{15, 0}, "BlessedBlast", "15"}, {{15, 20}, "BonusBlast", "15+5"}};
    for (auto& [damage, effect, text] : goals) {
        ball->DoGoalEffect({.ShotType = ShotType::None, .Damage = damage});
        EXPECT_FALSE(Picture().IsActive());
        // The ball goes at once, as the blast and its text must outlive it.
        balls.DestroyBall(*ball);
        Step(10);
        EXPECT_THAT(Effects(), ElementsAre(effect));
        std::string shown;
        for (auto* word : world.scenes.FindAll<Engine::WorldText>()) shown += word->text;
        EXPECT_EQ(shown, text);
        Step(120);
        EXPECT_THAT(Effects(), IsEmpty());
        ball = &balls.CreateBall({1, 0, 0});
        Step();
        EXPECT_TRUE(Picture().IsActive());
    }
    // Several balls have come and gone, yet one view must have served them in turn.
    EXPECT_EQ(world.scenes.FindAll<IngameBallView>().size(), 1);
    Finish(world.scenes.Unload("Samples/Match/Pitch"));
    EXPECT_THAT(complaints, IsEmpty());
}

}  // namespace

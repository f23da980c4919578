/*
 * Checks the two ways to win the ball from an opponent: the sliding tackle, begun by the action
 * button, and pressing, which a selected figure does by standing close in front of the holder.
 * Begin puts hero, rival and ball into a known position, then a test slides or waits and reads the
 * outcome from the rival's stun. Several tests interfere halfway, through passes, vanished balls
 * or failing subscribers, because the tackle must still end properly. Figures and ball live on
 * from case to case, so each case relies on Begin to let earlier effects run out.
 */
#include "match/character/tackles/tackle_targets_facade.h"
#include "match/kicks/kick_facade.h"
#include "tests/support/match_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector3;

namespace {

// Directions along the pitch and not into the air, since height is y here.
constexpr Vector3 up{0, 0, 1}, down{0, 0, -1};

// Our hero faces an opponent who has the ball.
struct TacklesTest : MatchTest {
    TacklesTest()
    {
        // The key is enough for these tackles, which work although its settings are null.
        match.skills["sliding_tackle"] = nullptr;
        hero = &Add(TeamId::TeamA, HeroPosition, Vector3(0));
        rival = &Add(TeamId::TeamB, left);
        Begin(2);
    }
    // The order matters: the balls go first so that nobody plays on during the wait, and the poses
    // are set after it because figures may have moved meanwhile. The ball is created where the
    // rival then stands.
    void Begin(float distance)
    {
        balls.DestroyAllBalls();
        RunSteps(240);  // until nothing from before is in effect
        hero->SetPose({Vector3(0), up});
        rival->SetPose({{0, 0, distance}, down});
        ball = balls.CreateBall(rival->Position());
        rival->TakeControlOverBall(*ball);
        RunSteps(40);
    }
    // The rival's stun is the sign of a won ball. Begin has let older stuns run out, so a stun
    // seen here comes from this slide, as long as steps is not so large that it ends again.
    bool Slide(int steps = 40)  // returns whether the hero has won the ball
    {
        hero->InputController().FireAction();
        RunSteps(steps);
        return rival->HasStun().Value();
    }
    bool IsSliding() const { return hero->Model().Tackle.IsTackling.Value(); }

    BallsFacade& balls = Get<BallsFacade>();
    KickFacade& kicks = Get<KickFacade>();
    Figure *hero = nullptr, *rival = nullptr;
    // Turns empty when the ball is destroyed, so it can be tested after DestroyAllBalls.
    Engine::Handle<IngameBallFacade> ball;
};

TEST_F(TacklesTest, ASlideThatReachesTheRivalPassesTheBallToAMate)
{
    auto& mate = Add(TeamId::TeamA, right, Vector3(2, 0, 4));
    // The input stays held for the whole test, so the hero would run if he could; that he stands
    // still later shows that he is locked.
    hero->InputController().SetDirection(up);
    EXPECT_TRUE(Slide(20));
    EXPECT_FALSE(rival->HasBall().Value());
    EXPECT_GT(ball->Velocity().x, 1) << "towards the mate";
    RunSteps(60);
    EXPECT_TRUE(mate.HasBall().Value());
    auto place = hero->Position();
    RunSteps(10);
    EXPECT_EQ(hero->Position(), place) << "the hero is still getting up";
    RunSteps(30);
    EXPECT_NE(hero->Position(), place);
    EXPECT_TRUE(rival->HasStun().Value());
    // The hero is up again within 120 steps of the slide's start, while the rival is still stunned
    // then and free after 180. The winner has to recover first.
    RunSteps(60);
    EXPECT_FALSE(rival->HasStun().Value());
}

TEST_F(TacklesTest, NeedLessAimTheNearerTheRivalIs)
{
    struct {
        float distance, angle;  // between the direction in which our hero looks and the rival
        bool isWon;
    } cases[] = {{0.69f, 85, true}, {0.69f, 110, false}, {1, 60, true}, {1, 75, false}, {1.5f, 45, true}, {1.5f, 60, false}};
    for (auto [distance, angle, isWon] : cases) {
        Begin(distance);
        // The rival stands along z, so the angle is counted from there: 60 degrees gives a look of
        // about (0.87, 0, 0.5).
        hero->SetPose({Vector3(0), {std::sin(glm::radians(angle)), 0, std::cos(glm::radians(angle))}});
        EXPECT_EQ(Slide(), isWon) << angle << " degrees off, from " << distance;
    }
}

TEST_F(TacklesTest, WinTheBallWhileTheHeroRunsRoundTheRival)
{
    constexpr float touch = 0.72f;
    constexpr int reactionSteps = 10;
    for (float side : {-0.3f, 0.3f}) {
        Begin(2);
        hero->SetPose({{side, 0, 0}, up});
        hero->InputController().SetDirection(up);
        // Runs step by step until the two touch; the limit of 60 keeps the loop from going on for
        // ever if they do not meet.
        for (int step = 0; step < 60 && glm::distance(hero->Position(), rival->Position()) > touch; ++step) RunSteps(1);
        // The direction is still held during these steps, so the hero, who started 0.3 to one
        // side, slips past the rival before the slide begins.
        RunSteps(reactionSteps);
        hero->InputController().SetDirection(Vector3(0));
        EXPECT_TRUE(Slide()) << "although the hero has begun to run round the rival";
    }
}

TEST_F(TacklesTest, BeginOnlyWhereThereIsSomethingToWin)
{
    auto& mate = Add(TeamId::TeamA, right, Vector3(5, 0, -8));
    struct {
        const char* why;
        float distance;
        std::function<void()> prepare;
    } cases[] = {{"too far away", 3.5f, [] {}},
                 {"a mate has the ball", 2, [&] { mate.TakeControlOverBall(*ball); }},
                 {"a pass is coming", 2, [&] { kicks.Pass({{.Ball = *ball, .KickForce = up}, hero->ActorId()}); }},
                 {"the hero is stunned", 2, [&] { hero->AddStun(CharacterStunData::TackleId, 1); }},
                 {"the ball is nobody's", 2, [&] { rival->EndControllingBall(); }},
                 {"there is no ball", 2, [&] { balls.DestroyAllBalls(); }}};
    // Each prepare runs after Begin, and its lambda reads the ball member only then, so it gets
    // the ball of its own case.
    for (auto& [why, distance, prepare] : cases) {
        Begin(distance);
        prepare();
        Slide(1);
        EXPECT_FALSE(IsSliding()) << why;
    }
    // The counter-check: one step is enough for a slide to begin. Without it the cases above would
    // also pass if sliding did not work at all.
    Begin(2);
    Slide(1);
    EXPECT_TRUE(IsSliding());
}

TEST_F(TacklesTest, DoNothingToARivalWhoHasLostTheBall)
{
    struct {
        const char* what;
        std::function<void()> act;
        bool isStunned;
    } cases[] = {{"the rival passes", [&] { kicks.Pass({{.Ball = *ball, .KickForce = {5, 0, 0}}, 77}); }, false},
                 {"the ball is gone", [&] { balls.DestroyAllBalls(); }, false},
                 {"the rival leaves the pitch", [&] { rival->SetEnable(false); }, false},
                 {"the rival is invincible", [&] { rival->SetInvincibility(5, BoostInvincibilityId); }, false},
                 {"nothing", [] {}, true}};
    // Each act happens five steps into the slide, before it reaches the rival. The last case
    // changes nothing and must succeed, which shows that the timing gives the slide a chance to
    // hit.
    for (auto& [what, act, isStunned] : cases) {
        Begin(2);
        Slide(5);
        ASSERT_TRUE(IsSliding());
        act();
        RunSteps(30);
        EXPECT_EQ(rival->HasStun().Value(), isStunned) << what;
        EXPECT_FALSE(IsSliding());
        // Brings the rival back after the case in which he left the pitch, as the next case needs
        // him.
        rival->SetEnable(true);
    }

    // The same, done by subscribers to the tackle.
    int wins = 0;
    // Subscribed after the cases above, so that only the two slides below are counted.
    hero->OnSuccessfulTacklePerformed().Subscribe([&] { ++wins; });
    Engine::Subscriptions listening;
    auto& other = Add(TeamId::TeamB, right, Vector3(5, 0, 8));
    // Destroys the ball at the very moment of the stun, while the tackle is still at work; the
    // slide must count as won and go on without a ball.
    rival->HasStun().Subscribe({listening, [&](const bool& isStunned) {
                                    if (isStunned) balls.DestroyAllBalls();
                                }});
    Begin(2);
    EXPECT_TRUE(Slide());
    // Ends the first subscriber, which would otherwise destroy the ball in the next slide as well.
    listening.End();
    rival->HasBall().Subscribe({listening, [&](const bool& hasBall) {
                                    // The rival also loses the ball when it is destroyed, so there
                                    // may be none left to hand over.
                                    if (!hasBall && ball) other.TakeControlOverBall(*ball);
                                }});
    Begin(2);
    EXPECT_TRUE(Slide());
    EXPECT_TRUE(other.HasBall().Value()) << "the new holder must keep the ball";
    EXPECT_EQ(wins, 2);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(TacklesTest, WinTheBallAndEndWhenSubscribersFail)
{
    // One subscriber throws when the rival gets his stun, the other when the hero's movement is
    // locked. Neither may keep the tackle from taking the ball or from ending.
    rival->Model().Stuns.SubscribeAdd([](const CharacterStunData&) { throw std::runtime_error("a picture fails"); });
    hero->MoveLocks().SubscribeAdd([](const CharacterLockMoveData&) { throw std::runtime_error("another one fails"); });
    EXPECT_TRUE(Slide());
    EXPECT_FALSE(rival->HasBall().Value());
    EXPECT_FALSE(IsSliding()) << "the hero would never get up";
}

struct PressingTest : TacklesTest {
    PressingTest() { hero->SetSelected(true); }
    bool Press(float distance, Vector3 facing, int steps = 20)
    {
        // Settles everything with the rival 5 m away, then moves him next to the hero, so that
        // pressing starts with the steps counted here.
        Begin(5);
        rival->SetPose({{0, 0, distance}, facing});
        RunSteps(steps);
        return rival->HasStun().Value();
    }
};

TEST_F(PressingTest, WinsTheBallOnlyFromTheFrontAndNear)
{
    EXPECT_TRUE(Press(1, down));
    EXPECT_FALSE(rival->HasBall().Value());
    EXPECT_GT(glm::length(ball->Velocity()), 1);
    EXPECT_FALSE(Press(1.5f, down)) << "too far away";
    EXPECT_FALSE(Press(1, up)) << "from behind";
    hero->SetSelected(false);
    EXPECT_FALSE(Press(1, down)) << "only a selected figure presses";
}

TEST_F(PressingTest, CountsOnlyWhileTheRivalHasTheBall)
{
    Begin(1.5f);
    // Invincible, the rival can be pressed without losing the ball, so the duration grows while he
    // gets no stun. The hero stands 1 m in front of him.
    rival->SetInvincibility(1, BoostInvincibilityId);
    hero->SetPose({{0, 0, 0.5f}, up});
    RunSteps(50);
    EXPECT_GT(hero->Model().PressingModel.PressingDuration.Value(), 0);
    EXPECT_FALSE(rival->HasStun().Value());
    hero->Lock("goal");
    RunSteps(1);
    EXPECT_FALSE(hero->Model().PressingModel.CurrentTarget) << "no pressing is shown after a goal";
    hero->Unlock("goal");
    RunSteps(1);
    // The ball leaves the rival while he is still being pressed; the time gathered so far must not
    // stun him afterwards, nor may it end the pass.
    kicks.Pass({{.Ball = *ball, .KickForce = {9, 0, 0}}, 77});
    RunSteps(60);
    EXPECT_FALSE(rival->HasStun().Value()) << "the rival passed the ball long before";
    EXPECT_TRUE(kicks.TryGetPassForBall(*ball));
}

TEST_F(PressingTest, SparesTheHerosMatesUnlessTheyStandStill)
{
    auto& mate = Add(TeamId::TeamA, right);
    // The roles are turned round: the rival presses, and a figure of our team holds the ball 0.8 m
    // in front of him.
    rival->SetSelected(true);
    for (bool isHero : {false, true}) {
        Begin(3);
        auto& holder = isHero ? *hero : mate;
        holder.SetIsHero(isHero);
        holder.SetSelected(true);
        holder.SetPose({{0, 0, 2.2f}, up});
        // The body lives on the flat pitch, so its second coordinate is the z of the figures.
        ball->Body().SetPosition({0, 2.2f});
        holder.TakeControlOverBall(*ball);
        RunSteps(60);
        // After 60 steps the hero has been stunned but an ordinary mate has not. After 150 the
        // mate must have lost the ball as well.
        EXPECT_EQ(holder.HasStun().Value(), isHero);
        RunSteps(90);
        EXPECT_FALSE(holder.HasBall().Value()) << "nobody stands there with the ball for ever";
        // Takes the holder of this round out of the way of the next one.
        holder.SetEnable(false);
    }
}

}  // namespace

/*
 * Checks that balls, their holders and the records of kicks agree with each other, whatever
 * happens to them. BallsFacade creates and destroys the balls, figures take and release them, and
 * KickFacade keeps a record of the shot, pass or kick that moved a ball. Two tests play short
 * scenes with known numbers. The other two, one going through all combinations of actions and one
 * playing at random, call ExpectToBeWhole() again and again.
 */
#include "match/kicks/kick_facade.h"
#include "tests/support/match_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector3;

namespace {

struct BallsTest : MatchTest {
    BallsFacade& balls = Get<BallsFacade>();
    KickFacade& kicks = Get<KickFacade>();
    Figure& hero = Add(TeamId::TeamA, HeroPosition, Vector3(0, 0, -4));
    Figure& rival = Add(TeamId::TeamB, HeroPosition, Vector3(0, 0, 4));

    // What is always true: each ball has at most one holder and one record, and each holder has one ball.
    void ExpectToBeWhole(const std::string& when)
    {
        std::vector<IngameBallFacade*> held, owned;
        for (auto& ball : balls.AllBalls()) {
            bool hasOwner = ball->HasOwner().Value();
            if (hasOwner) held.push_back(ball.get());
            // Each !! turns a record that was found into 1, so the sum counts them. A held ball
            // must have none, as taking it ends the kick before.
            int records = !!kicks.TryGetShotForBall(*ball) + !!kicks.TryGetPassForBall(*ball) + !!kicks.TryGetKickForBall(*ball);
            EXPECT_LE(records, hasOwner ? 0 : 1) << when;
        }
        for (auto* figure : Get<IngameCharactersFacade>().AllCharacters())
            if (figure->HasBall().Value()) owned.push_back(figure->OwnedBall());
        // One list is gathered from the balls and the other from the figures. A ball with two
        // holders would be twice in the second list but once in the first.
        EXPECT_THAT(owned, testing::UnorderedElementsAreArray(held)) << when;
    }
};

TEST_F(BallsTest, MoveToTheFootOfTheirHolderAndFollowIt)
{
    // The foot is 0.65 m in front of the hero, at z = -3.35. The way of 2 m takes 0.8 s, which are
    // the 6 + 42 steps below; after the first 6 the ball must be on its way but not there yet.
    auto& ball = balls.CreateBall({0, 0, -1.35f});  // 2 m from the hero's foot
    hero.TakeControlOverBall(ball);
    RunSteps(6);
    EXPECT_GT(ball.Position().z, -3);
    EXPECT_LT(ball.Position().z, -1.5f);
    RunSteps(42);
    EXPECT_NEAR(ball.Position().z, -3.35f, 1e-4f) << "0.4 s for each metre";
    hero.SetPose({{2, 0, 0}, {1, 0, 0}});
    RunSteps(1);
    // Once it has arrived, the ball keeps to the foot without delay: 2 + 0.65 = 2.65 after a
    // single step.
    EXPECT_NEAR(glm::distance(ball.Position(), {2.65f, 0, 0}), 0, 1e-4f);
    // The foot would be at x = 6.35 now, so the ball has to stay behind it.
    hero.SetPose({{5.7f, 0, 0}, {1, 0, 0}});
    RunSteps(1);
    EXPECT_LE(ball.Position().x, 5.87f) << "not into the wall";
    EXPECT_TRUE(ball.HasOwner().Value());
}

TEST_F(BallsTest, RollOnInTheGoalButCannotBeTaken)
{
    auto& ball = balls.CreateBall({0, 0, 2});
    kicks.Kick({{.Ball = ball, .KickForce = {0, 0, 9}}});
    // The kick has to come before this, as a ball that has rolled out refuses to be kicked, which
    // the last line checks.
    ball.RollOut();
    RunSteps(40);
    EXPECT_GT(ball.Position().z, 5) << "the ball must pass a figure that stands in its way";
    hero.TakeControlOverBall(ball);
    EXPECT_FALSE(hero.HasBall().Value());
    EXPECT_FALSE(ball.Kick({.KickForce = {0, 0, -9}}));
}

// A subscriber may do anything with the ball at once, or fail.
TEST_F(BallsTest, StayConsistentWhateverASubscriberDoes)
{
    // The actions below capture this handle by reference, so they work on the ball of the current
    // round. It turns empty when that ball is destroyed.
    Engine::Handle<IngameBallFacade> ball;
    auto kick = [&] { kicks.Kick({{.KickCharacterId = 7, .Ball = ball, .KickForce = {3, 0, 0}}}); };
    auto pass = [&] { kicks.Pass({{.KickCharacterId = 8, .Ball = ball, .KickForce = {-3, 0, 0}}, rival.ActorId()}); };
    auto shoot = [&] { kicks.Shoot({{.KickCharacterId = 9, .Ball = ball, .KickForce = {0, 0, 3}}}); };
    using Named = std::pair<std::string, std::function<void()>>;
    const Named deeds[] = {{"kick", kick},
                           {"pass", pass},
                           {"shoot", shoot},
                           {"hero takes", [&] { hero.TakeControlOverBall(*ball); }},
                           {"rival takes", [&] { rival.TakeControlOverBall(*ball); }},
                           {"hero lets go", [&] { hero.EndControllingBall(); }},
                           {"stop", [&] { ball->Stop(); }},
                           {"destroy", [&] { balls.DestroyBall(*ball); }},
                           {"destroy all", [&] { balls.DestroyAllBalls(); }},
                           {"fail", [] { throw std::runtime_error("a listener fails"); }}};

    int heard = 0, answeredAt = 0;
    const Named* answer = nullptr;
    auto hear = [&] {
        // Only the notice with the number answeredAt is answered, so the answer, which causes
        // notices itself, does not call itself without end.
        if (++heard == answeredAt && ball) answer->second();
    };
    for (auto* figure : {&hero, &rival}) figure->HasBall().Subscribe(hear);
    kicks.OnKick().Subscribe(hear);
    kicks.OnPass().Subscribe(hear);
    kicks.OnShot().Subscribe(hear);
    kicks.FinishedPasses().SubscribeAdd([&](auto&) { hear(); });
    kicks.FinishedShots().SubscribeAdd([&](auto&) { hear(); });
    balls.OnBallDestroyRequest().Subscribe(hear);

    // Ten first actions, ten second ones, ten answers and four moments to answer make 4000 rounds.
    for (auto& [before, prepare] : deeds)
        for (auto& [what, act] : deeds)
            for (auto& reaction : deeds)
                for (answeredAt = 1; answeredAt < 5; ++answeredAt) {
                    auto when = fmt::format("{}, {}, and at notice {} {}", before, what, answeredAt, reaction.first);
                    // No notice is answered while heard is this high, as answeredAt is at most 4.
                    // This keeps the preparation and the checks free of answers.
                    heard = 100;
                    balls.DestroyAllBalls();
                    ball = balls.CreateBall({5, 0, 0});
                    // The other subscriptions last for the whole test, but each round has a new
                    // ball.
                    ball->HasOwner().Subscribe(hear);
                    // Keeps the exception of the action that fails from ending the test.
                    Engine::Guarded(prepare);
                    heard = 0;
                    answer = &reaction;
                    // The preparation may already have destroyed the ball.
                    if (ball) Engine::Guarded(act);
                    heard = 100;
                    ExpectToBeWhole(when);
                    RunSteps(1);
                    ExpectToBeWhole(when);
                    if (!ball || ball->Stopped()) continue;
                    // Being consistent is not enough: a ball that is still in play must also let
                    // itself be taken and kicked as usual.
                    hero.TakeControlOverBall(*ball);
                    EXPECT_TRUE(hero.HasBall().Value()) << when;
                    kick();
                    EXPECT_EQ(ball->Velocity(), Vector3(3, 0, 0)) << when;
                    // One broken round is enough to look at; the remaining ones would bury it.
                    if (HasFailure()) return;
                }
    complaints.clear();
}

// Ten figures run and kick at random; now and then one falls or leaves, and the ball is replaced.
TEST_F(BallsTest, StayConsistentInLongPlay)
{
    AddTeams();
    auto& random = steps.Random();
    auto& men = Get<IngameCharactersFacade>().AllCharacters();
    balls.CreateBall({0, 0, 0});
    int taken = 0;
    std::vector<Vector3> directions(men.Count());
    // A figure that gets a ball adds 1 and one that loses it adds 0.
    for (auto* man : men) man->HasBall().Subscribe([&](const bool& hasBall) { taken += hasBall; });
    // Five minutes of play at 60 steps a second.
    for (int step = 0; step < 60 * 300; ++step) {
        for (int i = 0; i < men.Count(); ++i) {
            auto& man = *men[i];
            if (random.Below(0, 30) == 0) directions[i] = {random.Between(-1, 1), 0, random.Between(-1, 1)};
            // Figures 0, 3, 6 and so on run after the ball while they have none; the others wander
            // in directions that change about twice a second.
            bool isChasing = i % 3 == 0 && !man.HasBall().Value();
            man.InputController().SetDirection(isChasing ? balls.TryGetMainBall()->Position() - man.Position() : directions[i]);
            if (random.Below(0, 40) == 0) man.InputController().FireAction();
            if (random.Below(0, 2000) == 0) man.AddStun("Tackled", 0.5);
            if (random.Below(0, 2000) == 0) man.SetEnable(!man.Enabled());
        }
        if (random.Below(0, 1000) == 0) balls.DestroyAllBalls(), balls.CreateBall({0, 0, 0});
        RunSteps(1);
        // Fetched anew in each step, since the ball may just have been replaced.
        auto& ball = *balls.TryGetMainBall();
        // Clamping leaves a point within the bounds as it is, so equality means that the ball has
        // not left them.
        EXPECT_EQ(Get<PitchFacade>().ClampToPitch(ball.Position(), -0.7f), ball.Position()) << step;
        ExpectToBeWhole(std::to_string(step));
        if (HasFailure()) return;
    }
    // Without enough changes of possession the checks above would have proved little.
    EXPECT_GT(taken, 100);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace

/*
 * Checks what a figure does with a ball that rolls towards it or past it: it receives a pass, cuts
 * one off, deflects a shot or lets the ball go by, and boosts and a remote switch change the
 * outcome. Place() sets up a new ball and the man, a call to KickFacade sets the ball rolling, and
 * the steps that follow let the figures react. The outcome is read from the man, from the ball's
 * velocity and from the lists of finished and succeeded passes. Those lists last for a whole test,
 * so their counts grow from case to case.
 */
#include "match/kicks/kick_facade.h"
#include "tests/support/match_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector3;

namespace {

// A ball that rolls up the middle of the pitch, and somebody in its way.
struct BallControlTest : MatchTest {
    KickFacade& kicks = Get<KickFacade>();
    Figure& man = Add(TeamId::TeamB, HeroPosition);
    Figure& mate = Add(TeamId::TeamB, {CharacterRole::Defender, CharacterSide::Center}, Vector3(0, 0, 11));
    // Null until Place() is called, and replaced by each further call, which destroys the ball
    // before it.
    IngameBallFacade* ball = nullptr;

    void Place(float distance, Vector3 facing)
    {
        Get<BallsFacade>().DestroyAllBalls();
        ball = &Get<BallsFacade>().CreateBall({0, 0, -5});
        // The distance is counted from the ball at z = -5, so 0.7 puts the man at z = -4.3. The
        // ball rolls towards greater z; a man who faces (0, 0, -1) looks at it.
        man.SetPose({{0, 0, distance - 5}, facing});
    }
    // Seconds until the man has it; empty if it goes by.
    std::optional<double> WaitUntilReceived()
    {
        auto begin = steps.Now();
        // Gives up after 120 steps, which are two seconds of the match.
        for (int i = 0; i < 120; ++i) {
            RunSteps(1);
            if (man.HasBall().Value()) return steps.Now() - begin;
        }
        return {};
    }
};

TEST_F(BallControlTest, CutsPassesOffAfterAMomentOrWhenThatIsEasy)
{
    constexpr Vector3 towards(0, 0, -1), sideways(1, 0, 0), away(0, 0, 1);
    struct {
        float distance;
        Vector3 facing;
        bool isForFigure, isTaken;
        const char* why;
    } cases[] = {{0.7f, towards, false, true, "straight to the feet"},
                 {0.7f, sideways, false, false, "it comes from the side"},
                 {0.7f, away, false, false, "it comes from behind"},
                 {0.7f, away, true, true, "the pass is for the figure"},
                 {4, away, false, true, "it has been on its way for a while"},
                 {1.6f, sideways, false, false, "it has passed the figure before that"}};
    int finished = 0, succeeded = 0;
    for (auto& [distance, facing, isForFigure, isTaken, why] : cases) {
        Place(distance, facing);
        // A pass that is not meant for the man comes from the other team and names 77 as its
        // receiver.
        kicks.Pass({{.KickTeamId = isForFigure ? TeamId::TeamB : TeamId::TeamA, .Ball = *ball, .KickForce = {0, 0, 9}},
                    isForFigure ? man.ActorId() : 77});
        EXPECT_EQ(WaitUntilReceived().has_value(), isTaken) << why;
        // A pass that is cut off is finished but has not succeeded. After all six cases three have
        // finished, and only the one for the figure has succeeded.
        finished += isTaken;
        succeeded += isForFigure;
        EXPECT_EQ(kicks.FinishedPasses().Count(), finished) << why;
        EXPECT_EQ(kicks.SucceedPasses().Count(), succeeded) << why;
        // Null is expected even right after a case in which a pass was received, so the last pass
        // must not linger.
        EXPECT_EQ(man.LastReceivedPass().Value() != nullptr, isTaken) << why;
        man.EndControllingBall();
    }
}

TEST_F(BallControlTest, ReceivesPassesWhenASubscriberFails)
{
    auto fail = [] { throw std::runtime_error("a listener fails"); };
    // This listener throws in the middle of the reception and the next one while the pass is being
    // finished; neither may keep the rest of the bookkeeping from being done.
    man.Model().BallData.PassReceiveTime.Subscribe(fail);
    kicks.FinishedPasses().SubscribeAdd(fail);
    Place(2, {0, 0, -1});
    kicks.Pass({{.KickCharacterId = 9, .KickTeamId = TeamId::TeamB, .Ball = *ball, .KickForce = {0, 0, 9}}, man.ActorId()});
    EXPECT_TRUE(WaitUntilReceived());
    EXPECT_EQ(man.LastPassProviderId(), 9) << "the figure must remember who passed";
    EXPECT_EQ(kicks.SucceedPasses().Count(), 1);
    complaints.clear();
}

TEST_F(BallControlTest, KicksAPassAwayWhenAnOpponentIsNearAndTheRemoteSwitchIsOn)
{
    // Place(4) puts the man at z = -1, so the opponent stands one metre beside him.
    auto& presser = Add(TeamId::TeamA, HeroPosition, Vector3(1, 0, -1));
    int locks = 0;
    presser.MoveLocks().SubscribeAdd([&] { ++locks; });
    for (bool isOn : {false, true}) {
        // The switch is turned on while the match is already running and must still take effect.
        if (isOn) Get<App::StandIns::RemoteSwitches>().on.insert(RemoteConfig::RemoteConfigKeys::KickOutEnabled);
        Place(4, {0, 0, -1});
        kicks.Pass({{.KickTeamId = TeamId::TeamB, .Ball = *ball, .KickForce = {0, 0, 9}}, man.ActorId()});
        EXPECT_EQ(WaitUntilReceived().has_value(), !isOn);
        EXPECT_EQ(locks, isOn);
        // The ball is kicked to negative x, away from the opponent at x = 1, who is also locked in
        // his movement once.
        EXPECT_LT(ball->Velocity().x, isOn ? -1 : 1);
        // A pass that is kicked away still counts as succeeded, hence one after the first round
        // and two after the second.
        EXPECT_EQ(kicks.SucceedPasses().Count(), isOn + 1);
    }
}

TEST_F(BallControlTest, DeflectsFastShotsOfOpponentsAndTakesSlowOnes)
{
    enum Result { GoesBy, IsDeflected, IsTaken };
    struct {
        float distance;
        TeamId shooters;
        ShotType type;
        Result result;
    } cases[] = {{3, TeamId::TeamA, ShotType::Default, IsDeflected}, {3, TeamId::TeamB, ShotType::Default, GoesBy},
                 {3, TeamId::TeamA, ShotType::Super, GoesBy},        {7.5f, TeamId::TeamA, ShotType::Default, IsTaken},
                 {7.5f, TeamId::TeamB, ShotType::Default, IsTaken},  {7.5f, TeamId::TeamA, ShotType::Super, GoesBy}};
    int deflected = 0;
    man.Model().OnShotBounce.Subscribe([&] { ++deflected; });
    for (auto& [distance, shooters, type, result] : cases) {
        Place(distance, {0, 0, -1});
        deflected = 0;
        // All shots start with the same force, so for a default shot of the opponents the distance
        // alone decides between deflecting and taking. A super shot goes by at both distances.
        kicks.Shoot({{.KickTeamId = shooters, .Ball = *ball, .KickForce = {0, 0, 15}}, {}, {}, 0, false, 0, 15, type});
        bool isTaken = false;
        // Stops at the first reaction, so that nothing the man does later can change the result.
        for (int i = 0; i < 50 && !deflected && !isTaken; ++i) {
            RunSteps(1);
            isTaken = man.HasBall().Value();
        }
        EXPECT_EQ(deflected ? IsDeflected : isTaken ? IsTaken : GoesBy, result) << distance << " " << Engine::TextOf(type);
        if (deflected) {
            EXPECT_LT(ball->Velocity().z, 0);
            // The deflected ball is now on record as a kick of the man.
            EXPECT_EQ(kicks.TryGetKickForBall(*ball)->KickCharacterId, man.ActorId());
        }
    }
}

TEST_F(BallControlTest, IsHelpedByBoosts)
{
    auto& boosts = Get<IngameBoostsFacade>();
    auto rollPast = [&](float speed) {
        Place(2, {0, 0, -1});
        // Place() has put the man in the ball's way, so he is moved 0.95 m aside only afterwards.
        man.SetPose({{0.95f, 0, -3}, {0, 0, -1}});
        kicks.Kick({{.Ball = *ball, .KickForce = {0, 0, speed}}});
        return WaitUntilReceived().has_value();
    };
    EXPECT_FALSE(rollPast(6));
    boosts.AddBoost(TeamId::TeamB, Boosts::BoostType::Magnet);
    EXPECT_TRUE(rollPast(6)) << "the boost attracts a ball from further away";
    EXPECT_FALSE(rollPast(18)) << "unless it is too fast";

    boosts.AddBoost(TeamId::TeamB, Boosts::BoostType::ReceivingPush);
    // The man receives the ball at x = 0.95, z = -3. This opponent is 1.45 m away from him and
    // must be pushed, while the one below is about 5 m away and must not move at all.
    auto& near = Add(TeamId::TeamA, HeroPosition, Vector3(2.4f, 0, -3));
    auto& far = Add(TeamId::TeamA, {CharacterRole::Defender, CharacterSide::Center}, Vector3(5, 0, -6));
    auto before = near.Position();
    EXPECT_TRUE(rollPast(6));
    RunSteps(20);
    EXPECT_GT(glm::distance(near.Position(), before), 0.5f);
    EXPECT_EQ(far.Position(), Vector3(5, 0, -6));
}

TEST_F(BallControlTest, IsHarmedByBoostsOfTheOthers)
{
    auto& boosts = Get<IngameBoostsFacade>();
    auto shoot = [&] {
        Place(3, {0, 0, -1});
        kicks.Shoot({{.KickTeamId = TeamId::TeamA, .Ball = *ball, .KickForce = {0, 0, 15}}});
        RunSteps(20);
        // Below zero the ball has bounced off the man, above zero it has gone through him.
        return ball->Velocity().z;
    };
    boosts.AddBoost(TeamId::TeamA, Boosts::BoostType::OpponentFreeze);
    EXPECT_LT(shoot(), 0);
    EXPECT_EQ(man.Model().Stuns.Count(), 1);
    boosts.AddBoost(TeamId::TeamA, Boosts::BoostType::PiercingShot);
    EXPECT_GT(shoot(), 0);
    EXPECT_EQ(man.Model().Stuns.Count(), 2) << "once for each shot, although the ball passed through the figure for some steps";
}

TEST_F(BallControlTest, LeavesABallThatCannotBeControlledYetAndTakesOnlyOne)
{
    Place(0.5f, {0, 0, -1});
    // The second argument keeps the ball from being controlled for half a second. It lies still
    // within the man's reach, so he must take it as soon as that time is over.
    kicks.Kick({{.Ball = *ball}, 0.5f});
    // The 9 stands for a ball that was not received, so that the comparison fails instead of an
    // exception being thrown.
    EXPECT_NEAR(WaitUntilReceived().value_or(9), 0.5, 0.03);
    auto& other = Get<BallsFacade>().CreateBall(ball->Position());
    RunSteps(30);
    EXPECT_EQ(man.OwnedBall(), ball);
    // The stun has to come first: the other ball lies at his feet, and letting go must not make
    // him take it.
    man.AddStun("Tackled", 1);
    man.EndControllingBall();
    EXPECT_FALSE(other.HasOwner().Value());
}

}  // namespace

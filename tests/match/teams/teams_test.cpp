/*
 * Checks what the match records about each team: its hero, the selected figure, the figure closest
 * to the ball, whether it attacks, and its passes in a row. Tests place figures and balls by hand,
 * run steps and read the records, which follow the play. Selection gets the most attention, since
 * the finger steers the selected figure, and switching in the middle of a tap would give the tap
 * to the wrong one. Other tests begin a further match in the same scene, which reuses the figures,
 * or let subscribers fail.
 */
#include "engine/window/input.h"
#include "engine/window/screen.h"
#include "tests/support/match_teams_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector2;
using Engine::Vector3;

namespace {

// These references stay good over several matches, because the next match sets the same figures up
// again and disables those it does not need.
struct TeamsTest : MatchTeamsTest {
    MatchTeam &ours = records.Get(TeamId::TeamA), &theirs = records.Get(TeamId::TeamB);
    Figure& hero = GetMember(TeamId::TeamA, HeroPosition);
    Figure& mate = GetMember(TeamId::TeamA, left);
    KickFacade& kicks = Get<KickFacade>();

    void Place(Figure& figure, Vector3 position) { figure.SetPose({position, figure.FacingDirection()}); }
    void LetRoll(Ball& ball, Vector3 force) { kicks.Kick({{.Ball = ball, .KickForce = force}}); }
};

TEST_F(TeamsTest, PlayTheNextMatchInTheSameSceneAsItsDataSay)
{
    auto& ball = AddBall({});
    auto& striker = GetMember(TeamId::TeamB, HeroPosition);
    auto& winger = GetMember(TeamId::TeamB, right);
    striker.TakeControlOverBall(ball);
    // The stun, the pass and the selected winger are leftovers that the next match has to clear; a
    // stun of 100 would not run out by itself in time.
    striker.AddStun(CharacterStunData::TackleId, 100);
    kicks.Pass({{.KickTeamId = TeamId::TeamB, .Ball = ball, .KickForce = {1, 0, 0}}, winger.ActorId()});
    RunSteps(5);
    EXPECT_EQ(theirs.selected, &winger);
    auto formerId = striker.ActorId();
    auto& formerData = teams.GetTeam(TeamId::TeamB).TeamInitData().Value();
    EXPECT_EQ(formerData->Characters.size(), 5);

    // A copy, so that the data of the running match stay as they are while the next ones are
    // changed.
    auto next = std::make_shared<IngameInitData>(*match.data);
    auto& characters = next->TeamsData[1].Characters;
    // Two of five characters are taken out, so three figures stay enabled while the team keeps all
    // five.
    std::erase_if(characters, [](auto& member) { return member.Position == right || member.Position == defender; });
    characters.front().DefaultStatistics.Sprint.Value = 77;
    next->TeamsData[1].Health = 99;
    Get<BallsFacade>().DestroyAllBalls();
    match.data = next;
    // Everything is set up inside this call, for the checks below run before the next step.
    match.OnEnterToIngame.Fire();

    EXPECT_EQ(theirs.members.size(), 5) << "figures that are not needed are only disabled";
    EXPECT_EQ(std::ranges::count_if(theirs.members, &Figure::Enabled), 3);
    EXPECT_EQ(theirs.hero, &striker);
    EXPECT_NE(striker.ActorId(), formerId);
    EXPECT_FALSE(striker.HasStun().Value());
    EXPECT_FALSE(winger.IsSelected().Value());
    EXPECT_EQ(theirs.members.front()->Statistics().Sprint.Value, 77);
    EXPECT_EQ(teams.GetTeam(TeamId::TeamB).TeamInitData().Value()->Health, 99);
    EXPECT_EQ(theirs.passesWithoutLosingBall, 0);

    // The winger is no longer in the match but still stands where he was. The ball is put right
    // there, so a search that did not skip disabled figures would pick him.
    AddBall(winger.Position());
    RunSteps(60);
    EXPECT_TRUE(theirs.selected->Enabled());
    EXPECT_TRUE(theirs.closestToBall->Enabled());
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(TeamsTest, PlayOnWhenSubscribersFail)
{
    auto fail = [] { throw std::runtime_error("a picture fails"); };
    auto& ball = AddBall({});
    hero.TakeControlOverBall(ball);
    RunSteps(1);
    // The hero is selected by now, so this subscriber throws when the selection leaves him, and
    // the mate must be selected all the same.
    hero.IsSelected().Subscribe(fail);
    mate.TakeControlOverBall(ball);
    RunSteps(1);
    EXPECT_TRUE(mate.IsSelected().Value()) << "otherwise no finger could steer the mate";

    teams.GetTeam(TeamId::TeamA).TeamInitData().Subscribe(fail);
    match.data = std::make_shared<IngameInitData>(*match.data);
    // Each member gets subscribers that throw, so a match start that stopped at the first failure
    // would leave the other figures without their data.
    for (auto* member : ours.members) {
        member->CreateData().Subscribe(fail);
        member->IsHero().Subscribe(fail);
    }
    match.OnEnterToIngame.Fire();
    EXPECT_EQ(std::ranges::count_if(ours.members, &Figure::Enabled), 5);
    EXPECT_EQ(ours.hero, &hero);
    EXPECT_TRUE(hero.IsHero().Value());
    EXPECT_EQ(std::ranges::count_if(theirs.members, &Figure::Enabled), 5);
}

TEST_F(TeamsTest, SelectTheHolderReceiverOrFirstAtTheBall)
{
    // Parks the whole team far from the middle, so that only the hero and the mate, who are placed
    // below, can be first at the ball.
    for (auto* member : ours.members) Place(*member, member->IsGoalie() ? Vector3(0, 0, -11) : Vector3(5, 0, -10));
    // Starts each case alike: the hero is selected because he holds the ball, then he lets go of
    // it. The mate comes to his place only after that step, so the next step is the first to
    // compare the two.
    auto select = [&](Vector3 heroPlace, Vector3 matePlace) {
        Get<BallsFacade>().DestroyAllBalls();
        auto& ball = AddBall({});
        Place(hero, heroPlace);
        Place(mate, {5, 0, -10});
        hero.TakeControlOverBall(ball);
        RunSteps(1);
        EXPECT_EQ(ours.selected, &hero);
        hero.EndControllingBall();
        Place(mate, matePlace);
        return &ball;
    };
    // A selected figure is kept against a small lead: 3 m against 4 m changes nothing, 1.5 m
    // against 7 m does. The stunned hero loses the selection although the mate is farther away.
    struct {
        Vector3 heroPlace, matePlace;
        double stun;
        Figure* selected;
        const char* why;
    } cases[] = {{{0, 0, 4}, {0, 0, 3}, 0, &hero, "a bit nearer is no reason"},
                 {{0, 0, 7}, {0, 0, 1.5f}, 0, &mate, "far nearer is a reason"},
                 {{0, 0, 1}, {0.7f, 0, 0.3f}, 0, &hero, "the hero is nearly there"},
                 {{0, 0, 1}, {0, 0, 3}, 2, &mate, "the hero cannot run"}};
    for (auto& [heroPlace, matePlace, stun, selected, why] : cases) {
        // Gives what the previous case has left behind time to end.
        RunSteps(70);
        auto* ball = select(heroPlace, matePlace);
        ball->Stop();
        if (stun > 0) hero.AddStun(CharacterStunData::TackleId, stun);
        RunSteps(1);
        EXPECT_EQ(ours.selected, selected) << why;
    }

    // Waits longer than the hero's stun from the last case lasts.
    RunSteps(150);
    auto* ball = select({0, 0, 1}, {0, 0, 6});
    // The hero is much nearer to the ball than the mate, so it is the pass with the mate's id that
    // moves the selection.
    kicks.Pass({{.KickCharacterId = hero.ActorId(), .KickTeamId = TeamId::TeamA, .Ball = *ball, .KickForce = {0, 0, 1}}, mate.ActorId()});
    RunSteps(1);
    EXPECT_EQ(ours.selected, &mate) << "the mate is to receive the pass";
    EXPECT_EQ(ours.passesWithoutLosingBall, 1);
    // An opponent with the ball ends the row of passes, and the count starts again from zero.
    GetMember(TeamId::TeamB, left).TakeControlOverBall(*ball);
    EXPECT_EQ(ours.passesWithoutLosingBall, 0);
}

// As in a match, the selected figure gets the finger's input.
struct FingerOfTeamTest : TeamsTest {
    FingerOfTeamTest()
    {
        world.screen.Resize({600, 1200});
        // Done in each step, so that a change of the selection also moves the finger's input to
        // the new figure.
        steps.Join(MatchPhase::Minds, [this](float) { Get<InputFacade>().AssignController(ours.selected->InputController()); });
        for (auto* member : ours.members) Place(*member, member->IsGoalie() ? Vector3(0, 0, -11) : Vector3(5, 0, -10));
        Place(hero, {0, 0, -3});
        Place(mate, {-3, 0, 5});
        // Without opponents nobody else can take the ball during these tests.
        for (auto* member : theirs.members) member->SetEnable(false);
        hero.TakeControlOverBall(ball);
        Step(2);
    }
    // The drag is counted from a fixed starting point and not from the last touch, so repeating
    // the same drag means a finger at rest. Each call takes one step.
    void Touch(Vector2 drag, bool isHeld = true)
    {
        world.input.Report(1, Vector2(300, 300) + drag, isHeld);
        Step();
    }
    void LoseBallToMate()  // it lies near the mate, who could reach it first
    {
        hero.EndControllingBall();
        ball.Body().SetPosition({-3, 7});
        Step();
    }
    Ball& ball = AddBall({0, 0, -3});
};

TEST_F(FingerOfTeamTest, SwitchesToTheNewHolderExceptDuringATap)
{
    int heroActions = 0, mateActions = 0;
    hero.InputController().OnAction().Subscribe([&] { ++heroActions; });
    mate.InputController().OnAction().Subscribe([&] { ++mateActions; });

    Touch({0, 0});
    Touch({80, 0});
    // The finger has now been dragged and held long enough not to count as a tap, so the switch to
    // the mate may happen at once.
    Step(30);
    LoseBallToMate();
    EXPECT_EQ(ours.selected, &mate) << "a finger that rests is no tap";
    EXPECT_GT(mate.InputController().Direction().Value().x, 0) << "the mate must run at once where the finger points";
    EXPECT_TRUE(mate.IsMoving().Value());
    // Lifting the finger triggers the action of the figure that is selected by then, which is the
    // mate.
    Touch({80, 0}, false);
    EXPECT_EQ(mateActions, 1);
    EXPECT_FALSE(mate.IsMoving().Value()) << "the finger has left";

    Step(70);
    ball.Body().SetPosition({0, 0});
    hero.TakeControlOverBall(ball);
    Step();
    Touch({0, 0});  // it is back
    // The finger came down just before and may still become a tap, so the selection waits. The
    // tap's action goes to the hero, and the switch follows one step after the finger has left.
    LoseBallToMate();
    EXPECT_EQ(ours.selected, &hero);
    Touch({0, 0}, false);
    EXPECT_EQ(heroActions, 1);
    EXPECT_EQ(mateActions, 1);
    Step();
    EXPECT_EQ(ours.selected, &mate);
}

TEST_F(FingerOfTeamTest, KeepsItsFigureDuringATapUnlessItFalls)
{
    hero.EndControllingBall();
    Touch({0, 0});
    // Even a mate who takes the ball is not selected while the finger is down. Otherwise the
    // lifted finger would act for him and cost him the ball.
    mate.TakeControlOverBall(ball);
    Step();
    EXPECT_EQ(ours.selected, &hero);
    Touch({0, 0}, false);
    EXPECT_TRUE(mate.HasBall().Value()) << "the tap was not meant for the mate";
    Step();
    EXPECT_EQ(ours.selected, &mate);

    Step(70);
    Touch({0, 0});
    // A stunned figure cannot use the tap, so here the selection changes although the finger has
    // only just come down.
    mate.AddStun(CharacterStunData::TackleId, 2);
    mate.EndControllingBall();
    ball.Body().SetPosition({0, 0});
    Step(2);
    EXPECT_EQ(ours.selected, &hero);
}

TEST_F(FingerOfTeamTest, KeepsItsFigureIfAnotherIsOnlyALittleSooner)
{
    Touch({0, 0});
    // The finger rests long enough not to be a tap, so what keeps the hero selected below is the
    // small lead alone.
    Step(90);
    hero.EndControllingBall();
    ball.Body().SetPosition({0, 5});
    Place(hero, {0, 0, 0});
    Step();
    // Puts the mate where he needs 0.45 seconds less to the ball than the hero, whatever their
    // speeds. If both ran 5 m/s, the hero would need 1 s and the mate 0.55 s, which is 2.75 m from
    // the ball.
    Place(mate, {0, 0, 5 - (5 / hero.GetMoveVelocity() - 0.45f) * mate.GetMoveVelocity()});
    Step();
    EXPECT_EQ(ours.selected, &hero);
    // The same lead is enough once no finger rests on the screen.
    Touch({0, 0}, false);
    Step();
    EXPECT_EQ(ours.selected, &mate);
}

TEST_F(TeamsTest, AttackOrDefendByWhereTheBallIs)
{
    auto& ball = AddBall({0, 0, -4});
    auto& rival = GetMember(TeamId::TeamB, left);
    auto attacking = [&] {
        RunSteps(1);
        return std::pair(ours.isAttacking, theirs.isAttacking);
    };
    // Both stand at the side and away from the ball, so that nobody takes it before the test says
    // so.
    for (auto* member : {&hero, &rival}) member->SetPose({{5, 0, member == &hero ? -9.0f : 9.0f}, {0, 0, 1}});
    EXPECT_EQ(attacking(), std::pair(false, true)) << "the ball lies in our half";
    // Each team has a closest figure only while the ball is free; as soon as somebody holds it,
    // both are empty.
    EXPECT_TRUE(ours.closestToBall && theirs.closestToBall);
    hero.TakeControlOverBall(ball);
    EXPECT_EQ(attacking(), std::pair(true, false));
    EXPECT_FALSE(ours.closestToBall || theirs.closestToBall) << "a figure has the ball";
    hero.EndControllingBall();
    ball.Stop();
    // Losing the ball does not end the attack at once. Within 60 steps, though, the place of the
    // ball decides again, and it lies in our half.
    EXPECT_EQ(attacking(), std::pair(true, false)) << "our team may still get the ball back";
    RunSteps(60);
    EXPECT_EQ(attacking(), std::pair(false, true));
}

TEST_F(TeamsTest, AreHelpedByBoosts)
{
    auto& boosts = Get<IngameBoostsFacade>();
    auto& team = teams.GetTeam(TeamId::TeamA);
    int damage = team.GetTeamDamage();
    // Without boosts the damage is the plain value from the match data, so the rise below can come
    // only from the boost.
    EXPECT_EQ(damage, match.data->Team(TeamId::TeamA).Damage);
    boosts.AddBoost(TeamId::TeamA, BoostType::DamageBonusTierOne);
    EXPECT_GT(team.GetTeamDamage(), damage);
    // The figure must give the same boosted damage as its team and not a value of its own from
    // before.
    EXPECT_EQ(hero.Model().GetTeamDamage(), team.GetTeamDamage());
}

}  // namespace

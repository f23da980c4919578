/*
 * Checks how an Animator moves through the states of a StateMachine and what it plays on the way.
 * Tests set parameters, let frames of an eighth of a second pass with After and compare the state
 * it returns. Behaviours write entries and exits into one shared log, which shows the order of the
 * changes. Most of this works without an Animation on the object; where there is one, the tests
 * also check the pose that the clips of the states produce. A last test covers the text form of
 * conditions.
 */
#include "engine/animation/animation.h"
#include "engine/animation/animator.h"
#include "engine/description/classes.h"
#include "engine/files/files.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "engine/templates/vocabulary.h"
#include "tests/support/world.h"

using namespace Engine;

namespace {

// Records when its state is entered and left. The default constructor and the field serve
// templates, the other constructor serves machines built in code.
struct TagBehaviour : StateBehaviour {
    TagBehaviour() = default;
    explicit TagBehaviour(std::string name) : tag(std::move(name)) {}
    // Must yield the derived type, as the machine knows its behaviours just as StateBehaviour.
    std::shared_ptr<StateBehaviour> Copy() const override { return std::make_shared<TagBehaviour>(*this); }
    void OnStateEntered(Animator&) override { log += "+" + tag + " "; }
    void OnStateExited(Animator&) override { log += "-" + tag + " "; }
    std::string tag;
    // Static, so that copies of a behaviour write into the same text. It outlives a test, which is
    // why the fixture clears it.
    static inline std::string log;
    FIELDS(TagBehaviour, tag)
};

// Without a condition or a time, the transition is taken when the state has run its length. The
// third argument is a share of that length, not seconds. The conditions must be valid text, since
// the result is used unchecked.
StateTransition To(std::string state, std::string_view when = "", std::optional<float> after = {})
{
    return {std::move(state), *Conditions::Parse(when), after};
}

// Returns a new machine at each call, so a test can alter its own without touching another's.
std::shared_ptr<StateMachine> Footballer()
{
    auto machine = std::make_shared<StateMachine>();
    machine->parameters = {{"Idle", ParameterKind::Switch},
                           {"Velocity", ParameterKind::Number},
                           {"Pass", ParameterKind::Trigger},
                           {"Haste", ParameterKind::Number}};
    machine->start = "Stand";
    machine->states["Stand"] = {.clip = "Breathe",
                                .length = 1,
                                .transitions = {To("Run", "!Idle, Velocity > 20")},
                                .behaviours = {std::make_shared<TagBehaviour>("idle")}};
    // Once Idle is set, this still waits for half of the 0.5 seconds.
    machine->states["Run"] = {.length = 0.5f, .transitions = {To("Stand", "Idle", 0.5f)}};
    // Haste scales the speed of this state and is 0 until a test sets it, so the kick does not end
    // before then.
    machine->states["Kick"] = {
        .length = 0.5f, .speedParameter = "Haste", .transitions = {To("Stand")}, .behaviours = {std::make_shared<TagBehaviour>("kick")}};
    // Applies in whatever state the machine is, unless a gesture of that state takes the trigger
    // first.
    machine->fromAnywhere = {To("Kick", "Pass")};
    return machine;
}

struct AnimatorTest : WorldTest {
    static std::shared_ptr<Clip> New(Clip clip) { return std::make_shared<Clip>(std::move(clip)); }

    Scene scene{"Test"};
    Object& object = scene.Add("player");
    Animator& animator = object.Add<Animator>();

    AnimatorTest() { TagBehaviour::log.clear(); }
    std::string After(int frames)
    {
        Step(frames, 0.125);
        return animator.State();
    }
};

TEST_F(AnimatorTest, FollowsItsParametersWithoutAnyClip)
{
    auto machine = Footballer();
    animator.SetMachine(machine);
    EXPECT_EQ(After(2), "Stand");
    static constexpr ParameterId velocity = "Velocity";
    // 30 is above the limit of 20 and Idle is still off, so both conditions of the transition
    // hold.
    animator.SetNumber(velocity, 30);
    EXPECT_EQ(After(1), "Run");
    animator.SetSwitch("Idle", true);
    // One frame is 0.125 / 0.5 = a quarter of the state; the next makes it half and lets the
    // transition through.
    EXPECT_EQ(After(1), "Run") << "the transition waits until half of the state has passed";
    EXPECT_EQ(After(1), "Stand");

    animator.SetNumber("Haste", 2);
    animator.SetTrigger("Pass");
    // One frame enters the kick and one runs it. At speed 2 the 0.5 seconds take two running
    // frames, so the third ends it. The trigger was used up on entry, or the kick would begin
    // again.
    EXPECT_EQ(After(2), "Kick");
    EXPECT_EQ(animator.Get("Pass"), 0);
    EXPECT_EQ(After(1), "Stand") << "at double speed, the kick is over";
    EXPECT_EQ(TagBehaviour::log, "+idle -idle +idle -idle +kick -kick +idle ");
    // The gesture waits for the same trigger as the transition to Kick and wins, so the state
    // stays Stand. The change reaches the animator through the shared machine, without another
    // SetMachine.
    machine->states["Stand"].gestures = {{"Nod", {""}, *Conditions::Parse("Pass")}};
    animator.SetTrigger("Pass");
    EXPECT_EQ(After(1), "Stand");
    EXPECT_EQ(animator.Get("Pass"), 0) << "a gesture resets its trigger";
    EXPECT_TRUE(complaints.empty());
    animator.SetTrigger("Dance");
    EXPECT_EQ(complaints.size(), 1u);
}

TEST_F(AnimatorTest, KeepsItsStateWhileInactiveAndItsParametersWithANewMachine)
{
    object.SetActive(false);
    animator.SetMachine(Footballer());
    // A trigger set on an inactive object is kept until it can be used. The log shows that the
    // start state is still entered and left on the way to Kick.
    animator.SetTrigger("Pass");
    object.SetActive(true);
    EXPECT_EQ(After(1), "Kick");
    object.SetActive(false);
    EXPECT_EQ(After(9), "Kick");
    object.SetActive(true);
    EXPECT_EQ(After(9), "Kick") << "its speed is 0";
    EXPECT_EQ(TagBehaviour::log, "+idle -idle +kick ");

    // The new machine starts in Kick and would stay there with a Haste of 0. Reaching Stand shows
    // that the value survived the change of machines.
    animator.SetNumber("Haste", 1);
    auto other = Footballer();
    other->start = "Kick";
    animator.SetMachine(other);
    EXPECT_EQ(After(5), "Stand");
    // One for Stand and one for Kick: those of the previous machine are gone.
    EXPECT_EQ(animator.FindBehaviours<TagBehaviour>().size(), 2u);

    other = Footballer();
    // The unknown state is reported as the machine is set, before a transition leads to it. The
    // two frames afterwards must pass without harm.
    other->states["Run"].transitions.push_back(To("Walk"));
    animator.SetMachine(other);
    EXPECT_THAT(complaints, testing::ElementsAre("player: the state machine has no state \"Walk\""));
    Step(2);
}

TEST_F(AnimatorTest, KeepsTimeAcrossStates)
{
    auto machine = std::make_shared<StateMachine>();
    machine->parameters = {{"Hurry", ParameterKind::Switch}};
    machine->start = "One";
    machine->states["One"] = {.length = 0.3f, .transitions = {To("Walk")}};
    machine->states["Walk"] = {.length = 1, .transitions = {To("Run", "Hurry")}};
    machine->states["Run"] = {.length = 0.5f};
    machine->states["Walk"].transitions[0].inStep = true;
    animator.SetMachine(machine);
    // The first frame counts no time, so three frames make 0.375 seconds. One lasts 0.3, and the
    // remaining 0.075 goes to Walk, which is 1 second long.
    EXPECT_EQ(After(4), "Walk");
    EXPECT_NEAR(animator.Progress(), 0.075f, 1e-5) << "the time by which the first state ran over counts for the next";
    After(3);
    animator.SetSwitch("Hurry", true);
    EXPECT_EQ(After(1), "Run");
    // Walk has come to 0.075 + 4 * 0.125 = 0.575. A transition in step hands this on as a share of
    // the state, although Run is half as long.
    EXPECT_NEAR(animator.Progress(), 0.575f, 1e-5);
}

TEST_F(AnimatorTest, PlaysTheClipsOfItsStates)
{
    auto& animation = object.Add<Animation>();
    animation.clips["Breathe"] = New({.loops = true, .tracks = {{"", "position.y", *KeyFrames::Parse("0: 0, 1: 8"), Easing::Linear}}});
    animator.SetMachine(Footballer());
    // Two frames of time at 8 units a second give a height of 2.
    After(3);
    EXPECT_FLOAT_EQ(object.GetTransform().LocalPosition().y, 2);
    object.SetActive(false);
    object.SetActive(true);
    // The clip goes on from where it was instead of starting again: the first frame takes it up at
    // 2, the second adds 1.
    After(2);
    EXPECT_FLOAT_EQ(object.GetTransform().LocalPosition().y, 3);

    animation.clips["March"] = New({.loops = true, .tracks = {{"", "position.y", *KeyFrames::Parse("0: 0, 1: -8"), Easing::Linear}}});
    auto machine = Footballer();
    machine->states["Stand"].transitions[0].inStep = true;
    machine->states["Run"] = {.clip = "March", .transitions = {To("Stand", "Idle")}};
    animator.SetMachine(machine);
    After(3);
    animator.SetNumber("Velocity", 30);
    EXPECT_EQ(After(1), "Run");
    // Breathe was at 0.25 and this frame makes it 0.375. March continues from there, 0.375 * -8 =
    // -3.
    EXPECT_FLOAT_EQ(object.GetTransform().LocalPosition().y, -3) << "the new clip starts at the progress of the old one";
    After(1);
    EXPECT_FLOAT_EQ(object.GetTransform().LocalPosition().y, -4) << "without a hitch";

    machine->states["Run"].transitions[0].blend = 0.25f;
    animator.SetSwitch("Idle", true);
    EXPECT_EQ(After(1), "Stand");
    EXPECT_FLOAT_EQ(object.GetTransform().LocalPosition().y, -2) << "half way, since the blend begins with the last frame";
    animator.SetSwitch("Idle", false);
    EXPECT_EQ(After(1), "Run");

    // March is now started by the test itself at double speed, while the animator is in a state
    // that has no clip to play.
    machine->states["Run"].clip.clear();
    animation.Restart("March", 2);
    After(2);
    EXPECT_EQ(animation.Speed(), 2) << "a state without a clip must not change what others play";
}

TEST_F(AnimatorTest, MixesGaitsBySpeedAndAddsGestures)
{
    auto& animation = object.Add<Animation>();
    auto gait = [](const char* keys) {
        return Clip{.loops = true, .tracks = {{"", "position.y", *KeyFrames::Parse(keys), Easing::Linear}}};
    };
    animation.clips["Trot"] = New(gait("0: 0, 1: 1"));
    animation.clips["Run"] = New(gait("0: 0, 0.5: 1"));
    animation.clips["Kick"] = New({.tracks = {{"", "scale", *KeyFrames::Parse("0: 3, 0.5: 3")}}});
    auto machine = Footballer();
    // Each entry gives a clip, the velocity at which it plays alone and the factor from velocity
    // to clip speed. Trot at 50 * 0.02 makes 1 round a second, Run at 100 * 0.01 makes 2 because
    // it is half as long. Both come to 0.02 rounds for each unit of velocity.
    machine->states["Run"] = {.speedParameter = "Velocity",
                              .mix = {{"Trot", 50, 0.02f}, {"Run", 100, 0.01f}},
                              .mixedBy = "Velocity",
                              .gestures = {{"Kick", {""}, *Conditions::Parse("Pass")}}};
    machine->start = "Run";
    animator.SetMachine(machine);
    // The first frame lets the new velocity take effect before the measurement. Progress counts
    // whole rounds too, so the difference holds even when a round ends in between.
    auto roundsInAQuarterOfASecond = [&](float velocity) {
        animator.SetNumber("Velocity", velocity);
        After(1);
        float before = animator.Progress();
        After(2);
        return animator.Progress() - before;
    };
    EXPECT_NEAR(roundsInAQuarterOfASecond(25), 0.125f, 1e-4) << "half as fast as the slowest";
    EXPECT_NEAR(roundsInAQuarterOfASecond(75), 0.375f, 1e-4);
    // Beyond the fastest gait the mix stays with Run but its speed still grows: 200 * 0.01 = 2
    // makes 4 rounds a second, one in a quarter.
    EXPECT_NEAR(roundsInAQuarterOfASecond(200), 1, 1e-4);

    animator.SetTrigger("Pass");
    EXPECT_EQ(After(2), "Run");
    EXPECT_EQ(object.GetTransform().LocalScale(), Vector3(3));
    EXPECT_TRUE(complaints.empty());

    // Idle is a switch and would stay on, whereas a gesture has to use up what started it. The
    // mistake is reported when the machine is set.
    machine->states["Run"].gestures[0].when = *Conditions::Parse("Idle");
    animator.SetMachine(std::make_shared<StateMachine>(*machine));
    EXPECT_THAT(complaints, testing::ElementsAre("player: a gesture of \"Run\" needs a trigger"));
}

TEST_F(AnimatorTest, IsWrittenInTemplates)
{
    world.directories.assets = folder.path;
    Vocabulary::Known().Add<Animation, Animator>();
    // Registers the class under its base, so that the template can name it in its list of
    // behaviours.
    Classes::Known().Add<TagBehaviour>().As<StateBehaviour>();
    WriteFile(folder.path / "Chest.yaml", R"(
object: Chest
Animation:
  clips:
    Open:
      tracks: [{ object: Lid, field: rotation.x, keys: "0: 0, 0.5: 90", easing: OutBack }]
Animator:
  machine:
    parameters: { Open: Trigger }
    start: Closed
    states:
      Closed: { transitions: [{ to: Opening, when: Open }] }
      Opening: { clip: Open, transitions: [{ to: Opened }], behaviours: [{ TagBehaviour: { tag: opening } }] }
      Opened: {}
children: [{ object: Lid }]
)");
    auto& chest = Instantiate(world.templates.Get("Chest"));
    chest.SetActive(true);
    auto& opened = *chest.Find<Animator>();
    // After steps the whole world but returns the state of the fixture's animator, so the chest's
    // own animator is asked for its state below.
    After(1);
    opened.SetTrigger("Open");
    // Opening has no length of its own and lasts as long as its clip, 0.5 seconds. Nine frames are
    // enough to enter it, play it and go on.
    After(9);
    EXPECT_EQ(opened.State(), "Opened");
    EXPECT_EQ(TagBehaviour::log, "+opening -opening ");
    // A turn of 90 degrees around x points forward straight down. OutBack swings past the goal on
    // the way but must end on it.
    EXPECT_NEAR(chest.FindChild("Lid")->GetTransform().Forward().y, -1, 1e-5);
    EXPECT_TRUE(complaints.empty());
}

TEST(ConditionsTest, HaveATextForm)
{
    // Unlike key frames, conditions may be empty, which puts no demand on the parameters.
    for (auto text : {"", "Idle", "!Idle, Velocity > 0.5, Count <= 2, Count != 3"}) EXPECT_EQ(Conditions::Parse(text)->ToString(), text);
    for (auto text : {"!", "> 2", "Velocity >", "Velocity =< 2", "Velocity > x", "Idle,,Fall"})
        EXPECT_FALSE(Conditions::Parse(text)) << text;
}

}  // namespace

/*
 * Checks how an Animation writes clips into fields of an object and its children and calls
 * operations at set times. The fixture animates an object that has a Lamp of its own and a child
 * with another, so the effects can be read as plain values. A test starts a clip, lets
 * quarter-second frames pass and compares the pose with values worked out from the keys. The first
 * frame after Play still shows time 0, so n frames bring a clip to (n - 1) / 4 seconds.
 */
#include "engine/animation/animation.h"
#include "engine/files/files.h"
#include "engine/objects/scene.h"
#include "engine/scenes/scenes.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "engine/templates/vocabulary.h"
#include "engine/values/color.h"
#include "tests/support/world.h"

using namespace Engine;

namespace {

// Stands for any component that a clip can reach: FIELDS makes its values available to tracks by
// name, OPERATIONS its methods to events.
struct Lamp : Component {
    float brightness = 0;
    Color color;
    bool lit = false;
    int redrawn = 0;
    std::string heard;
    // Lets a test run code of its own in the middle of an event, for example to destroy the object
    // that is playing.
    std::function<void()> onBell;

    // Counts the writes, which shows whether an animation leaves fields alone whose values stay
    // the same.
    void OnFieldsWritten() override { ++redrawn; }
    void Ring()
    {
        heard += "ring ";
        if (onBell) onBell();
    }
    void Knock() { heard += "knock "; }
    FIELDS(Lamp, brightness, color, lit)
    OPERATIONS(Lamp, Ring, Knock)
};

std::shared_ptr<Clip> New(Clip clip) { return std::make_shared<Clip>(std::move(clip)); }

// The references are set in the order of their declaration, so the scene must come before the
// object and the object before its components. Events that name no object reach bell, the Lamp
// beside the Animation, not the one on the child.
struct AnimationTest : WorldTest {
    Scene scene{"Test"};
    Object& object = scene.Add("object");
    Lamp& lamp = object.AddChild("lamp").Add<Lamp>();
    Lamp& bell = object.Add<Lamp>();
    Animation& animation = object.Add<Animation>();

    AnimationTest()
    {
        // No length is given, so the last key at 1 second sets it. The scale is 1 + 2t. The
        // brightness holds its first key, 10, until 0.5 seconds and then climbs to 20.
        animation.clips["Show"] = New({.tracks = {{"", "scale", *KeyFrames::Parse("0: 1, 1: 3"), Easing::Linear},
                                                  {"lamp", "Lamp.brightness", *KeyFrames::Parse("0.5: 10, 1: 20"), Easing::Linear}},
                                       .events = {{0, "Ring"}, {0.75f, "Knock"}}});
        animation.clips["Idle"] = New({.length = 1,
                                       .loops = true,
                                       .tracks = {{"", "position.y", *KeyFrames::Parse("0: 0, 1: 1"), Easing::Linear}},
                                       .events = {{0.5f, "Knock"}}});
        animation.defaultClip = "Idle";
    }
    float Scale() { return object.GetTransform().LocalScale().x; }
    void Step(int frames = 1) { WorldTest::Step(frames, 0.25); }
};

TEST_F(AnimationTest, PlaysAClipToItsEndAndCallsItsEvents)
{
    animation.Play("Show");
    EXPECT_EQ(lamp.brightness, 10) << "the first key applies at once";
    // Four frames bring the clip to 0, 0.25, 0.5 and 0.75 seconds. At the last of these the
    // brightness is half way between its keys, 10 + 10 * 0.25 / 0.5 = 15.
    for (float scale : {1.f, 1.5f, 2.f, 2.5f}) {
        Step();
        EXPECT_EQ(Scale(), scale);
        animation.Play("Show");  // continues, since it is playing already
    }
    EXPECT_EQ(lamp.brightness, 15);
    EXPECT_TRUE(animation.IsPlaying("Show"));
    Step(3);
    EXPECT_EQ(Scale(), 3);
    EXPECT_EQ(lamp.brightness, 20);
    EXPECT_EQ(bell.heard, "ring knock ");
    EXPECT_FALSE(animation.IsPlaying());
    EXPECT_EQ(animation.Length("Show"), 1);

    // A negative speed starts at the end: two frames lead to 1 - 2 * 0.25 = 0.5 seconds, a third
    // to 0. The events are met in reverse, so the knock at 0.75 comes before the ring at 0.
    animation.Restart("Show", -2);
    Step(2);
    EXPECT_EQ(Scale(), 2);
    Step();
    EXPECT_EQ(Scale(), 1);
    EXPECT_EQ(bell.heard, "ring knock knock ring ");
    animation.Pose("Show", 1);
    EXPECT_EQ(Scale(), 3);
    EXPECT_FALSE(animation.IsPlaying());
}

TEST_F(AnimationTest, WaitsForItsObjectAndEndsWithItsActivity)
{
    object.SetActive(false);
    animation.Play();
    // Replaces the default clip that Play has just started. While the object is inactive the
    // request stays in force, but no time passes for it.
    auto wait = PlayToEnd(animation, "Show");
    Step(9);
    EXPECT_TRUE(animation.IsPlaying("Show"));
    EXPECT_EQ(Scale(), 1);
    object.SetActive(true);
    Step(3);
    EXPECT_EQ(Scale(), 2);
    EXPECT_FALSE(wait.IsCompleted());
    // Deactivating an object whose clip is under way ends the clip for good and leaves the pose
    // where it was. The waiting task learns of it by the next frame.
    object.SetActive(false);
    EXPECT_FALSE(animation.IsPlaying());
    Step();
    EXPECT_TRUE(wait.IsCompleted());
    EXPECT_EQ(Scale(), 2);

    object.SetActive(true);
    CancellationSource source;
    // Idle loops and has no end to wait for, so it takes the token to complete this task, and it
    // must do so without a fault.
    auto cancelled = PlayToEnd(animation, "Idle", 1, source.Token());
    auto orphaned = PlayToEnd(animation, "Idle");
    source.Cancel();
    Step();
    EXPECT_TRUE(cancelled.IsCompleted() && !cancelled.IsFaulted());
    // The event at time 0 destroys the object while its own Animation is calling it. The task must
    // still complete, or whoever waits for it would hang.
    bell.onBell = [&] { object.Destroy(); };
    orphaned = PlayToEnd(animation, "Show");
    Step(2);
    EXPECT_TRUE(orphaned.IsCompleted());
    EXPECT_TRUE(complaints.empty());
}

TEST_F(AnimationTest, LoopsAndBlendsOutOfThePresentPose)
{
    animation.playsAutomatically = true;
    object.SetActive(false);
    object.SetActive(true);
    // Twelve frames make 2.75 seconds: the knock at 0.5 is met in three rounds, and the third
    // round stands at 0.75.
    Step(12);
    EXPECT_EQ(bell.heard, "knock knock knock ");
    EXPECT_FLOAT_EQ(object.GetTransform().LocalPosition().y, 0.75f);

    object.GetTransform().SetLocalScale(Vector3(11));
    // The blend starts from the scale of 11 found on the object, not from a clip. After 0.25 of
    // its 0.5 seconds it is half way to the 1.5 that Show has by then.
    animation.Blend("Show", 0.5f);
    EXPECT_EQ(Scale(), 11);
    Step(2);
    EXPECT_FLOAT_EQ(Scale(), (11 + 1.5f) / 2);
    Step();
    EXPECT_EQ(Scale(), 2);
}

TEST_F(AnimationTest, RestoresFieldsThatTheNextClipLeavesAlone)
{
    // With this set, a field that the new clip has no track for goes back to its rest value during
    // the blend. Here that is the lamp's rotation.
    animation.returns = true;
    animation.clips["Bow"] =
        New({.tracks = {{"lamp", "rotation", *KeyFrames::Parse("0: -20 0 0")}, {"", "scale", *KeyFrames::Parse("0: 2")}}});
    animation.clips["Grow"] = New({.tracks = {{"", "scale", *KeyFrames::Parse("0: 4")}}});
    animation.Play("Bow");
    Step();
    auto& bowed = object.FindChild("lamp")->GetTransform();
    EXPECT_NEAR(ToEuler(bowed.LocalRotation()).x, 340, 1e-3);
    // The single key at 0 gives the clip no duration of its own, and the blend needs a second.
    animation.clips["Grow"]->length = 2;
    animation.Blend("Grow", 1);
    Step(3);
    // Half way from -20 to 0 degrees is -10, read as 350. Blending the angles 340 and 0 as numbers
    // would pass through 170.
    EXPECT_NEAR(ToEuler(bowed.LocalRotation()).x, 350, 1e-3) << "by the short way";
    EXPECT_FLOAT_EQ(Scale(), 3);
    Step(2);
    EXPECT_EQ(bowed.LocalRotation(), noRotation);
}

TEST_F(AnimationTest, MixesClipsInStepAndCoversAPartOfThem)
{
    // Trot takes 2 seconds a round and Run 4. Mixed clips share their progress, not their time, so
    // that steps of different length stay together.
    animation.returns = true;
    auto clip = [](const char* height, const char* turn) {
        return Clip{.loops = true,
                    .tracks = {{"", "position.y", *KeyFrames::Parse(height), Easing::Linear},
                               {"lamp", "rotation.z", *KeyFrames::Parse(turn), Easing::Linear}}};
    };
    animation.clips["Trot"] = New(clip("0: 0, 2: 8", "0: 10"));
    animation.clips["Run"] = New(clip("0: 0, 4: 40", "0: 30"));
    animation.clips["Wave"] =
        New({.tracks = {{"lamp", "rotation.z", *KeyFrames::Parse("0: 90, 1: 90")}, {"", "position.y", *KeyFrames::Parse("0: -99")}}});
    auto height = [&] { return object.GetTransform().LocalPosition().y; };
    auto turn = [&] { return ToEuler(object.FindChild("lamp")->GetTransform().LocalRotation()).z; };
    animation.Play("Trot");
    animation.Mix("Run", 0.25f);
    // One second is half a round of Trot, which still sets the pace: 0.75 * 4 + 0.25 * 20 = 8. The
    // turn is mixed likewise, 0.75 * 10 + 0.25 * 30 = 15.
    Step(5);
    EXPECT_FLOAT_EQ(height(), 0.75f * 4 + 0.25f * 20) << "both are half way through";
    EXPECT_NEAR(turn(), 15, 1e-3);

    animation.Mix("Run", 1);
    // Just the lamp is covered, so the track of Wave that would put the height at -99 must have no
    // effect.
    animation.Cover("Wave", {"lamp"}, 0.5f);
    Step();
    // Progress goes on from 0.5 by 0.25 / 2 seconds to 0.625, and 40 * 0.625 = 25. The turn is
    // half way from the 30 of Run to the 90 of Wave.
    EXPECT_FLOAT_EQ(height(), 25) << "the clip runs on while the mix changes";
    EXPECT_NEAR(turn(), 60, 1e-3) << "half way there";
    Step();
    EXPECT_NEAR(turn(), 90, 1e-3);
    // Wave lasts 1 second and gives the lamp back to Run during its last half second.
    Step(2);
    EXPECT_NEAR(turn(), 30, 1e-3);
    EXPECT_FLOAT_EQ(height(), 0) << "after a whole round";
}

TEST_F(AnimationTest, LetsOneGestureFlowIntoTheNext)
{
    // Wave moves x and Point moves y, so the hand's position shows the share of each gesture
    // separately.
    animation.returns = true;
    animation.clips["Wave"] = New({.tracks = {{"lamp", "position.x", *KeyFrames::Parse("0: 8, 2: 8")}}});
    animation.clips["Point"] = New({.tracks = {{"lamp", "position.y", *KeyFrames::Parse("0: 8, 2: 8")}}});
    auto& hand = object.FindChild("lamp")->GetTransform();
    animation.Play();
    animation.Cover("Wave", {"lamp"}, 0.5f);
    Step(3);
    EXPECT_EQ(hand.LocalPosition(), Vector3(8, 0, 0));
    animation.Cover("Wave", {"lamp"}, 0.5f);
    Step();
    EXPECT_GE(hand.LocalPosition().x, 6) << "a repeated gesture does not start from the rest pose";
    Step(2);
    animation.Cover("Point", {"lamp"}, 0.5f);
    Step();
    // The old gesture fades out over the same half second in which the new one fades in: after
    // 0.25 seconds each has half of its 8.
    EXPECT_EQ(hand.LocalPosition(), Vector3(4, 4, 0));
    Step();
    EXPECT_EQ(hand.LocalPosition(), Vector3(0, 8, 0));
}

TEST_F(AnimationTest, ExtendsOtherClipsAndStartsThem)
{
    // The folder and the vocabulary must be set before the templates are read, since the
    // descriptions name Animation and each other.
    world.directories.assets = folder.path;
    Vocabulary::Known().Add<Animation>();
    WriteFile(folder.path / "Plate.yaml", R"(
object: Plate
Animation:
  clips:
    Show: { length: 0.5, tracks: [{ field: scale, keys: "0: 2" }, { field: position.y, keys: "0: 3" }], events: [{ time: 0.5, play: Idle }] }
    ShowHigh: { like: Show, tracks: [{ field: position.y, keys: "0: 8" }] }
    Idle: { loops: true, tracks: [{ field: scale, keys: "0: 4, 1: 4" }] }
)");
    // "+clips" adds to the clips of Plate instead of replacing them. ShowHigher thus takes the
    // scale from Show, the height of 8 from ShowHigh and adds x = 1.
    WriteFile(folder.path / "Board.yaml", R"(
object: Board
children: [{ object: Plate, template: Plate, Animation: { +clips: { ShowHigher: { like: ShowHigh, tracks: [{ field: position.x, keys: "0: 1" }] } } } }]
Animation: { clips: { Show: { events: [{ time: 0, object: Plate, play: ShowHigher }] } } }
)");
    auto& board = Instantiate(world.templates.Get("Board"));
    board.SetActive(true);
    board.Find<Animation>()->Play("Show");
    Step();
    auto& place = board.FindChild("Plate")->GetTransform();
    EXPECT_EQ(place.LocalPosition(), Vector3(1, 8, 0));
    EXPECT_EQ(place.LocalScale(), Vector3(2));
    // The event at 0.5 seconds was passed down from Show through both copies, and it starts Idle.
    Step(3);
    EXPECT_TRUE(board.FindChild("Plate")->Find<Animation>()->IsPlaying("Idle"));
    EXPECT_EQ(place.LocalScale(), Vector3(4));
    EXPECT_TRUE(complaints.empty());
}

TEST_F(AnimationTest, LoopsFromTheEndOfItsOpening)
{
    // The first round runs from 0 to 1, later ones from 0.5 to 1. Five frames reach 1, which
    // becomes 0.5; three more give 0.75, 0.5 and 0.75.
    animation.clips["Idle"]->loopsFrom = 0.5f;
    animation.Play();
    Step(5);
    EXPECT_FLOAT_EQ(animation.Time(), 0.5f);
    Step(3);
    EXPECT_FLOAT_EQ(animation.Time(), 0.75f);
}

TEST_F(AnimationTest, ChangesFieldsOfPartsAndTheirActivity)
{
    lamp.color = {1, 0.5f, 1, 1};
    // A track can address one part of a value: the alpha changes while the other parts of the
    // colour stay. Truth values are written as the numbers 0 and 1.
    animation.clips["Fade"] = New({.tracks = {{"lamp", "Lamp.color.a", *KeyFrames::Parse("0: 0.25")},
                                              {"lamp", "Lamp.lit", *KeyFrames::Parse("0: 1")},
                                              {"lamp", "Lamp.enabled", *KeyFrames::Parse("0: 0")},
                                              {"", "rotation.z", *KeyFrames::Parse("0: 90")},
                                              {"", "active", *KeyFrames::Parse("0: 1, 0.25: 0")}}});
    animation.Play("Fade");
    EXPECT_EQ(lamp.color, Color(1, 0.5f, 1, 0.25f));
    EXPECT_TRUE(lamp.lit && !lamp.IsEnabled());
    EXPECT_NEAR(object.GetTransform().Right().y, 1, 1e-6);
    auto redrawn = lamp.redrawn;
    // The second frame reaches 0.25 seconds, where the clip switches its own object off and
    // thereby ends itself.
    Step(2);
    EXPECT_EQ(lamp.redrawn, redrawn) << "nothing has changed";
    EXPECT_FALSE(object.IsActive() || animation.IsPlaying());
}

TEST_F(AnimationTest, ReportsMissingObjectsFieldsAndClips)
{
    animation.clips["Broken"] =
        New({.tracks = {{"nobody", "scale", {}}, {"", "Lamp.size", {}}, {"", "Screen.size", {}}}, .events = {{0, "Sing"}}});
    animation.Play("Broken");
    animation.Play("None");
    // ElementsAre compares the whole list: one complaint for each bad track, in order, all made by
    // Play before a frame has passed. The unknown event adds none by then.
    EXPECT_THAT(complaints, testing::ElementsAre(testing::HasSubstr("\"nobody\": there is no such object"),
                                                 testing::HasSubstr("Lamp has no field size"), testing::HasSubstr("no component Screen"),
                                                 testing::HasSubstr("no clip \"None\"")));
    EXPECT_FALSE(animation.IsPlaying());
}

TEST(KeyFramesTest, HaveATextForm)
{
    for (auto text : {"0: 1", "0: 0 1 2, 0.5: 1.25 3 4, 2: -1", "0: 1 2, 1: 3 4 OutBack, 2: 5"})
        EXPECT_EQ(KeyFrames::Parse(text)->ToString(), text);
    // An easing written after a key shapes the way towards that key and overrides the one passed
    // in: 4 * 0.5 * 0.5 = 1, where Linear would give 2.
    EXPECT_EQ(KeyFrames::Parse("0: 0, 1: 4 InQuad, 2: 0")->At(0.5f, Easing::Linear).x, 1);
    // Among the refused texts are a trailing comma, two keys at the same time and a key with five
    // values.
    for (auto text : {"", "0", "0: ", "0: 1,", "1: 1, 1: 2", "0: 1 2 3 4 5", "0: x", "0: 1 Fast"})
        EXPECT_FALSE(KeyFrames::Parse(text)) << text;
}

}  // namespace

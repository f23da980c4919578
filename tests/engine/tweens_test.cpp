/*
 * Checks curves, gradients, easings, tweens and paths. In the tests of tweens, Run makes one that
 * appends its values to steps, and Steps empties that list, moves the world on by some frames and
 * returns what they added. Note appends to log, so completions and their order can be compared as
 * one string. The tweens belong to the fixture's owner component and have to end with it.
 */
#include "engine/animation/tween.h"
#include "engine/objects/component.h"
#include "engine/objects/object.h"
#include "engine/objects/scene.h"
#include "engine/scenes/scenes.h"
#include "tests/support/world.h"

#include <cmath>
#include <limits>

using namespace Engine;

namespace {

struct TweenTest : WorldTest {
    Scene scene{"Test"};
    // The object lives in the scene, and the transform and the owner are references into the
    // object, so these members must stay in this order.
    Object& object = scene.Add("object");
    Transform& transform = object.GetTransform();
    Component& owner = object.Add<Component>();
    std::vector<float> steps;
    std::string log;

    Tween Run(float from, float to, float seconds)
    {
        return TweenValue(owner, from, to, seconds, [this](float value) { steps.push_back(value); });
    }
    Action<void()> Note(const char* text)
    {
        // The pointer is captured, not a copy of the text, so the text must outlive the tween, as
        // a literal does.
        return [this, text] { log += text; };
    }
    std::vector<float> Steps(int frames, double secondsEach = 0.25)
    {
        steps.clear();
        Step(frames, secondsEach);
        return steps;
    }
};
using Values = std::vector<float>;

TEST(Curves, AreHeldOutsideTheirKeysAndSmoothBetween)
{
    auto smooth = Curve::Smooth(1, 10, 3, 20);
    // At 1.5 a quarter of the time has passed: 3 * 0.25² - 2 * 0.25³ = 0.15625 of the rise of 10,
    // which gives 11.5625.
    for (auto [time, value] : {std::pair{0.f, 10.f}, {1.f, 10.f}, {1.5f, 11.5625f}, {2.f, 15.f}, {3.f, 20.f}, {9.f, 20.f}})
        EXPECT_FLOAT_EQ(smooth.At(time), value) << time;
    EXPECT_FLOAT_EQ(Curve::Linear(0, 0, 4, 8).At(1), 2);
    EXPECT_EQ(Curve{}.At(1), 0);
    // An infinite slope at the first key makes a step: its value is held until the next key is
    // reached.
    Curve step{{{0, 1, 0, std::numeric_limits<float>::infinity()}, {1, 2}}};
    EXPECT_EQ(step.At(0.9f), 1);
    EXPECT_EQ(step.At(1), 2);
    // Colours and opacity have separate keys. At 0.5 the colour is halfway from red to green,
    // while the opacity is still at its first key.
    Gradient gradient{{{0, {1, 0, 0}}, {1, {0, 1, 0}}}, {{0.5f, 1}, {1, 0}}};
    EXPECT_EQ(gradient.At(0.5f), Color(0.5f, 0.5f, 0, 1));
    EXPECT_EQ(gradient.At(7), Color(0, 1, 0, 0));
}

TEST(Curves, CanBeWrittenAsStraightLines)
{
    auto curve = Curve::Parse("-1: 2, 0:0,\n 4: 8");
    ASSERT_TRUE(curve);
    for (auto [time, value] : {std::pair{-2.f, 2.f}, {-0.5f, 1.f}, {1.f, 2.f}, {5.f, 8.f}}) EXPECT_FLOAT_EQ(curve->At(time), value) << time;
    // The text is taken whole or not at all. Empty text is refused too, although a Curve without
    // keys is valid and gives 0, and so are two keys at one time.
    for (auto* wrong : {"", "1", "1:", "1: 2,", "1: 2, 1: 3", "1: 2 3", "a: 1"}) EXPECT_FALSE(Curve::Parse(wrong)) << wrong;
}

TEST(Easings, BeginAndEndWhereTheyShouldWithoutLeaps)
{
    for (auto& easing : EnumeratorsOf(Easing{})) {
        auto kind = static_cast<Easing>(easing.number);
        EXPECT_EQ(Ease(kind, 0), 0) << easing.name;
        EXPECT_EQ(Ease(kind, 1), 1) << easing.name;
        // The limit of 0.03 for a step of 0.001 allows slopes up to 30, so steep easings pass and
        // a leap does not.
        for (float t = 0; t < 1; t += 0.001f) EXPECT_LT(std::abs(Ease(kind, t + 0.001f) - Ease(kind, t)), 0.03f) << easing.name << t;
    }
}

TEST_F(TweenTest, RunFromTheStartToExactlyTheEnd)
{
    auto tween = Run(2, 4, 1).OnComplete(Note("done"));
    // The first frame sends the start itself, so four frames get as far as 3.5 and the end comes
    // with the fifth.
    EXPECT_EQ(Steps(4), (Values{2, 2.5f, 3, 3.5f}));
    EXPECT_TRUE(tween.IsActive());
    // The braces make a list of the one value 4. The other two frames add nothing, because the
    // tween is over.
    EXPECT_EQ(Steps(3), Values{4});
    EXPECT_EQ(log, "done");
    EXPECT_FALSE(tween.IsActive());

    // The speed replaces the 99 seconds: 10 units at 20 per second take 0.5. The delay uses up the
    // first frame, and halfway InQuad gives 0.5² * 10 = 2.5.
    Run(0, 10, 99).AtSpeed(20).After(0.25f).With(Easing::InQuad);
    EXPECT_EQ(Steps(4), (Values{0, 2.5f, 10}));
    Run(0, 1, 0.5f).BackAndForth();
    EXPECT_EQ(Steps(6), (Values{0, 0.5f, 1, 0.5f, 0, 0.5f}));
}

TEST_F(TweenTest, FollowTheGamesTimeOrNot)
{
    world.clock.SetScale(0);
    Run(0, 1, 1);
    Run(5, 6, 0.5f).Unscaled();
    CallAfter(owner, 0.25f, Note("called ")).Unscaled();
    CallAfter(owner, 0.25f, Note("never "));
    // The scaled tween sends its start again in each frame, since its time stands still. The
    // tweens run in the order in which they were made, so its value comes first.
    EXPECT_EQ(Steps(3), (Values{0, 5, 0, 5.5f, 0, 6}));
    EXPECT_EQ(log, "called ");
}

TEST_F(TweenTest, CanBeKilledOrCompletedAndEndWithTheirOwner)
{
    auto killed = Run(0, 1, 1).OnComplete(Note("killed "));
    auto completed = Run(0, 7, 1).OnComplete(Note("completed "));
    killed.Kill();
    // Completing sends the end value and the note at once, without a frame, while killing sends
    // neither.
    completed.Complete();
    EXPECT_EQ(steps, Values{7});
    EXPECT_EQ(log, "completed ");
    EXPECT_EQ(Steps(2), Values{});
    Tween().Kill();

    auto orphan = Run(0, 1, 1).OnComplete(Note("orphan "));
    auto move = MoveTo(transform, {1, 1, 1}, 1).OnComplete(Note("moved "));
    // This tween destroys the owner of all three in the middle of a frame. The orphan was made
    // earlier and has sent its 0 by then; nothing may follow, not even a completion.
    TweenValue(owner, 0, 1, 1, [this](float) { object.Destroy(); }).OnComplete(Note("destroyer "));
    EXPECT_EQ(Steps(9), Values{0});
    orphan.Complete();
    EXPECT_FALSE(orphan.IsActive() || move.IsActive());
    EXPECT_EQ(log, "completed ");
}

TEST_F(TweenTest, RunInOrderAndTogether)
{
    InOrder(owner, {Run(0, 1, 0.25f), Together(owner, {Run(10, 11, 0.25f), Run(20, 21, 0.5f)}), Run(30, 31, 0.5f)}).OnComplete(Note("end"));
    // The next part starts in the frame that ends the one before: the second frame sends 1, 10 and
    // 20. The pair lasts as long as its longer member, so 30 follows 21 in the fourth frame.
    EXPECT_EQ(Steps(3), (Values{0, 1, 10, 20, 11, 20.5f}));
    EXPECT_EQ(Steps(4), (Values{21, 30, 30.5f, 31}));
    EXPECT_EQ(log, "end");

    auto pulse = InOrder(owner, {ScaleTo(transform, Vector3(2), 0.5f), ScaleTo(transform, Vector3(1), 0.5f)}).Repeat();
    // Each ScaleTo starts from the scale it finds, and a new round begins in the frame that ends
    // the last, so 1 and 2 are not held for a second frame.
    for (float scale : {1.f, 1.5f, 2.f, 1.5f, 1.f, 1.5f, 2.f}) {
        Step(1, 0.25);
        EXPECT_EQ(transform.LocalScale().x, scale);
    }
    pulse.Kill();
}

TEST_F(TweenTest, PunchesAndShakesEndExactlyWhereTheyBegan)
{
    // Most of these numbers have no exact float form, so an error left by adding and removing
    // offsets would show in the exact comparisons below.
    Vector3 place(0.1f, 0.7f, 12.3f);
    Rotation turn = FromEuler({10, 20, 30});
    transform.SetLocalPosition(place);
    transform.SetLocalRotation(turn);
    for (bool killed : {false, true}) {
        std::vector tweens{PunchPosition(transform, {.strength = {1, 0, 0}, .seconds = 0.5f}),
                           ShakeRotation(transform, {.strength = Vector3(20)}),
                           PunchScale(transform, {.strength = Vector3(0.05f), .seconds = 0.25f})};
        float farthest = 0;
        // Ten frames stop the shake midway, as the check of the rotation shows, and Kill has to
        // put everything back.
        for (int i = 0; i < (killed ? 10 : 70); ++i) {
            Step();
            farthest = std::max(farthest, transform.LocalPosition().x - place.x);
        }
        EXPECT_GT(farthest, 0.7f);
        if (killed) EXPECT_NE(transform.LocalRotation(), turn);
        for (auto& tween : tweens) tween.Kill();
        EXPECT_EQ(transform.LocalPosition(), place);
        EXPECT_EQ(transform.LocalRotation(), turn);
        EXPECT_EQ(transform.LocalScale(), Vector3(1));
    }
}

TEST_F(TweenTest, PathsAreTravelledAtAnEvenSpeedThroughTheirPoints)
{
    Path path({{0, 0, 0}, {1, 0, 0}, {1, 3, 0}});
    EXPECT_EQ(path.At(-1), Vector3(0));
    EXPECT_EQ(path.At(1), Vector3(1, 3, 0));
    float nearest = 9;
    for (float share = 0; share < 0.985f; share += 0.01f) {
        // A share is a part of the length, so equal steps must cover equal distances. The
        // tolerance of 15% leaves room for chords that cut the bend.
        EXPECT_NEAR(glm::length(path.At(share + 0.01f) - path.At(share)), path.Length() * 0.01f, path.Length() * 0.0015f) << share;
        nearest = std::min(nearest, glm::length(path.At(share) - Vector3(1, 0, 0)));
    }
    // The path is at least 4 long, so samples lie 0.04 or more apart and may miss the middle point
    // by about half a step.
    EXPECT_LT(nearest, 0.03f);
    // A path of one point has no length to divide, but the first frame must still put the object
    // there.
    MoveAlong(transform, Path({{5, 5, 5}}), 0.1f);
    Step(1);
    EXPECT_EQ(transform.Position(), Vector3(5));
}

}  // namespace

/*
 * Lets effects run over simulated frames and checks how far they have come, when they report their
 * end and what interrupts them. The usual path is to build an object whose alpha follows the
 * effect, call one of its controls, step the clock by frames of a chosen length and compare the
 * alpha with what the elapsed time should give. Finished runs write to a log shared by the whole
 * fixture, so its entries have to be taken out before the next run is checked.
 */
#include "tests/presentation/effects_test.h"

#include "engine/graphics/flat/particles.h"

#include <fmt/format.h>

using namespace Halvene::Effects;
using Engine::Object;

namespace {

struct RunningEffectsTest : EffectsTest {
    // Fades in linearly within one second, and back within two.
    Effect& Fade(std::string_view behaviour)
    {
        auto& object = Make(fmt::format(R"(
object: Fade
CanvasGroup: {{}}
Effect:
  reverseDurationTimeEqual: false
  reverseDurationTime: 2
  data:
    mainEffectCurve: {{ keys: [[0, 0, 1, 1], [1, 1, 1, 1]] }}
    effectorData: [AlphaEffectorData: {{}}]
    behaviour: {}
)",
                                        behaviour));
        auto& effect = *object.Find<Effect>();
        // Both handlers write to the same log, whichever of the test's effects they belong to.
        effect.PlayFinished.Subscribe([this] { log += "end|"; });
        effect.PlayReverseFinished.Subscribe([this] { log += "start|"; });
        Step(1, 0);
        return effect;
    }
    std::string log;
};

// Fades in during the first quarter, holds, and fades out over the second half. At 0.2 s the alpha
// is 0.2 / 0.25 = 0.8, at 0.4 s it is 1, and at 0.6 s it is 1 - 0.1 / 0.5 = 0.8. Backwards, which
// takes two seconds, 1.3 s lead to a progress of 0.35, within the wait.
constexpr auto upAndDown = "[{ lifetimeEnd: 0.25 }, { behaviour: Wait, lifetimeStart: 0.25, lifetimeEnd: 0.5 }, "
                           "{ behaviour: PlayReverse, lifetimeStart: 0.5 }]";
// Stays at 0 for the first half; at 0.8 s the second part is 0.3 / 0.5 = 0.6 through.
constexpr auto afterAWait = "[{ behaviour: Wait, lifetimeEnd: 0.5 }, { lifetimeStart: 0.5 }]";

TEST_F(RunningEffectsTest, FollowTheirBehavioursAndCanReverseMidway)
{
    // One call, the time that passes after it, and the alpha and reports expected by then.
    struct Move {
        void (Effect::*call)();
        double seconds;
        float alpha;
        const char* reports = "";
    };
    // Stands for no call, so that the run just continues.
    constexpr auto goOn = nullptr;
    struct Case {
        const char* behaviour;
        std::vector<Move> moves;
    };
    // Forward takes one second and backward two, so 0.3 s of Play and 0.2 s of PlayReverse leave
    // 0.3 - 0.1 = 0.2. An end that is just reached is reported with the next move, and only once.
    // Pause and Stop hold the alpha, and Restart begins at 0 again. Skip jumps to the end of the
    // current direction but reports it only if a run was under way. An empty list of behaviours
    // plays like a single plain one.
    const Case cases[] = {
        {"[{}]", {{&Effect::Play, 0.5, 0.5f}, {goOn, 0.5, 1}, {goOn, 0.1, 1, "end|"}, {goOn, 1, 1}}},
        {"[{}]", {{&Effect::PlayReverse, 0.5, 0.75f}, {goOn, 1.5, 0}, {goOn, 0.1, 0, "start|"}}},
        {"[{}]", {{&Effect::Play, 0.3, 0.3f}, {&Effect::PlayReverse, 0.2, 0.2f}, {&Effect::Play, 0.1, 0.3f}, {goOn, 0.8, 1, "end|"}}},
        {"[{}]", {{&Effect::Play, 0.3, 0.3f}, {&Effect::Pause, 1, 0.3f}, {&Effect::Play, 0.1, 0.4f}, {&Effect::Stop, 1, 0.4f}}},
        {"[{}]", {{&Effect::Pause, 0.1, 0}, {&Effect::Stop, 0.1, 0}, {&Effect::Restart, 0.4, 0.4f}, {&Effect::Restart, 0.3, 0.3f}}},
        {"[{}]", {{&Effect::Play, 0.3, 0.3f}, {&Effect::Skip, 0, 1, "end|"}, {&Effect::ResetEffect, 0.1, 0}, {&Effect::Skip, 0.1, 1}}},
        {"[{}]", {{&Effect::PlayReverse, 1, 0.5f}, {&Effect::Skip, 0, 0, "start|"}}},
        {upAndDown, {{&Effect::Play, 0.2, 0.8f}, {goOn, 0.2, 1}, {goOn, 0.2, 0.8f}, {goOn, 0.4, 0}, {goOn, 0.1, 0, "end|"}}},
        {upAndDown, {{&Effect::PlayReverse, 0, 0}, {goOn, 0.5, 0.5f}, {goOn, 0.8, 1}, {goOn, 0.5, 0.4f}}},
        {afterAWait, {{goOn, 0, 0}, {&Effect::Play, 0.4, 0}, {goOn, 0.4, 0.6f}}},
        {"[{ behaviour: Loop, loopCount: 1 }, {}]",
         {{&Effect::Play, 0.5, 0.5f}, {&Effect::PlayReverse, 0.2, 0.4f}, {&Effect::Play, 0.2, 0.6f}}},
        {"[{}, { behaviour: Loop, loopCount: 1 }]", {{&Effect::PlayReverse, 0.5, 0.75f}, {&Effect::Play, 0.2, 0.95f}}},
        {"[]", {{&Effect::Play, 1.1, 1, "end|"}}},
    };
    for (auto& [behaviour, moves] : cases) {
        auto& effect = Fade(behaviour);
        for (int number = 0; auto& [call, seconds, alpha, reports] : moves) {
            SCOPED_TRACE(fmt::format("{}, move {}", behaviour, ++number));
            if (call) {
                Step(1, 0);  // a run takes its first step in the frame that starts it
                (effect.*call)();
            }
            // Frames last about 0.1 s, so 0.5 s makes five. A time of 0 still makes one frame, of
            // no length.
            int frames = std::max(1, static_cast<int>(std::lround(seconds * 10)));
            Step(frames, seconds / frames);
            EXPECT_NEAR(Alpha(effect.GetObject()), alpha, 1e-4);
            // Takes the reports out of the log, so that the next move sees only its own.
            EXPECT_EQ(std::exchange(log, ""), reports);
        }
        // Keeps this effect from reporting into the next case.
        effect.Stop();
    }
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(RunningEffectsTest, EndWhereTheyShouldAfterFramesOfAnyLength)
{
    // A frame of 5 s leaps over all three behaviours at once, and a duration of 0 leaves no time
    // for them. The alpha must still be exactly 0, where the fade out ends.
    for (double frame : {0.01, 0.3, 5.0}) {
        for (auto* duration : {"1", "0"}) {
            auto& effect = Fade(upAndDown);
            effect.durationTime = std::stof(duration);
            effect.Play();
            // The limit makes an effect that never ends fail the test instead of hanging it; 200
            // of the shortest frames are two seconds, twice the duration.
            for (int i = 0; log.empty() && i < 200; ++i) Step(1, frame);
            EXPECT_EQ(std::exchange(log, ""), "end|");
            EXPECT_EQ(Alpha(effect.GetObject()), 0) << frame;
        }
    }
}

TEST_F(RunningEffectsTest, RepeatAsOftenAsTheirLoopSays)
{
    // Counts a new play whenever the progress falls back while the effect is still running. A
    // stopIn of 0 never matches, as the count starts at 1, and ten plays are the limit for endless
    // loops. The log has to be empty on entry, or no frame would be stepped.
    auto playsOf = [&](Effect& effect, int stopIn) {
        int plays = 1;
        effect.Play();
        for (float before = 0; log.empty() && plays < 10;) {
            Step(1, 0.1);
            if (effect.IsPlaying() && effect.Progress() < before) ++plays;
            if (plays == stopIn) effect.StopLoop();
            before = effect.Progress();
        }
        effect.Stop();
        log.clear();
        return plays;
    };
    auto& thrice = Fade("[{}, { behaviour: Loop, loopCount: 3 }]");
    EXPECT_EQ(playsOf(thrice, 0), 3);
    EXPECT_EQ(playsOf(thrice, 2), 2);
    // The StopLoop of the run before must not carry over to this one.
    EXPECT_EQ(playsOf(thrice, 0), 3);
    auto& endless = Fade("[{}, { behaviour: Loop }]");
    EXPECT_EQ(playsOf(endless, 0), 10);
    EXPECT_EQ(playsOf(endless, 4), 4);
}

TEST_F(RunningEffectsTest, FollowTheGamesTimeWhenTheyShould)
{
    auto& effect = Fade("[{}]");
    effect.data->ignoreTimeScale = false;
    world.clock.SetScale(0.5f);
    effect.Play();
    // At half speed these 0.4 s are 0.2 s for the effect.
    Step(4, 0.1);
    EXPECT_NEAR(Alpha(effect.GetObject()), 0.2, 1e-4);
}

TEST_F(RunningEffectsTest, RestWhileTheirObjectIsInactive)
{
    auto& effect = Fade("[{}, { behaviour: Loop }]");
    auto& object = effect.GetObject();
    effect.Play();
    effect.StopLoop();
    Step(3, 0.1);
    object.SetActive(false);
    EXPECT_FALSE(effect.IsPlaying());
    // This half second must not count: 0.3 s before it and 0.2 s after it make the 0.5 below.
    Step(5, 0.1);
    // The resumed run takes a step in the current frame, so that frame must have no length.
    Step(1, 0);
    object.SetActive(true);
    Step(2, 0.1);
    EXPECT_NEAR(Alpha(object), 0.5, 1e-4);
    effect.Pause();
    // An effect that was paused by a call stays paused when its object returns, unlike the running
    // one above.
    object.SetActive(false);
    object.SetActive(true);
    EXPECT_FALSE(effect.IsPlaying());
    effect.Play();
    // Otherwise the loop would go on and never report an end.
    effect.StopLoop();
    // The object goes while its own effect is reporting; the frames left over must pass without a
    // complaint.
    effect.PlayFinished.Subscribe([&] { object.Destroy(); });
    Step(7, 0.1);
    EXPECT_EQ(log, "end|");
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(RunningEffectsTest, StartAutomaticallyAndCanRestartAtTheirEnd)
{
    auto& object = Make(R"(
object: Pop
CanvasGroup: {}
Effect: { playAutomatically: true, data: { behaviour: [{}], effectorData: [AlphaEffectorData: { StartAlpha: 0.5 }] } }
)");
    auto& effect = *object.Find<Effect>();
    int ends = 0;
    // Play is called from within the report, and the effect must come out of it running.
    effect.PlayFinished.Subscribe([&] { ++ends, effect.Play(); });
    EXPECT_EQ(Alpha(object), 0.5f) << "from the first frame on";
    Step(1, 0);
    Step(5, 0.1);
    // Without a curve in the template, the default one stands at 0.25 after 0.5 s, a quarter of
    // the way from 0.5 to 1.
    EXPECT_NEAR(Alpha(object), 0.5 + 0.25 / 2, 1e-4) << "gathers speed";
    Step(10, 0.1);
    EXPECT_EQ(ends, 1);
    EXPECT_TRUE(effect.IsPlaying());
}

TEST_F(RunningEffectsTest, StartParticlesOnceEach)
{
    auto& object = Make(R"(
object: Goal
Effect: { data: { behaviour: [{}], effectorData: [PlayParticleEffectorData: { ParticleSystemSceneObject: Sparks, spanStart: 0.5 }] } }
children:
  - object: Sparks
    Particles: { isEmitting: false, isLooping: false, rate: 0, bursts: [{ minCount: 5, maxCount: 5 }], lifetime: [100, 100] }
)");
    auto& effect = *object.Find<Effect>();
    auto& sparks = *object.FindBelow<Engine::Particles>();
    for (int run = 1; run <= 3; ++run) {
        effect.Play();
        // The span starts at 0.5, so after half a second there are only particles of earlier runs.
        // Their lifetime of 100 s keeps them, and the count grows from 5 to 10 to 15.
        Step(5, 0.1);
        EXPECT_EQ(sparks.Count(), 5 * (run - 1));
        Step(8, 0.1);
        EXPECT_EQ(sparks.Count(), 5 * run);
    }
    effect.ResetEffect();
    EXPECT_EQ(sparks.Count(), 0);
}

TEST_F(RunningEffectsTest, OfTransitionsAreRefused)
{
    auto& object =
        Make("{ object: Panel, CanvasGroup: {}, Effect: { controlMode: Transition, data: { effectorData: [AlphaEffectorData: {}] } } }");
    object.Find<Effect>()->Play();
    Step(3, 0.1);
    // A refused effect does not even apply its starting alpha of 0, so the group keeps its 1.
    EXPECT_EQ(Alpha(object), 1);
    EXPECT_THAT(complaints, testing::ElementsAre(testing::HasSubstr("it's a transition effect instance")));
}

}  // namespace

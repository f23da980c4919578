// Automated flows in the game's match.
#include "debug/flows/click.h"
#include "debug/flows/flow_tests.h"
#include "debug/words.h"
#include "engine/canvas/canvas.h"
#include "engine/canvas/controls/button.h"
#include "engine/templates/value_reader.h"
#include "screens/match/pause/ingame_pause_window.h"
#include "tests/support/match_screens_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::FlowTests;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Builds a task from YAML just as a configuration would: the key names the task's type and the
// value below it fills the fields. A key without a value gives a task with its defaults.
std::shared_ptr<FlowTestTaskBase> Read(const std::string& task)
{
    return Engine::ValueReader("task").Read<std::shared_ptr<FlowTestTaskBase>>(Engine::ParseYaml(task, "task"));
}

struct FlowsTest : MatchScreensTest {
    FlowsTest()
    {
        AddDebugWords();
        KickOff();
    }
    // Runs one task to its end within the given timeout. An empty list means that it succeeded.
    std::vector<std::string> Run(const std::string& task, float timeout = 10)  // returns the errors
    {
        auto read = Read(task);
        FlowTestResult result;
        Wait(read->ExecuteAsync(timeout, result, {}));
        std::vector<std::string> lines;
        for (auto& entry : result.Logs) lines.push_back(entry.Log);
        return lines;
    }
    Ingame::IngameCharacterFacade& Hero() { return *OfMatch<Ingame::MatchTeams>().Get(TeamId::TeamA).hero; }
    // The root canvas above the match windows. Its render mode is what a tapping task may change
    // for a while and has to put back.
    Engine::Canvas& WindowCanvas()
    {
        return ui.FindWindow<UI::MatchInterstitialsWindow>()->GetObject().FindAbove<Engine::Canvas>()->Root();
    }
    // Tells whether a task has left a finger on the screen.
    bool IsTouched()
    {
        return std::ranges::any_of(world.input.Pointers(), [](auto& pointer) { return pointer.isHeld; });
    }
};

TEST_F(FlowsTest, EndAGroupWithItsFirstError)
{
    // The half second passes, the fade-out does not come within the timeout, and the group stops
    // there. The cheat at the end serves as a marker: had the group gone on, the match part would
    // be ending.
    auto lines =
        Run("FlowTestGroup: { _group: [{ WaitForSecondsTask: { _seconds: 0.5 } }, { WaitForFadeOutTask: }, { RunTowardsGoalTask: }, "
            "{ FinishMatchCheatTask: }] }",
            1);
    EXPECT_THAT(lines, ElementsAre("Tarnwick.Pellaro.FlowTests.WaitForFadeOutTask Task timed out"));
    EXPECT_FALSE(Rules().IsPartEnding());
}

TEST_F(FlowsTest, ReportMissingObjectsAndTimeouts)
{
    const std::string name = "Tarnwick.Pellaro.FlowTests.";
    EXPECT_THAT(Run("WaitForIngameStateReadyTask:"), ElementsAre(name + "WaitForIngameStateReadyTask: gameFacade is null."));
    EXPECT_THAT(Run("WaitForTutorialExplanationWindowShownTask:", 1),
                ElementsAre(name + "WaitForTutorialExplanationWindowShownTask Task timed out"));

    auto task = Read("RunTowardsGoalTask:");
    FlowTestResult result;
    auto running = task->ExecuteAsync(10, result, {});
    // Gives the run a few frames, so that the match disappears while the task is in the middle of
    // steering the hero.
    Step(5);
    Wait(world.scenes.Unload("Match"));
    Step();
    ASSERT_TRUE(running.IsCompleted()) << "the hero is gone with the match, so the task must end";
    EXPECT_TRUE(result.IsError());
    EXPECT_THAT(Run("WaitForGoalAnimationFinishTask:", 1), ElementsAre(name + "WaitForGoalAnimationFinishTask Task timed out"));
    // Unlike the group above, this flow goes on after an error, so one run reports all three of
    // its steps.
    EXPECT_THAT(Run("DoTutorialGoalFlowTask:", 1),
                ElementsAre(name + "RunTowardsGoalTask: there is no goal", name + "InputFireActionTask: nobody is on a pitch",
                            name + "WaitForGoalAnimationFinishTask Task timed out"));
    EXPECT_THAT(Run("FinishMatchCheatTask:"), ElementsAre(name + "FinishMatchCheatTask: no match is played"));
    complaints.clear();
}

TEST_F(FlowsTest, SteerTheHero)
{
    Hero().SetPose({{3, 0, -8}, {0, 0, 1}});
    // Starts above any distance expected on the way, so the first steps replace it.
    float nearest = 100;
    Engine::Subscriptions watched;
    // The run has to pass near (-3, 0, 0) before it ends near the goal, and the final position
    // alone could not show that. The callback holds nearest by reference, so its subscription must
    // not outlive this test.
    OfMatch<Ingame::MatchSteps>().Join(
        Ingame::MatchPhase::Views,
        {watched, [&](float) { nearest = std::min(nearest, glm::distance(Hero().Position(), Engine::Vector3(-3, 0, 0))); }});
    EXPECT_THAT(Run("RunTowardsGoalTask:"), IsEmpty());
    EXPECT_LT(nearest, 1.5f);
    EXPECT_LE(glm::distance(Hero().Position(), {0, 0, 12}), 5);

    // The hero starts at the origin facing the other way, so an x below -1 can only come from the
    // direction that the task sets.
    Hero().SetPose({{0, 0, 0}, {1, 0, 0}});
    EXPECT_THAT(Run("InputSetDirectionForTimeTask: { _direction: [-1, 0], _duration: 1 }"), IsEmpty());
    EXPECT_LT(Hero().Position().x, -1);
    // The duration of the input counts game time, while the timeout goes on without it. With the
    // clock stopped, the timeout is therefore the way out.
    world.clock.SetScale(0);
    EXPECT_THAT(Run("InputSetDirectionForTimeTask:", 1), testing::SizeIs(1)) << "no game time passes, so the task must time out";
    world.clock.SetScale(1);
}

TEST_F(FlowsTest, EndTheMatchForOneTeam)
{
    EXPECT_THAT(Run("FinishMatchCheatTask: { _loseTeam: TeamA }"), IsEmpty());
    Step(2);
    EXPECT_EQ(Rules().GetMatchResult().Result, Ingame::MatchResult::Lose);
    // A second finish is an error and must not replace the result of the first.
    EXPECT_THAT(Run("FinishMatchCheatTask:"), testing::SizeIs(1)) << "the match is already over";
    EXPECT_EQ(Rules().GetMatchResult().Result, Ingame::MatchResult::Lose);
}

// Also works while a camera draws the windows. The canvas returns to that camera afterwards.
TEST_F(FlowsTest, TapOnlyUncoveredButtons)
{
    auto& camera = world.scenes.Lasting().Add("Camera").Add<Engine::Camera>();
    camera.projection = Engine::Projection::Orthographic;
    WindowCanvas().SetRenderMode(Engine::RenderMode::Camera);
    WindowCanvas().SetCamera(camera, 1);
    EXPECT_THAT(Run("DoUiClickOverButtonWithName: { _buttonName: Nowhere }"), ElementsAre("Button with name Nowhere was not found"));
    EXPECT_EQ(WindowCanvas().GetRenderMode(), Engine::RenderMode::Camera);
    // Tapping works on this canvas even though a camera draws it, and the mode is back as soon as
    // the task has ended.
    EXPECT_THAT(Run("DoUiClickOverButtonWithName: { _buttonName: Pause }"), IsEmpty());
    EXPECT_EQ(WindowCanvas().GetRenderMode(), Engine::RenderMode::Camera);
    Settle();
    EXPECT_TRUE(ui.IsWindowVisible<UI::IngamePauseWindow>());
    // The same tap worked a moment ago. The button still exists, but now a window lies over it,
    // which must count as an error and not as a tap.
    EXPECT_THAT(Run("DoUiClickOverButtonWithName: { _buttonName: Pause }"), testing::SizeIs(1)) << "the pause window covers the button";
    EXPECT_FALSE(IsTouched());
}

// Each of these must still be waiting after six frames, or the test below would have nothing to
// interrupt.
const char* const waits[] = {"WaitForSecondsTask:",
                             "WaitForFadeOutTask:",
                             "WaitForTutorialExplanationWindowShownTask:",
                             "RunTowardsGoalTask:",
                             "InputSetDirectionForTimeTask: { _duration: 5 }",
                             "AfterGoalSequenceTask:",
                             "DoTutorialGoalFlowTask:",
                             "DoUiClickOverButtonWithName: { _buttonName: Pause }",
                             "DoUiClickOverButtonWithName: { _delay: 0.05, _buttonName: Pause }"};  // while the finger is down

TEST_F(FlowsTest, CleanUpWhenTheyEndDuringAWait)
{
    // A mode that the test picks itself, so the check after each round can tell whether a tapping
    // task has restored it.
    WindowCanvas().SetRenderMode(Engine::RenderMode::World);
    for (auto* wait : waits)
        for (bool isCancelled : {true, false}) {
            SCOPED_TRACE(wait);
            FlowTestResult result;
            Engine::CancellationSource source;
            auto task = Read(wait);
            // Held in an optional so that the running task can be destroyed at a chosen moment.
            std::optional running(task->ExecuteAsync(10, result, source.Token()));
            Step(6);
            ASSERT_FALSE(running->IsCompleted());
            // Two ways to end early: a cancelled task has to complete by itself within three
            // frames, while the other is simply destroyed in the middle of its wait. Both have to
            // leave the same clean state.
            if (isCancelled) {
                source.Cancel();
                Step(3);
                EXPECT_TRUE(running->IsCompleted());
            }
            // The running work goes first, because it may still use the task object that started
            // it.
            running.reset();
            task.reset();
            Step(3);
            // Being cancelled or dropped is not an error of the flow.
            EXPECT_FALSE(result.IsError());
            EXPECT_FALSE(IsTouched());
            EXPECT_EQ(WindowCanvas().GetRenderMode(), Engine::RenderMode::World);
            ui.HideWindow<UI::IngamePauseWindow>();  // lifting the finger may have tapped the button
            Settle();
        }
}

TEST_F(FlowsTest, RunAllEnabledSetups)
{
    // The disabled setup would finish the match if it ran. The second fails at its first task, so
    // its own finish is not reached either, and the third still runs after that failure.
    auto config = std::make_shared<FlowTestsConfig>(Engine::ValueReader("flow").Read<FlowTestsConfig>(Engine::ParseYaml(R"(
_setups:
  - { _enabled: false, _tasks: [{ FinishMatchCheatTask: }] }
  - { _initialDelay: 1, _tasks: [{ DoUiClickOverButtonWithName: { _buttonName: Nowhere } }, { FinishMatchCheatTask: }] }
  - { _initialDelay: 1, _tasks: [{ InputFireActionTask: }] }
)",
                                                                                                                        "flow")));
    auto run = RunFlowTests(config);
    EXPECT_TRUE(config->IsTestRunning());
    // One config can carry one run at a time; a second start is refused and does not disturb the
    // first.
    EXPECT_THROW(Wait(RunFlowTests(config)), std::logic_error);
    // One failed setup is enough to make the whole run return false.
    EXPECT_FALSE(Wait(run));
    EXPECT_FALSE(config->IsTestRunning());
    EXPECT_FALSE(Rules().IsPartEnding());
    EXPECT_THAT(complaints, ElementsAre("Button with name Nowhere was not found"));
    complaints.clear();

    // A cancelled run reports false as well. It can start because the finished run has released
    // the config.
    Engine::CancellationSource source;
    auto cancelled = RunFlowTests(config, source.Token());
    source.Cancel();
    EXPECT_FALSE(Wait(cancelled));
    complaints.clear();
}

}  // namespace

/*
 * Drives the state service through switches, substates, refused requests, shutdowns and random
 * requests, and compares the outcome with the expected order of hooks. A test calls Start and then
 * makes requests, which take several frames: Wait gives the result of one task, while Settle steps
 * until no switch is in progress. What happened is read from trace, the state stack, the loaded
 * scenes and the complaints. The states share some scenes, so the expected scene lists also tell
 * which were kept and which were loaded anew.
 */
#include "engine/values/random.h"
#include "framework/activity/activity_service.h"
#include "tests/presentation/states/written_states.h"

using namespace StatesTesting;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

TEST_F(StatesTest, EachStateIsNotifiedInOrder)
{
    Start();
    // The substate "ready" is preloaded at the start, so it gets created and loaded here, but not
    // entered. Its loading comes before "a" is entered.
    EXPECT_THAT(trace, ElementsAre("a created", "a loads", "a loaded", "ready created", "ready loads", "ready loaded", "a entered CoreInit",
                                   "a active CoreInit"));
    EXPECT_EQ(LoadedScenes(), "1 2 ready ");
    // The activeSceneIndex of "a" is 1, which counts from zero and so means the second of its
    // scenes.
    EXPECT_EQ(world.scenes.Active().Name(), "2");

    trace.clear();
    // This task lasts as long as the substate does, so the test settles instead of waiting for it.
    // It gives false below, because a switch removes the note; a substate that leaves by itself
    // gives true.
    auto noteIsOver = states().EnterSubstate("note");
    Settle();
    EXPECT_THAT(trace, ElementsAre("note created", "note loads", "note loaded", "a inactive note", "note entered a", "note active a"));
    EXPECT_EQ(Stack(), "a note ");

    trace.clear();
    auto switched = states().SwitchState("b");
    EXPECT_FALSE(Wait(noteIsOver));
    EXPECT_TRUE(Wait(switched));
    EXPECT_THAT(trace, ElementsAre("b created", "note inactive a", "note exited a", "a exited b", "a unloads b", "a destroyed",
                                   "a unloaded", "b loads", "b loaded", "b entered a", "b active a"));
    // Scene 2 belongs to both "a" and "b" and stays, 3 is new, and 1 would have gone with "a" if
    // the note did not use it.
    EXPECT_EQ(LoadedScenes(), "1 2 ready note 3 ") << "b keeps the note, which needs the first";

    trace.clear();
    EXPECT_TRUE(Wait(states().SwitchState("early")));
    EXPECT_THAT(trace, ElementsAre("early created", "b inactive early", "b exited early", "b unloads early", "b destroyed",
                                   "note unloads early", "b unloaded", "note unloaded", "note destroyed", "early loads", "early loaded",
                                   "early entered b", "early active b"));
    // The note is not among the substates of "early", so it is unloaded along with "b". Scenes 1
    // and 2 keep their place at the front, which shows that they were not loaded again.
    EXPECT_EQ(LoadedScenes(), "1 2 ready ");

    // The state is found by its type here, which only "b" has in the configuration.
    states().SwitchState<OtherPage>();
    Settle();
    EXPECT_EQ(LoadedScenes(), "ready 2 3 note 1 ") << "the last state released its scenes before the next one loaded its own";
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(StatesTest, InvalidRequestsAreRefused)
{
    Start();
    using Ask = std::function<Engine::Task<bool>()>;
    // The order of the cases matters, as later ones need what earlier ones leave behind. The
    // "ready" substate entered in the fifth makes the reload in the sixth fail, and the switch to
    // "kept" begun in the seventh is still running when the last two ask.
    const struct {
        std::string complaint;
        Ask ask;
    } cases[] = {
        {"Can't find state with key in StateConfig ('nowhere')", [&] { return states().SwitchState("nowhere"); }},
        {"Can't create state instance of type: 'StatesTesting.Missing'", [&] { return states().SwitchState("unknown"); }},
        {"The type can't be casted to State!", [&] { return states().SwitchState("no state"); }},
        {"Can't find substate with key in StateConfig ('a')", [&] { return states().EnterSubstate("a"); }},
        {"is entered already",
         [&] {
             // The first request is accepted and the second one, made in the same frame, has to be
             // refused.
             states().EnterSubstate("ready").Forget();
             return states().EnterSubstate("ready");
         }},
        {"the current active state is a substate", [&] { return states().ReloadCurrentState(); }},
        {"Can't switch state to 'b', because is currently in state switching progress",
         [&] {
             states().SwitchState("kept").Forget();
             return states().SwitchState("b");
         }},
        {"Can't enter substate", [&] { return states().EnterSubstate("note"); }},
        {"Can't switch state, because", [&] { return states().ReloadCurrentState(); }},
    };
    for (auto& [complaint, ask] : cases) {
        complaints.clear();
        EXPECT_FALSE(Wait(ask())) << complaint;
        // One complaint for each refusal, so the first request in a case that makes two must not
        // complain.
        EXPECT_THAT(complaints, ElementsAre(HasSubstr(complaint)));
    }
    Settle();
    EXPECT_EQ(Stack(), "kept ");
}

TEST_F(StatesTest, TheLoadingWindowCoversSwitchesAsConfiguredOrAsked)
{
    Start();
    // The rows run in sequence, so each switch starts from the state of the row before. "early"
    // turns the window off and "kept" does not hide it again, but both settings apply to Default
    // alone: with ForceShow, "kept" does hide it.
    const struct {
        std::string state;
        LoadingWindowBehaviour behaviour;
        bool isShownMeanwhile;
        bool isShownAfterwards;
    } cases[] = {
        {"b", LoadingWindowBehaviour::Default, true, false},        {"early", LoadingWindowBehaviour::Default, false, false},
        {"b", LoadingWindowBehaviour::ForceDontShow, false, false}, {"early", LoadingWindowBehaviour::ForceShow, true, false},
        {"kept", LoadingWindowBehaviour::ForceShow, true, false},   {"b", LoadingWindowBehaviour::Default, true, false},
        {"kept", LoadingWindowBehaviour::Default, true, true},
    };
    for (auto& [state, behaviour, isShownMeanwhile, isShownAfterwards] : cases) {
        bool wasShown = false;
        // Looks at the window while a state loads. Unloading does not match, since "a unloads b"
        // ends with the name of the next state.
        onWritten = [&](auto& written) { wasShown |= written.ends_with("loads") && loadingWindow().isVisible; };
        EXPECT_TRUE(Wait(states().SwitchState(state, behaviour)));
        EXPECT_EQ(wasShown, isShownMeanwhile) << state;
        EXPECT_EQ(loadingWindow().isVisible, isShownAfterwards) << state;
    }

    onWritten = nullptr;
    // A window that is stuck holds the switch up: after ten frames it is still in progress. It can
    // finish once there is no loading window left to wait for.
    loadingWindow().isStuck = true;
    auto switched = states().SwitchState("b");
    Step(10);
    EXPECT_TRUE(states().IsSwitchingState());
    Core::GetService<FakeUI>()->hasLoadingWindow = false;  // its scene was unloaded
    EXPECT_TRUE(Wait(switched));
}

TEST_F(StatesTest, EachSwitchReportsItsProgressUpToTheWhole)
{
    Start();
    float last = 0;
    int completed = 0;
    // Subscribed after Start, so the progress of the first state is not counted.
    states().ProgressChangedTo().Subscribe([&](float progress) {
        // Strictly greater: progress may neither fall nor be announced twice with the same value.
        // For this, last goes back to 0 before each switch.
        EXPECT_GT(progress, last);
        last = progress;
    });
    states().OperationCompleted().Subscribe([&] { ++completed; });
    for (auto* state : {"b", "early", "b"}) {
        last = 0;
        completed = 0;
        Wait(states().SwitchState(state));
        EXPECT_EQ(last, 1);
        EXPECT_EQ(completed, 1);
    }
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(StatesTest, HooksAndListenersMayFailAndAskForTheNextSwitch)
{
    Start();
    // Write records a call before it runs this, so trace and the counts stay right although each
    // hook throws.
    onWritten = [](auto&) { throw std::runtime_error("a hook fails"); };
    // Asks for the next switch while the one to "b" is still being announced, and then fails as
    // well. The switch to "b" must still succeed, and "early" follows it.
    states().ActiveStateChanged().Join([this](IState*, IState* next) {
        if (next->Identifier() == "b") states().SwitchState("early").Forget();
        throw std::runtime_error("a listener fails");
    });
    trace.clear();
    EXPECT_TRUE(Wait(states().SwitchState("b")));
    Settle();
    EXPECT_EQ(Stack(), "early ");
    EXPECT_THAT(trace, testing::IsSupersetOf({"b active a", "b inactive early", "early active b"}));
    onWritten = nullptr;
    // The states fill unpaired in their destructors, so they have to be gone before it is checked.
    Wait(Core::Deinitialize());
    EXPECT_THAT(unpaired, IsEmpty());
}

TEST_F(StatesTest, SubstatesLeaveInAnyOrder)
{
    Start();
    // Both "note" and "ready" have this type. The test relies on getting "note", which is
    // configured first.
    auto note = states().EnterSubstate<Note>();
    Settle();
    auto ready = states().EnterSubstate("ready");
    Settle();
    // The stack is "a note ready", so index 1 is the note, below the active state. It may leave,
    // with a complaint, and "ready" stays active.
    static_cast<SubState&>(*states().StateStack()[1]).Leave();
    EXPECT_TRUE(Wait(note));
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("not top substate")));
    EXPECT_EQ(states().Active()->Identifier(), "ready");

    // Nothing gets above an activity.
    complaints.clear();
    auto activity = states().EnterSubstate("activity");
    Settle();
    // The note is entered after the activity but goes in below it, and so does not become active.
    note = states().EnterSubstate("note");
    Settle();
    EXPECT_EQ(Stack(), "a ready note activity ");
    EXPECT_EQ(states().Active()->Identifier(), "activity");
    // Index 2 is the note again. Unlike Leave, ExitState refuses a state that is not active, and
    // the stack stays as it was.
    states().ExitState(*states().StateStack()[2]);
    EXPECT_THAT(complaints, ElementsAre("Cannot exit inactive State 'note'"));
    states().ExitCurrentState();
    EXPECT_TRUE(Wait(activity));
    EXPECT_EQ(states().Active()->Identifier(), "note");
    Wait(states().UnloadSubstate("note"));
    EXPECT_TRUE(Wait(note));
    // Scene "note" is gone, while scene 1, which the note used too, stays for "a".
    EXPECT_EQ(LoadedScenes(), "1 2 ready ");

    states().ExitCurrentState();
    EXPECT_TRUE(Wait(ready));
    states().ExitCurrentState();
    Settle();
    // With the last state gone, the service falls back to CoreIdle. Scene "ready" remains loaded,
    // as it was preloaded and not brought in by entering the substate.
    EXPECT_EQ(Stack(), "CoreIdle ");
    EXPECT_EQ(LoadedScenes(), "ready ");
}

TEST_F(StatesTest, TheBackKeyGoesToTheActiveState)
{
    Start();
    // Counts the back requests that ended in hiding the focused window. The first one does. The
    // second comes during a switch and the third while an activity is active, so the count stays
    // at 1.
    auto& hidden = Core::GetService<FakeUI>()->focusedWindowsHidden;
    Core::RequestBack();
    EXPECT_EQ(hidden, 1);
    states().SwitchState("b").Forget();
    Core::RequestBack();
    Settle();
    states().EnterState("activity");
    Settle();
    Core::RequestBack();
    EXPECT_EQ(hidden, 1);
}

TEST_F(StatesTest, AStateUnloadsTheScenesThatItHasLoaded)
{
    Start();
    // Changes the scenes of "a", the state at index 0, from 1 and 2 to 3 and 2 while it is loaded.
    // Leaving it must still release 1, and the new list counts from the next time it is entered.
    Config::ConfigTools::ApplyPatch(R"({"states": {"states": {"0": {"scenes": {"0": "3"}}}}})", false);
    Wait(states().SwitchState("kept"));
    EXPECT_EQ(LoadedScenes(), "ready ");
    Wait(states().SwitchState("a"));
    EXPECT_EQ(LoadedScenes(), "ready 3 2 ");
}

TEST_F(StatesTest, ShuttingDownWaitsForTheSwitchAndLeavesNothing)
{
    Start();
    states().SwitchState("b").Forget();
    // Asked twice during the switch to "b": both tasks have to complete, and a switch requested
    // after them is refused.
    auto first = states().ShutDown(), second = states().ShutDown();
    EXPECT_FALSE(Wait(states().SwitchState("early")));
    Wait(first);
    Wait(second);
    EXPECT_FALSE(states().IsStarted());
    // Even the preloaded "ready" is released.
    EXPECT_EQ(LoadedScenes(), "");
    states().StartUp();
    Settle();
    // A new start begins with the initial state, not with "b", where the last switch was heading.
    EXPECT_EQ(Stack(), "a ");
    EXPECT_EQ(LoadedScenes(), "1 2 ready ");
}

// A state may end the framework from within any hook.
TEST_F(StatesTest, AHookCanEndTheFramework)
{
    for (auto* moment : {"b created", "b loads", "b entered a", "a exited b", "b active a"})
        for (auto end : {&Core::ShutDown, &Core::Deinitialize}) {
            SCOPED_TRACE(moment);
            // The hook of the round before refers to locals of that round, which no longer exist,
            // and Start runs hooks.
            onWritten = nullptr;
            framework.reset();
            framework.emplace(services);
            Start();
            std::optional<Engine::Task<>> ended;
            onWritten = [&](auto& written) {
                // Ends the framework once, from inside the hook. Later hooks run during the ending
                // itself and must not begin another.
                if (written == moment && !ended) ended = end();
            };
            states().SwitchState("b").Forget();
            // The moments lie at different stages of the switch, so frames pass until the hook has
            // fired. Without that, ended would be empty when it is read below.
            for (int frames = 0; !ended && frames < 100; ++frames) Step();
            Wait(*ended);
            EXPECT_FALSE(Core::GetService<StateService>());
            EXPECT_THAT(world.scenes.Loaded(), ElementsAre(&Core::Scene()));
        }
}

TEST_F(StatesTest, AnActivityComesBackAfterASwitch)
{
    services.Add<ActivityService, IActivityService>();
    // The fixture has built a framework already, so it is built again to include the service just
    // added.
    framework.reset();
    framework.emplace(services);
    Start();
    // Unlike the task of EnterSubstate, this one completes while the activity is still on the
    // stack.
    EXPECT_TRUE(Wait(Core::Activity()->Enter()));
    EXPECT_EQ(Stack(), "a activity ");
    EXPECT_TRUE(Wait(states().SwitchState("b")));
    // The activity returns in the frames after the switch, not as a part of it.
    Step(5);
    EXPECT_EQ(Stack(), "b activity ");
    EXPECT_TRUE(Wait(Core::Activity()->Exit()));
    EXPECT_EQ(Stack(), "b ");
    EXPECT_THAT(complaints, IsEmpty());
}

// Makes random requests at any time, also from within hooks. In the end, nothing is left over and every request has completed.
TEST_F(StatesTest, SurvivesAStormOfRequests)
{
    Start();
    // A fixed seed makes a failure repeatable.
    world.random.Seed(7);
    auto any = [&](auto&& list) { return list[world.random.Below(0, static_cast<int>(std::size(list)))]; };
    std::vector<Engine::Task<bool>> answers;
    auto ask = [&] {
        const std::string pages[] = {"a", "b", "early", "kept"}, notes[] = {"note", "ready", "activity"};
        auto behaviour = static_cast<LoadingWindowBehaviour>(world.random.Below(0, 3));
        // One time in 40 this gives 9, a shutdown. Otherwise it gives 0 to 8 evenly, so that
        // switching and entering substates, with two numbers each, come up twice as often as the
        // rest.
        switch (world.random.Below(0, 40) ? world.random.Below(0, 9) : 9) {
        case 0:
        case 1:
            // The request is made before push_back runs, so a hook that calls ask in the meantime
            // can add its own answer first.
            return answers.push_back(states().SwitchState(any(pages), behaviour));
        case 2:
        case 3:
            return answers.push_back(states().EnterSubstate(any(notes)));
        case 4:
            return answers.push_back(states().ReloadCurrentState(behaviour));
        case 5:
            return states().UnloadSubstate(any(notes)).Forget();
        case 6:
            return states().ExitCurrentState();
        case 7:
            // Picks from the whole stack, and does nothing if that gives a state that is not a
            // substate.
            if (auto stack = states().StateStack(); !stack.empty())
                if (auto* substate = dynamic_cast<SubState*>(any(stack).get())) substate->Leave();
            return;
        case 8:
            return states().ProcessBackRequest();
        case 9:
            return states().ShutDown().Forget();
        }
    };
    onWritten = [&](auto&) {
        if (world.random.Below(0, 12) == 0) ask();
        if (world.random.Below(0, 30) == 0) throw std::runtime_error("a hook fails");
    };
    for (int frame = 0; frame < 5000; ++frame) {
        // One of the random requests is a shutdown, after which the service has to be started
        // again for the storm to go on.
        if (!states().IsStarted()) states().StartUp();
        if (world.random.Below(0, 4) == 0) ask();
        Step();
    }
    onWritten = nullptr;
    Wait(states().ShutDown());
    EXPECT_EQ(LoadedScenes(), "");
    // An answer may be true or false, but no task may be left waiting.
    EXPECT_TRUE(std::ranges::all_of(answers, &Engine::Task<bool>::IsCompleted));
    Wait(Core::Deinitialize());
    EXPECT_THAT(unpaired, IsEmpty());
}

}  // namespace

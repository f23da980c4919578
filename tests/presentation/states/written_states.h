// A state service with a few small states and scenes. The states record the calls of their hooks, and whether these came in pairs.
#pragma once
#include "engine/description/classes.h"
#include "engine/files/files.h"
#include "engine/flows/waits.h"
#include "presentation/states/state_service.h"
#include "tests/framework/fake_ui.h"
#include "tests/support/framework.h"

#include <fmt/format.h>

#include <functional>
#include <map>

namespace StatesTesting {

using namespace Halvene;
using namespace Halvene::States;

// These variables outlive a test, so the fixture resets them in its constructor.
inline std::vector<std::string> trace;
inline std::function<void(const std::string&)> onWritten;  // called from within the states' hooks
// Filled by the destructors of the states, so it says nothing about a state that still exists.
inline std::vector<std::string> unpaired;

// Puts the recording on top of State or SubState. Hooks go through Write, which counts them by
// name and adds a line to trace, such as "b entered a", where the last word is the other state of
// the change. OnLoaded and OnUnloaded also call those of the base.
template <class Base> struct Written : Base {
    std::map<std::string, int> counts;

    // Compares how often the hooks of a pair were called. Being loaded twice and unloaded once
    // gives "b: 2 loaded, 1 unloaded". A hook that was never called counts as 0, so a state that
    // was created but never entered is in order.
    ~Written() override
    {
        constexpr std::pair<const char*, const char*> pairs[] = {
            {"created", "destroyed"}, {"loaded", "unloaded"}, {"entered", "exited"}, {"active", "inactive"}};
        for (auto [begin, end] : pairs)
            if (counts[begin] != counts[end])
                unpaired.push_back(fmt::format("{}: {} {}, {} {}", this->Identifier(), counts[begin], begin, counts[end], end));
    }
    void Write(const std::string& what, State* other = nullptr)
    {
        // Counted and recorded before the call below, which may throw.
        ++counts[what];
        trace.push_back(this->Identifier() + " " + what + (other ? " " + other->Identifier() : ""));
        // Calls a copy, so that onWritten can be replaced during the call. The text passed on lies
        // in trace and may move when another line is added, so a callback has to read it before it
        // causes further hooks.
        if (auto call = onWritten) call(trace.back());
    }
    void OnCreated() override { Write("created"); }
    Engine::Task<> ProcessLoad() override
    {
        // Makes loading last beyond the current frame, which gives tests time to act in the middle
        // of a switch. "loads" is written after the wait, while "unloads" is written before it.
        co_await Engine::NextFrame{};
        Write("loads");
    }
    void OnLoaded() override
    {
        Base::OnLoaded();
        Write("loaded");
    }
    void OnEntered(State* previous) override { Write("entered", previous); }
    void OnActivated(State* previous) override { Write("active", previous); }
    void OnDeactivated(State* next) override { Write("inactive", next); }
    void OnExited(State* next) override { Write("exited", next); }
    Engine::Task<> ProcessUnload(State* next) override
    {
        Write("unloads", next);
        co_await Engine::NextFrame{};
    }
    void OnUnloaded() override
    {
        Base::OnUnloaded();
        Write("unloaded");
    }
    void OnDestroyed() override { Write("destroyed"); }
};
struct Page final : Written<State> {};
struct OtherPage final : Written<State> {};
struct Note final : Written<SubState> {};

// Prepares types, files and services, but does not start the framework. A test can still add
// services and build it again before it calls Start.
struct StatesTest : FrameworkTest {
    StatesTest()
    {
        trace.clear();
        unpaired.clear();
        onWritten = nullptr;
        auto& classes = Engine::Classes::Known();
        classes.Add<Page>().As<State>();
        classes.Add<OtherPage>().As<State>();
        classes.Add<Note>().As<State, SubState>();
        classes.Add<ActivitySubstate>().As<State, SubState>();
        // Known, but not as a State: the configured state "no state" uses it to get past the
        // lookup of its type and fail at the cast. StatesTesting.Missing is not added at all and
        // fails earlier.
        classes.Add<StateData>();
        world.directories.assets = folder.path / "assets";
        for (auto* scene : {"1", "2", "3", "note", "ready"})
            Engine::WriteFile(world.directories.assets / fmt::format("Scenes/{}.yaml", scene), "- object: Root\n");
        Engine::WriteFile(world.directories.assets / "Core/config.json", configuration);
        // Configuration cached or patched by an earlier test must not take the place of the file
        // just written.
        Config::ConfigTools::ResetConfigCache();
        services.Add<StateService, IStateService>();
        services.Add<FakeUI, UI::IUIService>();
        framework.emplace(services);
    }
    void Start()
    {
        Wait(Core::Initialize());
        Settle();
    }
    void Settle()
    {
        // Gives up after 1000 frames, so a switch that hangs fails the test instead of blocking
        // it. The assertion leaves this method only, and the test goes on.
        for (int frames = 0; states().IsSwitchingState() && frames < 1000; ++frames) Step();
        ASSERT_FALSE(states().IsSwitchingState());
    }
    // Looked up on each call, since some tests replace the framework. The service has to exist, so
    // this can't be used after the framework has ended.
    StateService& states() { return *Core::GetService<StateService>(); }
    FakeWindow& loadingWindow() { return Core::GetService<FakeUI>()->loadingWindow; }
    std::string LoadedScenes()
    {
        std::string names;
        // Leaves out the framework's own scene. The names come in the order of the scene list,
        // each followed by a space.
        for (auto* scene : world.scenes.Loaded())
            if (scene != &Core::Scene()) names += scene->Name() + " ";
        return names;
    }
    std::string Stack()
    {
        std::string names;
        for (auto& state : states().StateStack()) names += state->Identifier() + " ";
        return names;
    }

    // Tests depend on the overlaps: scene 2 is shared by "a" and "b", and scene 1 by "a", "early"
    // and the note. They also depend on the order, as one patches "a" by its index.
    static constexpr auto configuration = R"({
        "diagnostics": {"throwExceptions": true},
        "servicesFacade": {"servicesConfig": {"uiModuleType": "Halvene.FakeUI"}},
        "states": {
            "initialState": "a",
            "states": [
                {"identifier": "a", "type": "StatesTesting.Page", "scenes": ["1", "2"], "activeSceneIndex": 1},
                {"identifier": "b", "type": "StatesTesting.OtherPage", "scenes": ["2", "3"], "substatesConfig": [{"key": "note"}]},
                {"identifier": "early", "type": "StatesTesting.Page", "scenes": ["1", "2"], "releaseScenesBeforeLoadingNewState": true,
                    "clearMemoryImmediately": true, "showLoadingWindow": false},
                {"identifier": "kept", "type": "StatesTesting.Page", "reuseInstanceObject": true, "automaticallyHideLoadingWindow": false},
                {"identifier": "unknown", "type": "StatesTesting.Missing"},
                {"identifier": "no state", "type": "Halvene.States.StateData"}
            ],
            "subStates": [
                {"key": "note", "type": "StatesTesting.Note", "scenes": ["note", "1"]},
                {"key": "ready", "type": "StatesTesting.Note", "scenes": ["ready"], "preloadOnApplicationStart": true},
                {"key": "activity", "type": "Halvene.ActivitySubstate"}
            ]
        }
    })";
};

}  // namespace StatesTesting

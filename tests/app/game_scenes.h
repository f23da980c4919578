// The whole game, with the scenes of its states.
#pragma once
#include "app/game.h"
#include "engine/canvas/rect_transform.h"
#include "engine/look/look.h"
#include "engine/scenes/scenes.h"
#include "engine/window/input.h"
#include "framework/configuration/config_tools.h"
#include "framework/core/core.h"
#include "framework/neighbours/states.h"
#include "framework/neighbours/ui.h"
#include "meta/tournament/ingame_tournament_facade.h"
#include "presentation/ui/ui_service.h"
#include "publisher/consent/consent_status_data.h"
#include "screens/tutorials/skipped_tutorials.h"
#include "tests/support/world.h"

#include <chrono>
#include <thread>

// Prepares what the game needs before it is constructed. Derived fixtures hold the game as a
// member, so it starts after this constructor has run.
struct GameScenesTest : WorldTest {
    GameScenesTest()
    {
        App::AddWords();
        Engine::ReadLook();
        Halvene::Config::ConfigTools::ResetConfigCache();
        Halvene::Privacy::GrantEverything();  // as if the player had played before
        Tarnwick::Pellaro::Tutorial::SkipTutorials();
    }
    // Checks before each frame, so nothing is stepped if the condition already holds. It is
    // evaluated once more at the end and must bear that if it has side effects. From frame 101 on,
    // each frame also sleeps for a millisecond. A failed assertion leaves only this function; the
    // calling test goes on.
    template <class Condition> void StepUntil(Condition condition, int mostFrames = 3000)
    {
        for (int frames = 0; frames < mostFrames && !condition(); ++frames) {
            Step();
            if (frames > 100) std::this_thread::sleep_for(std::chrono::milliseconds(1));  // it waits for another thread
        }
        ASSERT_TRUE(condition());
    }
    // Steps from the first frame to the menu, which the game opens without any input.
    void Start()
    {
        StepUntil([&] { return world.scenes.IsLoaded("Menu") && !Halvene::Core::States()->IsSwitchingState(); });
        ASSERT_EQ(&world.scenes.Active(), world.scenes.Find("Menu"));
        EXPECT_FALSE(world.scenes.IsLoaded("Init"));
    }
    // The scene must be the one that the state makes active, as Go compares the two.
    template <class State> void Enter(const std::string& scene)
    {
        Go(scene, [] { Halvene::Core::States()->SwitchState<State>(); });
    }
    template <class T> T& OfPlayer() { return world.scenes.Find("Meta")->GetContainer().Resolve<T>(); }
    // Null if there is no UI service, which IsVisible relies on.
    template <class Window> Window* Find()
    {
        auto* ui = Halvene::Core::GetService<Halvene::UI::UIService>();
        return ui ? ui->Windows().GetWindow<Window>() : nullptr;
    }
    template <class Window> bool IsVisible() { return Find<Window>() && Find<Window>()->IsVisible(); }
    template <class Window> void Tap(const char* button) { Tap(*Find<Window>()->GetObject().FindChild(button)); }
    void Tap(const Engine::Object& touched)
    {
        // Opposite corners give the centre: (100, 200) and (300, 260) lead to a touch at (200,
        // 230), held for one frame and released in the next.
        auto corners = touched.GetTransform().Rect()->WorldCorners();
        for (bool isHeld : {true, false}) {
            world.input.Report(0, (corners[0] + corners[2]) * 0.5f, isHeld);
            Step();
        }
    }
    void PlayCup()  // up to its first match
    {
        Go("Match", [this] { OfPlayer<Tarnwick::Pellaro::Tournament::IngameTournamentFacade>().StartTournament(); });
    }

private:
    // Calls leave, which must begin the switch at once, or the wait would end before it started.
    // The subscription is made before that, so that every scene loaded on the way is checked to be
    // hidden behind the loading window. The 30 frames at the end give that window time to
    // disappear.
    void Go(const std::string& scene, const std::function<void()>& leave)
    {
        SCOPED_TRACE(scene);
        auto& states = *Halvene::Core::States();
        auto& loading = *Halvene::Core::UI()->GetLoadingWindow();
        Engine::Subscriptions here;
        world.scenes.wasLoaded.Join({here, [&](Engine::Scene& loaded) { EXPECT_TRUE(loading.IsVisible()) << loaded.Name(); }});
        leave();
        StepUntil([&] { return !states.IsSwitchingState(); });
        ASSERT_EQ(&world.scenes.Active(), world.scenes.Find(scene));
        ASSERT_TRUE(world.scenes.IsLoaded("Meta"));
        Step(30);
        EXPECT_TRUE(loading.IsHidden());
    }
};

#include "app/game.h"
#include "app/state_steps.h"
#include "backend/backend_facade.h"
#include "engine/look/look.h"
#include "engine/scenes/scenes.h"
#include "framework/configuration/config_tools.h"
#include "framework/core/core.h"
#include "framework/neighbours/states.h"
#include "framework/neighbours/ui.h"
#include "meta/game/states.h"
#include "tests/support/world.h"

namespace {

struct GameScenes : WorldTest {
    GameScenes()
    {
        App::AddWords();
        Engine::ReadLook();
        Halvene::Config::ConfigTools::ResetConfigCache();
    }
    template <class Condition> void StepUntil(Condition condition)
    {
        for (int frames = 0; frames < 600 && !condition(); ++frames) Step();
        ASSERT_TRUE(condition());
    }
    void LoadPlayer()
    {
        StepUntil([&] { return world.scenes.IsLoaded("Base") && !Halvene::Core::States()->IsSwitchingState(); });
        auto& backend = world.scenes.Find("Base")->GetContainer().Resolve<Tarnwick::Backend::BackendFacade>();
        StepUntil([&] { return backend.IsBackendReady().Value(); });
    }
    template <class State> void Enter(const std::string& scene)
    {
        SCOPED_TRACE(scene);
        auto& states = *Halvene::Core::States();
        auto& loading = *Halvene::Core::UI()->GetLoadingWindow();
        bool isCovered = scene != "Init";  // the first screen covers that
        Engine::Subscriptions here;
        world.scenes.wasLoaded.Join({here, [&](Engine::Scene& loaded) { EXPECT_EQ(loading.IsVisible(), isCovered) << loaded.Name(); }});
        states.SwitchState<State>();
        StepUntil([&] { return !states.IsSwitchingState(); });
        ASSERT_EQ(&world.scenes.Active(), world.scenes.Find(scene));
        ASSERT_TRUE(world.scenes.IsLoaded("Meta"));
        Step(30);
        EXPECT_TRUE(loading.IsHidden());
    }
};

TEST_F(GameScenes, ComeAndGoWithTheStatesOfTheGame)
{
    using namespace Tarnwick::Pellaro::Game;
    App::Game game;
    LoadPlayer();
    Enter<InitState>("Init");
    Enter<MenuState>("Menu");
    Enter<MatchGameState>("Match");
    Enter<IngameTutorialState>("Tutorial");
    Enter<MenuState>("Menu");

    // The framework starts anew, as it does for another profile.
    auto stopped = Halvene::Core::Deinitialize();
    StepUntil([&] { return stopped.IsCompleted(); });
    EXPECT_THAT(world.scenes.Loaded(), testing::ElementsAre(&Halvene::Core::Scene()));
    Halvene::Core::Initialize().Forget();
    LoadPlayer();
    Enter<InitState>("Init");
    game.End([&] { Step(); });
    EXPECT_THAT(complaints, testing::IsEmpty());
}

// Wherever it stands: while a service starts, a scene loads or a state is entered.
TEST_F(GameScenes, TheGameCanBeClosedAtAnyTime)
{
    for (int frames = 0; frames < 90; frames += 5) {
        SCOPED_TRACE(frames);
        App::Game game;
        std::optional<App::StateSteps> steps(false);
        Step(frames);
        steps.reset();
        game.End([&] { Step(); });
        ASSERT_THAT(world.scenes.Loaded(), testing::ElementsAre(&Halvene::Core::Scene()));
        ASSERT_THAT(complaints, testing::IsEmpty());
    }
}

}  // namespace

#include "app/game.h"
#include "backend/backend_facade.h"
#include "engine/look/look.h"
#include "engine/scenes/scenes.h"
#include "framework/configuration/config_tools.h"
#include "framework/core/core.h"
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
    void Load(const std::string& name)
    {
        SCOPED_TRACE(name);
        auto loading = world.scenes.Load(name);
        StepUntil([&] { return loading.IsCompleted(); });
        ASSERT_TRUE(world.scenes.IsLoaded(name));
    }
    void Unload(const std::string& name)
    {
        auto unloading = world.scenes.Unload(name);
        StepUntil([&] { return unloading.IsCompleted(); });
    }
};

TEST_F(GameScenes, ComeAndGoInTheOrderOfTheGame)
{
    App::Game game;
    StepUntil([] { return Halvene::Core::IsInitialized(); });
    Load("Base");
    auto& backend = world.scenes.Find("Base")->GetContainer().Resolve<Tarnwick::Backend::BackendFacade>();
    StepUntil([&] { return backend.IsBackendReady().Value(); });
    Load("Meta");
    for (auto* name : {"Init", "Menu", "Match", "Tutorial", "Menu"}) {
        Load(name);
        Step(30);
        Unload(name);
    }
    Unload("Meta");
    Unload("Base");
    game.End([&] { Step(); });
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace

/*
 * Times the running game for a player with many cards: loading the scene that shows them, and
 * telling its features of a change. RichGame starts the game, waits for the framework and the
 * backend, and then replaces the player's state. Waiting means stepping the world until a
 * condition holds, so a condition that never comes true would hang the benchmark.
 */
#include "app/game.h"
#include "backend/backend_facade.h"
#include "data/records/player_state/user_data_helper.h"
#include "engine/look/look.h"
#include "engine/scenes/scenes.h"
#include "engine/world.h"
#include "framework/core/core.h"
#include "tests/support/player_states.h"

#include <benchmark/benchmark.h>
#include <fmt/format.h>

#include <memory>

using namespace Tarnwick;

namespace {

// The game of a player who has 500 cards.
struct RichGame {
    RichGame()
    {
        // Static, so that the words are added once in the process, however many games are made.
        [[maybe_unused]] static bool areWordsKnown = (App::AddWords(), true);
        Engine::ReadLook();
        game = std::make_unique<App::Game>(false);
        StepUntil([] { return Halvene::Core::IsInitialized(); });
        Load("Base");
        // The facade comes from the container of the Base scene, so that scene must be loaded
        // first.
        backend = &world.scenes.Find("Base")->GetContainer().Resolve<Backend::BackendFacade>();
        StepUntil([&] { return backend->IsBackendReady().Value(); });
        auto player = std::make_shared<Backend::UserData>(PlayerStates::Rich(0, 0));
        // Card 250, for example, gets the name ch_11 (250 % 12 + 1) and 250 % 14 = 12 as its last
        // value.
        for (int i = 0; i < 500; ++i)
            player->CharacterItemsUserData->Data.push_back({i, fmt::format("ch_{:02}", i % 12 + 1), Pellaro::RarityType::Epic, i % 14});
        backend->ReplaceUserData(player);
    }
    ~RichGame()
    {
        // Ending the game may take further steps. They are possible here because members are
        // destroyed only after this body.
        game->End([&] { world.Step(); });
    }
    template <class Condition> void StepUntil(Condition condition)
    {
        while (!condition()) world.Step();
    }
    void Load(const std::string& scene = "Meta")
    {
        auto loading = world.scenes.Load(scene);
        StepUntil([&] { return loading.IsCompleted(); });
    }
    void Unload()
    {
        auto unloading = world.scenes.Unload("Meta");
        StepUntil([&] { return unloading.IsCompleted(); });
    }

    Engine::World world;
    std::unique_ptr<App::Game> game;
    Backend::BackendFacade* backend = nullptr;
};

void BuildingAllThatARichPlayerHas(benchmark::State& state)
{
    RichGame game;
    for (auto _ : state) {
        game.Load();
        // Unloading makes room for the next round and is kept off the clock.
        state.PauseTiming();
        game.Unload();
        state.ResumeTiming();
    }
}
BENCHMARK(BuildingAllThatARichPlayerHas)->Unit(benchmark::kMillisecond);

// Notifies every feature, since all follow the player's state.
void TellingOfOneChangedCard(benchmark::State& state)
{
    RichGame game;
    game.Load();
    auto& player = *game.backend->UserData().Value();
    auto before = player;
    player.CharacterItemsUserData->Data[250].Level += 1;
    auto change = Pellaro::BackendLogic::UserDataHelper::CreateDiff(before, player);
    // The facade gives out its event as const; the cast lets the benchmark fire it directly,
    // without a call to the backend.
    auto& heard = const_cast<ObservableEvent<Backend::UserData>&>(game.backend->OnNewUserDataDiff());
    for (auto _ : state) heard.Fire(change);
    game.Unload();
}
BENCHMARK(TellingOfOneChangedCard)->Unit(benchmark::kMicrosecond);

}  // namespace

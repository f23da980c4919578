/*
 * Times how long saving a rich player's state occupies the main thread. The set-up registers
 * classes and services, starts the framework on a temporary folder and subscribes to the event
 * that reports a finished save. Each round then adds up only the main thread's shares of the work.
 */
#include "data/classes.h"
#include "engine/files/folders.h"
#include "engine/world.h"
#include "framework/classes.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/log/settings.h"
#include "tests/support/player_states.h"
#include "toolkit/storage/storage_facade.h"

#include <benchmark/benchmark.h>

#include <chrono>

using namespace Halvene;

namespace {

struct SavedPlayer : Tarnwick::SaveDataBase {
    PlayerStates::UserData state = PlayerStates::Rich();
    FIELDS_OF(SaveDataBase, SavedPlayer, state)
};

// Measures the main thread's work until a save is on disk. The rest happens on other threads.
void SavingARichPlayerState(benchmark::State& state)
{
    AddFrameworkClasses();
    Data::AddDataClasses();
    ServiceClasses services;
    AddFrameworkServices(services);
    Data::AddDataServices(services);
    auto console = Engine::Console::Listen([](auto, auto) {});
    // Declared before the world, which saves into it, so that it is removed only after the world
    // has ended.
    Engine::TemporaryFolder folder;
    Engine::World world(std::make_unique<Engine::SystemTime>(), {"assets", folder.path, folder.path});
    CoreInitializer framework(services);
    if (!Core::Initialize().await_resume()) state.SkipWithError("the framework does not start");
    Tarnwick::StorageFacade storage;
    SavedPlayer player;
    bool isSaved = false;
    Core::Data()->Events().SavingPropertySucceeded.Subscribe([&](const std::string&) { isSaved = true; });

    double seconds = 0;
    auto measure = [&](auto&& action) {
        auto begin = std::chrono::steady_clock::now();
        action();
        seconds += std::chrono::duration<double>(std::chrono::steady_clock::now() - begin).count();
    };
    for (auto _ : state) {
        seconds = 0;
        isSaved = false;
        // Changes the state each round, so that no save repeats the content of the one before.
        player.state.CharacterItemsUserData->Data[250].Level += 1;
        measure([&] { storage.SaveData("BackendModel", player); });
        while (!isSaved) {
            // Sleeping is not measured; only the starting call and the drains add to the time.
            std::this_thread::sleep_for(std::chrono::microseconds(100));
            measure([&] { world.mainThread.Drain(); });
        }
        state.SetIterationTime(seconds);
    }
    Engine::Console::Listen(console);
}
// Reports the seconds set in each round instead of the elapsed time, which would include the
// sleeping.
BENCHMARK(SavingARichPlayerState)->UseManualTime()->Unit(benchmark::kMicrosecond);

}  // namespace

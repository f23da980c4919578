#include "backend_rules/backend_rules.h"
#include "tests/support/player_states.h"

#include <benchmark/benchmark.h>

using namespace Tarnwick::Pellaro::BackendLogic;

namespace {

struct PlayerInMemory final : IPlayerStore {
    std::string GetPlayerId() const override { return "player"; }
    std::shared_ptr<UserData> GetUserData() const override { return live; }
    void ReplaceUserData(const std::shared_ptr<UserData>& data) override { live = data; }
    std::shared_ptr<UserData> live = std::make_shared<UserData>(PlayerStates::Rich());
};

// What every call costs before its rule does anything: the kept copy, the diff, the answer written and read.
void CallingARuleOfARichPlayer(benchmark::State& state)
{
    PlayerInMemory player;
    BackendRules rules(player, [] { return Engine::Ticks{}; });
    Tarnwick::BackendModel::BackendSetClientConfigParameters parameters;
    for (auto _ : state)
        benchmark::DoNotOptimize(Engine::FromJson<BackendResponse<>>(rules.functions.Run("BackendSetClientConfig", &parameters)));
}
BENCHMARK(CallingARuleOfARichPlayer)->Unit(benchmark::kMicrosecond);

}  // namespace

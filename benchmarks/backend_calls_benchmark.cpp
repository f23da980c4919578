#include "backend_rules/backend_rules.h"
#include "engine/log/console.h"
#include "engine/world.h"
#include "tests/support/player_states.h"

#include <benchmark/benchmark.h>

using namespace Tarnwick::Pellaro::BackendLogic;

namespace {

constexpr Engine::Ticks now = 638'712'400'000'000'000;  // soon after the player's last login

struct PlayerInMemory final : IPlayerStore {
    std::string GetPlayerId() const override { return "player"; }
    std::shared_ptr<UserData> GetUserData() const override { return live; }
    void ReplaceUserData(const std::shared_ptr<UserData>& data) override { live = data; }
    std::shared_ptr<UserData> live = std::make_shared<UserData>(PlayerStates::Rich());
};

template <class Data>
void Call(benchmark::State& state, const std::string& function, const Tarnwick::BackendModel::RequestParameters& parameters)
{
    Engine::World world;  // gives access to the tables
    PlayerInMemory player;
    BackendRules rules(player, [] { return now; });
    auto console = Engine::Console::Listen([](auto, auto) {});
    for (auto _ : state) benchmark::DoNotOptimize(Engine::FromJson<BackendResponse<Data>>(rules.functions.Run(function, &parameters)));
    Engine::Console::Listen(console);
}

// The overhead of every call, whatever its rule does: copying the player's state, the diff, writing and reading the response.
void CallingARuleOfARichPlayer(benchmark::State& state)
{
    Call<void>(state, "BackendSetClientConfig", Tarnwick::BackendModel::BackendSetClientConfigParameters());
}
BENCHMARK(CallingARuleOfARichPlayer)->Unit(benchmark::kMicrosecond);

// The rule that involves the most others.
void AMatchResultOfARichPlayer(benchmark::State& state)
{
    using namespace Tarnwick::BackendModel::Match;
    Call<HandleResultResponse>(state, MatchConstants::HandleResultMethodName,
                               HandleResultParameters(0, Tarnwick::BackendModel::MatchResult::Win, 5, {}));
}
BENCHMARK(AMatchResultOfARichPlayer)->Unit(benchmark::kMicrosecond);

}  // namespace

#include "framework/binary/binary_serializer.h"
#include "tests/support/player_states.h"

#include <benchmark/benchmark.h>

namespace {
using Halvene::Serialization::BinarySerializer;

void SerializePlayerState(benchmark::State& state)
{
    auto user = std::make_shared<PlayerStates::UserData>(PlayerStates::Rich());
    std::size_t size = 0;
    for (auto _ : state) size = BinarySerializer::Serialize(user).size();
    state.counters["bytes"] = static_cast<double>(size);
}
BENCHMARK(SerializePlayerState);

void EncodePlayerState(benchmark::State& state)
{
    auto user = std::make_shared<PlayerStates::UserData>(PlayerStates::Rich());
    for (auto _ : state) benchmark::DoNotOptimize(BinarySerializer::SerializeToString(user));
}
BENCHMARK(EncodePlayerState);
}  // namespace

/*
 * Times what is done with a rich player's whole state: copying it, finding the difference between
 * two states, and writing it as JSON and reading it back. The states are built before the loops
 * and are not timed.
 */
#include "data/records/player_state/user_data_helper.h"
#include "engine/json/json.h"
#include "tests/support/player_states.h"

#include <benchmark/benchmark.h>

using namespace Tarnwick::Pellaro::BackendLogic;

namespace {

void CopyingARichPlayerState(benchmark::State& state)
{
    auto user = PlayerStates::Rich();
    for (auto _ : state) benchmark::DoNotOptimize(UserDataHelper::CreateCopy(user));
}
BENCHMARK(CopyingARichPlayerState)->Unit(benchmark::kMicrosecond);

void ComparingRichPlayerStates(benchmark::State& state)
{
    auto previous = PlayerStates::Rich(), current = PlayerStates::Rich();
    // A single level differs, so nearly all the time goes into comparing equal parts. The state
    // must have at least 251 cards.
    current.CharacterItemsUserData->Data[250].Level += 1;
    for (auto _ : state) benchmark::DoNotOptimize(UserDataHelper::CreateDiff(previous, current));
}
BENCHMARK(ComparingRichPlayerStates)->Unit(benchmark::kMicrosecond);

void WritingAndReadingARichPlayerState(benchmark::State& state)
{
    auto user = PlayerStates::Rich();
    for (auto _ : state) benchmark::DoNotOptimize(Engine::FromJson<PlayerStates::UserData>(Engine::ToJson(user)));
}
BENCHMARK(WritingAndReadingARichPlayerState)->Unit(benchmark::kMicrosecond);

}  // namespace

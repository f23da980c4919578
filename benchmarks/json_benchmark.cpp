/*
 * Compares the framework's JSON reader and writer with nlohmann's on the same generated text. The
 * writing benchmarks parse it before their loop, so that only the writing is timed.
 */
#include "framework/json/json_parser.h"

#include <benchmark/benchmark.h>
#include <fmt/format.h>
#include <nlohmann/json.hpp>

using namespace Halvene::Serialization::Json;

namespace {

// A megabyte like the balancing tables: rows of numbers, identifiers and short lists.
const std::string& Tables()
{
    // Built on the first call and kept, so all benchmarks share one text.
    static const std::string text = [] {
        std::string rows;
        // Stops after the row that takes the length to a million characters or more. Row 25, for
        // example, has rarity 19713 + 4 = 19717, sprint 25.25, and a first reward with id 1025 and
        // amount 75. Row 0 alone has no comma before it.
        for (int i = 0; rows.size() < 1'000'000; ++i)
            rows += fmt::format(R"({}{{"Id":"character-{}","Rarity":{},"Name":"A player's name {}","Sprint":{}.25,"Active":true,)"
                                R"("Rewards":[{{"RewardId":{},"Amount":{}}},{{"RewardId":71,"Amount":5}}],"Levels":[1,2,3,5,8]}})",
                                i ? "," : "", i, 19713 + i % 21, i, i % 90, 1000 + i, i * 3);
        // Wraps the rows in two objects, so that the whole is one valid document.
        return R"({"CharactersBalancing":{"_data":[)" + rows + "]}}";
    }();
    return text;
}

void ReadingAMegabyteOfConfiguration(benchmark::State& state)
{
    for (auto _ : state) benchmark::DoNotOptimize(GetPropertyTreeFromJson(Tables()));
}
void ReadingItWithNlohmannJson(benchmark::State& state)
{
    for (auto _ : state) benchmark::DoNotOptimize(nlohmann::json::parse(Tables()));
}
void WritingAMegabyteOfConfiguration(benchmark::State& state)
{
    auto tree = GetPropertyTreeFromJson(Tables());
    for (auto _ : state) benchmark::DoNotOptimize(GetJsonFromPropertyTree(*tree));
}
void WritingItWithNlohmannJson(benchmark::State& state)
{
    auto tree = nlohmann::json::parse(Tables());
    for (auto _ : state) benchmark::DoNotOptimize(tree.dump());
}
BENCHMARK(ReadingAMegabyteOfConfiguration)->Unit(benchmark::kMillisecond);
BENCHMARK(ReadingItWithNlohmannJson)->Unit(benchmark::kMillisecond);
BENCHMARK(WritingAMegabyteOfConfiguration)->Unit(benchmark::kMillisecond);
BENCHMARK(WritingItWithNlohmannJson)->Unit(benchmark::kMillisecond);

}  // namespace

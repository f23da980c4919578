/*
 * Measures what a dropped log call costs and how long the framework takes to start, with the log
 * configuration or console listener needed for it put in place before the loop and taken back
 * after it.
 */
#include "engine/world.h"
#include "framework/classes.h"
#include "framework/configuration/config_tools.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/log/settings.h"

#include <benchmark/benchmark.h>

using namespace Halvene;

namespace {

// With the settings of a release, which logs only warnings and errors.
void ALogCallBelowTheThreshold(benchmark::State& state)
{
    auto settings = std::make_shared<FilteredLoggerConfigurator::LoggerConfiguratorConfigNode>();
    // Development builds then filter like a release, so the result does not depend on the build.
    settings->devBuildFilterSettings = settings->releaseBuildFilterSettings;
    Log::AddConfig(settings);
    int number = 0;
    for (auto _ : state) Log::InfoFormat("{0} of {1}", ++number, "many");
    Log::RemoveConfig(*settings);
}
BENCHMARK(ALogCallBelowTheThreshold);

void AColdStartOfTheFramework(benchmark::State& state)
{
    AddFrameworkClasses();
    ServiceClasses services;
    AddFrameworkServices(services);
    auto console = Engine::Console::Listen([](auto, auto) {});
    for (auto _ : state) {
        state.PauseTiming();
        // A filled cache would make later starts cheaper than the first.
        Config::ConfigTools::ResetConfigCache();
        {
            // World and framework are built and destroyed while the clock is paused, so that the
            // start alone is timed.
            Engine::World world;
            CoreInitializer framework(services);
            state.ResumeTiming();
            if (!Core::Initialize().await_resume()) state.SkipWithError("the framework does not start");
            state.PauseTiming();
            Core::ShutDown().await_resume();
        }
        state.ResumeTiming();
    }
    Engine::Console::Listen(console);
}
BENCHMARK(AColdStartOfTheFramework)->Unit(benchmark::kMillisecond);

}  // namespace

/*
 * Runs one flow of tasks against a game started for it and steps the world until the tasks are
 * done.
 */
#include "app/flows.h"

#include "app/game.h"
#include "app/stepped_world.h"
#include "debug/flows/flow_tests.h"
#include "engine/templates/data_files.h"

#include <fmt/format.h>

namespace App {

using namespace Tarnwick::Pellaro;

void PlayFlow(const std::string& name, bool beginsWithMatch)
{
    OnlyComplaints onTerminal;
    SteppedWorld stepped;
    Halvene::Privacy::GrantEverything();
    if (beginsWithMatch) Tutorial::SkipTutorials();
    auto flow = Engine::DataFiles::Current().Load<FlowTests::FlowTestsConfig>("Flows/" + name);
    Game game;
    // Runs beside the flow and waits by itself for the menu, frame by frame.
    if (beginsWithMatch) game.PlayAtOnce().Forget();
    auto run = FlowTests::RunFlowTests(flow);
    while (!run.IsCompleted()) stepped.Step();
    game.End([&] { stepped.Step(); });
    fmt::print("{} {} after {:.0f} s\n", name, run.await_resume() ? "passed" : "failed", stepped.time.seconds);
}

}  // namespace App

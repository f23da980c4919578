#include "app/display.h"
#include "app/game.h"
#include "app/options.h"
#include "app/state_steps.h"
#include "app/viewer.h"
#include "engine/audio/audio.h"
#include "engine/files/folders.h"
#include "engine/log/console.h"
#include "engine/look/look.h"
#include "engine/values/random.h"
#include "engine/world.h"
#include "framework/core/core.h"

#include <fmt/format.h>

namespace App {
namespace {

// Whatever is no game of the player's has folders of its own, so that it never meets his saves.
struct OwnFolders {
    Engine::TemporaryFolder folder;
    Engine::Directories directories{Engine::Directories::OfTheUser().assets, folder.path / "persistent", folder.path / "cache"};
};

// A world that runs as fast as it can, with the same result each time.
struct SteppedWorld {
    SteppedWorld()
    {
        world.random.Seed(1);
        Engine::ReadLook();
    }
    void Step()
    {
        time.seconds += 1.0 / 60;
        world.Step();
    }
    void StepUntil(double seconds)
    {
        while (time.seconds < seconds) Step();
    }

    OwnFolders folders;
    std::unique_ptr<Engine::ManualTime> ownTime = std::make_unique<Engine::ManualTime>();
    Engine::ManualTime& time = *ownTime;
    Engine::World world{std::move(ownTime), folders.directories};
};

void RunHeadless(double seconds)
{
    SteppedWorld stepped;
    Game game;
    std::optional<StateSteps> steps(false);
    stepped.StepUntil(seconds);
    bool isRunning = Halvene::Core::IsInitialized();
    steps.reset();
    game.End([&] { stepped.Step(); });
    fmt::print("initialization {}, {:g} seconds played, {} errors logged\n", isRunning ? "succeeded" : "did not succeed", seconds,
               Engine::Console::ErrorCount());
}

void TakeScreenshot(const Options& options)
{
    SteppedWorld stepped;
    Display display(options.size, Engine::Window::Kind::Offscreen);
    BindQuiet();
    Show(options.show);
    stepped.StepUntil(stepped.time.seconds + std::max(options.after, 0.05));
    Engine::SavePng(options.screenshot, display.Draw());
}

void RunInWindow(const Options& options)
{
    std::optional<OwnFolders> folders;
    if (options.isViewer) folders.emplace();
    Engine::World world(std::make_unique<Engine::SystemTime>(), folders ? folders->directories : Engine::Directories::OfTheUser());
    world.audio.OpenOutput();
    Engine::ReadLook();
    Display display(options.size, Engine::Window::Kind::Visible);
    if (options.isViewer) {
        BindQuiet();
        Show(options.show);
        return display.Run();
    }
    Game game;
    std::optional<StateSteps> steps(true);
    display.Run();
    steps.reset();
    game.End([&] { world.Step(); });
}

}  // namespace
}  // namespace App

int main(int count, char** words)
{
    auto options = App::ReadOptions({words, static_cast<std::size_t>(count)});
    if (!options) {
        fmt::print("{}", App::usage);
        return count == 2 && words[1] == std::string_view("--help") ? 0 : 2;
    }
    try {
        App::AddWords();
        if (options->headless) App::RunHeadless(options->seconds);
        else if (!options->screenshot.empty()) App::TakeScreenshot(*options);
        else App::RunInWindow(*options);
    } catch (const std::exception& error) {
        Engine::Console::Error(error.what());
    }
    return Engine::Console::ErrorCount() == 0 ? 0 : 1;
}

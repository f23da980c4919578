/*
 * Reads the command line and runs the one mode it asks for, from a game in a window to a whole
 * career without one. Errors logged to the console decide the exit code: 0 without any, 1 with
 * some, while options that cannot be used give 2. The modes that stand here build their world
 * first and then what runs in it, and a game is ended while its world can still be stepped.
 */
#include "app/career.h"
#include "app/cups.h"
#include "app/display.h"
#include "app/flows.h"
#include "app/game.h"
#include "app/matches.h"
#include "app/options.h"
#include "app/stepped_world.h"
#include "app/viewer.h"
#include "debug/players/scripted_player.h"
#include "engine/audio/audio.h"
#include "engine/graphics/glyphs.h"
#include "engine/log/console.h"
#include "engine/look/look.h"
#include "framework/core/core.h"

#include <fmt/format.h>

#include <malloc.h>

namespace App {
namespace {

// Creating sounds and loading scenes takes large blocks of memory for a short time. By default, the allocator would keep that memory, for
// each thread. What a frame allocates and frees is still kept for the next.
void GiveMemoryBack()
{
    // Blocks from 256 KiB on are mapped on their own and go back to the system when freed. Up to
    // 16 MiB of free heap are kept, and the threads share at most two arenas.
    mallopt(M_MMAP_THRESHOLD, 256 << 10);
    mallopt(M_TRIM_THRESHOLD, 16 << 20);
    mallopt(M_ARENA_MAX, 2);
}

// Runs when a scene has loaded, since nobody notices the delay then.
void TidyUp(Engine::Scene&)
{
    // Comes before the trim, so that memory freed by renewing the atlas can go back too.
    Engine::Glyphs::Current().Atlas().Renew();
    malloc_trim(0);
}

bool ComeToMenu(SteppedWorld& stepped, const Game& game)
{
    // The limit keeps a start that fails from running forever; the error logged then makes the
    // exit code 1.
    for (int frames = 0; frames < 10'000 && !game.IsInMenu(); ++frames) stepped.Step();
    if (!game.IsInMenu()) Engine::Console::Error("The game does not reach its menu.");
    return game.IsInMenu();
}

void RunHeadless(double seconds)
{
    UnattendedWorld stepped;
    Game game;
    bool isRunning = ComeToMenu(stepped, game);
    // Plays while the world is stepped, and is optional so that it can go before the game ends.
    std::optional<Tarnwick::Pellaro::ScriptedPlayer> player(Tarnwick::Pellaro::steady);
    stepped.StepUntil(stepped.time.seconds + seconds);
    player.reset();
    game.End([&] { stepped.Step(); });
    fmt::print("initialization {}, {:g} seconds played, {} errors logged\n", isRunning ? "succeeded" : "failed", seconds,
               Engine::Console::ErrorCount());
}

void TakeScreenshot(const Options& options)
{
    UnattendedWorld stepped;
    Display display(options.size, Engine::Window::Kind::Offscreen);
    Viewer viewer([&] { stepped.Step(); });
    viewer.Show(options.show);
    stepped.StepUntil(stepped.time.seconds + std::max(options.after, 0.05));
    Engine::SavePng(options.screenshot, display.Draw());
}

void RunInWindow(const Options& options)
{
    // The viewer gets folders of its own and so leaves the user's saved game alone. They are
    // declared before the world, which uses them to its end.
    std::optional<OwnFolders> folders;
    if (options.isViewer) folders.emplace();
    Engine::World world(std::make_unique<Engine::SystemTime>(), folders ? folders->directories : Engine::Directories::OfTheUser());
    if (options.isViewer) {
        Halvene::Privacy::GrantEverything();
        Tarnwick::Pellaro::Tutorial::SkipTutorials();
    }
    world.scenes.wasLoaded.Join(&TidyUp);
    world.audio.OpenOutput();
    Engine::ReadLook();
    Display display(options.size, Engine::Window::Kind::Visible);
    if (options.isViewer) {
        Viewer viewer([&] { world.Step(); });
        viewer.Show(options.show);
        return display.Run();
    }
    Game game;
    if (options.match) game.PlayAtOnce().Forget();
    display.Run();
    game.End([&] { world.Step(); });
}

}  // namespace
}  // namespace App

int main(int count, char** words)
{
    App::GiveMemoryBack();
    auto options = App::ReadOptions({words, static_cast<std::size_t>(count)});
    if (!options) {
        fmt::print("{}", App::usage);
        return count == 2 && words[1] == std::string_view("--help") ? 0 : 2;
    }
    try {
        App::AddWords();
        // The order matters, since modes share options: cups limits the sittings of a career but
        // sets the length of a climb, where matches gives the number of players.
        if (options->careerDays > 0) App::PlayCareer(options->careerDays, options->cups, options->player, options->seed);
        else if (!options->flow.empty()) App::PlayFlow(options->flow, options->match);
        else if (options->cups > 0 && options->matches > 0) App::PlayCups(options->matches, options->cups, options->player, options->seed);
        else if (options->matches > 0) App::PlayMatches(options->matches, options->difficulties, options->seed);
        else if (options->headless) App::RunHeadless(options->seconds);
        else if (!options->screenshot.empty()) App::TakeScreenshot(*options);
        else App::RunInWindow(*options);
    } catch (const std::exception& error) {
        Engine::Console::Error(error.what());
    }
    return Engine::Console::ErrorCount() == 0 ? 0 : 1;
}

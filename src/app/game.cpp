/*
 * Puts the game together and takes it apart again. AddWords makes known the names that files may
 * use, Services picks the services, and a Game starts the framework with them. The scenes then
 * come either with the state service or, without it, from LoadPlayer. Where something takes
 * frames, the caller passes in the step, since the world and its time belong to the caller.
 */
#include "app/game.h"

#include "app/stand_ins.h"
#include "backend/classes.h"
#include "backend/words.h"
#include "data/classes.h"
#include "debug/words.h"
#include "engine/flows/waits.h"
#include "engine/scenes/scenes.h"
#include "engine/window/application.h"
#include "engine/words.h"
#include "framework/classes.h"
#include "framework/core/core.h"
#include "match/flow/words.h"
#include "match/show/words.h"
#include "match/words.h"
#include "match_ai/words.h"
#include "meta/game/game_facade.h"
#include "meta/game/states.h"
#include "meta/tournament/ingame_tournament_facade.h"
#include "meta/words.h"
#include "presentation/classes.h"
#include "presentation/states/state_service.h"
#include "presentation/words.h"
#include "publisher/classes.h"
#include "publisher/events/words.h"
#include "publisher/words.h"
#include "screens/words.h"
#include "toolkit/words.h"

namespace App {

namespace {
Halvene::ServiceClasses Services(bool hasStates)
{
    Halvene::ServiceClasses services;
    Halvene::AddFrameworkServices(services);
    Halvene::Data::AddDataServices(services);
    if (hasStates) services.Add<Halvene::States::StateService, Halvene::States::IStateService>();
    Halvene::AddPresentationServices(services);
    Halvene::AddBackendServices(services);
    Halvene::AddPublisherServices(services);
    return services;
}
}  // namespace

void AddWords()
{
    Halvene::AddFrameworkClasses();
    Halvene::Data::AddDataClasses();
    Engine::AddEngineWords();
    Tarnwick::AddToolkitWords();
    Halvene::AddPresentationWords();
    Tarnwick::Backend::AddBackendWords();
    Tarnwick::Pellaro::AddMetaWords();
    Tarnwick::Pellaro::AddMatchWords();
    Tarnwick::Pellaro::AddMatchAiWords();
    Tarnwick::Pellaro::AddMatchFlowWords();
    Tarnwick::Pellaro::AddMatchShowWords();
    Tarnwick::Pellaro::AddPublisherWords();
    Tarnwick::Pellaro::AddScreensWords();
    Tarnwick::Pellaro::AddPublisherEventsWords();
    Tarnwick::Pellaro::AddDebugWords();
}

// Needs a running world, whose application it quits on failure. The handler is joined before the
// start, so that a failure during it is not missed.
Game::Game(bool hasStates) : framework_(Services(hasStates))
{
    framework_.InitializationFailed.Join({&Engine::Application::Current(), &Engine::Application::Quit});  // or its window stays black
    Halvene::Core::Activate();
}

void Game::LoadPlayer(const std::function<void()>& step)
{
    using namespace Tarnwick::Pellaro::Game;
    auto& scenes = Engine::Scenes::Current();
    BindStandIns(scenes.ProjectContainer());  // for matches without rules or windows
    // Steps until the scene is loaded. Meta follows Base only after the facade in Base has
    // finished its pre-initialization.
    auto load = [&](const char* scene) {
        for (auto loading = scenes.Load(scene); loading.Progress() < 1;) step();
    };
    while (Halvene::Core::IsInitializing()) step();
    load("Base");
    auto& game = scenes.Find("Base")->GetContainer().Resolve<GameFacade>();
    while (game.CurrentPreInitializationStep() != PreInitializationStepType::Finished) step();
    load("Meta");
}

bool Game::IsInMenu() const
{
    // Early in the start, Base or its facade may be absent. That counts as not being in the menu,
    // so the question can be asked from the first frame on.
    auto* base = Engine::Scenes::Current().Find("Base");
    auto* game = base ? base->GetContainer().TryResolve<Tarnwick::Pellaro::Game::GameFacade>() : nullptr;
    return game && game->IsIn<Tarnwick::Pellaro::Game::MenuState>();
}

Engine::Task<> Game::PlayAtOnce()
{
    while (!IsInMenu()) co_await Engine::NextFrame{};
    // Looked up after the wait, as Meta need not be loaded when the call is made.
    auto& player = Engine::Scenes::Current().Find("Meta")->GetContainer();
    player.Resolve<Tarnwick::Pellaro::Tournament::IngameTournamentFacade>().StartTournament();
}

void Game::End(const std::function<void()>& step)
{
    // Stops a PlayAtOnce that still waits for the menu, before the scenes it looks at go away.
    EndTasks();
    Engine::Scenes::Current().Clear(&Halvene::Core::Scene());  // what ends with them may still use the services
    for (auto stopped = Halvene::Core::ShutDown(); !stopped.IsCompleted();) step();
}

}  // namespace App

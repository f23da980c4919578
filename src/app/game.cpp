#include "app/game.h"

#include "app/quiet.h"
#include "backend/classes.h"
#include "backend/words.h"
#include "data/classes.h"
#include "engine/scenes/scenes.h"
#include "engine/words.h"
#include "framework/classes.h"
#include "framework/core/core.h"
#include "match/presentation/words.h"
#include "meta/outfits/words.h"
#include "toolkit/words.h"

namespace App {

namespace {
Halvene::ServiceClasses Services()
{
    Halvene::ServiceClasses services;
    Halvene::AddFrameworkServices(services);
    Halvene::Data::AddDataServices(services);
    Halvene::AddBackendServices(services);
    return services;
}
}  // namespace

void AddWords()
{
    Halvene::AddFrameworkClasses();
    Halvene::Data::AddDataClasses();
    Engine::AddEngineWords();
    Tarnwick::AddToolkitWords();
    Tarnwick::Backend::AddWords();
    Tarnwick::Pellaro::Ingame::Presentation::AddWords();
    Tarnwick::Pellaro::Outfits::AddWords();
}

Game::Game() : framework_(Services())
{
    BindQuietDefaults(Engine::Scenes::Current().ProjectContainer());
    Halvene::Core::Activate();
}

void Game::End(const std::function<void()>& step)
{
    for (auto stopped = Halvene::Core::ShutDown(); !stopped.IsCompleted();) step();
}

}  // namespace App

/*
 * Binds the model first and then the services and systems that work on it. They meet through its
 * observable properties and seldom call each other.
 */
#include "meta/game/game_installer.h"

#include "meta/game/game_control_outgame_camera_system.h"
#include "meta/game/game_resolution_service.h"
#include "meta/game/start/change_to_init_system.h"

namespace Tarnwick::Pellaro::Game {

void GameInstaller::Install(Engine::Container& module)
{
    module.Bind<GameModel>();
    module.Bind<GameStateService>();
    module.Bind<GameResolutionService>();
    module.Bind<ChangeToInitSystem>();
    // The container cannot supply this camera, so the factory passes it on. It captures a copy and
    // does not refer to the installer later.
    module.Bind<GameControlOutgameCameraSystem>().From(
        [camera = _outgameCamera](Engine::Container& container) { return container.Make<GameControlOutgameCameraSystem>(camera); });
}

}  // namespace Tarnwick::Pellaro::Game

#pragma once
#include "meta/game/game_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Game {

class GameInstaller : public SceneInstaller<GameFacade, ILoadingScreen, ISoundSwitches> {
    void Install(Engine::Container& module) override;

public:
    FIELDS_OF(SceneInstaller, GameInstaller)
};

}  // namespace Tarnwick::Pellaro::Game

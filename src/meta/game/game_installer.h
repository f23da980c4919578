/*
 * Registers GameFacade under its own type and under the two interfaces that it implements, so
 * features can ask for the loading screen or the sound switches alone.
 */
#pragma once
#include "engine/objects/object.h"
#include "meta/game/game_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Game {

class GameInstaller : public SceneInstaller<GameFacade, ILoadingScreen, ISoundSwitches> {
    void Install(Engine::Container& module) override;

    Engine::Handle<Engine::Object> _outgameCamera;

public:
    FIELDS_OF(SceneInstaller, GameInstaller, _outgameCamera)
};

}  // namespace Tarnwick::Pellaro::Game

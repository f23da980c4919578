/*
 * Binds MatchExitService in the container that it is handed; the component itself has no fields to
 * set.
 */
#pragma once
#include "engine/scenes/scene_installer.h"
#include "match/show/exit/match_exit_service.h"

namespace Tarnwick::Pellaro::Ingame {

class MatchExitInstaller final : public Engine::Component, public Engine::ISceneInstaller {
public:
    void InstallBindings(Engine::Container& container) override { container.Bind<MatchExitService>(); }
    FIELDS(MatchExitInstaller)
};

}  // namespace Tarnwick::Pellaro::Ingame

/*
 * Binds the health lesson eagerly, so that it starts without being asked for, in scenes whose
 * container can resolve a TutorialFacade.
 */
#pragma once
#include "engine/objects/component_class.h"
#include "engine/scenes/scene_installer.h"
#include "screens/tutorials/flows/hp_ingame_tutorial.h"

namespace Tarnwick::Pellaro::Tutorial {

class IngameUiTutorialInstaller final : public Engine::Component, public Engine::ISceneInstaller {
public:
    void InstallBindings(Engine::Container& container) override
    {
        if (container.TryResolve<TutorialFacade>()) container.Bind<HpIngameTutorial>().Eager();  // else there is no player to teach
    }
};

}  // namespace Tarnwick::Pellaro::Tutorial

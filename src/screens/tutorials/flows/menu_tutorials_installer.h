/*
 * Binds the announcements and four menu lessons eagerly, so that they start without being asked
 * for. They can all run side by side: each lesson waits until its own announcement is marked as
 * completed, so the order of these lines does not set the order of the lessons.
 */
#pragma once
#include "engine/objects/component_class.h"
#include "engine/scenes/scene_installer.h"
#include "screens/tutorials/flows/claim_quest_tutorial.h"
#include "screens/tutorials/flows/equip_character_and_play_tutorial.h"
#include "screens/tutorials/flows/feature_unlock_tutorials.h"
#include "screens/tutorials/flows/open_chest_tutorial.h"
#include "screens/tutorials/flows/unlock_perk_tutorial.h"

namespace Tarnwick::Pellaro::Tutorial {

class MenuTutorialsInstaller final : public Engine::Component, public Engine::ISceneInstaller {
public:
    void InstallBindings(Engine::Container& container) override
    {
        container.Bind<FeatureUnlockTutorials>().Eager();
        container.Bind<EquipCharacterAndPlayTutorial>().Eager();
        container.Bind<UnlockPerkTutorial>().Eager();
        container.Bind<OpenChestTutorial>().Eager();
        container.Bind<ClaimQuestTutorial>().Eager();
    }
};

}  // namespace Tarnwick::Pellaro::Tutorial

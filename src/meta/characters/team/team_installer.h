/*
 * Binds what the team module is built from: the serialized settings as a ready instance, and the
 * model, the lineup and two systems by their types.
 */
#pragma once
#include "meta/characters/team/team_facade.h"
#include "meta/characters/team/team_systems.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Team {

class TeamInstaller : public SceneInstaller<TeamFacade> {
    void Install(Engine::Container& module) override
    {
        // TeamModel's constructor reads SlotTypes from these settings to create its slots.
        module.Bind<TeamSettings>().FromInstance(_settings);
        module.Bind<TeamModel>();
        module.Bind<TeamLineup>();
        module.Bind<TeamObserveTeamPowerSystem>();
        module.Bind<TeamDefineManagementUnlockedSystem>();
    }

    std::shared_ptr<TeamSettings> _settings;

public:
    FIELDS_OF(SceneInstaller, TeamInstaller, _settings)
};

}  // namespace Tarnwick::Pellaro::Team

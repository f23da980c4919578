/*
 * Sets up the module of IngameTeamsFacade: the team settings, and the systems that create the
 * members, select figures, assign ball roles, count passes and apply team boosts. The systems get
 * what they need through their constructors.
 */
#pragma once
#include "match/teams/ball_roles_system.h"
#include "match/teams/count_passes_system.h"
#include "match/teams/create_members_system.h"
#include "match/teams/define_selected_character_system.h"
#include "match/teams/team_boosts_systems.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameTeamsInstaller : public SceneInstaller<IngameTeamsFacade> {
    void Install(Engine::Container& module) override
    {
        // Both the facade and the selection system ask for these settings by reference.
        module.Bind<IngameTeamSettings>().FromInstance(_settings);
        module.Bind<IngameTeamCreateMembersSystem>();
        module.Bind<IngameTeamDefineSelectedCharacterSystem>();
        module.Bind<IngameTeamBallRolesSystem>();
        module.Bind<IngameTeamCountPassesDuringBallPossessionSystem>();
        module.Bind<IngameTeamDefineGoalSizeSystem>();
        module.Bind<IngameTeamSetInvincibilityAfterTackleSystem>();
    }

    // Starts with the defaults of the struct. FIELDS_OF names it below, so it belongs to the
    // installer's described fields.
    IngameTeamSettings _settings;

public:
    FIELDS_OF(SceneInstaller, IngameTeamsInstaller, _settings)
};

}  // namespace Tarnwick::Pellaro::Ingame

/*
 * Takes the player from the team tab to the start of a cup. HasCardForTeam() decides whether the
 * lesson can begin, Run() goes through the steps, and PutIntoTeam() is the one during which the
 * card's details can't be left.
 */
#pragma once
#include "meta/characters/team/team_facade.h"
#include "meta/tournament/ingame_tournament_facade.h"
#include "screens/tutorials/flows/menu_tutorial.h"

namespace Tarnwick::Pellaro::Tutorial {

// The player puts the first card into the team, and plays with it.
class EquipCharacterAndPlayTutorial final : public MenuTutorial {
public:
    EquipCharacterAndPlayTutorial(TutorialFacade& tutorials, const TaskScheduler::TaskSchedulerFacade& popups, UI::UiFacade& ui,
                                  const Characters::CharactersFacade& characters, const Team::TeamFacade& team,
                                  const Tournament::IngameTournamentFacade& cups)
        : MenuTutorial(TutorialId::EquipCharacter, tutorials, popups),
          ui_(ui),
          characters_(characters),
          team_(team),
          cups_(cups)
    {
    }

private:
    Engine::Task<> Run() override;
    Engine::Task<> PutIntoTeam();
    bool HasCardForTeam() const;

    // None of these are owned. They must outlive the task that Run() starts, which reads them
    // after each wait.
    UI::UiFacade& ui_;
    const Characters::CharactersFacade& characters_;
    const Team::TeamFacade& team_;
    const Tournament::IngameTournamentFacade& cups_;
};

}  // namespace Tarnwick::Pellaro::Tutorial

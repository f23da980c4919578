/*
 * Registers the types of the team screen and of its talents windows with the engine's shared
 * vocabulary, from the team's own controllers to the details of perks and skills. Types without an
 * include of their own here, such as PerksController, come in through the headers of the windows.
 */
#include "engine/templates/vocabulary.h"
#include "screens/team_talents/talents/perk_bought_presentation_controller.h"
#include "screens/team_talents/talents/skill_details_window.h"
#include "screens/team_talents/talents/talents_details_window.h"
#include "screens/team_talents/talents/talents_window.h"
#include "screens/team_talents/team_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensTeamTalentsWords()
{
    auto& words = Engine::Vocabulary::Known();
    words.Add<TeamWindow, TeamSlotController, TeamInventoryController>();
    words.Add<TeamStatsController, TeamStatView, TeamWindowPowerController>();
    words.Add<TalentsWindow, PerksController, SkillsController, TalentSlotController, LevelsController, TalentsLevelIndicatorController>();
    words.Add<PerkDetailsController, PerkBoughtPresentationController, SkillDetailsWindow>();
    words.Add<TalentsDetailsWindow, PerkInfoController, SkillInfoController>();
}

}  // namespace Tarnwick::Pellaro

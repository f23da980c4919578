/*
 * Adds the component types of the talents screens to the engine's vocabulary.
 */
#include "engine/templates/vocabulary.h"
#include "screens/talents/perk_bought_presentation_controller.h"
#include "screens/talents/skill_details_window.h"
#include "screens/talents/talents_details_window.h"
#include "screens/talents/talents_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensTalentsWords()
{
    // Taken by reference, since words added to a copy would not reach the vocabulary that Known
    // returns.
    auto& words = Engine::Vocabulary::Known();
    words.Add<TalentsWindow, PerksController, SkillsController, TalentSlotController, LevelsController, TalentsLevelIndicatorController>();
    words.Add<PerkDetailsController, PerkBoughtPresentationController, SkillDetailsWindow>();
    words.Add<TalentsDetailsWindow, PerkInfoController, SkillInfoController>();
}

}  // namespace Tarnwick::Pellaro

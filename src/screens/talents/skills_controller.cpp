/*
 * Builds the column of skills and answers the taps on it. Setup adds slots in the order of
 * AllSkills, which has to rise with the level, since the progress bar spans from the first slot to
 * the last. A refused tap names the reason.
 */
#include "screens/talents/skills_controller.h"

#include "screens/common/popups/tooltips_window.h"
#include "screens/common/texts.h"
#include "screens/talents/skill_details_window.h"

namespace Tarnwick::Pellaro::UI {

void SkillsController::Setup(const LevelHeights& levels)
{
    for (auto& skill : talents_->AllSkills()) {
        auto& slot = AddSlot(skill, HeightOf(levels, skill.Level()));
        slot.OnClicked().Join({clicks_, [this, &skill, &slot] { HandleClick(skill, slot); }});
    }
    PlaceProgressBar();
}

void SkillsController::HandleClick(const Talents::SkillFacade& skill, TalentSlotController& slot)
{
    bool isOpen = skill.IsUnlocked().Value() || talents_->IsAllowedToUnlock(skill);
    // The comma drops the result of ShowWindow, so that a void function can leave here.
    if (isOpen) return ui_->ShowWindow<SkillDetailsWindow>({.Skill = &skill}), void();
    slot.ShowRefusal();
    if (talents_->IsRequiredLevelReached(skill)) ui_->ShowTooltipText("Learn previous skills first");
    else ui_->ShowWindow<TooltipsWindow>({.InfoText = "Reach level {0}", .Values = {LevelText(skill.Level())}});
}

}  // namespace Tarnwick::Pellaro::UI

/*
 * Reports unlocked perks and skills, what they cost, and the practice of skills. Both kinds of
 * unlock end in TellTalent, which turns the index within one kind into a number common to both.
 * Practice can only be observed on the details window, so each such window is subscribed to when
 * it is about to show.
 */
#include "publisher/events/talent_events.h"

namespace Tarnwick::Pellaro::Analytics {

TalentEvents::TalentEvents(PlayerReports& reports, const Talents::TalentsFacade& talents, const Match::MatchFacade& matches,
                           const UI::UiFacade& ui)
    : reports_(reports),
      talents_(talents),
      matches_(matches)
{
    talents.OnPerkUnlocked().Subscribe({this, &TalentEvents::TellPerk});
    talents.OnSkillUnlocked().Subscribe({this, &TalentEvents::TellSkill});
    ui.WindowWillShow().Subscribe({this, &TalentEvents::FollowSkillDetails});
}

// In analytics, both kinds are numbered together, level by level: first the level's perks, then its skill.
void TalentEvents::TellPerk(const Talents::PerkFacade& perk)
{
    // Only skills of lower levels come before a perk. With one skill on each level, a perk with
    // index 5 on level 3 gets 5 + 2 = 7.
    TellTalent(perk, "perk", std::ranges::count_if(talents_.AllSkills(), [&](auto& skill) { return skill.Level() < perk.Level(); }));
}

void TalentEvents::TellSkill(const Talents::SkillFacade& skill)
{
    // Here the skill's own level counts too, hence <= and not <. With six perks up to level 3, the
    // skill with index 2 gets 2 + 6 = 8, right after the perk above. Changing only one of the two
    // comparisons would make numbers collide or leave gaps.
    TellTalent(skill, "skill", std::ranges::count_if(talents_.AllPerks(), [&](auto& perk) { return perk.Level() <= skill.Level(); }));
}

void TalentEvents::TellTalent(const Talents::TalentFacade& talent, const std::string& type, std::ptrdiff_t othersBefore)
{
    int index = talent.Index() + static_cast<int>(othersBefore);
    reports_.Tell("talent_bought", {{"talent_id", index}, {"talent_type", type}, {"match_count_id", matches_.PlayedMatchesCount()}});
    // A free talent is still reported as bought, but not as a payment.
    if (talent.UnlockCostAmount() > 0)
        reports_.TellPayment(std::to_string(index), type, 1, {{talent.UnlockCostItemId(), talent.UnlockCostAmount()}});
}

void TalentEvents::FollowSkillDetails(Halvene::UI::Window& window)
{
    auto* details = dynamic_cast<UI::SkillDetailsWindow*>(&window);
    if (!details) return;
    // Drops the subscription to the window followed before. Otherwise a window that is shown again
    // could report each practice twice.
    skillDetails_.End();
    details->OnStartingSkillPractice().Subscribe({skillDetails_, this, &TalentEvents::TellPractice});
}

}  // namespace Tarnwick::Pellaro::Analytics

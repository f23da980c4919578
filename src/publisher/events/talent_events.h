/*
 * Declares the listener that reports unlocked talents and practised skills. Unlocks come from the
 * talents facade for as long as the object lives, while practice comes from whichever details
 * window was shown last, through a separate set of subscriptions that can be ended on its own.
 */
#pragma once
#include "meta/match/match_facade.h"
#include "publisher/events/player_reports.h"
#include "screens/talents/skill_details_window.h"

namespace Tarnwick::Pellaro::Analytics {

// Reports what the hero learns and practises.
class TalentEvents final : public Engine::TaskOwner {
public:
    TalentEvents(PlayerReports& reports, const Talents::TalentsFacade& talents, const Match::MatchFacade& matches, const UI::UiFacade& ui);

private:
    void TellPerk(const Talents::PerkFacade& perk);
    void TellSkill(const Talents::SkillFacade& skill);
    // othersBefore counts the talents of the other kind that come earlier in the common numbering.
    // It is added to the talent's index within its own kind.
    void TellTalent(const Talents::TalentFacade& talent, const std::string& type, std::ptrdiff_t othersBefore);
    void FollowSkillDetails(Halvene::UI::Window& window);
    void TellPractice(const Talents::SkillFacade& skill) { reports_.Tell("skill_practice", {{"skill_id", skill.Id()}}); }

    PlayerReports& reports_;
    const Talents::TalentsFacade& talents_;
    const Match::MatchFacade& matches_;
    Engine::Subscriptions skillDetails_;  // to the current window
};

}  // namespace Tarnwick::Pellaro::Analytics

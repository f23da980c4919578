/*
 * Declares the listener for signals about cards and the team, which are all subscribed to in its
 * constructor. It keeps only references, so the reports and both facades have to outlive it.
 */
#pragma once
#include "meta/characters/team/team_facade.h"
#include "publisher/events/player_reports.h"

namespace Tarnwick::Pellaro::Analytics {

// Reports new, improved and merged cards, and changes of the team.
class CardEvents final : public Engine::TaskOwner {
public:
    CardEvents(PlayerReports& reports, const Characters::CharactersFacade& characters, const Team::TeamFacade& team);

private:
    using CharacterItem = Characters::CharacterItem;
    void TellNew(const CharacterItem& card);
    void TellUpgrade(const CharacterItem& card);
    void TellMerge(const Characters::CharacterMergeResultData& merge);
    void TellPlaceInTeam();

    PlayerReports& reports_;
    const Characters::CharactersFacade& characters_;
    const Team::TeamFacade& team_;
};

}  // namespace Tarnwick::Pellaro::Analytics

#pragma once
#include "meta/characters/team/team_facade.h"
#include "meta/tournament/match_entry.h"

namespace Tarnwick::Pellaro::IngameEntry {

// How strong the player could line up, which opponents are made to match.
class IngameEntryPlayerDataService {
public:
    IngameEntryPlayerDataService(const Team::TeamFacade& team, const Characters::CharactersFacade& characters, const Hero::HeroFacade& hero)
        : team_(team),
          characters_(characters),
          hero_(hero)
    {
    }
    PlayerDataForMock GetBasePlayerDataForMock() const;

private:
    std::vector<Characters::CharacterItem> GetBestTeamOption() const;

    const Team::TeamFacade& team_;
    const Characters::CharactersFacade& characters_;
    const Hero::HeroFacade& hero_;
};

}  // namespace Tarnwick::Pellaro::IngameEntry

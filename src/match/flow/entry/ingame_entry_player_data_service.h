#pragma once
#include "meta/characters/team/team_facade.h"
#include "meta/tournament/match_entry.h"

namespace Tarnwick::Pellaro::IngameEntry {

// Works out how strong the player's best lineup would be; opponents are made to match it.
class IngameEntryPlayerDataService {
public:
    IngameEntryPlayerDataService(const Team::TeamFacade& team, const Hero::HeroFacade& hero) : team_(team), hero_(hero) {}
    PlayerDataForMock GetBasePlayerDataForMock() const;

private:
    std::vector<Characters::CharacterItem> GetBestTeamOption() const;

    const Team::TeamFacade& team_;
    const Hero::HeroFacade& hero_;
};

}  // namespace Tarnwick::Pellaro::IngameEntry

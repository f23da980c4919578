// The match being played. Its entry fills this record, so the match itself never has to ask about the player.
#pragma once
#include "match/records/ingame_init_data.h"
#include "meta/player/talents/skill_settings.h"

#include <map>
#include <memory>

namespace Tarnwick::Pellaro::Ingame {

struct CurrentMatch {
    std::shared_ptr<const IngameInitData> data;
    int tournamentIndex = 0;  // 0: the player's first cup
    int roundIndex = 0;
    int playedMatches = 0;
    int pointsForSuperShot = 10;
    float superShotRequiredPointsAfterUseMultiplier = 1.4f;
    // The player's skills; they apply to both teams.
    std::map<std::string, std::shared_ptr<const Talents::SkillSettings>, std::less<>> skills;
    std::string pitchTextures = "Arenas/Tutorial";            // the template of its arena
    std::string pitchDamageEffects = "Match/Pitch/Wreckage";  // template of the debris that goals leave on the pitch
    float goalWidth = 1;
    ObservableEvent<> OnEnterToIngame;  // a new match begins: everything from the last one resets

    bool HasSkill(std::string_view id) const { return skills.contains(id); }
    template <class Settings> const Settings* FindSkill(std::string_view id) const  // null if the player does not have it
    {
        auto found = skills.find(id);
        return found == skills.end() ? nullptr : dynamic_cast<const Settings*>(found->second.get());
    }
};

}  // namespace Tarnwick::Pellaro::Ingame

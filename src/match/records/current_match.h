// The match that is played now. Its entry fills this record, so that the match itself asks nothing about the player.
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
    // That the player has; they act for both teams.
    std::map<std::string, std::shared_ptr<const Talents::SkillSettings>, std::less<>> skills;
    std::string pitchTextures = "Arenas/Tutorial";            // the template of its arena
    std::string pitchDamageEffects = "Match/Pitch/Wreckage";  // the same of what lies about there after goals
    float goalWidth = 1;
    ObservableEvent<> OnEnterToIngame;  // a new match begins: everything of the last one resets

    bool HasSkill(std::string_view id) const { return skills.contains(id); }
    template <class Settings> const Settings* FindSkill(std::string_view id) const  // none while the player does not have it
    {
        auto found = skills.find(id);
        return found == skills.end() ? nullptr : dynamic_cast<const Settings*>(found->second.get());
    }
};

}  // namespace Tarnwick::Pellaro::Ingame

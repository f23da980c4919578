// How a cup starts its matches: the data that it passes, and the interface that it calls.
#pragma once
#include "data/records/characters/rarity_type.h"

#include <cmath>
#include <string>

namespace Tarnwick::Pellaro::Player {
class PlayerData;
}

namespace Tarnwick::Pellaro::IngameEntry {

struct MatchEntryData {
    std::string ArenaId;
    int TournamentIndex = 0;             // 0 for a player's first cup
    float LocalHeroShotExtraChance = 0;  // that the player's shots go in
    std::string AiContainerName;         // how the opponent plays; if empty, the game chooses
};

// How strong the player's team is. The opponent is made to match it.
struct PlayerDataForMock {
    int BaseDamage = 0;  // of the hero
    int BaseHp = 0;      // of the hero
    RarityType MaxRarity = RarityType::Common;
    int CharactersLevelsSum = 0;
    int CharactersInTeamCount = 0;  // without the hero
    bool HasGoalie = false;

    void MultiplyHp(float multiplier) { Multiply(BaseHp, multiplier); }
    void MultiplyDamage(float multiplier) { Multiply(BaseDamage, multiplier); }
    void MultiplyLevels(float multiplier) { Multiply(CharactersLevelsSum, multiplier); }

private:
    static void Multiply(int& number, float multiplier)
    {
        constexpr float most = 1'000'000;  // the multiplier may come from a damaged save
        number = static_cast<int>(std::fmax(0.0f, std::fmin(std::nearbyint(static_cast<float>(number) * multiplier), most)));
    }
};

struct IMatchEntry {
    virtual ~IMatchEntry() = default;
    virtual void StartIngame(const Player::PlayerData& opponent, const PlayerDataForMock& strength, const MatchEntryData& match) = 0;
    virtual void StartNextMatch(const Player::PlayerData& opponent, const PlayerDataForMock& strength, const MatchEntryData& match) = 0;
    virtual bool CanEnterIngame() const = 0;  // false while the game switches states
    virtual PlayerDataForMock GetBasePlayerDataForMock() const = 0;
    virtual std::string CurrentArenaId() const = 0;
};

}  // namespace Tarnwick::Pellaro::IngameEntry

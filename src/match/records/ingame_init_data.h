// What a match begins with: two teams, and how much help the player gets. Made by the match's entry, or read from a file.
#pragma once
#include "data/records/characters/character_statistics_data.h"
#include "data/records/characters/character_type.h"
#include "data/records/characters/rarity_type.h"
#include "meta/characters/cards/behaviour_setup.h"
#include "meta/characters/team/positions.h"
#include "meta/outfits/wearable.h"
#include "meta/player/profile/player_data.h"

#include <algorithm>
#include <stdexcept>

namespace Tarnwick::Pellaro::Ingame {

using BackendModel::Characters::CharacterBodyType;
using BackendModel::Characters::CharacterStatisticsData;

struct IngameActorInitData {
    CharacterPosition Position;
    CharacterStatisticsData DefaultStatistics;
    CharacterBodyType BodyType = CharacterBodyType::Regular;
    std::shared_ptr<Pellaro::BehaviourSetup> BehaviourSetup;   // null: it stands still unless steered
    std::shared_ptr<AiPitchGridPositions> GridPitchPositions;  // null: the pitch's own positions
    Outfits::OutfitPartsData OutfitPartsData;
    RarityType Rarity = RarityType::None;  // None for heroes

    FIELDS(IngameActorInitData, Position, DefaultStatistics, BodyType, BehaviourSetup, GridPitchPositions, OutfitPartsData, Rarity)
};

struct IngameTeamInitData {
    Pellaro::TeamId TeamId{};
    std::vector<IngameActorInitData> Characters;  // in the order of their creation, the hero last
    Player::PlayerData PlayerData;
    std::string ConfigContainerName;  // the difficulty at which the computer plays them
    int Health = 0;
    int Damage = 0;  // dealt by each goal

    FIELDS(IngameTeamInitData, TeamId, Characters, PlayerData, ConfigContainerName, Health, Damage)
};

struct IngameInitData {
    std::vector<IngameTeamInitData> TeamsData;  // the player's first
    CharacterPosition PositionControlledByPlayer = HeroPosition;
    bool ForcePlayerTeamStart = false;  // else a random team kicks off
    float LocalHeroShotExtraChance = 0;
    float OppGoalieSaveChanceMultiplier = 1;
    float PlayerGoalieMinSaveChance = 0;

    const IngameTeamInitData* FindTeam(TeamId team) const  // null if there is none
    {
        auto found = std::ranges::find(TeamsData, team, &IngameTeamInitData::TeamId);
        return found == TeamsData.end() ? nullptr : &*found;
    }
    const IngameTeamInitData& Team(TeamId team) const
    {
        if (auto* found = FindTeam(team)) return *found;
        throw std::out_of_range("the match has no team " + Engine::TextOf(team));
    }
    std::string_view AiConfigName() const  // of the opponent; empty when there is none
    {
        auto* opponent = FindTeam(TeamId::TeamB);
        return opponent ? opponent->ConfigContainerName : std::string_view();
    }

    FIELDS(IngameInitData, TeamsData, PositionControlledByPlayer, ForcePlayerTeamStart, LocalHeroShotExtraChance,
           OppGoalieSaveChanceMultiplier, PlayerGoalieMinSaveChance)
};

}  // namespace Tarnwick::Pellaro::Ingame

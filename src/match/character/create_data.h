// The data from which a figure is made. It gets new data for each match.
#pragma once
#include "match/records/ids.h"
#include "match/records/ingame_init_data.h"
#include "match/records/match_teams.h"

namespace Tarnwick::Pellaro::Ingame {

struct IDamageProvider {
    virtual ~IDamageProvider() = default;
    virtual int GetDamage() const = 0;  // dealt by each of the team's goals
};

struct IngameCharacterCreateData {
    IngameTeamData TeamData;
    std::shared_ptr<const IngameInitData> Match;  // keeps the following alive
    const IngameActorInitData* InitData = nullptr;
    std::string_view AiConfigContainerName;  // of the team
    Ingame::ActorId ActorId = 0;             // from IngameCharactersFacade::NewActorId
    const IDamageProvider* DamageProvider = nullptr;

    Pellaro::CharacterPosition CharacterPosition() const { return InitData->Position; }
    bool IsGoalie() const { return CharacterPosition().Role == CharacterRole::Goalkeeper; }
    bool IsMinion() const { return InitData->BodyType == CharacterBodyType::Dummy; }
    bool operator==(const IngameCharacterCreateData& other) const { return ActorId == other.ActorId; }
};

}  // namespace Tarnwick::Pellaro::Ingame

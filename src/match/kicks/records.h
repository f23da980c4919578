// The records that kicks and goals leave behind.
#pragma once
#include "engine/objects/handle.h"
#include "engine/values/vector.h"
#include "match/records/ids.h"
#include "meta/characters/team/positions.h"

#include <optional>

namespace Tarnwick::Pellaro::Ingame {

class IngameBallFacade;

enum class ShotType { None = 0, Default = 34145, Weak = 61315, Super = 21478, OneTouch = 65470, Critical = 82912 };
ENUMERATORS(ShotType, None, Default, Weak, Super, OneTouch, Critical)

// What all kicks have in common.
struct IKickData {
    double CreateTime = 0;  // by the match's clock; written by KickFacade
    ActorId KickCharacterId = 0;
    TeamId KickTeamId = TeamId::None;
    Engine::Handle<IngameBallFacade> Ball;  // null once the ball is destroyed
    Engine::Vector3 KickForce{0};           // its length is the ball's initial speed
    float PredictedDistance = 0;            // that the ball will roll
};

// A kick to nobody in particular.
struct KickData : IKickData {
    float UncontrolableDuration = 0;  // seconds in which nobody can take it
};

struct PassData : IKickData {
    ActorId TargetCharacter = 0;
    Engine::Vector3 PredictedDestination{0};  // where the receiver should meet it
    double FinishTime = -1;                   // -1: it is still on its way
    bool IsWallPass = false;

    std::optional<float> TryGetPredictedDuration() const;  // seconds until it arrives; empty if it stops before
};

struct ShotData : IKickData {
    Engine::Vector3 DestinationPosition{0};
    Engine::Vector3 OriginPosition{0};  // of the shooter
    Ingame::TargetId TargetId = 0;
    bool IsSaveForced = false;
    float ExtraChanceToScore = 0;
    int Damage = 0;  // that a goal would deal
    Ingame::ShotType ShotType = Ingame::ShotType::None;
};

// What a goalkeeper is to do about a shot. It is decided when the ball is kicked.
struct SaveShotData {
    bool Save = false;
    Ingame::ShotData ShotData;
};

enum class GoalType { None = 0, Assists = 27831, Hattrick = 83259, TeamGoal = 10255, SoloGoal = 71204, DefaultGoal = 98212 };
ENUMERATORS(GoalType, None, Assists, Hattrick, TeamGoal, SoloGoal, DefaultGoal)

struct GoalDamageData {
    int BaseDamage = 0;   // of the shot
    int DealtDamage = 0;  // after boosts

    bool IsDamageRemoved() const { return BaseDamage > 0 && DealtDamage == 0; }
};

struct GoalData {
    TeamId ScoreTeam = TeamId::None;
    TeamId DamageTeam = TeamId::None;  // which conceded the goal
    Ingame::ShotType ShotType = Ingame::ShotType::None;
    Ingame::GoalType GoalType = Ingame::GoalType::None;
    Ingame::ActorId ActorId = 0;  // who kicked the ball last
    GoalDamageData Damage;
    Ingame::GoalId GoalId = 0;
    float ScoreMatchTime = 0;  // seconds played
    bool IsKo = false;
};

}  // namespace Tarnwick::Pellaro::Ingame

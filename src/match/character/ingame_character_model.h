// The whole state of a figure. No single value tells what it is doing: that follows from all these flags, lists and locks. Only its own
// services and systems write them; everybody else uses IngameCharacterFacade. Times are on the match's clock.
#pragma once
#include "match/character/character_body.h"
#include "match/character/create_data.h"
#include "match/character/tackles/tackle_records.h"
#include "match/character/timed_list.h"
#include "match/kicks/records.h"
#include "match/kicks/shot_stage.h"
#include "match/pitch/pose.h"
#include "toolkit/input/input_controller.h"
#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::Ingame {

class KickTarget;
struct IIngameCharacterKickService;

struct ActorBallData {
    ObservableProperty<bool> HasBall;
    Engine::Handle<IngameBallFacade> BallFacade;  // the last one that it held
    ObservableProperty<bool> JustKickedBall;      // for 0.3 s
    ObservableProperty<double> BallReceiveTime;
    ObservableProperty<double> PassReceiveTime;
};

struct ActorVigorData {
    ObservableProperty<bool> HasVigor{true};
    ObservableProperty<float> VigorLeft;  // seconds of running with the ball
    float MaxVigorDuration = 0;
};

using CharacterLockMoveData = TimedEntry;
using ActorInvincibilityData = TimedEntry;
inline constexpr std::string_view BoostInvincibilityId = "BoostInvincibility";
inline constexpr std::string_view PushMoveLockId = "Push";

struct CharacterStunData : TimedEntry {
    static constexpr std::string_view TackleId = "Tackled";
    static constexpr std::string_view FrozenId = "Frozen";
    bool IsBoosted = false;  // a boost makes it last longer
    bool operator==(const CharacterStunData&) const = default;
};

struct ActorVelocityMultiplierData : TimedEntry {
    static constexpr std::string_view SpeedBoostId = "SpeedBoost";
    static constexpr std::string_view AfterTackleId = "AfterTackleBoost";
    static constexpr std::string_view QuickRecoveryId = "QuickRecovery";

    float Value = 1;
    bool operator==(const ActorVelocityMultiplierData&) const = default;
};
inline constexpr double endless = std::numeric_limits<double>::infinity();  // a duration

struct ActorPushData {
    float Velocity = 0;
    Engine::Vector2 Direction{0};  // on the ground
    float LeftDuration = 0;        // seconds
};

class IngameCharacterModel {
public:
    IngameCharacterModel(Tarnwick::InputController& input, const IngameCharacterCreateData& data)
        : InputController(input),
          CreateData(data),
          Statistics(data.InitData->DefaultStatistics)
    {
    }

    Tarnwick::InputController& InputController;
    ObservableProperty<IngameCharacterCreateData> CreateData;
    CharacterStatisticsData Statistics;
    bool IsEnabled = true;
    ObservableProperty<bool> IsLocked;
    std::vector<std::string> Locks;  // their keys, possibly with duplicates
    ObservableProperty<bool> IsSelected;
    ObservableProperty<bool> IsHero;

    // Running
    Pose InitialPose;                              // at the kick-off
    Engine::Vector3 MoveForce{0};                  // where it wants to go, at most 1 long
    Engine::Vector3 LookDirection{0};              // towards which it turns
    Engine::Handle<IngameBallFacade> FocusTarget;  // what it keeps facing while its input's focus is locked
    ObservableProperty<bool> IsMoving;
    float InMoveElapsedTime = 0;
    Engine::Vector3 RestPlace{0};
    float InRestElapsedTime = 0;    // since it came near that place, so that running on the spot counts as rest
    float FrameVelocity = 0;        // metres per step; MoveForce times this is the way that it wants to cover
    float LastCoveredDistance = 0;  // metres that it really covered
    float MoveDiversity = 0;        // 0 to 1: how much it changes direction
    ObservableList<ActorVelocityMultiplierData> VelocityMultipliers;
    ActorVigorData VigorData;
    std::vector<ActorPushData> PushDataList;
    ObservableProperty<std::vector<Engine::Vector3>> RunPath;  // empty: none

    // Out of play
    ObservableList<CharacterStunData> Stuns;
    ObservableProperty<bool> HasStun;
    ObservableProperty<bool> IsFallen;
    ObservableList<CharacterLockMoveData> MoveLocks;
    ObservableList<ActorInvincibilityData> InvincibilityData;
    double BusyUntil = 0;  // until then, a goalkeeper lies on the ground

    // Ball and kicks
    ActorBallData BallData;
    KickTarget* CurrentKickTarget = nullptr;
    IIngameCharacterKickService* CurrentKickService = nullptr;
    ObservableProperty<bool> IsTargetedByOtherCharacter;
    ObservableProperty<bool> DidOneTouchKick;
    float PassAccuracy = 1;
    ObservableProperty<const PassData*> LastReceivedPass;
    Ingame::ActorId LastPassProviderId = 0;
    ObservableEvent<> OnShotBounce;
    ObservableEvent<> OnPushBack;

    // Winning the ball
    TackleData Tackle;
    AthletePressingModel PressingModel;
    bool IsPressingEnabled = true;

    // What the computer orders for the next shot
    bool IsShotSaveForced = false;
    float ExtraChanceToScore = 0;

    // What shows it; never null
    ICharacterBody* Body = &noCharacterBody;
    IShotStage* ShotStage = &noShotStage;

    const IngameTeamData& TeamData() const { return CreateData.Value().TeamData; }
    Ingame::ActorId ActorId() const { return CreateData.Value().ActorId; }
    CharacterPosition PitchPosition() const { return CreateData.Value().CharacterPosition(); }
    bool IsLocalHero() const { return IsHero.Value() && TeamData().IsPlayerTeam; }
    bool IsInvincibility() const { return InvincibilityData.Count() > 0; }
    std::string_view GetBestStunCase() const  // the id of the stun to show: ice hides everything else. Empty: none
    {
        bool isFrozen = std::ranges::find(Stuns, CharacterStunData::FrozenId, &CharacterStunData::Id) != Stuns.end();
        return isFrozen ? CharacterStunData::FrozenId : Stuns.Count() > 0 ? CharacterStunData::TackleId : "";
    }
    int GetTeamDamage() const { return CreateData.Value().DamageProvider ? CreateData.Value().DamageProvider->GetDamage() : 0; }
    float GetVelocityMultiplier() const
    {
        float product = 1;
        for (auto& multiplier : VelocityMultipliers) product *= multiplier.Value;
        return product;
    }
    void SetCreateData(const IngameCharacterCreateData& data)
    {
        Statistics = data.InitData->DefaultStatistics;
        SetSafely(CreateData, data);
    }
};

}  // namespace Tarnwick::Pellaro::Ingame

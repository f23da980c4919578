// How all players of a match move, kick, press, tackle and tire. Angles are in degrees, times in seconds, distances in metres.
#pragma once
#include "engine/animation/curve.h"
#include "match/character/ball_control/athlete_ball_control_settings.h"
#include "match/character/goalkeeper/goalie_settings.h"
#include "match/records/camera_shake_data.h"

namespace Tarnwick::Pellaro::Ingame {

struct AthleteSharedBodySettings {
    float Radius = 0.34f;                // heads are wider still: with less, two figures side by side look like one
    float BallCatchingDistance = 0.65f;  // in front of its centre, like the next one: where it meets a pass
    float BallControlDistance = 0.65f;   // where it holds the ball
    FIELDS(AthleteSharedBodySettings, Radius, BallCatchingDistance, BallControlDistance)
};

struct AthleteSharedMoveSettings {
    float MinDirectionMagnitude = 0.1f;  // weaker input does not move a figure
    float StartDuration = 0.15f;
    Engine::Curve StartCurve;  // speed while a run begins
    float RotateVelocity = 13;
    FIELDS(AthleteSharedMoveSettings, MinDirectionMagnitude, StartDuration, StartCurve, RotateVelocity)
};

struct AthleteSharedKickSettings {
    float SearchTargetForPassConeAngle = 40;  // to each side, like the next two
    float SearchTargetForShotConeAngle = 40;
    float SearchPassTargetSmallConeAngle = 80;
    float SearchPassTargetSmallConeMaxDistance = 3.5f;
    float PassToNoTargetForceMultiplier = 0.75f;
    float MaxAccuracyAngle = 30;
    float VelocityToUseMaxSpeedInPosPrediction = 0.1f;  // a receiver who runs faster is expected at full speed
    float OneTouchShotForceBaseMultiplier = 1.2f;
    float ShotBounceForceMultiplier = 0.66f;
    float ShotBounceReflectAngleRange = 120;
    float OneTouchWithoutBallWindow = 0.6f;  // from the tap to the ball's arrival
    float OneTouchWithBallWindow = 0.3f;     // from the ball's arrival to the tap
    float OneTouchDamageMultiplier = 1.2f;
    float SuperShotPower = 0;
    FIELDS(AthleteSharedKickSettings, SearchTargetForPassConeAngle, SearchTargetForShotConeAngle, SearchPassTargetSmallConeAngle,
           SearchPassTargetSmallConeMaxDistance, PassToNoTargetForceMultiplier, MaxAccuracyAngle, VelocityToUseMaxSpeedInPosPrediction,
           OneTouchShotForceBaseMultiplier, ShotBounceForceMultiplier, ShotBounceReflectAngleRange, OneTouchWithoutBallWindow,
           OneTouchWithBallWindow, OneTouchDamageMultiplier, SuperShotPower)
};

struct AthleteSharedPressingSettings {
    float RequiredAmountToTakeBall = 0.01f;
    float DecreasingSpeedMultiplier = 1;
    float MaxDistanceToPress = 1.2f;
    float MaxDistanceToPressLocalHero = 1;
    float ConeMaxAngle = 30;
    float MainPlayerConeMultiplier = 1.5f;
    Engine::Curve DistanceMultiplierCurve;  // by closeness: 1 is body to body
    Engine::Curve AngleMultiplierCurve;     // by the angle between both facings: 1 is face to face
    float AfterPressLockDuration = 0.2f;
    float KickForce = 4;
    float KickAngleRange = 50;
    float KickUncontrolableDuration = 0.1f;
    float MinDurationWithBallToBePressed = 0.5f;
    float MaxDirectionDotProductToPress = 0;
    float MaxDirectionDotProductToPressLocalHero = 0;
    CameraShakeData PressingCameraShake;
    FIELDS(AthleteSharedPressingSettings, RequiredAmountToTakeBall, DecreasingSpeedMultiplier, MaxDistanceToPress,
           MaxDistanceToPressLocalHero, ConeMaxAngle, MainPlayerConeMultiplier, DistanceMultiplierCurve, AngleMultiplierCurve,
           AfterPressLockDuration, KickForce, KickAngleRange, KickUncontrolableDuration, MinDurationWithBallToBePressed,
           MaxDirectionDotProductToPress, MaxDirectionDotProductToPressLocalHero, PressingCameraShake)
};

struct AthleteSharedTackleSettings {
    float SlideDuration = 0.5f;
    float SlideVelocityMultiplier = 1.5f;
    float ViewConeMaxDistance = 4;
    float AthleteViewConeRadius = 0.01f;
    float AutoAimTackleAngle = 20;  // to each side
    float AutoAimTackleDistance = 1.5f;
    float AutoAimTackleRadius = 0.7f;  // to each side, where the cone begins: a figure need not face an opponent that it touches
    float MaxOpponentDistanceToTrySlide = 3;
    float MaxBallDistanceToTrySlide = 3;
    float TackleKickVelocityMultiplier = 1.1f;
    float TackleKickAngleRange = 60;
    float MaxTeammateDistanceToTryKickInDirectionAfterSlideTackle = 5;
    float AfterTackleBallUncontrol = 0.3f;
    float AfterTackleLockDuration = 1.1f;
    float TackleProxySize = 0.08f;
    float ViewConeAngle = 170;    // to each side
    Engine::Curve VelocityCurve;  // speed over the slide
    FIELDS(AthleteSharedTackleSettings, SlideDuration, SlideVelocityMultiplier, ViewConeMaxDistance, AthleteViewConeRadius,
           AutoAimTackleAngle, AutoAimTackleDistance, AutoAimTackleRadius, MaxOpponentDistanceToTrySlide, MaxBallDistanceToTrySlide,
           TackleKickVelocityMultiplier, TackleKickAngleRange, MaxTeammateDistanceToTryKickInDirectionAfterSlideTackle,
           AfterTackleBallUncontrol, AfterTackleLockDuration, TackleProxySize, ViewConeAngle, VelocityCurve)
};

struct AthleteSharedVigorSettings {
    float NoVigorVelocityMultiplier = 0.4f;
    float VigorUseSpeed = 1.5f;
    float VigorMoveWithoutBallRecoverySpeed = 1;
    float VigorIdleRecoverySpeed = 2;
    float NoVigorDamageMultiplier = 0.5f;
    FIELDS(AthleteSharedVigorSettings, NoVigorVelocityMultiplier, VigorUseSpeed, VigorMoveWithoutBallRecoverySpeed, VigorIdleRecoverySpeed,
           NoVigorDamageMultiplier)
};

struct AthleteWallPassSettings {
    float RayDistance = 12;       // to the wall, and from the ball to where it bounces
    float MaxDistanceToWall = 5;  // of the figure that kicks
    FIELDS(AthleteWallPassSettings, RayDistance, MaxDistanceToWall)
};

struct AthleteSharedSettings {
    AthleteSharedBodySettings BodySettings;
    AthleteSharedMoveSettings MoveSettings;
    AthleteSharedTackleSettings TackleSettings;
    AthleteSharedKickSettings KickSettings;
    AthleteSharedPressingSettings PressingSettings;
    AthleteSharedVigorSettings VigorSettings;
    AthleteBallControlSettings BallControlSettings;
    AthletePushOnBallControlSettings PushOnBallControlSettings;
    Ingame::GoalieSettings GoalieSettings;
    AthleteWallPassSettings WallPassSettings;
    FIELDS(AthleteSharedSettings, BodySettings, MoveSettings, TackleSettings, KickSettings, PressingSettings, VigorSettings,
           BallControlSettings, PushOnBallControlSettings, GoalieSettings, WallPassSettings)
};

}  // namespace Tarnwick::Pellaro::Ingame

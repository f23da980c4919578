#pragma once
#include "match_ai/decisions/hero_defense_strategy.h"
#include "toolkit/quantities/wages.h"

namespace Tarnwick::Pellaro::Ingame {

struct AiHeroSettings {
    Wages<HeroDefenseStrategyData> DefenceStrategies;                     // each listed once, with its weight
    FloatRange StayInAttackTargetHeightOnOppHalfNormalized{0.6f, 0.85f};  // 0: own goal, 1: the other one
    float BlockTheGoalDistanceFromGoal = 3.5f;
    float BlockTheGoalBallFromGoalDistanceToGoForBall = 5;
    FIELDS(AiHeroSettings, DefenceStrategies, StayInAttackTargetHeightOnOppHalfNormalized, BlockTheGoalDistanceFromGoal,
           BlockTheGoalBallFromGoalDistanceToGoForBall)
};

struct AiGoalieSettings {
    float MinMoveAmount = 0.01f;                          // this near to its place, it stands still
    float MinDistanceToStayOnPositionWhenFailing = 0.5f;  // nearer shots that it should miss make it dive the wrong way
    float MinDurationToReactOnShot = 0.3f;                // it dives when the ball will arrive sooner than this
    float DistanceToKickBallInInterventionZone = 1.5f;
    float AfterTackleInterventionMoveTime = 0.4f;
    float KickOutPower = 8;  // metres a second
    FIELDS(AiGoalieSettings, MinMoveAmount, MinDistanceToStayOnPositionWhenFailing, MinDurationToReactOnShot,
           DistanceToKickBallInInterventionZone, AfterTackleInterventionMoveTime, KickOutPower)
};

// Settings for all figures that the computer plays, at any difficulty. Distances are in metres, times in seconds.
struct AiGlobalSettings {
    float MinPassDistance = 2;
    float MaxPassDistance = 6;
    float OpponentBlockingDetectionRange = 0.5f;       // width of the free lane that a pass needs
    FloatRange BallDistanceRangeToBotFocus{1.2f, 4};   // a defender faces the ball while it is this far away
    FloatRange WithoutBallInertiaRange{0.03f, 0.09f};  // time to react to a change of possession
    float DefenderMarkingMinDistanceFromGoal = 2.5f;
    float DefenderMarkingMinDistanceFromHero = 1.5f;
    float TackleRange = 1;  // how near an opponent with the ball must be to be tackled
    AiHeroSettings HeroSettings;
    AiGoalieSettings GoalieSettings;
    FIELDS(AiGlobalSettings, MinPassDistance, MaxPassDistance, OpponentBlockingDetectionRange, BallDistanceRangeToBotFocus,
           WithoutBallInertiaRange, DefenderMarkingMinDistanceFromGoal, DefenderMarkingMinDistanceFromHero, TackleRange, HeroSettings,
           GoalieSettings)
};

}  // namespace Tarnwick::Pellaro::Ingame

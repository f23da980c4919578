#pragma once
#include "match_ai/decisions/hero_defense_strategy.h"
#include "toolkit/quantities/wages.h"

namespace Tarnwick::Pellaro::Ingame {

struct AiHeroSettings {
    Wages<HeroDefenseStrategyData> DefenceStrategies;                     // each once
    FloatRange StayInAttackTargetHeightOnOppHalfNormalized{0.6f, 0.85f};  // from the own goal to the other one
    float BlockTheGoalDistanceFromGoal = 3.5f;
    float BlockTheGoalBallFromGoalDistanceToGoForBall = 5;
    FIELDS(AiHeroSettings, DefenceStrategies, StayInAttackTargetHeightOnOppHalfNormalized, BlockTheGoalDistanceFromGoal,
           BlockTheGoalBallFromGoalDistanceToGoForBall)
};

struct AiGoalieSettings {
    float MinMoveAmount = 0.01f;                          // he stands when he is as near to his place
    float MinDistanceToStayOnPositionWhenFailing = 0.5f;  // a shot that passes him nearer makes him dive the wrong way
    float MinDurationToReactOnShot = 0.3f;                // until the ball reaches him
    float DistanceToKickBallInInterventionZone = 1.5f;
    float AfterTackleInterventionMoveTime = 0.4f;
    float KickOutPower = 8;  // metres a second
    FIELDS(AiGoalieSettings, MinMoveAmount, MinDistanceToStayOnPositionWhenFailing, MinDurationToReactOnShot,
           DistanceToKickBallInInterventionZone, AfterTackleInterventionMoveTime, KickOutPower)
};

// What holds for everybody whom the computer plays, however well. Distances in metres, times in seconds.
struct AiGlobalSettings {
    float MinPassDistance = 2;
    float MaxPassDistance = 6;
    float OpponentBlockingDetectionRange = 0.5f;       // how wide the way of a pass must be
    FloatRange BallDistanceRangeToBotFocus{1.2f, 4};   // a defender faces a ball that is as far away
    FloatRange WithoutBallInertiaRange{0.03f, 0.09f};  // how long he takes to see that the ball has changed sides
    float DefenderMarkingMinDistanceFromGoal = 2.5f;
    float DefenderMarkingMinDistanceFromHero = 1.5f;
    float TackleRange = 1;  // an opponent with the ball who is as near can be tackled
    AiHeroSettings HeroSettings;
    AiGoalieSettings GoalieSettings;
    FIELDS(AiGlobalSettings, MinPassDistance, MaxPassDistance, OpponentBlockingDetectionRange, BallDistanceRangeToBotFocus,
           WithoutBallInertiaRange, DefenderMarkingMinDistanceFromGoal, DefenderMarkingMinDistanceFromHero, TackleRange, HeroSettings,
           GoalieSettings)
};

}  // namespace Tarnwick::Pellaro::Ingame

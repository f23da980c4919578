// Values through which the tasks of a tree communicate. Each tree starts with fresh ones, and its files can set their initial values.
#pragma once
#include "engine/values/vector.h"
#include "match_ai/decisions/hero_defense_strategy.h"
#include "match_ai/decisions/pass_strategy.h"

namespace Tarnwick::Pellaro::Ingame {

struct TreeVariables {
    AiPassStrategy passStrategy = AiPassStrategy::PassToCharacter;
    float passThreshold = 0;  // it passes to a better placed teammate only if its own shot is rated lower than this

    // From the statistic "Pass", in seconds
    Engine::Vector2 pressMinDurationToPassRange{0};             // how long it resists an opponent's pressure
    Engine::Vector2 pressMinDurationToPassFromOwnHalfRange{0};  // the same in its own half
    float pressMinBallControlTimeToPass = 0.5f;
    float toBetterPositionedTeammatePassMinBallControlDuration = 1;
    float oneTouchChance = 0.1f;  // from 0 to 1

    float maxDurationForTimePenalty = 6;                   // seconds after a shot during which the next one is rated lower; 0: never
    float timeWindowToShotAfterReceivePassFromPlayer = 2;  // seconds in which a pass counts as just received

    // From the statistics "Shot" and "ShotExtraChance", all from 0 to 1
    float chanceToKickAwayWhenShooting = 0;  // that the goalkeeper is sure to save the shot
    float chanceToShotWhenOppIsBlocking = 0;
    float extraChanceToScore = 0;

    float minTimeInRangeToTackle = 0.5f;  // seconds, from the statistic "Tackle"

    // How the hero defends now, and where it waits for a pass
    HeroDefenseStrategyData defenceStrategy{HeroDefenseStrategyType::None};
    double timeToUpdateDefenceStrategy = 0;
    Engine::Vector3 stayInAttackPosition{0};
    double timeToUpdateStayInAttackPosition = 0;

    FIELDS(TreeVariables, passStrategy, passThreshold, maxDurationForTimePenalty, timeWindowToShotAfterReceivePassFromPlayer)
};

}  // namespace Tarnwick::Pellaro::Ingame

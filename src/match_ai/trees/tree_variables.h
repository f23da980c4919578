// What the tasks of a tree tell each other. It begins anew with each tree, and files can set the first values.
#pragma once
#include "engine/values/vector.h"
#include "match_ai/decisions/hero_defense_strategy.h"
#include "match_ai/decisions/pass_strategy.h"

namespace Tarnwick::Pellaro::Ingame {

struct TreeVariables {
    AiPassStrategy passStrategy = AiPassStrategy::PassToCharacter;
    float passThreshold = 0;  // he passes to a better placed team-mate only when a shot of his own is worth less than this

    // From the statistic "Pass", in seconds
    Engine::Vector2 pressMinDurationToPassRange{0};             // how long he bears an opponent at his feet
    Engine::Vector2 pressMinDurationToPassFromOwnHalfRange{0};  // the same near the own goal
    float pressMinBallControlTimeToPass = 0.5f;
    float toBetterPositionedTeammatePassMinBallControlDuration = 1;
    float oneTouchChance = 0.1f;  // from 0 to 1

    float maxDurationForTimePenalty = 6;                   // seconds after a shot in which the next one seems less worth; 0: none
    float timeWindowToShotAfterReceivePassFromPlayer = 2;  // seconds in which a pass counts as just received

    // From the statistics "Shot" and "ShotExtraChance", all from 0 to 1
    float chanceToKickAwayWhenShooting = 0;  // that the goalkeeper gets the shot in any case
    float chanceToShotWhenOppIsBlocking = 0;
    float extraChanceToScore = 0;

    float minTimeInRangeToTackle = 0.5f;  // seconds, from the statistic "Tackle"

    // How a hero defends now, and where he waits for a pass meanwhile
    HeroDefenseStrategyData defenceStrategy{HeroDefenseStrategyType::None};
    double timeToUpdateDefenceStrategy = 0;
    Engine::Vector3 stayInAttackPosition{0};
    double timeToUpdateStayInAttackPosition = 0;

    FIELDS(TreeVariables, passStrategy, passThreshold, maxDurationForTimePenalty, timeWindowToShotAfterReceivePassFromPlayer)
};

}  // namespace Tarnwick::Pellaro::Ingame

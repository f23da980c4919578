// How strongly a figure is attracted or repelled, for each possible reason. Designers set this in the balancing tables.
#pragma once
#include "data/records/general/balancing_data.h"
#include "engine/description/names.h"

namespace Tarnwick::Pellaro::Ingame {

// "Ghost" is a figure that the computer plays as a player would play the selected one; "Bot" is any other.
enum class BoidForceCase {
    None = 0,
    GhostWithBallOurTeamMember = 13689,
    GhostWithBallAvoidOpp = 91237,
    GhostWithBallOppGoal = 81368,
    GhostNoBallFreeBall = 67187,
    GhostNoBallOppWithBall = 97131,
    GhostNoBallOppHeroWithBall = 85346,
    BotAtkOppTeamMember = 80913,
    BotAtkAttackingPitchPosition = 12631,
    BotAtkAvoidOur = 16712,
    BotAtkAvoidOpp = 83213,
    MoveToPassDestination = 43251,
    BotDefOppWithBall = 63283,
    BotDefOurTeamMember = 56732,
    BotDefOppTeamMember = 80113,
    BotDefDefencePitchPosition = 19631,
    AiAttackWithBallPosition = 63235,
    AiFreeBall = 74534,
    MarkHeroByDefenderInAttack = 13419,
    MarkHeroByDefenderInDefence = 286661,
    Wall = 56112,
    Goal = 83622
};
ENUMERATORS(BoidForceCase, None, GhostWithBallOurTeamMember, GhostWithBallAvoidOpp, GhostWithBallOppGoal, GhostNoBallFreeBall,
            GhostNoBallOppWithBall, GhostNoBallOppHeroWithBall, BotAtkOppTeamMember, BotAtkAttackingPitchPosition, BotAtkAvoidOur,
            BotAtkAvoidOpp, MoveToPassDestination, BotDefOppWithBall, BotDefOurTeamMember, BotDefOppTeamMember, BotDefDefencePitchPosition,
            AiAttackWithBallPosition, AiFreeBall, MarkHeroByDefenderInAttack, MarkHeroByDefenderInDefence, Wall, Goal)

enum class SteeringForceCurveType { None = 0, Constant = 9812, LinearDown = 80912, LinearUp = 12369, SmoothDown = 89721, SmoothUp = 19082 };
ENUMERATORS(SteeringForceCurveType, None, Constant, LinearDown, LinearUp, SmoothDown, SmoothUp)

struct SteeringForceData : BackendModel::BalancingData {
    BoidForceCase Id = BoidForceCase::None;
    SteeringForceCurveType CurveType = SteeringForceCurveType::None;  // from RangeMin to RangeMax
    float RangeMin = 0;                                               // metres
    float RangeMax = 0;
    float ForceMax = 0;  // 1: full speed; below 0 it repels

    float GetStrength(float distance) const;

    FIELDS(SteeringForceData, Id, CurveType, RangeMin, RangeMax, ForceMax)
};

}  // namespace Tarnwick::Pellaro::Ingame

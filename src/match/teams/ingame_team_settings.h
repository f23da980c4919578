// How a team chooses the figure that is steered. Times are in seconds; the time to the ball is how long a figure needs to reach it.
#pragma once
#include "engine/description/fields.h"

namespace Tarnwick::Pellaro::Ingame {

struct IngameTeamSelectionSettings {
    float TimeToBallToSkipChange = 0.35f;                           // a selected figure that gets there sooner stays selected
    float TimeToBallDifferenceToSkipChange = 0.35f;                 // how much faster another figure must be to take over
    float LowerThresholdMinSelectedDuration = 0.2f;                 // nobody else takes over this soon after a change
    float MinSelectedDuration = 1;                                  // this soon after a change, the next difference applies instead
    float MoveToBallDifferenceToSkipMinDuration = 0.5f;             // how much faster another figure must be within that time
    float DifferenceMultiplierWhileSteered = 1.7f;                  // for both differences: nobody likes to lose the figure they steer
    float ReachBallMaxTimeDifferenceToCompareGoalDistance = 0.55f;  // up to this difference, the figure behind the ball is preferred
    float TapDuration = 0.3f;                                       // nobody else is selected this early in a touch, since it may be a tap
    FIELDS(IngameTeamSelectionSettings, TimeToBallToSkipChange, TimeToBallDifferenceToSkipChange, LowerThresholdMinSelectedDuration,
           MinSelectedDuration, MoveToBallDifferenceToSkipMinDuration, DifferenceMultiplierWhileSteered,
           ReachBallMaxTimeDifferenceToCompareGoalDistance, TapDuration)
};

struct IngameTeamSettings {
    float ForceWaitingForPassDuration = 1.5f;  // a pass's receiver is selected for this long
    bool SteersOnlyHero = false;               // no matter who has the ball
    IngameTeamSelectionSettings SelectionSettings;
    FIELDS(IngameTeamSettings, ForceWaitingForPassDuration, SteersOnlyHero, SelectionSettings)
};

}  // namespace Tarnwick::Pellaro::Ingame

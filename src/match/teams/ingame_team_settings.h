// How the game chooses whom the player steers. In seconds; a time to the ball is what somebody needs to get there.
#pragma once
#include "engine/description/fields.h"

namespace Tarnwick::Pellaro::Ingame {

struct IngameTeamSelectionSettings {
    float TimeToBallToSkipChange = 0.35f;                           // who gets there sooner than that stays selected
    float TimeToBallDifferenceToSkipChange = 0.35f;                 // another one must be so much faster
    float LowerThresholdMinSelectedDuration = 0.2f;                 // nobody changes again within this time,
    float MinSelectedDuration = 1;                                  // and within this one only for somebody
    float MoveToBallDifferenceToSkipMinDuration = 0.5f;             // who is so much faster;
    float DifferenceMultiplierWhileSteered = 1.7f;                  // of both: nobody likes to lose him whom he steers
    float ReachBallMaxTimeDifferenceToCompareGoalDistance = 0.55f;  // as fast as the other one: whoever stands behind the ball is better
    float TapDuration = 0.3f;                                       // of a touch; he for whom it was meant stays selected
    FIELDS(IngameTeamSelectionSettings, TimeToBallToSkipChange, TimeToBallDifferenceToSkipChange, LowerThresholdMinSelectedDuration,
           MinSelectedDuration, MoveToBallDifferenceToSkipMinDuration, DifferenceMultiplierWhileSteered,
           ReachBallMaxTimeDifferenceToCompareGoalDistance, TapDuration)
};

struct IngameTeamSettings {
    float ForceWaitingForPassDuration = 1.5f;  // in which whoever should get a pass is selected
    bool SteersOnlyHero = false;               // whoever has the ball
    IngameTeamSelectionSettings SelectionSettings;
    FIELDS(IngameTeamSettings, ForceWaitingForPassDuration, SteersOnlyHero, SelectionSettings)
};

}  // namespace Tarnwick::Pellaro::Ingame

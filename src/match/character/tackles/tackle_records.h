// The state of a figure that tries to win the ball: by sliding, and by pressing.
#pragma once
#include "toolkit/observable/observable_event.h"
#include "toolkit/observable/observable_property.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameCharacterFacade;

struct TackleData {
    ObservableProperty<bool> IsTackling;
    double StandUpDuration = 0;  // seconds
    double TackleStartTime = 0;
    ObservableEvent<> OnSuccessfulTacklePerformed;
};

struct AthletePressingModel {
    ObservableProperty<float> PressingDuration;  // the gauge
    IngameCharacterFacade* CurrentTarget = nullptr;
    double PressPerformedTime = 0;  // 0: no press is in effect
    ObservableProperty<bool> IsPerformingPress;
};

}  // namespace Tarnwick::Pellaro::Ingame

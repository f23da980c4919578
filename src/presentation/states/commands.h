// Commands of the state service for buttons and other events in scene files.
#pragma once
#include "framework/events/commands.h"

namespace Halvene::States {

struct StateParam final : Events::EventParameterComponent {
    std::string state;
    FIELDS(StateParam, state)
};
struct SubStateParam final : Events::EventParameterComponent {
    std::string subState;
    FIELDS(SubStateParam, subState)
};

struct StateCommands {
    static void SwitchState(const StateParam& parameter);
    static void EnterSubstate(const SubStateParam& parameter);
};

}  // namespace Halvene::States

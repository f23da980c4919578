/*
 * Passes the names from scene files on to the state service, or does nothing without one. States
 * and substates are both entered through EnterState.
 */
#include "presentation/states/commands.h"

#include "framework/core/core.h"
#include "framework/neighbours/states.h"

namespace Halvene::States {

void StateCommands::SwitchState(const StateParam& parameter)
{
    if (auto* states = Core::States()) states->EnterState(parameter.state);
}

void StateCommands::EnterSubstate(const SubStateParam& parameter)
{
    if (auto* states = Core::States()) states->EnterState(parameter.subState);
}

}  // namespace Halvene::States

#include "engine/description/classes.h"
#include "engine/templates/vocabulary.h"
#include "presentation/states/built_in_states.h"
#include "presentation/states/commands.h"

namespace Halvene {

void AddPresentationStatesWords()
{
    using namespace States;
    Engine::Classes::Known().Add<ActivitySubstate>().As<State, SubState>();
    Engine::Vocabulary::Known().Add<StateParam, SubStateParam>();
    auto& commands = Events::Commands::Known();
    commands.Add("Halvene.States.StateCommands", "SwitchState", &StateCommands::SwitchState);
    commands.Add("Halvene.States.StateCommands", "EnterSubstate", &StateCommands::EnterSubstate);
}

}  // namespace Halvene

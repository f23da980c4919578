/*
 * Runs the actions of an event in list order. Each action first tries its method on its own
 * component; if that does not take the call, it chooses an argument and looks for a command that
 * accepts it. An action without a match is logged and the next ones still run.
 */
#include "framework/events/event_action.h"

#include "framework/log/log.h"

namespace Halvene::Events {

namespace {
Argument Choose(ParameterType type, const EventActionParameters& parameters, const Argument& eventArgument)
{
    switch (type) {
    case ParameterType::EventDefined:
        return eventArgument;
    case ParameterType::Void:
        return {};
    case ParameterType::Component:
        // A null component fits no command, because the cast in Read gives null for it too.
        return parameters.parametersComponent.Get();
    case ParameterType::String:
        return parameters.stringParameter;
    case ParameterType::Float:
        return parameters.floatParameter;
    case ParameterType::Int:
        return parameters.intParameter;
    case ParameterType::Bool:
        return parameters.boolParameter;
    }
    return {};
}
}  // namespace

void EventAction::Execute(const Argument& eventArgument) const
{
    if (actionComponent && actionComponent->Call(classMethod)) return;
    auto argument = Choose(parameterType, parameters, eventArgument);
    if (auto* command = Commands::Known().Find(classType, classMethod, argument)) (*command)(argument);
    else Log::ErrorFormat("Event definition error. There is no '{0}.{1}' that takes this parameter.", classType, classMethod);
}

void Event::Execute(const Argument& argument) const
{
    for (auto& action : actions) action.Execute(argument);
}

}  // namespace Halvene::Events

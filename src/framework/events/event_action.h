// An event in a scene file: a list of commands, or of operations of the scene's own objects, with their parameters.
#pragma once
#include "engine/objects/object.h"
#include "framework/events/commands.h"

namespace Halvene::Events {

enum class ParameterType : std::int32_t { EventDefined = 0, Void = 1, Component = 2, String = 3, Float = 4, Int = 5, Bool = 6 };
ENUMERATORS(ParameterType, EventDefined, Void, Component, String, Float, Int, Bool)

struct EventActionParameters {
    Engine::Handle<EventParameterComponent> parametersComponent;
    std::string stringParameter;
    float floatParameter = 0;
    std::int32_t intParameter = 0;
    bool boolParameter = false;
    FIELDS(EventActionParameters, parametersComponent, stringParameter, floatParameter, intParameter, boolParameter)
};

struct EventAction {
    std::string classType;  // of the command
    std::string classMethod;
    Engine::Handle<Engine::Object> actionComponent;  // whose operation is called; null: a command
    ParameterType parameterType = ParameterType::EventDefined;
    EventActionParameters parameters;
    FIELDS(EventAction, classType, classMethod, actionComponent, parameterType, parameters)

    void Execute(const Argument& eventArgument) const;
};

struct Event {
    std::vector<EventAction> actions;
    FIELDS(Event, actions)

    void Execute(const Argument& argument = {}) const;  // the argument is for EventDefined actions
};

}  // namespace Halvene::Events

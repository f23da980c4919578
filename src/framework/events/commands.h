// The functions that scene files may call, by class and name. A command takes no parameter, one value, or a component that holds its
// parameters.
//
//     Commands::Known().Add("Halvene.Localization.LocalizationCommands", "SetActiveLanguage", &SetActiveLanguage);
#pragma once
#include "engine/objects/component.h"

#include <functional>
#include <string>
#include <variant>
#include <vector>

namespace Halvene::Events {

// Base of the components that hold a command's parameters.
struct EventParameterComponent : Engine::Component {};

using Argument = std::variant<std::monostate, std::string, float, std::int32_t, bool, EventParameterComponent*>;

class Commands {
public:
    using Command = std::function<void(const Argument&)>;
    static Commands& Known();

    void Add(std::string classType, std::string method, void (*command)())
    {
        Keep<std::monostate>(std::move(classType), std::move(method), [command](const Argument&) { command(); });
    }
    template <class Parameter> void Add(std::string classType, std::string method, void (*command)(Parameter))
    {
        using Value = std::decay_t<Parameter>;
        Keep<Value>(std::move(classType), std::move(method), [command](const Argument& argument) { command(*Read<Value>(argument)); });
    }

    // Null if there is no such command, or it takes another kind of parameter.
    const Command* Find(const std::string& classType, const std::string& method, const Argument& argument) const;

private:
    struct Entry {
        std::string classType;
        std::string method;
        bool (*accepts)(const Argument&);
        Command command;
    };
    template <class T> void Keep(std::string classType, std::string method, Command command)
    {
        auto accepts = [](const Argument& argument) { return Read<T>(argument) != nullptr; };
        commands_.push_back({std::move(classType), std::move(method), accepts, std::move(command)});
    }
    template <class T> static auto* Read(const Argument& argument)
    {
        if constexpr (std::is_base_of_v<EventParameterComponent, T>) {
            auto* component = std::get_if<EventParameterComponent*>(&argument);
            return component ? dynamic_cast<T*>(*component) : nullptr;
        } else return std::get_if<T>(&argument);
    }
    std::vector<Entry> commands_;
};

}  // namespace Halvene::Events

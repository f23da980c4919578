// The backend functions by name. Each rule service adds its own in its constructor; see docs/building-blocks.md, "A rule".
#pragma once
#include "data/records/general/backend_response.h"
#include "data/records/general/request_parameters.h"
#include "engine/json/json.h"

#include <functional>
#include <map>

namespace Tarnwick::Pellaro::BackendLogic {

using Backend::BackendResponse;

class RuleFunctions {
public:
    // `rule` is a member function of the service: BackendResponse<…> Rule(const TheParameters&), or without parameters.
    template <class Service, class Answer, class Parameters>
    void Add(std::string name, Service* service, Answer (Service::*rule)(const Parameters&))
    {
        functions_[std::move(name)].run = [=](const BackendModel::RequestParameters* given) {
            auto* parameters = dynamic_cast<const Parameters*>(given);
            return parameters ? Engine::ToJson((service->*rule)(*parameters)) : InvalidParameters();
        };
    }
    template <class Service, class Answer> void Add(std::string name, Service* service, Answer (Service::*rule)())
    {
        functions_[std::move(name)].run = [=](const BackendModel::RequestParameters*) { return Engine::ToJson((service->*rule)()); };
    }
    // Adds a function for developers, which exists only while the debug tooling is on.
    template <class Service, class Rule> void AddDebug(const std::string& name, Service* service, Rule rule)
    {
        Add(name, service, rule);
        functions_[name].isForDevelopers = true;
    }
    void SetDebugTooling(bool isOn) { isDebugToolingOn_ = isOn; }

    // Returns the response as JSON text. If the name is unknown or the rule throws, logs it and returns a failure.
    std::string Run(const std::string& name, const BackendModel::RequestParameters* parameters) const;

private:
    struct Function {
        std::function<std::string(const BackendModel::RequestParameters*)> run;
        bool isForDevelopers = false;
    };
    static std::string InvalidParameters();

    std::map<std::string, Function> functions_;
    bool isDebugToolingOn_ = false;
};

}  // namespace Tarnwick::Pellaro::BackendLogic

/*
 * Finds the function that a service registered under a name and runs it with the given parameters.
 * Failures come back as JSON in the same form as a rule's own answer, so the caller handles one
 * kind of result.
 */
#include "backend_rules/calls/rule_functions.h"

#include "framework/log/log.h"

namespace Tarnwick::Pellaro::BackendLogic {

namespace {
constexpr int failedCode = 1;

std::string Fail(std::string message, int code) { return Engine::ToJson(BackendResponse<>::Fail(std::move(message), code)); }
}  // namespace

// Used by the wrappers that Add creates: the answer when the parameters are null or of another
// type than the rule takes. The rule is then not called.
std::string RuleFunctions::InvalidParameters() { return Fail("Invalid parameters", 201); }

std::string RuleFunctions::Run(const std::string& name, const BackendModel::RequestParameters* parameters) const
{
    auto found = functions_.find(name);
    // While the debug tooling is off, a developer function gets the same answer as an unknown
    // name.
    if (found == functions_.end() || (found->second.isForDevelopers && !isDebugToolingOn_)) {
        Halvene::Log::Error("Function with name: " + name + " was not registered! Add it here");
        return Fail("There is no backend function " + name, failedCode);
    }
    try {
        return found->second.run(parameters);
    } catch (const std::exception& error) {
        Halvene::Log::ErrorFormat("The backend function {0} failed: {1}", name, error.what());
        return Fail("The backend function " + name + " failed", failedCode);
    }
}

}  // namespace Tarnwick::Pellaro::BackendLogic

// A step of an automated flow: it waits for something in the running game, or does something there. Flows stand in assets/Flows and may
// name every task that is listed in words.cpp. Tasks remember nothing, so a flow that is ended ends them where they wait.
#pragma once
#include "engine/description/names.h"
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"
#include "toolkit/installers/resolve.h"

#include <functional>
#include <stdexcept>
#include <string>
#include <vector>

namespace Tarnwick::Pellaro::FlowTests {

struct LogEntry {
    std::string Log;
};

// What went wrong in a flow.
struct FlowTestResult {
    std::vector<LogEntry> Logs;

    bool IsError() const { return !Logs.empty(); }
    void AddLog(LogEntry entry) { Logs.push_back(std::move(entry)); }
};

class FlowTestTaskBase {
public:
    virtual ~FlowTestTaskBase() = default;
    std::string TestId() const { return Engine::FullName(typeid(*this)); }

    // Does nothing once the flow is cancelled. What the task raises is an error of the flow.
    Engine::Task<> ExecuteAsync(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const;
    Engine::Task<> ExecuteAsync(FlowTestResult& result, Engine::CancellationToken cancellation) const  // with its own timeout
    {
        return ExecuteAsync(_timeout, result, std::move(cancellation));
    }

protected:
    virtual Engine::Task<> Run(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const = 0;

    LogEntry LogError(const std::string& message) const { return {TestId() + ": " + message}; }
    // Asks once a frame. Answers false when the flow is cancelled or, which is an error, the time is up: real seconds, without pauses.
    Engine::Task<bool> WaitUntil(std::function<bool()> condition, float timeout, FlowTestResult& result,
                                 Engine::CancellationToken cancellation) const;
    // To be asked for anew after each wait, since scenes come and go.
    template <class Module> static Module& Resolve(const char* problemWithout)
    {
        if (auto* found = InjectionExtensions::Resolve<Module>()) return *found;
        throw std::runtime_error(problemWithout);
    }

private:
    float _timeout = 10;  // seconds

public:
    FIELDS(FlowTestTaskBase, _timeout)
};

}  // namespace Tarnwick::Pellaro::FlowTests

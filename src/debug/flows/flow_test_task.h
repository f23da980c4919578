// A step of an automated flow: it waits for something in the running game, or does something there. Flows are files in assets/Flows, which
// can name every task that is listed in words.cpp. Tasks have no state, so a flow can be ended at any wait.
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

    // Does nothing once the flow is cancelled. An exception from the task is an error of the flow.
    Engine::Task<> ExecuteAsync(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const;
    Engine::Task<> ExecuteAsync(FlowTestResult& result, Engine::CancellationToken cancellation) const  // with its own timeout
    {
        return ExecuteAsync(_timeout, result, std::move(cancellation));
    }

protected:
    virtual Engine::Task<> Run(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const = 0;

    LogEntry LogError(const std::string& message) const { return {TestId() + ": " + message}; }
    // Checks once a frame. Returns false if the flow is cancelled or the time is up, which is an error. The timeout is in real seconds,
    // without pauses.
    Engine::Task<bool> WaitUntil(std::function<bool()> condition, float timeout, FlowTestResult& result,
                                 Engine::CancellationToken cancellation) const;
    // Call this again after each wait, since scenes come and go.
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

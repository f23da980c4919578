// Where log lines go.
#pragma once
#include "framework/log/severity.h"

namespace Halvene::FilteredLogger {

// Called from any thread.
struct ILoggerOutput {
    virtual ~ILoggerOutput() = default;
    virtual void Log(std::string_view message, std::uint32_t priority, Severity severity) = 0;
};

namespace Output {

struct EngineLogOutput final : ILoggerOutput {
    void Log(std::string_view message, std::uint32_t priority, Severity severity) override;
};
struct ConsoleOutput final : ILoggerOutput {  // writes to the standard output, without the severity
    void Log(std::string_view message, std::uint32_t priority, Severity severity) override;
};

}  // namespace Output
}  // namespace Halvene::FilteredLogger

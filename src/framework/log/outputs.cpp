/*
 * Writes accepted log lines to the engine's console by severity, or to the standard output.
 */
#include "framework/log/outputs.h"

#include "engine/log/console.h"

#include <cstdio>
#include <string>

namespace Halvene::FilteredLogger::Output {

void EngineLogOutput::Log(std::string_view message, std::uint32_t, Severity severity)
{
    if (severity == Severity::Info) Engine::Console::Info(message);
    if (severity == Severity::Warning) Engine::Console::Warning(message);
    if (severity == Severity::Error) Engine::Console::Error(message);
}

void ConsoleOutput::Log(std::string_view message, std::uint32_t, Severity)
{
    // Joined first so that one fwrite carries the whole line and no other thread's output comes
    // between text and line break.
    auto line = std::string(message) + '\n';
    std::fwrite(line.data(), 1, line.size(), stdout);
}

}  // namespace Halvene::FilteredLogger::Output

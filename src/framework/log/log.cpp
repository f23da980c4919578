#include "framework/log/log.h"

#include "framework/log/logger.h"

namespace Halvene {

namespace {
FilteredLogger::Logger& TheLogger()
{
    static auto& logger = *new FilteredLogger::Logger;  // outlives every thread that logs
    return logger;
}
}  // namespace

void Log::Send(const LogMessage& message, std::uint32_t priority, Severity severity) { TheLogger().Log(message, priority, severity); }

bool Log::CanDisplayLog(Severity severity, std::uint32_t priority, std::source_location caller)
{
    return TheLogger().CanDisplayLog(priority, severity, caller);
}

void Log::AddConfig(std::shared_ptr<const FilteredLogger::ILoggerOutputConfig> configuration)
{
    TheLogger().AddConfig(std::move(configuration));
    accepted_ = TheLogger().AcceptedSeverities();
}

void Log::RemoveConfig(const FilteredLogger::ILoggerOutputConfig& configuration)
{
    TheLogger().RemoveConfig(configuration);
    accepted_ = TheLogger().AcceptedSeverities();
}

void Log::SetAutogenerateCategories(bool on) { TheLogger().SetAutogenerateCategories(on); }

}  // namespace Halvene

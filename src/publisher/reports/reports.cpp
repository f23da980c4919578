/*
 * Turns events and settings into log text. Callers use the free LogEvent and Set, which pass
 * everything on to the registered IReports; ReportsInLog is the implementation here and builds its
 * lines with the two Describe functions.
 */
#include "publisher/reports/reports.h"

#include "framework/core/core.h"
#include "framework/log/log.h"

#include <fmt/ranges.h>

namespace Halvene::Reports {

namespace {
std::string Describe(const Value& value)
{
    // One generic lambda serves all the types of Value; Amounts, a vector of pairs, can be
    // formatted because fmt/ranges.h is included.
    return std::visit([](auto& known) { return fmt::format("{}", known); }, value);
}
}  // namespace

std::string Describe(const Parameters& parameters)
{
    std::string text;
    for (auto& [name, value] : parameters) text += fmt::format("{}{}: {}", text.empty() ? "" : ", ", name, Describe(value));
    return text;
}

void ReportsInLog::LogEvent(const std::string& service, const std::string& event, const Parameters& parameters)
{
    Log::InfoFormat("{0} hears of {1} ({2})", service, event, Reports::Describe(parameters));
}

void ReportsInLog::Set(const std::string& service, const std::string& setting, const Value& value)
{
    Log::InfoFormat("{0} is told that {1} is {2}", service, setting, Describe(value));
}

void LogEvent(const std::string& service, const std::string& event, const Parameters& parameters)
{
    // Without a registered service the event is dropped, so callers need no check of their own.
    if (auto* reports = Core::GetService<IReports>()) reports->LogEvent(service, event, parameters);
}

void Set(const std::string& service, const std::string& setting, const Value& value)
{
    if (auto* reports = Core::GetService<IReports>()) reports->Set(service, setting, value);
}

}  // namespace Halvene::Reports

// Writes diagnostics to the log, from any thread and at any time.
//
//     Log::Warning("[Tutorial] the target is missing");
//     Log::ErrorFormat("Key '{0}' not found", key);
//     Log::Info([&] { return Describe(state); });
//
// The configuration decides which lines are written, by severity, priority and the calling namespace, class and function.
#pragma once
#include "framework/log/message.h"

#include <atomic>
#include <memory>

namespace Halvene {

namespace FilteredLogger {
struct ILoggerOutputConfig;
}  // namespace FilteredLogger

class Log {
public:
    static void Info(const LogMessage& message, std::uint32_t priority = 0) { Write(message, priority, Severity::Info); }
    static void Warning(const LogMessage& message, std::uint32_t priority = 0) { Write(message, priority, Severity::Warning); }
    static void Error(const LogMessage& message, std::uint32_t priority = 0) { Write(message, priority, Severity::Error); }

    template <class... Arguments> using Format = LogFormat<std::type_identity_t<Arguments>...>;
    template <class... Arguments> static void InfoFormat(Format<Arguments...> format, Arguments&&... arguments)
    {
        WriteFormat(format, 0, Severity::Info, arguments...);
    }
    template <class... Arguments> static void WarningFormat(Format<Arguments...> format, Arguments&&... arguments)
    {
        WriteFormat(format, 0, Severity::Warning, arguments...);
    }
    template <class... Arguments> static void ErrorFormat(Format<Arguments...> format, Arguments&&... arguments)
    {
        WriteFormat(format, 0, Severity::Error, arguments...);
    }
    template <class... Arguments> static void InfoFormat(std::uint32_t priority, Format<Arguments...> format, Arguments&&... arguments)
    {
        WriteFormat(format, priority, Severity::Info, arguments...);
    }
    template <class... Arguments> static void WarningFormat(std::uint32_t priority, Format<Arguments...> format, Arguments&&... arguments)
    {
        WriteFormat(format, priority, Severity::Warning, arguments...);
    }
    template <class... Arguments> static void ErrorFormat(std::uint32_t priority, Format<Arguments...> format, Arguments&&... arguments)
    {
        WriteFormat(format, priority, Severity::Error, arguments...);
    }

    // Whether a message of this caller would be written; saves work that is only needed for a log line.
    static bool CanDisplayLog(Severity severity, std::uint32_t priority = 0, std::source_location caller = std::source_location::current());

    static void AddConfig(std::shared_ptr<const FilteredLogger::ILoggerOutputConfig> configuration);
    static void RemoveConfig(const FilteredLogger::ILoggerOutputConfig& configuration);
    static void SetAutogenerateCategories(bool on);

private:
    static void Write(const LogMessage& message, std::uint32_t priority, Severity severity)
    {
        if (Includes(accepted_.load(std::memory_order_relaxed), severity)) Send(message, priority, severity);
    }
    template <class Format, class... Arguments>
    static void WriteFormat(const Format& format, std::uint32_t priority, Severity severity, const Arguments&... arguments)
    {
        Write(LogMessage([&] { return fmt::vformat(format.text, fmt::make_format_args(arguments...)); }, format.caller), priority,
              severity);
    }
    static void Send(const LogMessage& message, std::uint32_t priority, Severity severity);

    static inline std::atomic<Severity> accepted_ = Severity::All;  // by at least one output
};

}  // namespace Halvene

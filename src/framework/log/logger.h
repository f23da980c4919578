// Passes each message to the outputs whose configuration accepts it.
#pragma once
#include "framework/log/categories.h"
#include "framework/log/message.h"
#include "framework/log/outputs.h"

#include <atomic>
#include <memory>
#include <vector>

namespace Halvene::FilteredLogger {

// Says which messages one output writes. AddConfig reads it once: after a change, remove it and add it again.
struct ILoggerOutputConfig {
    virtual ~ILoggerOutputConfig() = default;
    virtual std::vector<CategoryConfig> Categories() const = 0;
    virtual Severity TypeFilter() const = 0;
    virtual std::string OutputProviderType() const = 0;  // the full name of an ILoggerOutput
    virtual bool DisableBuiltInOutput() const = 0;       // the one that writes everything to the engine's console
};

// Messages may come from any thread, changes only from the main thread.
class Logger {
public:
    Logger();

    void Log(const LogMessage& message, std::uint32_t priority, Severity severity) const;
    bool CanDisplayLog(std::uint32_t priority, Severity severity, const std::source_location& caller) const;
    Severity AcceptedSeverities() const;

    void AddConfig(std::shared_ptr<const ILoggerOutputConfig> configuration);
    void RemoveConfig(const ILoggerOutputConfig& configuration);
    void SetAutogenerateCategories(bool on);  // off: category filters do not apply

private:
    struct OutputConfiguration {
        std::shared_ptr<const ILoggerOutputConfig> config;
        std::string outputType;
        std::shared_ptr<ILoggerOutput> output;
        Severity typeFilter = everySeverity;
        std::vector<CategoryConfig> sortedCategories;  // the narrowest first
    };
    struct Outputs {
        std::vector<OutputConfiguration> configurations;  // include the built-in one unless another disables it
        bool autogenerateCategories = true;
    };
    class Caller;

    static bool Accepts(const OutputConfiguration& entry, std::uint32_t priority, Severity severity, Caller& caller);
    std::vector<CategoryConfig> SortCategories(const ILoggerOutputConfig& configuration) const;
    std::shared_ptr<ILoggerOutput> OutputNamed(const std::string& type) const;
    void Publish(Outputs outputs);

    OutputConfiguration builtIn_;
    std::atomic<std::shared_ptr<const Outputs>> outputs_;  // replaced as a whole, so that writers never see a half-changed list
};

}  // namespace Halvene::FilteredLogger

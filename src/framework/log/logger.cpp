#include "framework/log/logger.h"

#include "engine/description/classes.h"
#include "engine/values/guid.h"

#include <algorithm>
#include <optional>

namespace Halvene::FilteredLogger {

namespace {
// Shortens identifiers to "1f3a…", so that the log does not reveal players and devices.
std::string MaskIdentifiers(std::string text)
{
    constexpr std::size_t length = 36, firstDash = 8, shown = 4;
    for (auto dash = text.find('-', firstDash); dash != std::string::npos; dash = text.find('-', dash + 1))
        if (auto start = dash - firstDash; Engine::Guid::Parse(std::string_view(text).substr(start, length)))
            text.replace(start + shown, length - shown, "…");
    return text;
}
}  // namespace

// The name is taken from the source location at most once per message, and only if a filter needs it.
class Logger::Caller {
public:
    Caller(const std::source_location& location, bool hasCategories) : location_(location), hasCategories_(hasCategories) {}
    bool HasCategories() const { return hasCategories_; }
    const std::string& Name()
    {
        if (!name_) name_ = CallerName(location_.function_name());
        return *name_;
    }

private:
    const std::source_location& location_;
    bool hasCategories_;
    std::optional<std::string> name_;
};

Logger::Logger()
{
    builtIn_.outputType = Engine::FullName<Output::EngineLogOutput>();
    builtIn_.output = std::make_shared<Output::EngineLogOutput>();
    builtIn_.typeFilter = standardSeverities;
    Publish({});
}

void Logger::Publish(Outputs outputs)
{
    auto& entries = outputs.configurations;
    std::erase_if(entries, [](auto& entry) { return !entry.config; });
    if (std::ranges::none_of(entries, [](auto& entry) { return entry.config->DisableBuiltInOutput(); })) entries.push_back(builtIn_);
    outputs_ = std::make_shared<const Outputs>(std::move(outputs));
}

void Logger::Log(const LogMessage& message, std::uint32_t priority, Severity severity) const
{
    auto outputs = outputs_.load();
    Caller caller(message.Caller(), outputs->autogenerateCategories);
    for (auto& entry : outputs->configurations)
        if (Accepts(entry, priority, severity, caller)) entry.output->Log(MaskIdentifiers(message.Text()), priority, severity);
}

bool Logger::CanDisplayLog(std::uint32_t priority, Severity severity, const std::source_location& location) const
{
    auto outputs = outputs_.load();
    Caller caller(location, outputs->autogenerateCategories);
    return std::ranges::any_of(outputs->configurations, [&](auto& entry) { return Accepts(entry, priority, severity, caller); });
}

bool Logger::Accepts(const OutputConfiguration& entry, std::uint32_t priority, Severity severity, Caller& caller)
{
    if (!Includes(entry.typeFilter, severity)) return false;
    if (entry.sortedCategories.empty() || !caller.HasCategories()) return true;
    auto filter = std::ranges::find_if(entry.sortedCategories, [&](auto& category) { return IsIn(category.category, caller.Name()); });
    return filter == entry.sortedCategories.end() || (Includes(filter->logTypeFilter, severity) && priority >= filter->minimumPriority);
}

Severity Logger::AcceptedSeverities() const
{
    auto accepted = Severity::None;
    for (auto& entry : outputs_.load()->configurations) accepted = accepted | entry.typeFilter;
    return accepted;
}

void Logger::AddConfig(std::shared_ptr<const ILoggerOutputConfig> configuration)
{
    auto outputs = *outputs_.load();
    if (std::ranges::find(outputs.configurations, configuration, &OutputConfiguration::config) != outputs.configurations.end())
        return Log("You are trying to load already loaded config.", 0, Severity::Warning);
    OutputConfiguration entry;
    entry.outputType = configuration->OutputProviderType();
    entry.output = OutputNamed(entry.outputType);
    entry.typeFilter = configuration->TypeFilter();
    entry.sortedCategories = SortCategories(*configuration);
    entry.config = std::move(configuration);
    outputs.configurations.push_back(std::move(entry));
    Publish(std::move(outputs));
}

void Logger::RemoveConfig(const ILoggerOutputConfig& configuration)
{
    auto outputs = *outputs_.load();
    std::erase_if(outputs.configurations, [&](auto& entry) { return entry.config.get() == &configuration; });
    Publish(std::move(outputs));
}

void Logger::SetAutogenerateCategories(bool on)
{
    auto outputs = *outputs_.load();
    outputs.autogenerateCategories = on;
    Publish(std::move(outputs));
}

// Configurations that name the same class share one output.
std::shared_ptr<ILoggerOutput> Logger::OutputNamed(const std::string& type) const
{
    if (type == builtIn_.outputType) return builtIn_.output;
    for (auto& entry : outputs_.load()->configurations)
        if (entry.outputType == type) return entry.output;
    if (auto output = Engine::Classes::Known().Create<ILoggerOutput>(type)) return output;
    Log([&] { return "There is no log output '" + type + "'; the console takes its place."; }, 0, Severity::Warning);
    return builtIn_.output;
}

std::vector<CategoryConfig> Logger::SortCategories(const ILoggerOutputConfig& configuration) const
{
    std::vector<CategoryConfig> kept;
    std::string duplicates;
    for (auto& category : configuration.Categories()) {
        if (std::ranges::find(kept, category.category, &CategoryConfig::category) == kept.end()) kept.push_back(category);
        else if (("\n" + duplicates).find("\n" + category.category + "\n") == std::string::npos) duplicates += category.category + "\n";
    }
    if (!duplicates.empty()) {
        auto* info = Engine::Classes::Known().Find(typeid(configuration));
        Log("Output config '" + (info ? info->name : "") + "' contains duplicate categories:\n" + duplicates +
                "First found category will be used and duplicates will be removed. Remove duplicates from config to get rid of this "
                "warning.",
            0, Severity::Warning);
    }
    std::ranges::sort(kept, std::greater(), [](auto& category) { return category.category.size(); });
    return kept;
}

}  // namespace Halvene::FilteredLogger

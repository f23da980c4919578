// The log's settings in the configuration, and the service that applies them while the framework runs.
#pragma once
#include "framework/configuration/config_node.h"
#include "framework/core/service_class.h"
#include "framework/log/logger.h"

namespace Halvene {

struct ILoggerConfiguratorService {
    static constexpr ServiceTypeKey TypeKey{"loggerConfiguratorServiceType",
                                            "Halvene.FilteredLoggerConfigurator.LoggerConfiguratorService"};
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;
    virtual ~ILoggerConfiguratorService() = default;
};

namespace FilteredLoggerConfigurator {

struct BuildFilterSettings {
    std::string outputType = "Halvene.FilteredLogger.Output.EngineLogOutput";
    Severity typeFilter = FilteredLogger::everySeverity;
    // Switches category filters for the whole logger, not just for the output named here.
    bool autogenerateCategories = true;
    FIELDS(BuildFilterSettings, outputType, typeFilter, autogenerateCategories)
};

// Only the entries count for filtering; Categories() ignores the name.
struct CategoryGroup {
    std::string name = "New Group";
    std::vector<FilteredLogger::CategoryConfig> categories;
    FIELDS(CategoryGroup, name, categories)
};

// Is itself the configuration handed to the logger, which asks it through the overrides below;
// edits take effect there once the service applies them.
class LoggerConfiguratorConfigNode final : public Config::JsonConfigNode, public FilteredLogger::ILoggerOutputConfig {
public:
    // Lets warnings and errors through, 2 | 4 = 6; Info is 1, and 6 & 1 is 0, so it is dropped.
    BuildFilterSettings releaseBuildFilterSettings{.typeFilter = Severity::Warning | Severity::Error};
    BuildFilterSettings devBuildFilterSettings;
    CategoryGroup predefinedCategories{.name = "Predefined Categories"};
    std::vector<FilteredLogger::CategoryConfig> customCategories;
    std::vector<CategoryGroup> groupedCategories;
    FIELDS(LoggerConfiguratorConfigNode, releaseBuildFilterSettings, devBuildFilterSettings, predefinedCategories, customCategories,
           groupedCategories)

    const BuildFilterSettings& Current() const;  // those for this kind of build
    std::vector<FilteredLogger::CategoryConfig> Categories() const override;
    Severity TypeFilter() const override { return Current().typeFilter; }
    std::string OutputProviderType() const override { return Current().outputType; }
    // The built-in output also writes to the engine's console, so with the default outputType
    // lines would appear there twice.
    bool DisableBuiltInOutput() const override { return true; }
};

class LoggerConfiguratorService final : public CoreService, public ILoggerConfiguratorService {
public:
    using RequiredServices = ServiceTypes<>;
    // The call resolves to this class's own version even during destruction, and does nothing if
    // it already ran. Without it, the update event could still call a destroyed service.
    ~LoggerConfiguratorService() override { OnDeinitialize(); }

protected:
    void OnInitialize() override;
    void OnDeinitialize() override;

private:
    void Apply();
    // Shared with the logger while registered. Null before OnInitialize() and after
    // OnDeinitialize(), so Apply() may run only in between.
    std::shared_ptr<LoggerConfiguratorConfigNode> settings_;
};

}  // namespace FilteredLoggerConfigurator
}  // namespace Halvene

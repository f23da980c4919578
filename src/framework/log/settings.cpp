/*
 * Merges the configured categories and registers the settings with the log, again after each
 * external update, until the service is deinitialized.
 */
#include "framework/log/settings.h"

#include "framework/core/core.h"
#include "framework/log/log.h"

namespace Halvene::FilteredLoggerConfigurator {

const BuildFilterSettings& LoggerConfiguratorConfigNode::Current() const
{
#ifdef NDEBUG
    return releaseBuildFilterSettings;
#else
    return devBuildFilterSettings;
#endif
}

std::vector<FilteredLogger::CategoryConfig> LoggerConfiguratorConfigNode::Categories() const
{
    // A copy, so that the other lists can be appended without changing the settings.
    auto categories = predefinedCategories.categories;
    categories.insert(categories.end(), customCategories.begin(), customCategories.end());
    for (auto& group : groupedCategories) categories.insert(categories.end(), group.categories.begin(), group.categories.end());
    return categories;
}

void LoggerConfiguratorService::OnInitialize()
{
    settings_ = Core::Config().GetConfigNode<LoggerConfiguratorConfigNode>();
    settings_->ExternallyUpdated.Subscribe({this, &LoggerConfiguratorService::Apply});
    Apply();
}

void LoggerConfiguratorService::OnDeinitialize()
{
    // The destructor calls this too; after a first run, or without initialization, there is
    // nothing to undo.
    if (!settings_) return;
    settings_->ExternallyUpdated.Unsubscribe({this, &LoggerConfiguratorService::Apply});
    Log::RemoveConfig(*settings_);
    settings_ = nullptr;
}

void LoggerConfiguratorService::Apply()
{
    // Removing comes first: AddConfig takes the values once, so an entry from before the update
    // would keep filtering by the old ones.
    Log::RemoveConfig(*settings_);
    Log::AddConfig(settings_);
    Log::SetAutogenerateCategories(settings_->Current().autogenerateCategories);
}

}  // namespace Halvene::FilteredLoggerConfigurator

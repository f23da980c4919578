/*
 * Makes the framework's own classes known to the registries through which they are found at run
 * time. One function registers classes under the roles they can be read as, along with a command
 * that is called by name; the other pairs services with their interfaces. A class that is missing
 * here can't be found by its name in stored data.
 */
#include "framework/classes.h"

#include "engine/description/classes.h"
#include "framework/activity/activity_service.h"
#include "framework/core/plugins_remote_config_handler.h"
#include "framework/input/input_service.h"
#include "framework/localization/localization_commands.h"
#include "framework/log/outputs.h"
#include "framework/log/settings.h"
#include "framework/metadata/application_metadata_service.h"
#include "framework/server_time/server_date_time_service.h"
#include "framework/server_time/time_request.h"
#include "framework/update_host/update_host_service.h"

namespace Halvene {

// Must run before data that names these classes is read, since the Reader throws for a class it
// can't find.
void AddFrameworkClasses()
{
    auto& classes = Engine::Classes::Known();
    classes.Add<FilteredLogger::Output::EngineLogOutput>().As<FilteredLogger::ILoggerOutput>();
    classes.Add<FilteredLogger::Output::ConsoleOutput>().As<FilteredLogger::ILoggerOutput>();
    classes.Add<Initialization::PluginsRemoteConfigHandler>().As<IRemoteConfigHandler>();
    // The former name keeps older data readable; removing it would make such data fail.
    classes.Add<ServerTime::EngineWebRequestTimeRequest>().As<ServerTime::ITimeRequest>().FormerlyKnownAs("Halvene.HttpClientTimeRequest");
    classes.Add<ServerTime::MachineTimeRequest>().As<ServerTime::ITimeRequest>();

    Events::Commands::Known().Add("Halvene.Localization.LocalizationCommands", "SetActiveLanguage",
                                  &Localization::LocalizationCommands::SetActiveLanguage);
}

void AddFrameworkServices(ServiceClasses& services)
{
    services.Add<Metadata::ApplicationMetadataService, Metadata::IApplicationMetadataService>();
    services.Add<FilteredLoggerConfigurator::LoggerConfiguratorService, ILoggerConfiguratorService>();
    services.Add<UpdateHostService, IUpdateHostService>();
    services.Add<ActivityService, IActivityService>();
    services.Add<Input::InputService, Input::IInputService>();
    services.Add<ServerDateTimeService, ServerDateTime>();
}

}  // namespace Halvene

/*
 * Fills the shared registries of classes and commands and the given service list. Nothing is
 * created here: the entries tie names and interfaces to concrete types for later lookup.
 */
#include "data/classes.h"

#include "data/cloud/file_data_provider.h"
#include "data/saving/save_request_batcher.h"
#include "data/service/data_commands.h"
#include "data/service/data_service.h"
#include "data/stores/preferences_data_provider.h"
#include "engine/description/classes.h"

namespace Halvene::Data {

void AddDataClasses()
{
    auto& classes = Engine::Classes::Known();
    // The providers share one interface, so configuration can exchange them. Their base
    // CloudDataProvider is abstract and therefore has no entry.
    classes.Add<PreferencesDataProvider>().As<IDataProvider>();
    classes.Add<PlayerDataPlayFabCompressedDataProvider>().As<IDataProvider>();
    classes.Add<PlayerDataPlayFabDataProvider>().As<IDataProvider>();
    classes.Add<PlayFabDataProvider>().As<IDataProvider>();
    classes.Add<ConversionFromFilePlayFabDataProvider>().As<IDataProvider>();
    classes.Add<DictionaryContainerFormatter>().As<DictionaryProviderFormatter>();
    classes.Add<StringContainerToDictionaryProviderFormatter>().As<DictionaryProviderFormatter>();
    // The extra name lacks the namespace, for data that refers to the class that way.
    classes.Add<TaskSaveRequestBatcher>().As<SaveRequestBatcher>().FormerlyKnownAs("TaskSaveRequestBatcher");
    classes.Add<RoutineSaveRequestBatcher>().As<SaveRequestBatcher>().FormerlyKnownAs("RoutineSaveRequestBatcher");

    auto& commands = Events::Commands::Known();
    // These strings are the lookup keys, so they must stay even if the C++ function is renamed.
    commands.Add("Halvene.Data.DataCommands", "SetStringProperty", &DataCommands::SetStringProperty);
    commands.Add("Halvene.Data.DataCommands", "SetBoolProperty", &DataCommands::SetBoolProperty);
}

void AddDataServices(ServiceClasses& services)
{
    // Registered as itself, because the file providers request this concrete type.
    services.Add<PlayFab::PlayFabDataService>();
    services.Add<DataService, IDataService>();
}

}  // namespace Halvene::Data

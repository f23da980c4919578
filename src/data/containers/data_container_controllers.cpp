/*
 * Keeps the list of container controllers and directs requests to them by container key. Build
 * starts a new list with the internal container, and BuildForProfile then adds the others for one
 * profile; calling Build later would drop those again. Both go through Add, which keeps keys
 * unique, announces the new controller and starts its initialization if configured. Requests for
 * an unknown key log a warning and give false. Deletions that span several containers are divided
 * among their controllers.
 */
#include "data/containers/data_container_controllers.h"

#include "framework/log/log.h"

#include <algorithm>

namespace Halvene::Data {

using Engine::CompletedTask;
using Engine::Task;

void DataContainerControllers::Build(const Configuration::DataConfigNode& node)
{
    controllers_.clear();
    if (node.internalDataContainer) Add(*node.internalDataContainer, {});
}

void DataContainerControllers::BuildForProfile(const Configuration::DataConfigNode& node, const std::string& profileIdentifier)
{
    // The internal container is recognized by its address within the node and skipped, since Build
    // has already added it.
    for (auto* configuration : node.GetAllDataContainers())
        if (!node.internalDataContainer || configuration != &*node.internalDataContainer) Add(*configuration, profileIdentifier);
}

void DataContainerControllers::Add(const Configuration::DataContainerConfiguration& configuration, const std::string& profileIdentifier)
{
    // Find returns the first match, so a second controller with the same key could never be
    // reached.
    if (Find(configuration.key))
        return Log::ErrorFormat("Two data containers have the key '{0}'; the second is left out", configuration.key);
    // Held by pointer, so a controller keeps its address when the vector grows; its provider
    // subscriptions refer to that address.
    controllers_.push_back(std::make_unique<DataContainerController>(configuration, profileIdentifier, properties_, events_));
    ControllerCreated.Raise(*controllers_.back());
    // Goes through InitializeDataContainer rather than the controller, so that
    // WillInitializeContainer is raised here as well. Nobody waits for the result; the controller
    // reports it through its events.
    if (configuration.initializeAutomatically) InitializeDataContainer(configuration.key).Forget();
}

void DataContainerControllers::Deinitialize()
{
    // The controllers stay in the list and can still be found until Build clears it.
    for (auto& controller : controllers_) controller->Deinitialize();
}

DataContainerController* DataContainerControllers::Find(const std::string& key) const
{
    auto found = std::ranges::find(controllers_, key, &DataContainerController::Key);
    return found == controllers_.end() ? nullptr : found->get();
}

Task<bool> DataContainerControllers::InitializeDataContainer(const std::string& key)
{
    auto* controller = Find(key);
    if (!controller) Log::WarningFormat("Cannot initialize data container '{0}'. Container with this key not found.", key);
    else if (controller->IsInitializing()) Log::WarningFormat("Cannot initialize data container '{0}' while it's being initialized.", key);
    else {
        // Has to precede Initialize, which raises the succeeded or failed event itself, possibly
        // before it returns.
        events_.WillInitializeContainer.Raise(key);
        return controller->Initialize();
    }
    return CompletedTask(false);
}

Task<bool> DataContainerControllers::DeinitializeDataContainer(const std::string& key)
{
    auto* controller = Find(key);
    if (!controller) Log::WarningFormat("Cannot deinitialize data container '{0}'. Container with this key not found.", key);
    else if (controller->IsInitializing())
        Log::WarningFormat("Cannot deinitialize data container '{0}' while it's being initialized.", key);
    else {
        controller->Deinitialize();
        return CompletedTask(true);
    }
    return CompletedTask(false);
}

Task<bool> DataContainerControllers::DeleteProperties(std::vector<PropertyData*> records)
{
    // Grouping lets each controller delete its keys in one call: a and c from 'main' and b from
    // 'cloud' become main: a, c and cloud: b. An unknown container ends the method here, before
    // anything is deleted. The keys are copied because a successful deletion destroys the records.
    std::vector<std::pair<DataContainerController*, std::vector<std::string>>> groups;
    for (auto* record : records) {
        auto* controller = Find(record->CurrentDataContainerKey());
        if (!controller) {
            Log::Warning("Unable to remove all properties. Trying to remove properties from non existing containers.");
            co_return false;
        }
        auto group = std::ranges::find(groups, controller, &std::pair<DataContainerController*, std::vector<std::string>>::first);
        if (group == groups.end()) group = groups.insert(group, {controller, {}});
        group->second.push_back(record->Key);
    }
    // Groups deleted before a failure stay deleted.
    for (auto& [controller, keys] : groups)
        if (!co_await controller->DeleteProperties(keys)) co_return false;
    co_return true;
}

Task<bool> DataContainerControllers::ClearAll()
{
    std::vector<Task<bool>> clearings;
    // Calls all controllers before waiting for any of them, so the deletions can overlap.
    for (auto& controller : controllers_) clearings.push_back(controller->DeleteAllProperties());
    // With no containers there is nothing to clear, and the result is false.
    bool areCleared = !clearings.empty();
    // Waits for each task even after a failure, so every failing container is logged. Entry i of
    // clearings belongs to entry i of controllers_.
    for (std::size_t i = 0; i < clearings.size(); ++i)
        if (!co_await clearings[i]) {
            Log::ErrorFormat("Failed to delete properties in '{0}'", controllers_[i]->Key());
            areCleared = false;
        }
    co_return areCleared;
}

Task<bool> DataContainerControllers::Clear(const std::string& key)
{
    if (auto* controller = Find(key)) return controller->DeleteAllProperties();
    Log::WarningFormat("'{0}' clear failed. Data Container '{1}' not found.", "DataService", key);
    return CompletedTask(false);
}

}  // namespace Halvene::Data

/*
 * Checks whether the service may act and passes the work to the controllers for properties,
 * containers, profiles, conflicts and saves. OnInitialize reads the configuration, builds the
 * containers and sets isReady_ last; OnDeinitialize stops the automatic saves, drains the pending
 * ones and only then lets the containers go. Outside that span, requests to save or delete are
 * refused with a warning and the result false. Deleting properties and clearing a single container
 * first complete pending moves through the save controller.
 */
#include "data/service/data_service.h"

#include "engine/description/classes.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/update_host/update_host_service.h"

#include <algorithm>

namespace Halvene::Data {

using Engine::CompletedTask;
using Engine::Task;

namespace {
// Uses no member of the service, so it does not depend on the service that the restart shuts down.
Task<> RestartAfter(Task<bool> clearing, Engine::Completion<bool> restarted)
{
    // The restart follows whatever the clearing gave; the result is passed on only after it.
    bool isCleared = co_await clearing;
    co_await Core::Deinitialize();
    co_await Core::Initialize();
    restarted.Complete(isCleared);
}
}  // namespace

Task<bool> DataService::Reinitialize(Task<bool> clearing)
{
    Engine::Completion<bool> restarted;
    // The copy handed over and the local Completion answer the same task.
    RestartAfter(std::move(clearing), restarted).Forget();
    return restarted.Task();
}

// A default node stands in until ReadNode, so CanClear and the destructor can use node_ without a
// check.
DataService::DataService() : node_(std::make_shared<Configuration::DataConfigNode>())
{
    properties_.PropertyCreated.Subscribe({this, &DataService::OnPropertyCreated});
    properties_.PropertyRemoved.Subscribe({this, &DataService::OnPropertyRemoved});
    // Subscribed before any container is built, so that conflicts_ learns of each controller as it
    // is created.
    containers_.ControllerCreated.Subscribe({&conflicts_, &DataConflictController::Watch});
}

DataService::~DataService()
{
    // Comes first, so that no task of the service goes on while the rest is taken apart.
    EndTasks();
    automaticSaves_.Detach();
    node_->ExternallyUpdated.Unsubscribe({this, &DataService::OnNodeUpdated});
}

void DataService::ReadNode()
{
    node_ = Core::Config().GetDeserializedPropertyTree<Configuration::DataConfigNode>(Configuration::DataConfigNode::ConfigKey);
    // Upgraded before anything else reads the node, as the steps of OnInitialize hand its contents
    // on.
    node_->UpgradeVersion();
    node_->ExternallyUpdated.Subscribe({this, &DataService::OnNodeUpdated});
    // Former names have to be known before saves_.Initialize creates the batcher from its
    // configured type name. A name that cannot be added only gives a warning.
    for (auto& [typeName, formerTypeName] : node_->formerTypeNameDefinitions)
        if (!Engine::Classes::Known().AddFormerName(typeName, formerTypeName))
            Log::WarningFormat("Data Service unable to load type '{0}' from former type name definition. Check '{1}'.", typeName,
                               "DataConfigNode");
}

// The internal container comes first, since it knows the current profile, whose data the others load.
Task<bool> DataService::OnInitialize()
{
    ReadNode();
    properties_.Initialize(node_);
    profiles_.Initialize(node_->profiles);
    saves_.Initialize(node_->saveRequestBatcherTypeName);
    containers_.Build(*node_);
    // Can be null; the conflicts and the containers then get an empty string. Note that the former
    // take the profile's key and the latter its uniqueIdentifier.
    auto* profile = CurrentProfile();
    conflicts_.Begin(profile ? profile->key : "");
    containers_.BuildForProfile(*node_, profile ? profile->uniqueIdentifier : "");
    // Attached only after the containers exist, since a pause goes through all their controllers.
    automaticSaves_.Attach(*Core::UpdateHost());
    isReady_ = true;
    return CompletedTask(true);
}

Task<> DataService::OnDeinitialize()
{
    automaticSaves_.Detach();
    // Has to run while isReady_ is still true, because SaveAll refuses otherwise.
    if (node_->saveAllDataOnDeinitialization) co_await SaveAll(false);
    // Lowered before the drain, so that no new requests come in through the service while it
    // waits.
    isReady_ = false;
    // Running saves still use the container controllers, so this has to end before
    // containers_.Deinitialize.
    co_await saves_.Deinitialize();
    node_->ExternallyUpdated.Unsubscribe({this, &DataService::OnNodeUpdated});
    conflicts_.Begin({});
    containers_.Deinitialize();
}

// Of a changed configuration, only the saving mode reaches the existing controllers here. A
// container that the node no longer lists keeps its mode.
void DataService::OnNodeUpdated()
{
    for (auto& controller : containers_.Controllers())
        if (auto* configuration = node_->FindContainer(controller->Key())) controller->Configuration.savingMode = configuration->savingMode;
}

void DataService::OnPropertyRemoved(PropertyData& record)
{
    events_.PropertyRemoved.Raise(record.Key);
    events_.PropertyDeleted.Raise(record.Key);
}

Task<bool> DataService::DeleteProperty(std::string key)
{
    if (!isReady_) Log::WarningFormat("Cannot delete property '{0}' until '{1}' is initialized.", key, "DataService");
    else if (properties_.Find(key)) return DeleteStored({std::move(key)});
    else Log::WarningFormat("Unable to remove property '{0}'.Properties does not exist.", key);
    return CompletedTask(false);
}

Task<bool> DataService::DeleteProperties(std::vector<std::string> keys)
{
    if (!isReady_) {
        Log::WarningFormat("Cannot delete properties until '{0}' is initialized.", "DataService");
        return CompletedTask(false);
    }
    // All or nothing: Find leaves out unknown and repeated keys, so a list with a key given twice
    // yields one record for two keys and is refused as well.
    if (Find(keys).size() == keys.size()) return DeleteStored(std::move(keys));
    Log::Warning("Unable to remove all properties. Trying to remove properties that do not exist.");
    return CompletedTask(false);
}

std::vector<PropertyData*> DataService::Find(const std::vector<std::string>& keys) const
{
    std::vector<PropertyData*> records;
    for (auto& key : keys)
        if (auto* record = properties_.Find(key); record && std::ranges::find(records, record) == records.end()) records.push_back(record);
    return records;
}

Task<bool> DataService::DeleteStored(std::vector<std::string> keys)
{
    // If a pending move cannot be saved, nothing is deleted at all.
    for (auto& key : keys)
        if (auto* record = properties_.Find(key); record && properties_.IsMoving(*record))
            if (!co_await FinishMoves(record->CurrentDataContainerKey())) co_return false;
    // The records are looked up again, because the awaits above may have outlived earlier
    // pointers.
    co_return co_await containers_.DeleteProperties(Find(keys));
}

// Call it before deleting: otherwise the container that a property leaves would bring it back at the next start.
Task<bool> DataService::FinishMoves(const std::string& containerKey)
{
    // Without a pending move, or before the service is ready, this reports true and saves nothing.
    bool isMoving = isReady_ && properties_.WasPropertyMovedToOrFromContainer(containerKey);
    return isMoving ? saves_.SaveContainer(containerKey, true) : CompletedTask(true);
}

// The move happens in memory first. Saving the target then finds it pending and stores both
// containers in the order that SaveMovedProperties keeps. Before the service is ready, the move is
// still made but the answer is false.
Task<bool> DataService::MoveProperties(const std::string& sourceKey, const std::string& targetKey)
{
    properties_.MoveProperties(sourceKey, targetKey);
    return Save(targetKey, false);
}

bool DataService::IsContainerInitialized(const std::string& key) const
{
    auto* controller = containers_.Find(key);
    return controller && controller->IsInitialized();
}

bool DataService::IsContainerAvailable(const std::string& key) const
{
    auto* controller = containers_.Find(key);
    // A container that runs on its fallback provider does exist, but does not count as available.
    return controller && !controller->IsFallbackProvider();
}

bool DataService::IsDataFormatCorrect(const std::string& key) const
{
    auto* controller = containers_.Find(key);
    // An unknown container counts as correct, whereas the two checks above answer false for it.
    return !controller || !controller->IsDataCorrupted();
}

Task<bool> DataService::InitializeDataContainer(const std::string& key)
{
    if (isReady_) return containers_.InitializeDataContainer(key);
    Log::WarningFormat("Cannot initialize data container '{0}'. Data module is not yet initialized.", key);
    return CompletedTask(false);
}

Task<bool> DataService::DeinitializeDataContainer(const std::string& key)
{
    if (isReady_) return containers_.DeinitializeDataContainer(key);
    Log::WarningFormat("Cannot deinitialize data container '{0}'. Data module is not initialized.", key);
    return CompletedTask(false);
}

Task<bool> DataService::CanSave(const std::string& containerKey)
{
    if (!isReady_) Log::WarningFormat("Cannot save data of data container '{0}' until all data containers are initialized", containerKey);
    // Both a service that is not ready and an unknown key end up as null here, and so as false.
    auto* controller = isReady_ ? containers_.Find(containerKey) : nullptr;
    return controller ? controller->Container()->Provider().CanSave() : CompletedTask(false);
}

// Leaves out the internal container, so SaveAll does not store it; Save with its key does.
std::vector<std::string> DataService::KeysToSave() const
{
    std::vector<std::string> keys;
    for (auto& controller : containers_.Controllers())
        if (controller->Key() != InternalContainerKey()) keys.push_back(controller->Key());
    return keys;
}

Task<bool> DataService::SaveAll(bool immediately)
{
    if (isReady_) return saves_.SaveContainers(KeysToSave(), immediately);
    Log::WarningFormat("Cannot save all data until '{0}' is initialized.", "DataService");
    return CompletedTask(false);
}

Task<bool> DataService::Save(const std::string& containerKey, bool immediately)
{
    if (isReady_) return saves_.SaveContainer(containerKey, immediately);
    Log::WarningFormat("Cannot save data container '{0}' until '{1}' is initialized.", containerKey, "DataService");
    return CompletedTask(false);
}

Task<bool> DataService::SaveProperty(const std::string& key, bool immediately)
{
    if (isReady_) return saves_.SaveProperty(key, immediately);
    Log::WarningFormat("Cannot save property '{0}' until '{1}' is initialized.", key, "DataService");
    return CompletedTask(false);
}

bool DataService::CanClear() const
{
    if (!node_->allowClear)
        Log::WarningFormat("'{0}' clearing properties is disabled in '{1}'. Check remote config to change this.", "DataService",
                           "DataConfigNode");
    return node_->allowClear;
}

Task<bool> DataService::ClearAll() { return CanClear() ? containers_.ClearAll() : CompletedTask(false); }
Task<bool> DataService::Clear(std::string containerKey)
{
    // Each step runs only if the one before it gave true: a failed move leaves the container
    // uncleared.
    co_return CanClear() && co_await FinishMoves(containerKey) && co_await containers_.Clear(containerKey);
}
Task<bool> DataService::ClearAllAndReinitialize() { return Reinitialize(ClearAll()); }
Task<bool> DataService::ClearAndReinitialize(const std::string& containerKey) { return Reinitialize(Clear(containerKey)); }

}  // namespace Halvene::Data

/*
 * Connects one configured data container with the property registry and the data events. The
 * constructor chooses the container, Initialize opens it, and Load hands what was read to Take,
 * which fills the registry. Saving runs the other way: records are serialized into a map of
 * values, and the container receives that map. While isLoading_ is set, saves and deletions are
 * refused, so a half-filled registry cannot reach the store. Earlier definitions of the container
 * supply data when the current one holds none, and deleting everything empties them too.
 */
#include "data/containers/data_container_controller.h"

#include "framework/log/log.h"
#include "framework/utilities/file_utility.h"

#include <fmt/chrono.h>

#include <ranges>

namespace Halvene::Data {

using Engine::CompletedTask;
using Engine::Task;

DataContainerController::DataContainerController(Configuration::DataContainerConfiguration configuration, std::string profileIdentifier,
                                                 Properties& properties, DataEvents& events)
    : Configuration(std::move(configuration)),
      profileIdentifier_(std::move(profileIdentifier)),
      properties_(properties),
      events_(events)
{
    // container_ has to be set from here on, because the other methods use it unconditionally.
    CreateContainer();
}

// The last entry of the history is the current definition; the result is null if the history is
// empty. The pointer refers into Configuration, so changing the history can invalidate it.
const Configuration::DataContainerDefinition* DataContainerController::Definition() const
{
    auto& history = Configuration.dataContainerDefinitionHistory;
    return history.empty() ? nullptr : &history.back();
}

void DataContainerController::CreateContainer()
{
    auto* definition = Definition();
    if (definition) container_ = DataContainer::Create(Configuration.uniqueDataIdentifier, profileIdentifier_, *definition);
    isFallbackProvider_ = !container_ || !container_->Provider().IsAvailable();
    if (isFallbackProvider_) {
        Log::ErrorFormat("Data provider '{0}' is unavailable. Data dataContainerKey '{1}' will use default data dataContainerKey",
                         definition ? definition->providerTypeName : "", Key());
        // The replacement keeps this container's identifiers but takes the latest definition of
        // the first container in a default-constructed configuration.
        auto local = Configuration::DataConfigNode().dataContainers.front().dataContainerDefinitionHistory.back();
        container_ = DataContainer::Create(Configuration.uniqueDataIdentifier, profileIdentifier_, local);
    }
    // Done after the choice above, so that a replacement container gets the same setting and
    // subscriptions.
    container_->SerializeOnThread = Configuration.serializeOnThread;
    container_->Provider().DataUpdated.Subscribe({this, &DataContainerController::OnDataUpdated});
    container_->Provider().PropertyDataUpdated.Subscribe({this, &DataContainerController::OnPropertyDataUpdated});
}

Task<bool> DataContainerController::Initialize()
{
    if (isInitializing_ || IsInitialized()) co_return false;
    Log::InfoFormat("Initialize Data Container Controller for Data Container '{0}'", Key());
    isInitializing_ = true;
    bool isReady = co_await container_->Initialize();
    // The container itself may count as initialized by now, so this flag keeps IsInitialized()
    // false until the properties are loaded.
    isLoading_ = true;
    if (isReady) co_await Load();
    // Both flags are cleared before the event is raised, so a handler can already delete
    // properties.
    isLoading_ = isInitializing_ = false;
    Log::InfoFormat("Data container controller '{0}' initialization {1}", Key(), isReady ? "succeeded" : "failed");
    (isReady ? events_.ContainerInitializationSucceeded : events_.ContainerInitializationFailed).Raise(Key());
    co_return isReady;
}

void DataContainerController::Deinitialize() { container_->Provider().Deinitialize(); }

Task<> DataContainerController::Load()
{
    auto loaded = container_->LoadAll();
    if (loaded.values.empty())
        if (auto former = co_await LoadFormerData(); !former.empty()) {
            // The damaged entries are moved away before SaveAll writes the former data to this
            // container. Without former data, Take below sets them aside instead.
            if (loaded.damage) container_->Provider().SetAside(loaded.damage->keys);
            // Takes a copy, since the values are still needed for the save. That save brings the
            // former data into the current container, so the next start finds it there and does
            // not search the history again.
            Take({former, std::nullopt});
            co_await container_->SaveAll(std::move(former), true);
            co_return;
        }
    Take(std::move(loaded));
}

void DataContainerController::Take(LoadedData loaded)
{
    Log::InfoFormat("Loaded {0} properties of container '{1}'", loaded.values.size(), Key());
    // Describes the latest load only: a later load without damage clears it.
    isDataCorrupted_ = loaded.damage.has_value();
    if (loaded.damage) SetAside(*loaded.damage);
    properties_.Load(Key(), std::move(loaded.values), container_->Provider().Owner());
    // Raised last, so that handlers find the readable properties already loaded.
    if (loaded.damage) events_.DataFormatError.Raise(Key());
}

void DataContainerController::OnDataUpdated()
{
    isLoading_ = true;  // prevents saving and deleting while the data is incomplete
    Take(container_->LoadAll());
    isLoading_ = false;
}

// Unreadable data must neither stop the game nor be lost: it stays in the store under other keys, and is also written to a file for
// inspection.
void DataContainerController::SetAside(const LoadedData::Damage& damage)
{
    using namespace Utility;
    container_->Provider().SetAside(damage.keys);
    auto now = std::time(nullptr);
    // The time is written with dashes, as in 03-04-05, because Windows does not allow colons in
    // file names.
    auto file = fmt::format("DataContainerDump/{}_{:%Y-%m-%dT%H-%M-%S}.txt", Key(), fmt::localtime(now));
    bool isWritten = FileUtility::WriteTextFile(file, damage.texts, TargetDirectory::PersistentDataPath);
    Log::ErrorFormat("Some data of container '{0}' cannot be read and was set aside{1}: {2}", Key(),
                     isWritten ? ", also as '" + file + "'" : "", damage.problem);
}

// The containers of earlier definitions, the latest first.
std::vector<std::shared_ptr<DataContainer>> DataContainerController::FormerContainers() const
{
    std::vector<std::shared_ptr<DataContainer>> containers;
    // A copy, because the current definition is removed from it. A history of A, B, C gives the
    // containers of B and then A; definitions for which no container can be created are skipped.
    auto history = Configuration.dataContainerDefinitionHistory;
    if (!history.empty()) history.pop_back();
    for (auto& definition : std::views::reverse(history))
        if (auto former = DataContainer::Create(Configuration.uniqueDataIdentifier, profileIdentifier_, definition))
            containers.push_back(std::move(former));
    return containers;
}

Task<StoredValues> DataContainerController::LoadFormerData()
{
    for (auto& former : FormerContainers()) {
        if (!co_await former->Initialize()) continue;
        auto loaded = former->LoadAll();
        // A damaged or empty container is passed over in favour of an older one, so the result
        // comes whole from a single container and is never a mixture.
        if (!loaded.damage && !loaded.values.empty()) co_return std::move(loaded.values);
    }
    co_return StoredValues{};
}

// Otherwise the data would come back at the next start.
Task<bool> DataContainerController::DeleteFormerData()
{
    bool isDeleted = true;
    // DeleteAll stands before isDeleted in the condition, so the remaining containers are still
    // emptied after one has failed. Containers that cannot save or be initialized are skipped and
    // do not count as failures.
    for (auto& former : FormerContainers())
        if (co_await former->Provider().CanSave() && co_await former->Initialize()) isDeleted = co_await former->DeleteAll() && isDeleted;
    co_return isDeleted;
}

SaveError DataContainerController::CheckSave() const
{
    auto refuse = [](std::string reason) {
        Log::Warning(reason);
        return reason;
    };
    if (!IsInitialized()) return refuse(fmt::format("Trying to save data container '{}' before it is initialized.", Key()));
    return std::nullopt;
}

// Serializes the records in the provider's format. Empty values are left out, and a key that
// occurs twice keeps its first value. The first failure ends the whole save, so callers must
// discard the partly filled map when an error is returned.
SaveError DataContainerController::Read(const std::vector<PropertyData*>& records, StoredValues& values) const
{
    for (auto* record : records) {
        try {
            auto value = record->Store(container_->Provider().Format);
            if (!value.value.empty()) values.emplace(record->Key, std::move(value));
        } catch (const std::exception& error) {
            Log::ErrorFormat("Unable to serialize property '{0}'. Data save will fail.", record->Key);
            return error.what();
        }
    }
    return std::nullopt;
}

// Gathers the container's own records and the guests into one complete set for SaveAll. Guest keys
// without a record are skipped. Nothing is handed to the container if the check or the
// serialization fails.
Task<SaveError> DataContainerController::SaveAllProperties(bool immediately, const std::vector<std::string>& guests)
{
    Log::InfoFormat("Saving data container '{0}'", Key());
    auto records = properties_.OfContainer(Key());
    for (auto& key : guests)
        if (auto* record = properties_.Find(key)) records.push_back(record);
    StoredValues values;
    auto error = CheckSave();
    if (!error) error = Read(records, values);
    if (error) return CompletedTask(std::move(error));
    return container_->SaveAll(std::move(values), immediately);
}

Task<SaveError> DataContainerController::SaveProperties(std::vector<PropertyData*> records, bool immediately)
{
    // Adds the unreadable values kept beside each property, because saving the property could
    // overwrite the entry they came from. With 'gold' given and 'gold.unreadable' present, both
    // are saved. The count is fixed beforehand so that added records are not searched in turn, and
    // the index stays valid when the vector grows.
    for (std::size_t i = 0, count = records.size(); i < count; ++i)
        for (auto* aside : properties_.SetAsideFrom(*records[i])) records.push_back(aside);
    StoredValues values;
    auto error = CheckSave();
    if (!error) error = Read(records, values);
    if (error) return CompletedTask(std::move(error));
    return container_->SaveProperties(std::move(values), immediately);
}

bool DataContainerController::CanDelete() const
{
    if (isLoading_) Log::Warning("Deleting properties is not possible while properties are being set up.");
    return !isLoading_;
}

Task<bool> DataContainerController::DeleteProperties(std::vector<std::string> keys)
{
    // The store comes first: if it refuses, the records stay and still match what is stored.
    if (!CanDelete() || !co_await container_->DeleteProperties(keys)) co_return false;
    for (auto& key : keys) properties_.RemoveProperty(key);
    co_return true;
}

void DataContainerController::RemoveProperties()
{
    // OfContainer returns a separate list, so records can be removed during the loop. The key is
    // copied because RemoveProperty destroys the record that holds it.
    for (auto* record : properties_.OfContainer(Key())) {
        Log::InfoFormat("Remove property '{0}' of container '{1}'.", record->Key, Key());
        properties_.RemoveProperty(std::string(record->Key));
    }
}

Task<bool> DataContainerController::DeleteAllProperties()
{
    if (!CanDelete()) co_return false;
    RemoveProperties();
    // Former data goes first, and if that fails the current container is not touched. In the
    // opposite order a failure could leave an empty current container, and the next Load would
    // bring the former data back.
    bool isDeleted = co_await DeleteFormerData() && co_await container_->DeleteAll();
    if (isDeleted) RemoveProperties();  // those created meanwhile
    else OnDataUpdated();               // reloads what is still there
    co_return isDeleted;
}

bool DataContainerController::HasProfiles() const
{
    auto* definition = Definition();
    return definition && definition->enableProfileSupport;
}

Task<ProfileEmptiness> DataContainerController::IsProfileEmpty(const std::string& profileIdentifier)
{
    // Without profile support no profile has data of its own here, so each one is reported as
    // empty without asking the provider.
    return HasProfiles() ? container_->Provider().IsProfileEmpty(profileIdentifier) : CompletedTask(ProfileEmptiness{true, true});
}

Task<bool> DataContainerController::ClearProfileData(const std::string& profileIdentifier)
{
    // Without profile support this reports success and deletes nothing, because the data belongs
    // to all profiles.
    return HasProfiles() ? container_->Provider().DeleteProfileData(profileIdentifier) : CompletedTask(true);
}

}  // namespace Halvene::Data

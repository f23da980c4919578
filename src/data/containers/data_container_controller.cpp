#include "data/containers/data_container_controller.h"

#include "framework/log/log.h"
#include "framework/utilities/file_utility.h"

#include <fmt/chrono.h>

#include <ranges>

namespace Halvene::Data {

using Engine::CompletedTask;
using Engine::Task;

DataContainerController::DataContainerController(Configuration::DataContainerConfiguration configuration, std::string profileIdentifier,
                                                 bool isOtherProfile, Properties& properties, DataEvents& events)
    : Configuration(std::move(configuration)),
      profileIdentifier_(std::move(profileIdentifier)),
      isOtherProfile_(isOtherProfile),
      properties_(properties),
      events_(events)
{
    CreateContainer();
}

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
        auto local = Configuration::DataConfigNode().dataContainers.front().dataContainerDefinitionHistory.back();
        container_ = DataContainer::Create(Configuration.uniqueDataIdentifier, profileIdentifier_, local);
    }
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
    isLoading_ = true;
    if (isReady) isReady = co_await Load();
    isLoading_ = isInitializing_ = false;
    Log::InfoFormat("Data container controller '{0}' initialization {1}", Key(), isReady ? "succeeded" : "failed");
    (isReady ? events_.ContainerInitializationSucceeded : events_.ContainerInitializationFailed).Raise(Key());
    co_return isReady;
}

void DataContainerController::Deinitialize() { container_->Provider().Deinitialize(); }

Task<bool> DataContainerController::Load()
{
    auto loaded = container_->LoadAll();
    if (loaded.values.empty())
        if (auto former = co_await LoadFormerData(); !former.empty()) {
            if (loaded.damage) container_->Provider().SetAside(loaded.damage->keys);
            Take({former, std::nullopt});
            co_await container_->SaveAll(std::move(former), true);
            co_return true;
        }
    co_return Take(std::move(loaded));
}

bool DataContainerController::Take(LoadedData loaded)
{
    Log::InfoFormat("Loaded {0} properties of container '{1}'", loaded.values.size(), Key());
    isDataCorrupted_ = loaded.damage && !SetAside(*loaded.damage);
    if (!isDataCorrupted_) properties_.Load(Key(), std::move(loaded.values), std::exchange(isOtherProfile_, false));
    if (loaded.damage) events_.DataFormatError.Raise(Key());
    return !isDataCorrupted_;
}

// Unreadable data must not stop the game, nor be lost: it goes to a file and, in the store, under other keys.
bool DataContainerController::SetAside(const LoadedData::Damage& damage)
{
    using namespace Utility;
    auto now = std::time(nullptr);
    auto file = fmt::format("DataContainerDump/{}_{:%Y-%m-%dT%H-%M-%S}.txt", Key(), fmt::localtime(now));
    if (!FileUtility::WriteTextFile(file, damage.texts, TargetDirectory::PersistentDataPath)) {
        Log::ErrorFormat("Unable to load data from container '{0}'. Marking container as corrupted. {1}", Key(), damage.problem);
        return false;
    }
    container_->Provider().SetAside(damage.keys);
    Log::ErrorFormat("Some data of container '{0}' cannot be read and was set aside, also as '{1}': {2}", Key(), file, damage.problem);
    return true;
}

// Data that an earlier choice of store still has, the latest choice first.
Task<StoredValues> DataContainerController::LoadFormerData()
{
    auto history = Configuration.dataContainerDefinitionHistory;
    if (!history.empty()) history.pop_back();
    for (auto& definition : std::views::reverse(history)) {
        auto former = DataContainer::Create(Configuration.uniqueDataIdentifier, profileIdentifier_, definition);
        if (!former || !co_await former->Initialize()) continue;
        auto loaded = former->LoadAll();
        if (!loaded.damage && !loaded.values.empty()) co_return std::move(loaded.values);
    }
    co_return StoredValues{};
}

SaveError DataContainerController::CheckSave() const
{
    auto refuse = [](std::string reason) {
        Log::Warning(reason);
        return reason;
    };
    if (isDataCorrupted_)
        return refuse(
            fmt::format("Trying to save properties of data container '{}'. Saving is not possible after data has been corrupted.", Key()));
    if (!IsInitialized()) return refuse(fmt::format("Trying to save data container '{}' before it is initialized.", Key()));
    return std::nullopt;
}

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

Task<SaveError> DataContainerController::SaveAllProperties(bool immediately)
{
    Log::InfoFormat("Saving data container '{0}'", Key());
    StoredValues values;
    auto error = CheckSave();
    if (!error) error = Read(properties_.OfContainer(Key()), values);
    if (error) return CompletedTask(std::move(error));
    return container_->SaveAll(std::move(values), immediately);
}

Task<SaveError> DataContainerController::SaveProperties(std::vector<PropertyData*> records, bool immediately)
{
    for (std::size_t i = 0, count = records.size(); i < count; ++i)
        if (auto* aside = properties_.Find(records[i]->Key + Properties::UnreadableEnding)) records.push_back(aside);
    StoredValues values;
    auto error = CheckSave();
    if (!error) error = Read(records, values);
    if (error) return CompletedTask(std::move(error));
    return container_->SaveProperties(std::move(values), immediately);
}

Task<bool> DataContainerController::DeleteProperties(std::vector<std::string> keys)
{
    if (!co_await container_->DeleteProperties(keys)) co_return false;
    for (auto& key : keys) properties_.RemoveProperty(key);
    co_return true;
}

void DataContainerController::RemoveProperties()
{
    for (auto* record : properties_.OfContainer(Key())) {
        Log::InfoFormat("Remove property '{0}' of container '{1}'.", record->Key, Key());
        properties_.RemoveProperty(std::string(record->Key));
    }
}

Task<bool> DataContainerController::DeleteAllProperties()
{
    RemoveProperties();
    if (!co_await container_->DeleteAll()) co_return false;
    RemoveProperties();  // those that came meanwhile
    co_return true;
}

Task<ProfileEmptiness> DataContainerController::IsProfileEmpty(const std::string& profileIdentifier)
{
    auto* definition = Definition();
    if (!definition || !definition->enableProfileSupport) return CompletedTask(ProfileEmptiness{true, true});
    return container_->Provider().IsProfileEmpty(profileIdentifier);
}

Task<bool> DataContainerController::ClearProfileData(const std::string& profileIdentifier)
{
    return container_->Provider().DeleteProfileData(profileIdentifier);
}

}  // namespace Halvene::Data

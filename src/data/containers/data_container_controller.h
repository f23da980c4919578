// Manages one configured container: creates it, and loads, saves and deletes its properties.
#pragma once
#include "data/containers/data_container.h"
#include "data/properties/properties.h"
#include "data/service/data_events.h"

namespace Halvene::Data {

class DataContainerController : public Engine::TaskOwner {
public:
    DataContainerController(Configuration::DataContainerConfiguration configuration, std::string profileIdentifier, Properties& properties,
                            DataEvents& events);
    ~DataContainerController() { EndTasks(); }

    Configuration::DataContainerConfiguration Configuration;
    const std::string& Key() const { return Configuration.key; }
    const std::shared_ptr<DataContainer>& Container() const { return container_; }
    bool IsInitialized() const { return container_->IsInitialized() && !isLoading_; }
    bool IsInitializing() const { return isInitializing_; }
    bool IsDataCorrupted() const { return isDataCorrupted_; }        // some of the loaded data was unreadable and is set aside
    bool IsFallbackProvider() const { return isFallbackProvider_; }  // the configured store is not available

    Engine::Task<bool> Initialize();  // also false if it is already initialized
    void Deinitialize();

    // These read the values before they return. `guests` are properties of other containers that cannot take them yet.
    Engine::Task<SaveError> SaveAllProperties(bool immediately, const std::vector<std::string>& guests = {});
    Engine::Task<SaveError> SaveProperties(std::vector<PropertyData*> records, bool immediately);

    Engine::Task<bool> DeleteProperties(std::vector<std::string> keys);
    Engine::Task<bool> DeleteAllProperties();
    Engine::Task<ProfileEmptiness> IsProfileEmpty(const std::string& profileIdentifier);
    Engine::Task<bool> ClearProfileData(const std::string& profileIdentifier);

private:
    const Configuration::DataContainerDefinition* Definition() const;
    bool HasProfiles() const;  // if not, all profiles share its data, and none of them can clear it
    void CreateContainer();
    Engine::Task<> Load();
    void Take(LoadedData loaded);
    std::vector<std::shared_ptr<DataContainer>> FormerContainers() const;
    Engine::Task<StoredValues> LoadFormerData();
    Engine::Task<bool> DeleteFormerData();
    void SetAside(const LoadedData::Damage& damage);
    SaveError CheckSave() const;
    SaveError Read(const std::vector<PropertyData*>& records, StoredValues& values) const;
    void RemoveProperties();
    bool CanDelete() const;
    void OnDataUpdated();
    void OnPropertyDataUpdated(const std::string&) { OnDataUpdated(); }

    std::string profileIdentifier_;
    Properties& properties_;
    DataEvents& events_;
    std::shared_ptr<DataContainer> container_;
    bool isInitializing_ = false;
    bool isLoading_ = false;
    bool isDataCorrupted_ = false;
    bool isFallbackProvider_ = false;
};

}  // namespace Halvene::Data

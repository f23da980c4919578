// The data that the game keeps between runs: typed properties by string keys, each in a named container. Get the service with Core::Data().
//
//     auto volume = data.GetProperty("soundVolume", 1.0f, data.DefaultLocalContainerKey());
//     volume->SetValue(0.5f);
//     data.SaveProperty("soundVolume").Forget();
//
// A property can be used before its container is loaded; loading then replaces its value with the stored one. Operations that are refused
// log the reason and return false. A save returns true once the data is safely stored.
#pragma once
#include "data/conflicts/data_conflict.h"
#include "data/containers/data_container_controllers.h"
#include "framework/core/service_class.h"

namespace Halvene::Data {

struct IDataService {
    static constexpr ServiceTypeKey TypeKey{"dataServiceType", "Halvene.Data.DataService"};
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;

    virtual ~IDataService() = default;
    virtual bool IsReady() const = 0;  // the service runs; its containers may still be loading
    virtual DataEvents& Events() = 0;

    // Properties. The same key always returns the same property, or null if its value is of another class. Without a container key, the
    // property belongs to the default container.
    template <class T> std::shared_ptr<SmartProperty<T>> GetProperty(const std::string& key, T defaultValue = {})
    {
        return Registry().GetProperty<T>(key, std::move(defaultValue), DefaultContainerKey());
    }
    template <class T>
    std::shared_ptr<SmartProperty<T>> GetProperty(const std::string& key, T defaultValue, const std::string& containerKey)
    {
        return Registry().GetProperty<T>(key, std::move(defaultValue), containerKey);
    }
    template <class T> std::shared_ptr<SmartProperty<T>> GetTemporaryProperty(const std::string& key, T defaultValue = {})  // never saved
    {
        return Registry().GetTemporaryProperty<T>(key, std::move(defaultValue));
    }
    bool ContainsPropertyKey(const std::string& key) { return Registry().Find(key) != nullptr; }
    virtual Properties& Registry() = 0;
    virtual bool RemoveProperty(const std::string& key) = 0;  // only from memory; the stored value remains
    virtual Engine::Task<bool> DeleteProperty(std::string key) = 0;
    virtual Engine::Task<bool> DeleteProperties(std::vector<std::string> keys) = 0;  // within each container, all or none
    virtual Engine::Task<bool> MoveProperties(const std::string& sourceKey, const std::string& targetKey) = 0;

    // Containers
    virtual std::string DefaultContainerKey() const = 0;
    virtual std::string DefaultLocalContainerKey() const = 0;  // for the settings of this device
    virtual std::string DefaultCloudContainerKey() const = 0;
    virtual std::string InternalContainerKey() const = 0;
    virtual DataContainerController* FindContainer(const std::string& key) = 0;
    virtual bool IsContainerInitialized(const std::string& key) const = 0;
    virtual bool IsContainerAvailable(const std::string& key) const = 0;  // in its configured store, not in a fallback
    virtual bool IsDataFormatCorrect(const std::string& key) const = 0;
    virtual Engine::Task<bool> InitializeDataContainer(const std::string& key) = 0;  // also false if it is already initialized
    virtual Engine::Task<bool> DeinitializeDataContainer(const std::string& key) = 0;

    // Saving. `immediately` means before the call returns, for containers on this device.
    virtual Engine::Task<bool> CanSave(const std::string& containerKey) = 0;
    virtual Engine::Task<bool> SaveAll(bool immediately = false) = 0;
    virtual Engine::Task<bool> Save(const std::string& containerKey, bool immediately = false) = 0;
    virtual Engine::Task<bool> SaveProperty(const std::string& key, bool immediately = false) = 0;

    // Clearing, unless the configuration forbids it.
    virtual Engine::Task<bool> ClearAll() = 0;
    virtual Engine::Task<bool> Clear(std::string containerKey) = 0;
    virtual Engine::Task<bool> ClearAllAndReinitialize() = 0;  // restarts the framework even if clearing was refused
    virtual Engine::Task<bool> ClearAndReinitialize(const std::string& containerKey) = 0;

    // Profiles
    virtual const Profiles& GetProfiles() const = 0;
    virtual const Profile* CurrentProfile() = 0;                    // null if the stored profile is not configured
    virtual void SwitchProfile(const std::string& profileKey) = 0;  // restarts the framework, unless configured otherwise
    virtual Engine::Task<ProfileEmptiness> GetProfileState(std::string profileKey) = 0;
    virtual Engine::Task<ProfileEmptiness> GetProfileState(const std::string& profileKey, const std::string& containerKey) = 0;
    virtual Engine::Task<bool> ClearProfileData(std::string profileKey) = 0;
    virtual Engine::Task<bool> ClearProfileData(const std::string& profileKey, const std::string& containerKey) = 0;

    virtual bool IsResolvingConflict() const = 0;
};

}  // namespace Halvene::Data

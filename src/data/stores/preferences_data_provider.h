/*
 * Binds the key-storing base class to the preferences, which need no preparation and so count as
 * available at any time.
 */
#pragma once
#include "data/stores/keys_storing_data_provider.h"

namespace Halvene::Data {

// Keeps the data in the preferences of this device.
class PreferencesDataProvider final : public KeysStoringDictionaryDataProvider {
public:
    // Called here and not in a base destructor, where virtual calls of a running task would no
    // longer reach these overrides.
    ~PreferencesDataProvider() override { EndTasks(); }
    bool IsAvailable() const override { return true; }
    Engine::Task<bool> CanSave() override { return Engine::CompletedTask(true); }
    bool SharesEntriesWith(const IDataProvider& other) const override
    {
        // The cast gives null for another kind of provider, so equal profile identifiers alone are
        // not enough.
        return dynamic_cast<const PreferencesDataProvider*>(&other) && other.ProfileIdentifier == ProfileIdentifier;
    }

protected:
    std::string GetString(const std::string& storedKey) override;
    void SetString(const std::string& storedKey, std::string value) override;
    void DeleteKey(const std::string& storedKey) override;
    Engine::Task<bool> PersistAll(bool immediately) override;
};

}  // namespace Halvene::Data

// Base class of the providers. Each stored key begins with the current profile: for profile 2, "Volume" is stored as "2#Volume".
#pragma once
#include "data/stores/data_provider.h"

namespace Halvene::Data {

class DictionaryDataProvider : public IDataProvider, public Engine::TaskOwner {
public:
    static std::string CreateProfileString(const std::string& key, const std::string& profileIdentifier)
    {
        return profileIdentifier.empty() ? key : profileIdentifier + "#" + key;
    }
    std::string StripProfileString(const std::string& storedKey) const
    {
        return ProfileIdentifier.empty() ? storedKey : storedKey.substr(ProfileIdentifier.size() + 1);
    }

    bool IsInitialized() const override { return isInitialized_; }
    Engine::Task<bool> Initialize() override;
    void Deinitialize() override { isInitialized_ = false; }
    void LoadAll() override;
    Engine::Task<bool> SaveAll(bool immediately) override;
    Engine::Task<bool> SaveProperties(std::vector<std::string> keys, bool immediately) override;
    Engine::Task<bool> DeleteAll() override;
    void SetAside(const std::vector<std::string>& keys) override;
    bool SharesEntriesWith(const IDataProvider&) const override { return false; }
    void LeaveEntry(const std::string& key) override { Formatter->ForgetKey(key); }

protected:
    static constexpr std::string_view AsidePrefix = "unreadable_";  // of the stored keys of entries that were set aside

    // The store's working copy, by stored keys.
    virtual std::vector<std::string> GetAllDataKeys() = 0;            // without the profile, and only those of the current one
    virtual std::string GetString(const std::string& storedKey) = 0;  // empty if there is none
    virtual void SetString(const std::string& storedKey, std::string value) = 0;
    virtual void DeleteKey(const std::string& storedKey) = 0;
    virtual Engine::Task<bool> PersistAll(bool immediately) = 0;  // writes the working copy to the store

    virtual bool SetProfileString(const std::string& key, std::string value);  // false if the key is refused
    virtual void DeleteProfileKey(const std::string& key);
    std::string StoredKey(const std::string& key) const { return CreateProfileString(key, ProfileIdentifier); }

    bool isInitialized_ = false;

private:
    void RemoveUnused();
};

}  // namespace Halvene::Data

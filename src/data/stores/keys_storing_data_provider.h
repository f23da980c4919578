// Base class of providers whose store cannot list its keys. The plain keys of each profile are stored as one text, joined with ";", under
// "dict_formatter_meta_" and the data identifier.
#pragma once
#include "data/stores/dictionary_data_provider.h"

#include <optional>

namespace Halvene::Data {

class KeysStoringDictionaryDataProvider : public DictionaryDataProvider {
public:
    Engine::Task<ProfileEmptiness> IsProfileEmpty(std::string profileIdentifier) override;
    Engine::Task<bool> DeleteProfileData(std::string profileIdentifier) override;
    void LeaveEntry(const std::string& key) override;

protected:
    std::vector<std::string> GetAllDataKeys() override;
    bool SetProfileString(const std::string& key, std::string value) override;
    void DeleteProfileKey(const std::string& key) override;

private:
    using KeySet = std::set<std::string>;
    std::string MetadataKey(const std::string& profileIdentifier) const;
    KeySet LoadProfileKeys(const std::string& profileIdentifier);
    KeySet& Keys();
    void SetKeys();

    std::optional<KeySet> keys_;  // of the current profile
};

}  // namespace Halvene::Data

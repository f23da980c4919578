/*
 * Keeps its own list of a profile's keys in the store, as one more entry beside the data, and
 * answers from it which keys exist and whether a profile is empty. The list is read on first use
 * and rewritten whenever a key joins or leaves, so it reaches the store with the same PersistAll
 * as the entries.
 */
#include "data/stores/keys_storing_data_provider.h"

#include "framework/log/log.h"

namespace Halvene::Data {

using Engine::CompletedTask;
using Engine::Task;

namespace {
constexpr char separator = ';';
}

std::string KeysStoringDictionaryDataProvider::MetadataKey(const std::string& profileIdentifier) const
{
    return CreateProfileString("dict_formatter_meta_" + DataIdentifier, profileIdentifier);
}

KeysStoringDictionaryDataProvider::KeySet KeysStoringDictionaryDataProvider::LoadProfileKeys(const std::string& profileIdentifier)
{
    KeySet keys;
    const std::string list = GetString(MetadataKey(profileIdentifier));
    // "Music;Volume" gives "Music" from 0 to 5 and "Volume" from 6 to 12; begin then becomes 13
    // and the loop ends. An empty list must be ruled out, or it would yield one empty key.
    for (std::size_t begin = 0; !list.empty() && begin <= list.size();) {
        auto end = std::min(list.find(separator, begin), list.size());
        keys.insert(list.substr(begin, end - begin));
        begin = end + 1;
    }
    return keys;
}

KeysStoringDictionaryDataProvider::KeySet& KeysStoringDictionaryDataProvider::Keys()
{
    if (!keys_) keys_ = LoadProfileKeys(ProfileIdentifier);
    return *keys_;
}

void KeysStoringDictionaryDataProvider::SetKeys()
{
    std::string list;
    // Keys() must have run before, as keys_ is used directly. The text added between keys must
    // match `separator`.
    for (auto& key : *keys_) ((list += list.empty() ? "" : ";") += key);
    if (list.empty()) DeleteKey(MetadataKey(ProfileIdentifier));
    else SetString(MetadataKey(ProfileIdentifier), std::move(list));
}

std::vector<std::string> KeysStoringDictionaryDataProvider::GetAllDataKeys() { return {Keys().begin(), Keys().end()}; }

bool KeysStoringDictionaryDataProvider::SetProfileString(const std::string& key, std::string value)
{
    // "a;b" would be read back as two keys, and a list of just the empty key would look like no
    // list.
    if (key.empty() || key.find(separator) != key.npos) {
        Log::ErrorFormat("'{0}' is not stored: a key must not be empty or contain '{1}'", key, separator);
        return false;
    }
    // Only a new key changes the list, so overwriting a known entry does not rewrite it.
    if (Keys().insert(key).second) SetKeys();
    return DictionaryDataProvider::SetProfileString(key, std::move(value));
}

void KeysStoringDictionaryDataProvider::DeleteProfileKey(const std::string& key)
{
    if (Keys().erase(key)) SetKeys();
    DictionaryDataProvider::DeleteProfileKey(key);
}

void KeysStoringDictionaryDataProvider::LeaveEntry(const std::string& key)
{
    // Only the listing and the cached value go. The stored text stays for the other provider that
    // shares it.
    if (Keys().erase(key)) SetKeys();
    DictionaryDataProvider::LeaveEntry(key);
}

Task<ProfileEmptiness> KeysStoringDictionaryDataProvider::IsProfileEmpty(std::string profileIdentifier)
{
    return CompletedTask(ProfileEmptiness{true, GetString(MetadataKey(profileIdentifier)).empty()});
}

Task<bool> KeysStoringDictionaryDataProvider::DeleteProfileData(std::string profileIdentifier)
{
    // Keeps the texts by stored key, the list included, so that a failed write can be undone
    // below.
    Entries deleted;
    auto take = [&](const std::string& storedKey) { deleted.emplace(storedKey, GetString(storedKey)); };
    for (auto& key : LoadProfileKeys(profileIdentifier)) take(CreateProfileString(key, profileIdentifier));
    take(MetadataKey(profileIdentifier));
    for (auto& [storedKey, text] : deleted) DeleteKey(storedKey);
    // The cached set no longer matches, so the next use reads the list again.
    if (profileIdentifier == ProfileIdentifier) keys_.reset();
    if (co_await PersistAll(true)) co_return true;
    for (auto& [storedKey, text] : deleted) SetString(storedKey, text);  // or a later save would delete them after all
    co_return false;
}

}  // namespace Halvene::Data

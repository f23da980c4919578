/*
 * Carries entries between the formatter, which uses plain keys, and the store's working copy,
 * which uses keys with the profile in front. Loading fills the formatter; saving writes its
 * entries to the working copy, deletes the keys it has given up and then persists once. Formatter
 * and ProfileIdentifier must be set before any of this.
 */
#include "data/stores/dictionary_data_provider.h"

#include "framework/log/log.h"

#include <fmt/format.h>

namespace Halvene::Data {

using Engine::Task;

Task<bool> DictionaryDataProvider::Initialize()
{
    Log::InfoFormat("Initialize Dictionary Data Provider with identifier '{0}' and profile '{1}'", DataIdentifier, ProfileIdentifier);
    isInitialized_ = true;
    return Engine::CompletedTask(true);
}

void DictionaryDataProvider::LoadAll()
{
    Entries entries;
    for (auto& key : GetAllDataKeys()) entries.emplace(key, GetString(StoredKey(key)));
    Formatter->SetAllData(std::move(entries));
}

void DictionaryDataProvider::RemoveUnused()
{
    // The exchange empties the set as it is read, so each key is deleted from the working copy
    // once.
    for (auto& key : std::exchange(Formatter->KeysToRemove, {})) DeleteProfileKey(key);
}

Task<bool> DictionaryDataProvider::SaveAll(bool immediately)
{
    bool areAllKept = true;
    // The call stands left of && so that the remaining entries are still written after one is
    // refused.
    for (auto& [key, value] : Formatter->GetAllData()) areAllKept = SetProfileString(key, value) && areAllKept;
    RemoveUnused();
    co_return co_await PersistAll(immediately) && areAllKept;
}

Task<bool> DictionaryDataProvider::SaveProperties(std::vector<std::string> keys, bool immediately)
{
    bool areAllKept = true;
    // A key that the formatter no longer holds is skipped here; RemoveUnused deletes it if it is
    // queued.
    for (auto& key : keys)
        if (auto* value = Formatter->GetData(key)) areAllKept = SetProfileString(key, *value) && areAllKept;
    RemoveUnused();
    co_return co_await PersistAll(immediately) && areAllKept;
}

Task<bool> DictionaryDataProvider::DeleteAll()
{
    const auto entries = Formatter->GetAllData();
    for (auto& key : GetAllDataKeys()) DeleteProfileKey(key);
    Formatter->SetAllData({});
    // SetAllData has just queued the old keys for removal, but they are already gone from the
    // working copy.
    Formatter->KeysToRemove.clear();
    if (co_await PersistAll(true)) co_return true;
    for (auto& [key, value] : entries)  // or a later save would delete them after all
        if (!Formatter->GetData(key)) Formatter->SetData(key, value);
    if (!entries.empty()) co_await SaveAll(true);
    co_return false;
}

void DictionaryDataProvider::SetAside(const std::vector<std::string>& keys)
{
    for (auto& key : keys) {
        auto aside = std::string(AsidePrefix) + StoredKey(key);
        // An empty text means that the name is free. For profile 2, "Volume" goes to
        // "unreadable_2#Volume", or to "unreadable_2#Volume_2" if that is taken.
        for (int number = 2; !GetString(aside).empty(); ++number) aside = fmt::format("{}{}_{}", AsidePrefix, StoredKey(key), number);
        SetString(aside, GetString(StoredKey(key)));
        DeleteProfileKey(key);
        Formatter->DeleteKey(key);
    }
}

bool DictionaryDataProvider::SetProfileString(const std::string& key, std::string value)
{
    SetString(StoredKey(key), std::move(value));
    return true;
}

void DictionaryDataProvider::DeleteProfileKey(const std::string& key) { DeleteKey(StoredKey(key)); }

}  // namespace Halvene::Data

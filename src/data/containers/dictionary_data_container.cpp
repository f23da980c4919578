/*
 * Stores each property as its own text entry in the provider's formatter. Loading lets the
 * provider fill the formatter and then parses the entries; saving writes texts into the formatter
 * and then asks the provider to store them. The formatter therefore has to be up to date before
 * each provider save. A deletion that cannot be stored is undone there.
 */
#include "data/containers/data_container.h"

#include <algorithm>

namespace Halvene::Data {

using Engine::Task;

namespace {
// Containers in one store share entries with the same key, so another one may have written this in its own format. Base64 has no braces.
SerializationFormat FormatOf(std::string_view text)
{
    return text.starts_with('{') ? SerializationFormat::Json : SerializationFormat::Binary;
}
}  // namespace

LoadedData DictionaryDataContainer::LoadAll()
{
    Provider().LoadAll();
    LoadedData loaded;
    for (auto& [key, text] : Provider().Formatter->GetAllData()) {
        // Caught per entry, so one unreadable text does not cost the others. Only the first error
        // message is kept, while the keys and texts of all unreadable entries are collected.
        try {
            loaded.values.emplace(key, ReadValue(text, FormatOf(text)));
        } catch (const std::exception& error) {
            if (!loaded.damage) loaded.damage.emplace().problem = error.what();
            loaded.damage->keys.push_back(key);
            ((loaded.damage->texts += key + "\n") += text) += "\n";
        }
    }
    return loaded;
}

Task<SaveError> DictionaryDataContainer::SaveAll(StoredValues values, bool immediately)
{
    Entries entries;
    for (auto& [key, value] : values) entries.emplace(key, WriteText(value, Provider().Format));
    // Replaces the whole set: entries missing from values disappear. SaveProperties leaves them in
    // place.
    Provider().Formatter->SetAllData(std::move(entries));
    co_return ErrorOf(co_await Provider().SaveAll(immediately));
}

Task<SaveError> DictionaryDataContainer::SaveProperties(StoredValues values, bool immediately)
{
    std::vector<std::string> keys;
    for (auto& [key, value] : values) {
        Provider().Formatter->SetData(key, WriteText(value, Provider().Format));
        keys.push_back(key);
    }
    co_return ErrorOf(co_await Provider().SaveProperties(std::move(keys), immediately));
}

Task<bool> DictionaryDataContainer::DeleteProperties(std::vector<std::string> keys)
{
    auto& formatter = *Provider().Formatter;
    // Checked for all keys first, so a missing one leaves the formatter unchanged.
    if (!std::ranges::all_of(keys, [&](auto& key) { return formatter.GetData(key); })) co_return false;
    Entries deleted;
    for (auto& key : keys) {
        // The text is kept before the key is deleted, for the case that the save fails.
        deleted.emplace(key, *formatter.GetData(key));
        formatter.DeleteKey(key);
    }
    if (co_await Provider().SaveAll(true)) co_return true;
    for (auto& [key, text] : deleted) formatter.SetData(key, text);  // or a later save would delete them after all
    // Stores the restored entries again. The deletion has failed whatever this save returns, so
    // its result is not used.
    co_await Provider().SaveProperties(std::move(keys), true);
    co_return false;
}

void DictionaryDataContainer::HandOver(const std::string& key, const DataContainer& other)
{
    // Only when both are dictionary containers with shared entries does one key mean the same
    // entry for both; otherwise nothing happens.
    if (dynamic_cast<const DictionaryDataContainer*>(&other) && Provider().SharesEntriesWith(other.Provider())) Provider().LeaveEntry(key);
}

}  // namespace Halvene::Data

#include "data/containers/data_container.h"
#include "framework/log/log.h"

#include <algorithm>

namespace Halvene::Data {

using Engine::Task;

LoadedData StringSerializedDataContainer::LoadAll()
{
    if (std::exchange(owner_, Provider().Owner()) != Provider().Owner()) pushed_ = begun_;  // drops running saves of the previous owner
    else if (begun_ > pushed_) Write(true).Forget();  // or a running save would reach the store only after this
    Provider().LoadAll();
    LoadedData loaded;
    const std::string text = formatter_.PullData(Provider().DataIdentifier);
    auto& entries = Provider().Formatter->GetAllData();
    try {
        if (!entries.empty()) loaded.values = ReadValues(text, Provider().Format);
    } catch (const std::exception& error) {
        loaded.damage = {{}, text, error.what()};
        for (auto& [key, value] : entries) loaded.damage->keys.push_back(key);
    }
    cache_ = loaded.values;
    return loaded;
}

StoredValues& StringSerializedDataContainer::Cache()
{
    if (!cache_) LoadAll();
    return *cache_;
}

// Creates the text on a worker thread unless the save is immediate. If a newer save has overtaken this one, this text is dropped, and the
// result says whether the newer one has reached the store.
Task<SaveError> StringSerializedDataContainer::Write(bool immediately)
{
    const auto number = ++begun_;
    const auto format = Provider().Format;
    const auto owner = Provider().Owner();
    std::string text;
    if (SerializeOnThread && !immediately)
        text = co_await Engine::Workers::Current().Run([values = *cache_, format] { return WriteText(values, format); });
    else text = WriteText(*cache_, format);
    if (Provider().Owner() != owner) co_return SaveError("The player has left.");
    if (number > pushed_) {
        pushed_ = number;
        formatter_.PushData(text, Provider().DataIdentifier);
    }
    co_return ErrorOf(co_await Provider().SaveAll(immediately));
}

Task<SaveError> StringSerializedDataContainer::SaveAll(StoredValues values, bool immediately)
{
    cache_ = std::move(values);
    return Write(immediately);
}

Task<SaveError> StringSerializedDataContainer::SaveProperties(StoredValues values, bool immediately)
{
    for (auto& [key, value] : values) Cache().insert_or_assign(key, std::move(value));
    return Write(immediately);
}

Task<bool> StringSerializedDataContainer::DeleteProperties(std::vector<std::string> keys)
{
    auto& cache = Cache();
    if (!std::ranges::all_of(keys, [&](auto& key) { return cache.contains(key); })) co_return false;
    StoredValues deleted;
    for (auto& key : keys) deleted.insert(cache.extract(key));
    if (!co_await Write(true)) co_return true;
    Cache().merge(deleted);  // or a later save would delete them after all
    co_await Write(true);
    co_return false;
}

Task<bool> StringSerializedDataContainer::DeleteAll()
{
    cache_.emplace();
    pushed_ = ++begun_;
    if (co_await Provider().DeleteAll()) co_return true;
    LoadAll();
    co_return false;
}

}  // namespace Halvene::Data

// Keeps the game's own models between runs, each as a whole under its key (save_data.h).
#pragma once
#include "data/service/i_data_service.h"
#include "engine/flows/cancellation.h"
#include "toolkit/storage/save_data.h"

#include <concepts>

namespace Tarnwick {

template <class T> constexpr bool IsSaveRecord()
{
    constexpr auto fields = T::Fields();
    static_assert(std::is_same_v<typename T::FieldsOwner, T>, "list what the record saves: FIELDS_OF(SaveDataBase, Record, ...)");
    static_assert(std::get<std::tuple_size_v<decltype(fields)> - 1>(fields).name == "SaveVersion", "use FIELDS_OF(SaveDataBase, ...)");
    static_assert(std::is_default_constructible_v<T>, "a record that is read back must be made without arguments");
    return true;
}

class StorageFacade : public Engine::TaskOwner {
public:
    static constexpr std::int32_t CurrentSaveVersion = 12;
    StorageFacade();
    ~StorageFacade() { EndTasks(); }

    Engine::Task<> Initialize(Engine::CancellationToken cancellation);  // initializes the container of the game's data and waits for it
    bool IsInitialized() const { return isInitialized_ && dataService_.IsReady(); }

    // Null if nothing is stored or the data is unreadable; unreadable data is kept under another key.
    template <std::derived_from<SaveDataBase> T> std::shared_ptr<T> GetData(const std::string& key)
    {
        auto stored = Find(key);
        if (stored.value.empty()) return nullptr;
        try {
            return stored.template Read<T>();
        } catch (const std::exception& error) {
            SetAside(key, std::move(stored), error);
            return nullptr;
        }
    }
    // Saves the record as it is now; later changes need another save.
    template <std::derived_from<SaveDataBase> T> void SaveData(const std::string& key, T& record)
    {
        static_assert(IsSaveRecord<T>());
        record.SaveVersion = CurrentSaveVersion;
        Save(key, Halvene::Data::StoredValue::Of(record, Halvene::Data::SerializationFormat::Binary));
    }

    template <std::derived_from<SaveDataBase> T>
    void LoadDataToConsumer(const std::string& key, T& defaultValue, ISaveConsumer<std::type_identity_t<T>>& consumer)
    {
        if (!IsLoaded(key)) return;
        auto loaded = GetData<T>(key);
        if (!loaded || loaded->SaveVersion != CurrentSaveVersion) consumer.Migrate(loaded.get());
        consumer.Setup(loaded.get(), defaultValue);
    }
    // Waits for the storage, and does not migrate. The default value and the consumer must outlive the wait.
    template <std::derived_from<SaveDataBase> T>
    Engine::Task<> LoadDataToConsumerAsync(std::string key, T& defaultValue, ISaveConsumer<std::type_identity_t<T>>& consumer,
                                           Engine::CancellationToken cancellation)
    {
        co_await WaitUntilInitialized(std::move(cancellation));
        consumer.Setup(GetData<T>(key).get(), defaultValue);
    }

    bool DataExists(const std::string& key) const { return dataService_.ContainsPropertyKey(key); }
    void RemoveData(const std::string& key) { dataService_.DeleteProperty(key).Forget(); }
    void ClearAllData() { dataService_.Clear(dataService_.DefaultContainerKey()).Forget(); }

private:
    bool IsLoaded(const std::string& key) const;  // logs an error if it is not
    Engine::Task<> WaitUntilInitialized(Engine::CancellationToken cancellation);
    Halvene::Data::StoredValue Find(const std::string& key) const;
    void Save(const std::string& key, Halvene::Data::StoredValue value);
    void SetAside(const std::string& key, Halvene::Data::StoredValue value, const std::exception& error);

    Halvene::Data::IDataService& dataService_;
    bool isInitialized_ = false;
};

}  // namespace Tarnwick

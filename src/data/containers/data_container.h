// A named set of values in a store. It converts them to texts and back, as its formatter requires (formatters.h).
#pragma once
#include "data/properties/stored_value.h"
#include "data/stores/data_provider.h"

namespace Halvene::Data {

using SaveError = std::optional<std::string>;  // empty: it is saved

struct LoadedData {
    StoredValues values;
    struct Damage {
        std::vector<std::string> keys;  // of the unreadable entries in the store
        std::string texts;              // their contents
        std::string problem;
    };
    std::optional<Damage> damage;
};

// What the game sees of the two sides of a conflict.
class IReadonlyDataContainer {
public:
    virtual ~IReadonlyDataContainer() = default;
    virtual bool IsInitialized() const = 0;
    virtual Engine::Task<bool> Initialize() = 0;

    template <class T> T GetPropertyValue(const std::string& key, T defaultValue = {})  // logs an error if there is none
    {
        auto value = Find(key);
        return value ? std::move(*value->template Read<T>()) : defaultValue;
    }

protected:
    virtual std::optional<StoredValue> Find(const std::string& key) = 0;
};

class DataContainer : public IReadonlyDataContainer, public Engine::TaskOwner {
public:
    // Null if the definition names an unknown provider or formatter; the log says which.
    static std::shared_ptr<DataContainer> Create(const std::string& dataIdentifier, const std::string& profileIdentifier,
                                                 const Configuration::DataContainerDefinition& definition);
    static std::shared_ptr<DataContainer> Create(std::shared_ptr<IDataProvider> provider);  // which already has its formatter

    bool SerializeOnThread = false;
    IDataProvider& Provider() const { return *provider_; }
    bool IsInitialized() const override { return provider_->IsInitialized(); }
    Engine::Task<bool> Initialize() override { return provider_->Initialize(); }

    virtual LoadedData LoadAll() = 0;
    // What these save is fixed before they return. SaveAll replaces everything.
    virtual Engine::Task<SaveError> SaveAll(StoredValues values, bool immediately) = 0;
    virtual Engine::Task<SaveError> SaveProperties(StoredValues values, bool immediately) = 0;
    virtual Engine::Task<bool> DeleteProperties(std::vector<std::string> keys) = 0;  // if one is missing, deletes nothing and returns false
    virtual Engine::Task<bool> DeleteAll() = 0;
    virtual void HandOver(const std::string&, const DataContainer&) {}  // the other container has saved the property and now owns it

protected:
    explicit DataContainer(std::shared_ptr<IDataProvider> provider) : provider_(std::move(provider)) {}
    std::optional<StoredValue> Find(const std::string& key) override;
    static SaveError ErrorOf(bool isSaved);

private:
    std::shared_ptr<IDataProvider> provider_;
};

// Keeps each property as an entry of its own.
class DictionaryDataContainer final : public DataContainer {
public:
    explicit DictionaryDataContainer(std::shared_ptr<IDataProvider> provider) : DataContainer(std::move(provider)) {}
    ~DictionaryDataContainer() override { EndTasks(); }
    LoadedData LoadAll() override;
    Engine::Task<SaveError> SaveAll(StoredValues values, bool immediately) override;
    Engine::Task<SaveError> SaveProperties(StoredValues values, bool immediately) override;
    Engine::Task<bool> DeleteProperties(std::vector<std::string> keys) override;
    Engine::Task<bool> DeleteAll() override { return Provider().DeleteAll(); }
    void HandOver(const std::string& key, const DataContainer& other) override;
};

// Keeps all properties as one text.
class StringSerializedDataContainer final : public DataContainer {
public:
    StringSerializedDataContainer(std::shared_ptr<IDataProvider> provider, IStringContainerFormatter& formatter)
        : DataContainer(std::move(provider)),
          formatter_(formatter)
    {
    }
    ~StringSerializedDataContainer() override { EndTasks(); }
    LoadedData LoadAll() override;
    Engine::Task<SaveError> SaveAll(StoredValues values, bool immediately) override;
    Engine::Task<SaveError> SaveProperties(StoredValues values, bool immediately) override;
    Engine::Task<bool> DeleteProperties(std::vector<std::string> keys) override;
    Engine::Task<bool> DeleteAll() override;

private:
    StoredValues& Cache();
    Engine::Task<SaveError> Write(bool immediately);

    IStringContainerFormatter& formatter_;
    std::optional<StoredValues> cache_;  // what the store contains, or will contain once the running saves have finished
    std::string owner_;                  // of the cache
    std::uint64_t begun_ = 0;            // number of the latest save
    std::uint64_t pushed_ = 0;           // number of the latest save whose text is ready
};

}  // namespace Halvene::Data

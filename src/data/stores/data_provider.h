// The store behind a data container: strings by string keys, on this device or elsewhere.
#pragma once
#include "data/configuration/data_config_node.h"
#include "data/stores/formatters.h"
#include "engine/flows/completion.h"

namespace Halvene::Data {

class IDataProvider;

// Two copies of a container's data that differ.
struct ConflictingDataProviders {
    std::shared_ptr<IDataProvider> CurrentDataProvider;
    std::shared_ptr<IDataProvider> AlternativeDataProvider;
};
struct ConflictActions {
    Engine::Action<void()> UseCurrent;
    Engine::Action<void()> UseAlternative;
    Engine::Action<void()> ResolutionFailed;
};

struct ProfileEmptiness {
    bool isKnown = false;
    bool isEmpty = false;
};

class IDataProvider {
public:
    virtual ~IDataProvider() = default;

    std::string DataIdentifier;     // names the container's entries in the store
    std::string ProfileIdentifier;  // empty without profiles
    SerializationFormat Format = SerializationFormat::Binary;
    std::shared_ptr<DictionaryProviderFormatter> Formatter;

    virtual std::string Owner() const { return ProfileIdentifier; }  // whose data it holds; changes when another player logs in
    virtual bool IsInitialized() const = 0;
    virtual bool IsAvailable() const = 0;  // on this device
    virtual Engine::Task<bool> Initialize() = 0;
    virtual void Deinitialize() = 0;

    virtual Engine::Task<ProfileEmptiness> IsProfileEmpty(std::string profileIdentifier) = 0;
    virtual Engine::Task<bool> DeleteProfileData(std::string profileIdentifier) = 0;

    virtual void LoadAll() = 0;  // into the formatter
    virtual Engine::Task<bool> CanSave() = 0;
    // These save what the formatter holds, and return true once it is safely stored. Immediate saves do not wait if the store can avoid it.
    virtual Engine::Task<bool> SaveAll(bool immediately) = 0;
    virtual Engine::Task<bool> SaveProperties(std::vector<std::string> keys, bool immediately) = 0;
    virtual Engine::Task<bool> DeleteAll() = 0;  // of the current profile
    // Moves unreadable entries to other keys. The store itself changes only with the next save.
    virtual void SetAside(const std::vector<std::string>& keys) = 0;
    // Whether an entry with the same key is the same entry for both. Then one of the two can leave it to the other.
    virtual bool SharesEntriesWith(const IDataProvider& other) const = 0;
    virtual void LeaveEntry(const std::string& key) = 0;

    Event<> DataUpdated;  // changed from outside
    Event<const std::string&> PropertyDataUpdated;
    Event<> WillCheckDataConflict;
    Event<> DataConflictChecked;
    Event<const std::map<std::string, ConflictingDataProviders>&, const ConflictActions&> DataUpdateConflict;  // by profile identifier
    Event<bool, const std::string&> DataConflictResolutionFinished;  // whether the framework must restart; an error or an empty text
};

}  // namespace Halvene::Data

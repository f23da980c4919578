// Two differing copies of the stored data. The game looks at both and chooses one, for all containers or one by one.
#pragma once
#include "data/configuration/profiles.h"
#include "data/containers/data_container.h"

namespace Halvene::Data {

struct ConflictingDataContainers {
    std::shared_ptr<DataContainer> Current;
    std::shared_ptr<DataContainer> Alternative;
};

class DataContainerConflict {
public:
    DataContainerConflict(const Profiles& profiles, std::map<std::string, ConflictingDataContainers> containers, ConflictActions actions)
        : profiles_(profiles),
          containers_(std::move(containers)),
          actions_(std::move(actions))
    {
    }

    bool IsResolved() const { return isResolved_; }
    // Only the first choice counts.
    void UseCurrentData() { Resolve(actions_.UseCurrent); }
    void UseAlternativeData() { Resolve(actions_.UseAlternative); }
    void ConflictResolutionFailed() { Resolve(actions_.ResolutionFailed); }

    // Null if the profile has no conflict. Without a profile key: for a container that all profiles share.
    IReadonlyDataContainer* GetCurrentReadOnlyDataContainer() const { return Find({}).Current.get(); }
    IReadonlyDataContainer* GetAlternativeReadOnlyDataContainer() const { return Find({}).Alternative.get(); }
    IReadonlyDataContainer* GetCurrentReadOnlyDataContainer(const std::string& profileKey) const;
    IReadonlyDataContainer* GetAlternativeReadOnlyDataContainer(const std::string& profileKey) const;
    bool ProfileConflictExists(const std::string& profileKey) const;

    std::vector<DataContainer*> GetUninitializedContainers() const;

private:
    void Resolve(const Engine::Action<void()>& action);
    ConflictingDataContainers Find(const std::string& profileIdentifier) const;
    const Profile* FindProfile(const std::string& key) const;

    const Profiles& profiles_;
    std::map<std::string, ConflictingDataContainers> containers_;  // by profile identifier
    ConflictActions actions_;
    bool isResolved_ = false;
};

class DataConflict {
public:
    std::map<std::string, DataContainerConflict> DataContainersConflicts;  // by container

    bool IsResolved() const;
    void UseCurrentData() { ForEach(&DataContainerConflict::UseCurrentData); }
    void UseAlternativeData() { ForEach(&DataContainerConflict::UseAlternativeData); }
    void ConflictResolutionFailed() { ForEach(&DataContainerConflict::ConflictResolutionFailed); }
    const DataContainerConflict* Find(const std::string& containerKey) const;

private:
    void ForEach(void (DataContainerConflict::*choose)());
};

// The result of carrying out the choice.
class DataConflictResolutionStatus {
public:
    explicit DataConflictResolutionStatus(const DataConflict& conflict);

    const std::vector<std::string> ConflictingDataContainersKeys;
    bool IsCoreRestartRequired = false;
    void Add(const std::string& containerKey, bool requiresRestart, const std::string& error);
    bool IsComplete() const { return resolved_ == ConflictingDataContainersKeys.size(); }
    bool IsSuccessful() const { return errors_.empty() && IsComplete(); }
    const std::string* GetDataContainerConflictResolutionError(const std::string& containerKey) const;  // null on success

private:
    std::map<std::string, std::string> errors_;
    std::size_t resolved_ = 0;
};

}  // namespace Halvene::Data

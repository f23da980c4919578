/*
 * Holds the two sides of a conflict for each container and profile, and records how the choice was
 * carried out. A profile key given by the game is first turned into the profile's identifier, by
 * which the containers are stored. Choosing for a whole DataConflict passes the choice on to each
 * container's conflict, which runs at most one of its actions. The status object separately counts
 * the results that come back until there is one for each conflicting container.
 */
#include "data/conflicts/data_conflict.h"

#include "framework/log/log.h"

#include <ranges>

namespace Halvene::Data {

void DataContainerConflict::Resolve(const Engine::Action<void()>& action)
{
    // The flag is set before the action runs, so a choice made from within the action is ignored
    // too. An empty action still leaves the conflict resolved.
    if (std::exchange(isResolved_, true)) return;
    if (action) action();
}

ConflictingDataContainers DataContainerConflict::Find(const std::string& profileIdentifier) const
{
    auto found = containers_.find(profileIdentifier);
    // The copy shares ownership with containers_, so a raw pointer taken from it outlives the
    // copy. A missing entry gives two null pointers.
    return found == containers_.end() ? ConflictingDataContainers{} : found->second;
}

const Profile* DataContainerConflict::FindProfile(const std::string& key) const
{
    auto* profile = profiles_.GetProfile(key);
    if (!profile) Log::ErrorFormat("Profile with id '{0}' not found. Unable to get container.", key);
    return profile;
}

IReadonlyDataContainer* DataContainerConflict::GetCurrentReadOnlyDataContainer(const std::string& profileKey) const
{
    auto* profile = FindProfile(profileKey);
    return profile ? Find(profile->uniqueIdentifier).Current.get() : nullptr;
}

IReadonlyDataContainer* DataContainerConflict::GetAlternativeReadOnlyDataContainer(const std::string& profileKey) const
{
    auto* profile = FindProfile(profileKey);
    return profile ? Find(profile->uniqueIdentifier).Alternative.get() : nullptr;
}

bool DataContainerConflict::ProfileConflictExists(const std::string& profileKey) const
{
    auto* profile = FindProfile(profileKey);
    return profile && containers_.contains(profile->uniqueIdentifier);
}

std::vector<DataContainer*> DataContainerConflict::GetUninitializedContainers() const
{
    std::vector<DataContainer*> found;
    // Either side can be null and is then skipped. Within a profile the alternative comes before
    // the current one.
    for (auto& [profile, pair] : containers_)
        for (auto& container : {pair.Alternative, pair.Current})
            if (container && !container->IsInitialized()) found.push_back(container.get());
    return found;
}

bool DataConflict::IsResolved() const
{
    return std::ranges::all_of(DataContainersConflicts, [](auto& entry) { return entry.second.IsResolved(); });
}

const DataContainerConflict* DataConflict::Find(const std::string& containerKey) const
{
    auto found = DataContainersConflicts.find(containerKey);
    return found == DataContainersConflicts.end() ? nullptr : &found->second;
}

void DataConflict::ForEach(void (DataContainerConflict::*choose)())
{
    // Containers already resolved one by one keep their choice, since Resolve ignores the second.
    for (auto& [key, conflict] : DataContainersConflicts) (conflict.*choose)();
}

namespace {
std::vector<std::string> KeysOf(const DataConflict& conflict)
{
    auto keys = std::views::keys(conflict.DataContainersConflicts);
    return {keys.begin(), keys.end()};
}
}  // namespace

DataConflictResolutionStatus::DataConflictResolutionStatus(const DataConflict& conflict) : ConflictingDataContainersKeys(KeysOf(conflict))
{
}

void DataConflictResolutionStatus::Add(const std::string& containerKey, bool requiresRestart, const std::string& error)
{
    // Failures count as well: with two conflicting containers and one error, the second call makes
    // the status complete but not successful.
    ++resolved_;
    if (!error.empty()) errors_[containerKey] = error;
    IsCoreRestartRequired = IsCoreRestartRequired || requiresRestart;
}

const std::string* DataConflictResolutionStatus::GetDataContainerConflictResolutionError(const std::string& containerKey) const
{
    auto found = errors_.find(containerKey);
    return found == errors_.end() ? nullptr : &found->second;
}

}  // namespace Halvene::Data

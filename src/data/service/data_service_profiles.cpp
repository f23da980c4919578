/*
 * Keeps track of the current profile and answers or clears per profile across the containers. The
 * choice is itself a property that holds the profile's unique identifier, while callers name
 * profiles by key, so each call first translates the key. Overloads without a container key ask
 * the controllers one after another; those with one pass on a single controller's task.
 */
#include "data/service/data_service.h"
#include "framework/log/log.h"

namespace Halvene::Data {

using Engine::CompletedTask;
using Engine::Task;

namespace {
constexpr auto currentProfileKey = "dataServiceCurrentProfileId";
}

// Without an internal container the identifier lives only in memory, so a switch then lasts no
// longer than the property does.
std::shared_ptr<SmartProperty<std::string>> DataService::CurrentProfileIdentifier()
{
    auto container = InternalContainerKey();
    if (container.empty()) return properties_.GetTemporaryProperty<std::string>(currentProfileKey, {});
    return properties_.GetProperty<std::string>(currentProfileKey, {}, container);
}

const Profile* DataService::CurrentProfile() { return profiles_.GetProfileByIdentifier(CurrentProfileIdentifier()->Value()); }

const Profile* DataService::FindProfile(const std::string& key) const
{
    auto* profile = profiles_.GetProfile(key);
    if (!profile) Log::WarningFormat("Profile does not exist '{0}'", key);
    return profile;
}

DataContainerController* DataService::FindForProfile(const std::string& containerKey)
{
    auto* controller = containers_.Find(containerKey);
    if (!controller) Log::WarningFormat("Data Container '{0}' does not exist.", containerKey);
    return controller;
}

void DataService::SwitchProfile(const std::string& profileKey)
{
    // If the stored identifier matches no configured profile, current is null and the switch goes
    // ahead.
    if (auto* current = CurrentProfile(); current && current->key == profileKey)
        return Log::WarningFormat("Profile already set to '{0}'", profileKey);
    auto* profile = FindProfile(profileKey);
    if (!profile) return;
    CurrentProfileIdentifier()->SetValue(profile->uniqueIdentifier);
    SaveProperty(currentProfileKey, false).Forget();
    // There is nothing to clear, so a completed task stands in for the clearing that Reinitialize
    // waits for. The new identifier is set before this, so the restart finds it.
    if (node_->reinitializeCoreOnProfileSwitch) Reinitialize(CompletedTask(true)).Forget();
}

Task<ProfileEmptiness> DataService::GetProfileState(std::string profileKey)
{
    auto* profile = FindProfile(profileKey);
    if (!profile) co_return ProfileEmptiness{false, false};
    // The first container that is not known to be empty decides. If the first reports known and
    // empty and the second unknown, the second's state is returned and a third is not asked.
    for (auto& controller : containers_.Controllers()) {
        auto state = co_await controller->IsProfileEmpty(profile->uniqueIdentifier);
        if (!state.isKnown || !state.isEmpty) co_return state;
    }
    co_return ProfileEmptiness{true, true};
}

Task<ProfileEmptiness> DataService::GetProfileState(const std::string& profileKey, const std::string& containerKey)
{
    auto* profile = FindProfile(profileKey);
    auto* controller = profile ? FindForProfile(containerKey) : nullptr;
    // Read isKnown first: it is false here, so the true beside it says nothing about the data.
    return controller ? controller->IsProfileEmpty(profile->uniqueIdentifier) : CompletedTask(ProfileEmptiness{false, true});
}

Task<bool> DataService::ClearProfileData(std::string profileKey)
{
    auto* profile = FindProfile(profileKey);
    if (!profile) co_return false;
    // Stops at the first failure without undoing anything: if the second of three containers
    // fails, the first stays cleared and the third is untouched.
    for (auto& controller : containers_.Controllers())
        if (!co_await controller->ClearProfileData(profile->uniqueIdentifier)) co_return false;
    co_return true;
}

Task<bool> DataService::ClearProfileData(const std::string& profileKey, const std::string& containerKey)
{
    auto* profile = FindProfile(profileKey);
    auto* controller = profile ? FindForProfile(containerKey) : nullptr;
    return controller ? controller->ClearProfileData(profile->uniqueIdentifier) : CompletedTask(false);
}

}  // namespace Halvene::Data

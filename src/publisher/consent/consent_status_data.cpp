/*
 * Keeps each answer under its own key, either in the engine's preferences or as a property in the
 * data service's default local container. Both ways build the key with KeyOf and turn an
 * unrecognised value into Unknown. Setting an answer and saving are separate steps, so several
 * answers can share one save.
 */
#include "publisher/consent/consent_status_data.h"

#include "data/service/i_data_service.h"
#include "engine/files/preferences.h"
#include "engine/flows/waits.h"
#include "framework/core/core.h"
#include "framework/log/log.h"

namespace Halvene::Privacy {

using Engine::Task;

namespace {
// The enumerator's name is part of the key, as in "consent_status_Analytics". Renaming an
// enumerator would therefore lose the answers already saved under the old name.
std::string KeyOf(ConsentType type) { return "consent_status_" + std::string(Engine::NameOf(type)); }

// An invalid value counts as unanswered.
ConsentStatus Checked(ConsentStatus stored) { return Engine::NameOf(stored).empty() ? ConsentStatus::Unknown : stored; }

// Looks the property up anew on each call. The result is null without a data service or a
// container key, so callers must test it.
std::shared_ptr<SmartProperty<ConsentStatus>> Property(ConsentType type)
{
    auto* data = Core::Data();
    if (!data) {
        Log::ErrorFormat("{0} not found. Make sure Data module is installed when using '{1}'.", "IDataService",
                         "DataServiceConsentStatusData");
        return nullptr;
    }
    auto container = data->DefaultLocalContainerKey();
    if (!container.empty()) return data->GetProperty(KeyOf(type), ConsentStatus::Unknown, container);
    Log::ErrorFormat("{0} requires '{1}' to be set. Setting/Getting status of consents will not work.", "DataServiceConsentStatusData",
                     "DefaultLocalContainerKey");
    return nullptr;
}
}  // namespace

ConsentStatus PreferencesConsentStatusData::GetConsentStatus(ConsentType type) const
{
    auto stored = Engine::Preferences::Current().GetNumber(KeyOf(type));
    // Compares with the two real answers instead of casting the number back, so a value such as
    // 7.5 can't become an invalid status.
    for (auto status : {ConsentStatus::Granted, ConsentStatus::Denied})
        if (stored == static_cast<double>(status)) return status;
    return ConsentStatus::Unknown;
}

void PreferencesConsentStatusData::SetConsentStatus(ConsentType type, ConsentStatus status)
{
    // The number of the enumerator is stored, so existing enumerators must keep their values or
    // old answers change their meaning.
    Engine::Preferences::Current().SetNumber(KeyOf(type), static_cast<double>(status));
}

// Saves immediately, so that the player is not asked again even if the game crashes.
Task<bool> PreferencesConsentStatusData::SaveConsentStatuses()
{
    try {
        Engine::Preferences::Current().Flush();
        return Engine::CompletedTask(true);
    } catch (const std::exception& error) {
        Log::ErrorFormat("The next start will ask for consent again: {0}", error.what());
        return Engine::CompletedTask(false);
    }
}

void GrantEverything()
{
    // A temporary object is enough, because the answers live in the current preferences and not in
    // the object.
    for (auto type : singleConsentTypes) PreferencesConsentStatusData().SetConsentStatus(type, ConsentStatus::Granted);
}

DataServiceConsentStatusData::DataServiceConsentStatusData()
{
    // Fails at creation, as the other methods would merely log or return a default for each
    // request.
    if (!Core::Data())
        throw std::logic_error("DataServiceConsentStatusData requires Data module that is not installed. Either install Data module or "
                               "change 'consentStatusDataTypeName' in 'ConsentConfigNode'.");
}

Task<> DataServiceConsentStatusData::WaitForInitialization()
{
    auto isLoading = [] {
        auto* data = Core::Data();
        // Service and key are fetched again in each frame. An empty key counts as nothing to load,
        // which ends the wait and also keeps a null service from being used.
        auto container = data ? data->DefaultLocalContainerKey() : "";
        return !container.empty() && !data->IsContainerInitialized(container);
    };
    while (isLoading()) co_await Engine::NextFrame{};
}

ConsentStatus DataServiceConsentStatusData::GetConsentStatus(ConsentType type) const
{
    auto property = Property(type);
    return property ? Checked(property->Value()) : ConsentStatus::Unknown;
}

void DataServiceConsentStatusData::SetConsentStatus(ConsentType type, ConsentStatus status)
{
    // Without a property the status is dropped; Property has already logged the reason.
    if (auto property = Property(type)) property->SetValue(status);
}

Task<bool> DataServiceConsentStatusData::SaveConsentStatuses()
{
    auto* data = Core::Data();
    return data ? data->Save(data->DefaultLocalContainerKey(), true) : Engine::CompletedTask(false);
}

}  // namespace Halvene::Privacy

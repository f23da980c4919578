/*
 * Answers consent queries from two sources: the device for the advertising identifier and the
 * configured data_ object for the rest. Either source may be missing, and reading then gives
 * Unknown instead of failing. Await WaitForInitialization before the first read, and call
 * SaveConsentStatuses after a group of changes.
 */
#include "publisher/consent/consent_status_controller.h"

#include "engine/description/classes.h"
#include "framework/core/core.h"
#include "framework/log/log.h"

namespace Halvene::Privacy {

using AdvertisingId::AdvertisingIdService;
using Engine::Task;

ConsentStatusController::ConsentStatusController(const std::string& statusDataTypeName)
    : data_(Engine::Classes::Known().Create<IConsentStatusData>(statusDataTypeName))
{
    // A failed creation is only logged, so each later use of data_ must test it for null.
    if (!data_)
        Log::ErrorFormat("{0} could not create instance of '{1}'. Consent statuses won't be saved. Check '{2}'", "ConsentStatusController",
                         statusDataTypeName, "ConsentConfigNode");
    if (auto* device = Core::GetService<AdvertisingIdService>())
        device->ConsentStatusChanged.Subscribe({this, &ConsentStatusController::FollowDevice});
}

Task<> ConsentStatusController::WaitForInitialization()
{
    if (auto* device = Core::GetService<AdvertisingIdService>()) co_await device->GetAdvertisingIdInfoAsync();
    if (data_) co_await data_->WaitForInitialization();
}

ConsentStatus ConsentStatusController::GetConsentStatus(ConsentType type) const
{
    // Only this exact type goes to the device: a combination such as AdvertisingIdentifier |
    // Analytics is passed to data_.
    if (type != ConsentType::AdvertisingIdentifier) return data_ ? data_->GetConsentStatus(type) : ConsentStatus::Unknown;
    auto* device = Core::GetService<AdvertisingIdService>();
    return device ? device->GetCachedConsentStatus() : ConsentStatus::Unknown;
}

std::map<ConsentType, ConsentStatus> ConsentStatusController::AllStatuses() const
{
    std::map<ConsentType, ConsentStatus> statuses;
    // Each single type gets an entry, even if its status is Unknown, so a missing key never has to
    // be handled.
    for (auto type : singleConsentTypes) statuses.emplace(type, GetConsentStatus(type));
    return statuses;
}

void ConsentStatusController::SetConsentStatus(ConsentType type, ConsentStatus status)
{
    if (data_) data_->SetConsentStatus(type, status);
}

Task<bool> ConsentStatusController::SaveConsentStatuses() { return data_ ? data_->SaveConsentStatuses() : Engine::CompletedTask(false); }

}  // namespace Halvene::Privacy

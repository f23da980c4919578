/*
 * Fetches the device's advertising identifier with one request at a time, however many callers
 * wait, and remembers the consent status that came with it. GetAdvertisingIdInfoAsync shares a
 * running request through pending_; Fetch gets the answer, announces a changed status and
 * completes the shared task. The local device answers with a kept identifier and a configured
 * status.
 */
#include "publisher/consent/advertising_id.h"

#include "framework/core/core.h"
#include "framework/utilities/kept_identifier.h"
#include "publisher/answer_later.h"
#include "toolkit/waits/in_time.h"

namespace Halvene::AdvertisingId {

using Engine::Task;

Task<AdvertisingIdInfo> AdvertisingIdService::GetAdvertisingIdInfoAsync()
{
    if (pending_) return pending_->Task();
    Engine::Completion<AdvertisingIdInfo> answer;
    pending_ = answer;
    Fetch(answer).Forget();
    // Uses the local answer because Fetch may already have finished and emptied pending_, for
    // example when there is no device service.
    return answer.Task();
}

// Waiting tasks are completed last, when everything is up to date.
Task<> AdvertisingIdService::Fetch(Engine::Completion<AdvertisingIdInfo> answer)
{
    constexpr float patience = 10;  // seconds
    // This stands as the answer if there is no device or it takes longer than 10 seconds. Its
    // consent status is the default, Denied.
    AdvertisingIdInfo info{.ErrorMessage = "the device does not answer"};
    if (auto* device = Core::GetService<IAdvertisingIdDevice>())
        info = co_await Tarnwick::InTime(device->FetchAdvertisingIdInfo(), patience, info);
    // Cleared before the event is raised, so a subscriber that asks again starts a new request
    // instead of joining this finished one.
    pending_.reset();
    // The first answer always raises the event, even Denied; later ones do so only if the status
    // differs from the cached one.
    if (!cached_ || cached_->ConsentStatus != info.ConsentStatus) {
        cached_ = info;
        ConsentStatusChanged.Raise(info.ConsentStatus);
    }
    answer.Complete(info);
}

Privacy::ConsentStatus AdvertisingIdService::GetCachedConsentStatus() const
{
    return cached_ ? cached_->ConsentStatus : Privacy::ConsentStatus::Unknown;
}

Task<AdvertisingIdInfo> LocalAdvertisingIdDevice::FetchAdvertisingIdInfo()
{
    auto settings = Core::Config().GetDeserializedPropertyTree<AdvertisingIdConfigNode>(AdvertisingIdConfigNode::ConfigKey);
    return AnswerLater(AdvertisingIdInfo{.IsSupported = true,
                                         .Id = Utility::KeptIdentifier("advertisingIdentifier"),
                                         .ConsentStatus = settings->editorAdvertisingIdConsentStatus});
}

}  // namespace Halvene::AdvertisingId

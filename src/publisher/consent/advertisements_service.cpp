/*
 * Passes the answer of AdvertisingIdService on in a plainer type, which leaves out the consent
 * status; a failure shows in ErrorMessage.
 */
#include "publisher/consent/advertisements_service.h"

#include "framework/core/core.h"

namespace Halvene::Advertisements {

Engine::Task<AdvertisingIdentifierStatus> AdvertisementsService::GetAdvertisingIdentifierStatusAsync()
{
    auto info = co_await Core::GetService<AdvertisingId::AdvertisingIdService>()->GetAdvertisingIdInfoAsync();
    co_return AdvertisingIdentifierStatus{info.Id, info.ErrorMessage, info.IsSupported};
}

}  // namespace Halvene::Advertisements

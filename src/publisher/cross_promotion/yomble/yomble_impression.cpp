/*
 * Sends a display event as JSON to the Yomble server. Whatever rules the report out is checked
 * first and returns false, before the advertising identifier is fetched. Once the request has been
 * made the result is true even if it failed, so a failure is logged and not passed on to another
 * target. The identifier is masked before the payload goes into the log.
 */
#include "publisher/cross_promotion/yomble/yomble_impression.h"

#include "framework/core/core.h"
#include "framework/json/json.h"
#include "framework/json/json_marks.h"
#include "framework/log/log.h"
#include "framework/metadata/application_metadata_service.h"
#include "framework/neighbours/consent.h"
#include "publisher/cross_promotion/yomble/yomble_server.h"

namespace Halvene::CrossPromo::Yomble {

namespace Json = Serialization::Json;
using As = Json::SerializeToJsonAs;

namespace {
using Text = std::optional<std::string>;
// Turns an empty text into an absent value, so the payload does not present it as a known one.
Text IfAny(const std::string& text) { return text.empty() ? Text() : text; }

// The server sees the names in As, so a member can be renamed but its As text cannot. Some differ
// in meaning from the member: adUnitType goes out as placement_name, clickTrackingUrl as url.
struct EventPayload {
    std::string idfa;
    Text idfv;  // only some phones have one
    Text appId;
    std::string eventType, adUnitType;
    Text promotedAppName, promotedAppId, promotedAppType, clickTrackingUrl, assetUrl;
    FIELDS(EventPayload, (idfa, As{"tracking_idfa"}), (idfv, As{"tracking_idfv"}), (appId, As{"app_id"}), (eventType, As{"event_type"}),
           (adUnitType, As{"placement_name"}), (promotedAppName, As{"promoted_app_name"}), (promotedAppId, As{"promoted_app_id"}),
           (promotedAppType, As{"promoted_app_type"}), (clickTrackingUrl, As{"url"}), (assetUrl, As{"asset"}))
};
// Indexed by the number of the unit: Interstitial is 2 and gives "interstitial", while
// EmbeddedSquare is sent as "default". A new unit needs its name at the same position, or at()
// throws.
constexpr std::array unitNames{"default", "banner", "interstitial", "rewarded"};  // in the order of AdUnit
}  // namespace

Engine::Task<bool> SendDisplayEvent(AdUnit unit, DisplayedAdInfo info)
{
    using namespace Privacy;
    auto* consent = Core::GetService<IConsentService>();
    // Only Denied stops the event, and a missing consent service does not. The identifier has a
    // stricter rule, since an existing service must say Granted, so an event can go out without
    // the player's own identifier.
    if (!info.impressionTrackingUrl.empty() || (consent && consent->GetConsentStatus(ConsentType::Analytics) == ConsentStatus::Denied))
        co_return false;
    auto address = AddressOf("api/event");
    if (address.empty()) co_return false;
    EventPayload payload{.idfa = co_await FetchAdvertisingIdentifier(),
                         .eventType = "display",
                         .adUnitType = unitNames.at(static_cast<std::size_t>(unit)),
                         .promotedAppName = IfAny(info.promotedAppName),
                         .promotedAppId = IfAny(info.promotedAppId),
                         .promotedAppType = IfAny(info.promotedMediaType),
                         .clickTrackingUrl = IfAny(info.clickTrackingUrl),
                         .assetUrl = IfAny(info.creationId)};
    if (auto* application = Core::GetService<Metadata::IApplicationMetadataService>())
        payload.appId = IfAny(application->StoreApplicationIdentifier());
    // Kept in a variable because the log may need it after Post has received its copy.
    auto json = Json::SerializeToString(payload);
    auto response = co_await Post(address, json);
    // The first case is a request that did not complete, the second an answer outside 200 to 299.
    // Only the second logs the payload and the server's answer, which may repeat the identifier.
    if (response.failure != Engine::HttpFailure::None)
        Log::WarningFormat("[yomble] Failed to send impression event.\nMessage:\n{0}", response.message);
    else if (response.code / 100 != 2)
        Log::Error(WithoutIdentifier(fmt::format("[yomble] Impression event failed server-side.\nHttp code:{}\nMessage:\n{}\nPayload: {}",
                                                 response.code, response.body, json),
                                     payload.idfa));
    co_return true;
}

}  // namespace Halvene::CrossPromo::Yomble

/*
 * Asks the ad server for a queue of cross-promotion ads and hands them over, ad unit by ad unit,
 * through the callback given to Initialize. Control runs from OnConsent to QueryService, which
 * builds the JSON request, then to FetchQueue, which posts it with retries, and at last to
 * ReadQueue, which turns the answer into AdData. The table of units ties the settings, the names
 * in the request and the lists in the response together, so asking and reading follow the same
 * rows.
 */
#include "publisher/cross_promotion/yomble/yomble_waterfall_source.h"

#include "engine/flows/waits.h"
#include "framework/core/core.h"
#include "framework/json/json.h"
#include "framework/json/json_marks.h"
#include "framework/log/log.h"
#include "framework/metadata/application_metadata_service.h"
#include "framework/metadata/system_locale.h"
#include "publisher/cross_promotion/yomble/yomble_server.h"

namespace Halvene::CrossPromo::Yomble {

using Engine::Task;
namespace Json = Serialization::Json;
using As = Json::SerializeToJsonAs;

namespace {
struct QueuePayload {
    std::string idfa;
    std::optional<std::string> idfv;  // only some phones have one
    std::string appId, regionCode, deviceLanguage;
    std::vector<std::string> adUnits;
    FIELDS(QueuePayload, idfa, idfv, (appId, As{"app_id"}), (regionCode, As{"device_region"}), (deviceLanguage, As{"device_language"}),
           (adUnits, As{"ad_units"}))
};

struct AssetCollection {
    std::string standard;     // of banners
    std::string video, html;  // of the others
    FIELDS(AssetCollection, standard, video, html)
};

struct QueueElement {
    std::string appId, appName, mediaType, clickUrl, impressionUrl, alternativeClickUrl;
    // Optional, so that ReadAd can tell absent assets from empty ones and reject the element
    // through Require.
    std::optional<AssetCollection> assets;
    FIELDS(QueueElement, (appId, As{"app_id"}), (appName, As{"app_name"}), (mediaType, As{"app_type"}), (clickUrl, As{"click_url"}),
           (impressionUrl, As{"impression_url"}), (alternativeClickUrl, As{"alternative_click_url"}), assets)
};

struct QueueAdUnits {
    std::vector<QueueElement> banner, video, interstitial, rewarded;
    FIELDS(QueueAdUnits, banner, video, interstitial, rewarded)
};

struct QueueResponse {
    std::string app;
    std::optional<QueueAdUnits> adUnits;
    FIELDS(QueueResponse, app, (adUnits, As{"ad_units"}))
};

// The member pointers let one loop read the matching switch in the settings and the matching list
// in the response. A new ad unit needs a row in the table below and a member in both structs.
struct UnitOfServer {
    AdUnit unit;
    std::string_view name, plural;  // in requests, in the log
    bool YombleConfigNode::* isWanted;
    std::vector<QueueElement> QueueAdUnits::* queue;
};
// The embedded square goes by "video" in the request and in the response.
constexpr UnitOfServer units[] = {
    {AdUnit::Banner, "banner", "banners", &YombleConfigNode::queryForBanners, &QueueAdUnits::banner},
    {AdUnit::EmbeddedSquare, "video", "embedded squares", &YombleConfigNode::queryForEmbeddedSquare, &QueueAdUnits::video},
    {AdUnit::Interstitial, "interstitial", "interstitials", &YombleConfigNode::queryForInterstitials, &QueueAdUnits::interstitial},
    {AdUnit::Rewarded, "rewarded", "rewarded", &YombleConfigNode::queryForRewarded, &QueueAdUnits::rewarded},
};

// Returns a reference into the optional, so the parsed response has to outlive its use. A missing
// part throws, which ends the reading of the whole response; QueryService catches and logs it.
template <class T> const T& Require(const std::optional<T>& part, const char* name)
{
    if (!part) throw std::invalid_argument(fmt::format("There is no \"{}\" in it.", name));
    return *part;
}

// A banner shows the standard asset inside the HTML container from the settings. Interstitial and
// rewarded ads show the video with the HTML that came with it, and an embedded square has the
// video alone, with no host.
AdData ReadAd(const QueueElement& element, AdUnit unit, const YombleConfigNode& settings)
{
    auto& assets = Require(element.assets, "assets");
    bool isBanner = unit == AdUnit::Banner;
    AdData ad;
    ad.content.remoteUrl = isBanner ? assets.standard : assets.video;
    if (unit != AdUnit::EmbeddedSquare) ad.host.remoteUrl = isBanner ? settings.bannerHtmlContainer : assets.html;
    // The content address doubles as the creation id, so it has to be set before this.
    ad.info = {.placementIdentifier = "default",
               .creationId = ad.content.remoteUrl,
               .promotedAppId = element.appId,
               .promotedAppName = element.appName,
               .promotedMediaType = element.mediaType,
               .clickTrackingUrl = element.clickUrl,
               .impressionTrackingUrl = element.impressionUrl,
               .alternativeClickUrl = element.alternativeClickUrl};
    return ad;
}
}  // namespace

void YombleWaterfallSource::Initialize(SetWaterfallsData set)
{
    Log::Info("Initializing YOMBLE waterfall source");
    // Has to be stored before OnConsent is called below, since the query started there delivers
    // its ads through it.
    set_ = std::move(set);
    using namespace Privacy;
    auto* consent = Core::GetService<IConsentService>();
    // Subscribing comes before reading the current status, so a change in between is not missed.
    // Should both lead to OnConsent, hasAsked_ lets only the first start a query.
    if (consent) consent->ConsentStatusChanged().Subscribe({this, &YombleWaterfallSource::OnConsent});
    // Without a consent service the status counts as granted, and the query starts at once.
    OnConsent(ConsentType::AdvertisingIdentifier,
              consent ? consent->GetConsentStatus(ConsentType::AdvertisingIdentifier) : ConsentStatus::Granted);
}

void YombleWaterfallSource::OnConsent(Privacy::ConsentType type, Privacy::ConsentStatus status)
{
    if (type != Privacy::ConsentType::AdvertisingIdentifier || status == Privacy::ConsentStatus::Unknown) return;
    // The flag is set before the query starts and is not reset, so a failed query is not repeated
    // by a later change of consent.
    if (!std::exchange(hasAsked_, true)) QueryService().Forget();
}

// Checks the address, the app id and the wanted ad units first, and fetches the advertising
// identifier only when there is something to ask for.
Task<> YombleWaterfallSource::QueryService()
{
    auto settings = ReadSettings();
    auto address = AddressOf("api/queue");
    if (address.empty()) co_return Log::Warning("[yomble] There is no service address. Won't query service for ads.");
    QueuePayload payload{.regionCode = Metadata::SystemLocaleProvider::Region(),
                         .deviceLanguage = Metadata::SystemLocaleProvider::Language()};
    if (auto* application = Core::GetService<Metadata::IApplicationMetadataService>())
        payload.appId = application->StoreApplicationIdentifier();
    if (payload.appId.empty()) co_return Log::Warning("[yomble] App Id is not set in Yomble Config Node. Won't query service for ads.");
    for (auto& unit : units)
        if ((*settings).*unit.isWanted) payload.adUnits.emplace_back(unit.name);
    if (payload.adUnits.empty())
        co_return Log::Warning(
            "[yomble] There's no ad unit for which 'Use' is marked as 'true' in the Yomble Config Node. Won't query service for ads.");
    payload.idfa = co_await FetchAdvertisingIdentifier();
    // The identifier is passed a second time, apart from the request, so that FetchQueue can have
    // it taken out of what it logs.
    auto queue = co_await FetchQueue(address, Json::SerializeToString(payload), payload.idfa);
    // Covers malformed JSON as well as parts that Require misses. Units handed over before the
    // exception stay handed over: if an interstitial has no assets, banners and embedded squares
    // have already been delivered, but rewarded ads are not.
    try {
        if (queue) ReadQueue(*queue, payload.appId);
    } catch (const std::exception& error) {
        Log::ErrorFormat("[yomble] Exception during communication with server.\n{0}", error.what());
    }
}

// Returns the response body, or nothing after a final failure. The strings are taken by value
// because the coroutine still needs them after it has been suspended.
Task<std::optional<std::string>> YombleWaterfallSource::FetchQueue(std::string address, std::string request, std::string identifier)
{
    constexpr int attempts = 3, pause = 3;
    for (int attempt = 1; attempt <= attempts; ++attempt) {
        Log::InfoFormat("Querying {0} on attempt {1} of {2}", address, attempt, attempts);
        auto response = co_await Post(address, request);
        using enum Engine::HttpFailure;
        // A refused connection is worth another attempt and goes on below as code 0; other
        // failures of the transport end the query here.
        if (response.failure != None && response.failure != Refused) {
            Log::ErrorFormat("[yomble] Exception during communication with server.\n{0}", response.message);
            co_return std::nullopt;
        }
        int code = response.failure == None ? response.code : 0;  // 0: no connection, or it was lost
        if (code == 400) {
            Log::Error(WithoutIdentifier(
                fmt::format("[yomble] Bad Request. No retry attempts will be made.\nRequest sent:{}\nResponse received:{}", request,
                            response.body),
                identifier));
            co_return std::nullopt;
        }
        // Has to come before the test for 2xx, which 204 would pass as well, sending a response
        // without content on to ReadQueue.
        if (code == 204) {
            Log::Info("[yomble] queue request was successful, but no content is available for this app.");
            co_return std::nullopt;
        }
        if (code / 100 == 2) co_return response.body;
        Log::WarningFormat(
            "[yomble] Could not fetch data from server on attempt {0} of {1}. Http return code: {2}. Waiting {3} seconds to retry.",
            attempt, attempts, code, pause);
        // There is no pause after the last attempt, so three failures cost two pauses, 6 seconds
        // in all, besides the requests themselves.
        if (attempt < attempts) co_await Engine::Delay(pause);
    }
    Log::ErrorFormat("[yomble] Could not fetch queue data after {0} failed attempts.", attempts);
    co_return std::nullopt;
}

void YombleWaterfallSource::ReadQueue(const std::string& text, const std::string& appId) const
{
    if (text.empty() || text == "null") return Log::Warning("[yomble] Queue response was successful, but the response body is null!");
    auto response = Json::DeserializeFromString<QueueResponse>(text);
    // A different app id is only logged; the ads are used all the same.
    if (response->app != appId)
        Log::WarningFormat("[yomble] Queue response has a different app id than queried!. Queried: `{0}` Got: `{1}`", appId, response->app);
    auto settings = ReadSettings();
    auto& adUnits = Require(response->adUnits, "ad_units");
    for (auto& [unit, name, plural, isWanted, queue] : units) {
        // Units switched off in the settings are passed over, even if the server has sent ads for
        // them.
        if (!((*settings).*isWanted)) continue;
        std::vector<AdData> ads;
        for (auto& element : adUnits.*queue) ads.push_back(ReadAd(element, unit, *settings));
        // An empty queue is not handed over, so the receiver gets no call for that unit.
        if (!ads.empty()) set_(unit, std::move(ads));
        else Log::WarningFormat("[yomble] Response for {0} was successful, but the queue is empty!", plural);
    }
}

}  // namespace Halvene::CrossPromo::Yomble

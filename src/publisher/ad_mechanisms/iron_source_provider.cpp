/*
 * Starts the mediation with the consent and some facts about the player, then reports what its ads
 * earn. Each impression with a finite revenue goes to impressions_, unless a parameter turns that
 * off, to Firebase, if that service exists, and to AppsFlyer.
 */
#include "publisher/ad_mechanisms/iron_source_provider.h"

#include "engine/files/preferences.h"
#include "framework/core/core.h"
#include "publisher/reports/firebase_service.h"
#include "publisher/sdk/apps_flyer_provider.h"

#include <cmath>
#include <unistd.h>

namespace Dravendt::Vantaplay {

namespace {
// Both factors are divided before they are multiplied, which keeps the product small: 1048576
// pages of 4096 bytes give 1024 * 4 = 4096. A page count that is no multiple of 1024 is rounded
// down.
long MemoryInMegabytes() { return sysconf(_SC_PHYS_PAGES) / 1024 * (sysconf(_SC_PAGE_SIZE) / 1024); }

// Facts by which the mediation can choose ads for certain players.
std::vector<std::pair<std::string, std::string>> DescribePlayer(const SdkParameters& parameters)
{
    std::vector<std::pair<std::string, std::string>> segment;
    // Each number stands alone: if 2 lacks its name or its value, 1 and 3 are still added.
    for (std::string number : {"1", "2", "3"}) {
        auto name = parameters.GetParameter("ironsource_custom_segment_name_" + number);
        auto value = parameters.GetParameter("ironsource_custom_segment_value_" + number);
        if (!name.empty() && !value.empty()) segment.emplace_back(name, value);
    }
    segment.emplace_back("RAMMemory", std::to_string(MemoryInMegabytes()));
    if (auto source = Engine::Preferences::Current().Get("Vantakit_ad_source")) {
        // Takes the separators out of the stored source, so "my_ad-set 1" is sent as "myadset1".
        std::erase_if(*source, [](char letter) { return letter == '-' || letter == '_' || letter == ' '; });
        segment.emplace_back("AdSource", *source);
    }
    return segment;
}
}  // namespace

IronSourceProvider::IronSourceProvider(IMediationSdk& sdk, const SdkParameters& parameters, const VideoEvents& videos,
                                       const InterstitialEvents& interstitials, bool hasConsent)
    : Videos(sdk, videos),
      Interstitials(sdk, interstitials),
      Banner(sdk),
      parameters_(parameters),
      impressions_(parameters)
{
    // Videos, Interstitials and Banner have subscribed in their own constructors, so with this
    // line all handlers are in place before Start can cause an event.
    sdk.ImpressionDataReady.Subscribe({this, &IronSourceProvider::OnImpression});
    sdk.Start({.applicationKey = parameters.GetLocalParameter("IronSource_id"),
               .userIdentifier = AppsFlyerProvider::DeviceIdentifier(),
               .hasConsent = hasConsent,
               .isTestSuiteOn = SaysTrue(parameters.GetParameter("IS_TEST_SUITE_ON")),
               .segment = DescribePlayer(parameters)});
}

void IronSourceProvider::OnImpression(const AdImpression& impression)
{
    // A missing revenue becomes NAN and is dropped like an infinite one. The dereferences of
    // revenue below rely on this check.
    if (!std::isfinite(impression.revenue.value_or(NAN))) return;
    // Only the exact text TRUE turns this off, and the two reports below do not depend on it.
    if (parameters_.GetParameter("Vantakit_DISABLE_SENDING_IMPRESSION_DATA_IS") != "TRUE") impressions_.TrackImpression(impression);
    if (auto* analytics = Halvene::Core::GetService<Halvene::Firebase::FirebaseService>())
        analytics->LogEvent("ad_impression", {{"ad_platform", std::string("ironSource")},
                                              {"ad_source", impression.adNetwork},
                                              {"ad_format", impression.adUnit},
                                              {"ad_unit_name", impression.placement},
                                              {"currency", std::string("USD")},
                                              {"value", *impression.revenue}});
    Halvene::Reports::LogEvent(AppsFlyerProvider::service, "ad_revenue",
                               {{"monetization_network", impression.adNetwork},
                                {"mediation_network", 2},
                                {"revenue", *impression.revenue},
                                {"currency", std::string("USD")},
                                {"ad_format", impression.adUnit},
                                {"ad_unit_name", impression.instanceName}});
}

}  // namespace Dravendt::Vantaplay

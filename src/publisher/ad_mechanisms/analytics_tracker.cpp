/*
 * Subscribes to the video and interstitial events and turns them into named analytics events with
 * the ad's type and, where known, its placement. Displayed and filled ads are logged at once,
 * while a failed video first goes through TrackAdFail(), which waits and checks the connection.
 * All of it goes through the Firebase service, and without that service the events are dropped.
 */
#include "publisher/ad_mechanisms/analytics_tracker.h"

#include "engine/flows/waits.h"
#include "engine/window/display.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/web/addresses.h"
#include "framework/web/probe.h"
#include "publisher/ad_mechanisms/device.h"
#include "publisher/reports/firebase_service.h"

namespace Dravendt::Vantaplay {

using namespace Halvene;

namespace {
const std::string interstitial = "interstitial", rewarded = "rewarded";

void LogEvent(const std::string& name, const Reports::Parameters& parameters)
{
    if (auto* analytics = Core::GetService<Firebase::FirebaseService>()) analytics->LogEvent(name, parameters);
}
}  // namespace

AnalyticsTracker::AnalyticsTracker(VideoEvents& videos, InterstitialEvents& interstitials)
{
    interstitials.InterstitialDisplayEvent.Subscribe({this, &AnalyticsTracker::OnInterstitialDisplayed});
    videos.VideoDisplayEvent.Subscribe({this, &AnalyticsTracker::OnVideoDisplayed});
    videos.VideoCachedSuccessfulEvent.Subscribe({this, &AnalyticsTracker::OnVideoFilled});
    videos.VideoCanceledEvent.Subscribe({this, &AnalyticsTracker::OnVideoFilled});  // it could be watched again
    videos.VideoFailEvent.Subscribe({this, &AnalyticsTracker::TrackNoVideo});
}

void AnalyticsTracker::TrackNoTablet() const
{
    auto* analytics = Core::GetService<Firebase::FirebaseService>();
    // An unknown display size counts as no tablet too, because IsTablet() returns false for it.
    if (analytics && !IsTablet(Engine::DisplaySize())) analytics->LogEventOnce("no_tablet");
}

void AnalyticsTracker::OnInterstitialDisplayed(const std::string& placement)
{
    LogEvent("ad", {{"ad_type", interstitial}, {"ad_location", placement}});
}

void AnalyticsTracker::OnVideoDisplayed(const std::string& placement)
{
    // A video is logged twice: as an "ad", together with the interstitials, and as an "ad_video"
    // of its own.
    LogEvent("ad", {{"ad_type", rewarded}, {"ad_location", placement}});
    LogEvent("ad_video", {{"ad_location", placement}});
}

void AnalyticsTracker::OnVideoFilled() { LogEvent("ad_fill", {{"ad_type", rewarded}}); }

// Takes the placement by value, because the coroutine goes on after the event's handler has
// returned, when a reference might no longer be valid.
Engine::Task<> AnalyticsTracker::TrackAdFail(std::string placement)
{
    co_await Engine::EndOfFrame{};
    auto settings = Core::Config().GetDeserializedPropertyTree<AdAnalyticsConfigNode>(AdAnalyticsConfigNode::ConfigKey);
    // Without a usable address the connection cannot be checked, so the failure is not reported.
    if (!Web::IsSafeAddress(settings->probeAddress)) co_return;
    if (co_await Web::IsReachable(settings->probeAddress)) LogEvent("ad_fail", {{"ad_type", rewarded}, {"ad_location", placement}});
    else Log::Warning("No internet connection");
}

}  // namespace Dravendt::Vantaplay

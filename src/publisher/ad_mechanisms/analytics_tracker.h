#pragma once
#include "engine/flows/task.h"
#include "framework/configuration/config_node.h"
#include "publisher/ad_mechanisms/interstitial_events.h"
#include "publisher/ad_mechanisms/video_events.h"

namespace Dravendt::Vantaplay {

struct AdAnalyticsConfigNode final : Halvene::Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "adAnalytics";
    std::string_view Key() const override { return ConfigKey; }
    std::string probeAddress;  // a web page that always responds, to check whether the device is online; empty: it never is
    FIELDS(AdAnalyticsConfigNode, probeAddress)
};

// Reports to the publisher's analytics which ads were seen, were loaded or failed. A missing ad is no failure while the device is offline.
class AnalyticsTracker final : public Engine::TaskOwner {
public:
    AnalyticsTracker(VideoEvents& videos, InterstitialEvents& interstitials);
    ~AnalyticsTracker() { EndTasks(); }

    void TrackNoTablet() const;  // once per installation
    void TrackNoVideo(const std::string& placement) { TrackAdFail(placement).Forget(); }

private:
    void OnInterstitialDisplayed(const std::string& placement);
    void OnVideoDisplayed(const std::string& placement);
    void OnVideoFilled();
    Engine::Task<> TrackAdFail(std::string placement);
};

}  // namespace Dravendt::Vantaplay

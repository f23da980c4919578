// Adds up what ads on this device have earned. It reports milestones to analytics, and each ad that was seen to the publisher's service,
// one after the other, with as many attempts as needed. Without an address, nothing is sent or kept for later.
#pragma once
#include "engine/flows/latest_flow.h"
#include "framework/configuration/config_node.h"
#include "framework/json/json_marks.h"
#include "publisher/sdk/mediation_sdk.h"
#include "publisher/sdk/sdk_parameters.h"

namespace Dravendt::Vantaplay {

struct AdImpressionsConfigNode final : Halvene::Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "adImpressions";
    std::string_view Key() const override { return ConfigKey; }
    std::string address;  // "https://…"
    FIELDS(AdImpressionsConfigNode, address)
};

// In the service's format.
struct ImpressionRecord {
    using Name = Halvene::Serialization::Json::SerializeToJsonAs;
    std::string adNetwork, adUnit, placement, instanceName;
    double revenue = 0;
    std::string adMediation, appId, appsFlyerId, serverVersion;
    std::string eventTimestamp, requestTimestamp;  // Unix time in whole seconds
    FIELDS(ImpressionRecord, (adNetwork, Name{"ad_network"}), (adUnit, Name{"ad_unit"}), placement, (instanceName, Name{"instance_name"}),
           revenue, (adMediation, Name{"ad_mediation"}), (appId, Name{"app_id"}), (appsFlyerId, Name{"appsflyer_id"}),
           (serverVersion, Name{"server_version"}), (eventTimestamp, Name{"event_timestamp"}),
           (requestTimestamp, Name{"request_timestamp"}))
};

class AdImpressionTracker final : public Engine::TaskOwner {
public:
    explicit AdImpressionTracker(const SdkParameters& parameters);
    ~AdImpressionTracker() { EndTasks(); }

    void TrackImpression(const AdImpression& impression);

private:
    void IncreaseLifetimeRevenue(double revenue);
    void TrackImpressionInFacebook();
    void Queue(const AdImpression& impression);
    void SendOn();
    Engine::Task<> Upload();
    void Keep();  // saves the queue for the next run

    const SdkParameters& parameters_;
    std::vector<ImpressionRecord> queue_;  // the first one is being sent
    Engine::LatestFlow uploading_;
    float failCount_ = 0;  // in a row

    double lifetimeRevenue_;                           // in US dollars
    std::size_t actualFloor_ = 0, actualFbFloor_ = 0;  // the next milestone; the last one reached
};

}  // namespace Dravendt::Vantaplay

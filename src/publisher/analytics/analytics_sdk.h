// The external analytics service. It puts players into tests, in which some switches differ from their defaults.
#pragma once
#include "framework/configuration/config_node.h"
#include "framework/core/service_class.h"
#include "publisher/remote/ab_remote_config_service.h"

namespace Tarnwick::Pellaro::Analytics {

struct AnalyticsStart {
    std::string applicationKey;
    std::string userIdentifier;
    int level = 0;                         // counted from 1
    double remoteConfigWaiting = 0;        // seconds to wait for the tests
    double groupDefinitionWaiting = 0;     // seconds to find the player's group in them
    std::map<std::string, bool> defaults;  // of the switches that can be tested
};

struct IAnalyticsSdk {
    static constexpr Halvene::ServiceTypeKey TypeKey{"analyticsSdkType", "Tarnwick.Pellaro.Analytics.LocalAnalyticsSdk"};
    virtual ~IAnalyticsSdk() = default;
    virtual Engine::Task<RemoteConfig::AbTests> StartWithAbTests(AnalyticsStart start) = 0;
};

struct AnalyticsConfigNode final : Halvene::Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "analytics";
    std::string_view Key() const override { return ConfigKey; }
    std::string applicationKey;
    std::map<std::string, bool> switches;  // to try out what a test would change
    FIELDS(AnalyticsConfigNode, applicationKey, switches)
};

// Stands in for the service: switches have their defaults unless the configuration changes them.
class LocalAnalyticsSdk final : public Halvene::CoreService, public IAnalyticsSdk {
public:
    using RequiredServices = Halvene::ServiceTypes<>;
    Engine::Task<RemoteConfig::AbTests> StartWithAbTests(AnalyticsStart start) override;

protected:
    void OnInitialize() override {}
};

}  // namespace Tarnwick::Pellaro::Analytics

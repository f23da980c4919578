/*
 * Holds the settings that decide whether the framework starts by itself, which remote
 * configuration handler it creates and which service classes it uses.
 */
#pragma once
#include "framework/configuration/config_node.h"
#include "framework/core/service_order.h"

namespace Halvene {

struct ServicesFacadeConfigNode final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "servicesFacade";
    std::string_view Key() const override { return ConfigKey; }

    bool initializeCoreAutomatically = true;
    std::string remoteConfigHandlerTypeName = "Halvene.Initialization.PluginsRemoteConfigHandler";
    bool waitForRemoteConfig = false;  // before the services start
    // Maps an interface's TypeKey.key to a full class name.
    ServicesConfig servicesConfig;
    // Compared with the full name of the class, not with that of its interface.
    std::vector<std::string> ignoredInitializationFailureTypes;  // services whose failure never fails the framework
    FIELDS(ServicesFacadeConfigNode, initializeCoreAutomatically, remoteConfigHandlerTypeName, waitForRemoteConfig, servicesConfig,
           ignoredInitializationFailureTypes)
};

}  // namespace Halvene

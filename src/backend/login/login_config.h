#pragma once
#include "data/cloud/playfab_client.h"
#include "framework/configuration/config_node.h"

namespace Halvene::PlayFab {

struct PlayFabLoginControllerDefinition {
    std::string key;
    std::string type;                          // the full name of its class
    bool loginToAuthenticationService = true;  // whether it may sign in at the platform on its own
    FIELDS(PlayFabLoginControllerDefinition, key, type, loginToAuthenticationService)
};

struct PlayFabLoginConfigNode final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "playFabAuth";
    std::string_view Key() const override { return ConfigKey; }

    LoginInfoRequest loginCombinedInfoRequestParam{true, true, true, true};  // requested by every login
    // The controller that always works.
    PlayFabLoginControllerDefinition anonymousLoginControllerDefinition{"DeviceId", "Halvene.PlayFab.DeviceIdPlayFabLoginController"};
    std::string defaultLoginControllerKey;
    std::vector<PlayFabLoginControllerDefinition> loginControllersDefinitions;  // the others; the first linked and available one logs in
    bool isGoogleAccountLinkingSupported = false;
    bool unlinkGoogleAccountIfNotSupported = false;
    FIELDS(PlayFabLoginConfigNode, loginCombinedInfoRequestParam, anonymousLoginControllerDefinition, defaultLoginControllerKey,
           loginControllersDefinitions, isGoogleAccountLinkingSupported, unlinkGoogleAccountIfNotSupported)
};

}  // namespace Halvene::PlayFab

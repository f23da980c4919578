#pragma once
#include "framework/configuration/config_node.h"
#include "publisher/consent/consent_types.h"

namespace Halvene::Privacy {

struct ConsentTypeViewConfiguration {
    ConsentType consentType{};  // can be several
    std::string consentViewTypeName;
    bool askForConsentAutomatically = false;  // as soon as the framework starts
    FIELDS(ConsentTypeViewConfiguration, consentType, consentViewTypeName, askForConsentAutomatically)
};

struct ConsentConfigNode final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "consent";
    std::string_view Key() const override { return ConfigKey; }

    std::vector<ConsentTypeViewConfiguration> consentTypeViewConfigurations;
    std::string consentManagementViewTypeName;  // where the player can review all answers; empty: nowhere
    std::string consentStatusDataTypeName;      // the class that stores them
    FIELDS(ConsentConfigNode, consentTypeViewConfigurations, consentManagementViewTypeName, consentStatusDataTypeName)
};

}  // namespace Halvene::Privacy

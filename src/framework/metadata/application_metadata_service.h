// The addresses of the game's legal texts, and its identifier in stores.
#pragma once
#include "framework/configuration/config_node.h"
#include "framework/core/service_class.h"

namespace Halvene::Metadata {

struct IApplicationMetadataService {
    virtual ~IApplicationMetadataService() = default;
    virtual std::string StoreApplicationIdentifier() const = 0;
    // In the device's language if there is such a text.
    virtual std::string GetPrivacyPolicyUrl(bool shouldGetMobileView = false) const = 0;
    // The flag adds a request for the mobile layout to the address's query.
    virtual std::string GetTermsOfServiceUrl(bool shouldGetMobileView = false) const = 0;
};

namespace Configuration {

struct LocalizedPrivacyPolicyUrls {
    // Compared, ignoring case, with the device's language, which is two letters or empty; a longer
    // code such as de-AT never matches.
    std::string isoLanguageCode;  // two letters
    std::string privacyPolicyUrl;
    std::string termsOfServiceUrl;
    FIELDS(LocalizedPrivacyPolicyUrls, isoLanguageCode, privacyPolicyUrl, termsOfServiceUrl)
};

struct ApplicationMetadataConfigNode final : Config::ConfigNode {
    // Shared by Key() and the lookup in OnInitialize(), so that both name the same node.
    static constexpr std::string_view ConfigKey = "core_applicationMetadata";
    std::string_view Key() const override { return ConfigKey; }

    // This and privacyPolicyUrl serve when no entry of localizedUrls has the device's language.
    std::string termsOfServiceUrl;
    std::string privacyPolicyUrl;
    // The first entry with the device's language supplies both addresses.
    std::vector<LocalizedPrivacyPolicyUrls> localizedUrls;
    std::string advertisingAttributionReportEndpoint;
    std::string appStoreId;
    FIELDS(ApplicationMetadataConfigNode, termsOfServiceUrl, privacyPolicyUrl, localizedUrls, advertisingAttributionReportEndpoint,
           appStoreId)
};

}  // namespace Configuration

class ApplicationMetadataService final : public CoreService, public IApplicationMetadataService {
public:
    using RequiredServices = ServiceTypes<>;

    // Needs OnInitialize() to have run, as do the other getters: all read settings_.
    std::string StoreApplicationIdentifier() const override { return settings_->appStoreId; }
    std::string GetPrivacyPolicyUrl(bool shouldGetMobileView = false) const override;
    std::string GetTermsOfServiceUrl(bool shouldGetMobileView = false) const override;

protected:
    void OnInitialize() override;

private:
    // Null if no entry matches. Otherwise the entry belongs to settings_, so callers use it at
    // once and don't keep it.
    const Configuration::LocalizedPrivacyPolicyUrls* FindLocalized() const;
    std::shared_ptr<Configuration::ApplicationMetadataConfigNode> settings_;
};

}  // namespace Halvene::Metadata

/*
 * Picks the legal texts' addresses for the device's language, or the general ones if no entry
 * matches, and adds the mobile view on request. The settings are loaded once at initialization,
 * which must precede the getters. The language is looked up again on each call.
 */
#include "framework/metadata/application_metadata_service.h"

#include "framework/core/core.h"
#include "framework/metadata/system_locale.h"

#include <algorithm>
#include <strings.h>

namespace Halvene::Metadata {

namespace {
std::string WithView(const std::string& url, bool isMobile)
{
    if (!isMobile) return url;
    // Extends an existing query: page?id=1 becomes page?id=1&layout=mobile, while page becomes
    // page?layout=mobile.
    return url + (url.find('?') == std::string::npos ? "?" : "&") + "layout=mobile";
}
}  // namespace

void ApplicationMetadataService::OnInitialize()
{
    using Node = Configuration::ApplicationMetadataConfigNode;
    settings_ = Core::Config().GetDeserializedPropertyTree<Node>(Node::ConfigKey);
}

const Configuration::LocalizedPrivacyPolicyUrls* ApplicationMetadataService::FindLocalized() const
{
    auto language = SystemLocaleProvider::Language();
    // Ignores case, so DE in the settings matches de; of several entries for one language the
    // first wins.
    auto found = std::ranges::find_if(settings_->localizedUrls,
                                      [&](auto& urls) { return ::strcasecmp(urls.isoLanguageCode.c_str(), language.c_str()) == 0; });
    // Points into settings_, so it is valid only while that list stays unchanged.
    return found == settings_->localizedUrls.end() ? nullptr : &*found;
}

std::string ApplicationMetadataService::GetPrivacyPolicyUrl(bool shouldGetMobileView) const
{
    auto* localized = FindLocalized();
    return WithView(localized ? localized->privacyPolicyUrl : settings_->privacyPolicyUrl, shouldGetMobileView);
}

std::string ApplicationMetadataService::GetTermsOfServiceUrl(bool shouldGetMobileView) const
{
    auto* localized = FindLocalized();
    return WithView(localized ? localized->termsOfServiceUrl : settings_->termsOfServiceUrl, shouldGetMobileView);
}

}  // namespace Halvene::Metadata

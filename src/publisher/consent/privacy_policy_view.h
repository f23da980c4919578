/*
 * Declares the settings of the privacy policy popup and the view that shows it. The settings hold
 * each label twice, as a translation key and as a plain text, and one switch chooses between the
 * two sets. The view reads them anew for each request, so it keeps no texts itself.
 */
#pragma once
#include "framework/configuration/config_node.h"
#include "publisher/consent/consent_view.h"

namespace Halvene::Privacy {

// The popup's texts: keys of translations or, without localization, the texts themselves.
struct PrivacyPolicyViewConfigNode final : Config::ConfigNode {
    // The view finds its settings under this key, so a change here needs the same change in the
    // stored configuration.
    static constexpr std::string_view ConfigKey = "core.default_pp_screen";
    std::string_view Key() const override { return ConfigKey; }

    // If this is true but there is no localization service, the view logs an error and uses the
    // plain texts.
    bool useLocalizationModule = true;
    // From here to cancelMessageKey, the values are looked up as translations and are not shown as
    // they stand.
    std::string popupTitleKey = "pp_popup_title";
    std::string popupContentKey = "pp_popup_contents_both";
    std::string privacyPolicyButtonLabelKey = "pp_privacy_policy_button_label";
    std::string termsOfServiceButtonLabelKey = "pp_tos_button_label";
    std::string acknowledgeButtonLabelKey = "pp_ack_button_label";
    std::string cancelMessageKey = "pp_cancel_label";
    // These texts are shown unchanged, so they are in one language for all players.
    std::string popupTitleText = "Important Notice";
    std::string popupContentText = "I confirm I have read and accept the Privacy Policy and Terms of Service.";
    std::string privacyPolicyButtonLabelText = "Privacy Policy";
    std::string termsOfServiceButtonLabelText = "Terms of Service";
    std::string acknowledgeButtonLabelText = "Accept & Continue";
    std::string cancelMessageText = "You need to accept the privacy policy first.";
    FIELDS(PrivacyPolicyViewConfigNode, useLocalizationModule, popupTitleKey, popupContentKey, privacyPolicyButtonLabelKey,
           termsOfServiceButtonLabelKey, acknowledgeButtonLabelKey, cancelMessageKey, popupTitleText, popupContentText,
           privacyPolicyButtonLabelText, termsOfServiceButtonLabelText, acknowledgeButtonLabelText, cancelMessageText)
};

// Asks the player to accept the privacy policy and the terms of service. The game requires both, so the player can only accept.
class PrivacyPolicyView final : public IConsentView, public Engine::TaskOwner {
public:
    // Ends a Show that is still waiting for the player when the view goes away.
    ~PrivacyPolicyView() override { EndTasks(); }
    ConsentType SupportedConsentTypes() const override;
    Engine::Task<ConsentViewResult> Show(std::vector<ConsentState> states) override;
};

}  // namespace Halvene::Privacy

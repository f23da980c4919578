/*
 * Turns the configuration into texts, shows them in the privacy policy window and waits for the
 * player to accept. ReadTexts decides once between translation keys and plain texts, and passes
 * that choice on with the strings. Show reports a problem through the result's Error; otherwise it
 * returns the given states as granted.
 */
#include "publisher/consent/privacy_policy_view.h"

#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/metadata/application_metadata_service.h"
#include "framework/neighbours/localization.h"
#include "presentation/ui/own_window.h"
#include "publisher/consent/privacy_policy_window.h"

namespace Halvene::Privacy {

namespace {
PrivacyPolicyTexts ReadTexts()
{
    using Node = PrivacyPolicyViewConfigNode;
    auto node = Core::Config().GetDeserializedPropertyTree<Node>(Node::ConfigKey);
    // Keys are used only if the setting asks for them and a localization service exists. Otherwise
    // all labels fall back to plain texts, so the two kinds never mix.
    PrivacyPolicyTexts texts{.areKeys = node->useLocalizationModule && Core::Localization()};
    if (node->useLocalizationModule && !texts.areKeys)
        Log::Error("There is no Localization module in the project. Check your Privacy Policy View Config Node.");
    // Takes pointers to both members and reads the one that fits areKeys.
    auto choose = [&](std::string Node::* key, std::string Node::* text) { return (*node).*(texts.areKeys ? key : text); };
    texts.title = choose(&Node::popupTitleKey, &Node::popupTitleText);
    texts.content = choose(&Node::popupContentKey, &Node::popupContentText);
    texts.termsOfServiceLabel = choose(&Node::termsOfServiceButtonLabelKey, &Node::termsOfServiceButtonLabelText);
    texts.privacyPolicyLabel = choose(&Node::privacyPolicyButtonLabelKey, &Node::privacyPolicyButtonLabelText);
    texts.acknowledgeLabel = choose(&Node::acknowledgeButtonLabelKey, &Node::acknowledgeButtonLabelText);
    texts.cancelMessage = choose(&Node::cancelMessageKey, &Node::cancelMessageText);
    // Without this service both addresses stay empty, which disables the two link buttons.
    if (auto* application = Core::GetService<Metadata::IApplicationMetadataService>()) {
        texts.termsOfServiceUrl = application->GetTermsOfServiceUrl();
        texts.privacyPolicyUrl = application->GetPrivacyPolicyUrl();
    }
    return texts;
}
}  // namespace

ConsentType PrivacyPolicyView::SupportedConsentTypes() const
{
    using enum ConsentType;
    return PrivacyPolicy | Analytics | Profiling | Over16YearsOld;
}

Engine::Task<ConsentViewResult> PrivacyPolicyView::Show(std::vector<ConsentState> states)
{
    auto* window = UI::FindOwnWindow<PrivacyPolicyWindow>("Windows/PrivacyPolicyWindow");
    if (!window) co_return ConsentViewResult{"There is no window to ask in", {}};
    // A second Ask would replace the completion that the first caller is still waiting for.
    if (window->IsAsking()) co_return ConsentViewResult{"Can't show multiple consent screens at once", {}};
    co_await window->Ask(ReadTexts());
    // Waiting ends only on acceptance, so each state passed in becomes Granted, whatever its
    // status was before.
    for (auto& state : states) state.Status = ConsentStatus::Granted;
    co_return ConsentViewResult{"", std::move(states)};
}

}  // namespace Halvene::Privacy

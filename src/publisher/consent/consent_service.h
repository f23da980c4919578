// Knows what the player allows. It asks through the views that the configuration names: when the framework starts, for unanswered types
// that are configured for it, and later on request. Answers are saved.
//
//     if (Core::GetService<ConsentService>()->GetConsentStatus(ConsentType::Analytics) == ConsentStatus::Granted) …
#pragma once
#include "framework/neighbours/localization.h"
#include "framework/neighbours/ui.h"
#include "publisher/consent/consent_config.h"
#include "publisher/consent/consent_status_controller.h"
#include "publisher/consent/consent_view.h"

namespace Halvene {

namespace Data {
struct IDataService;
}

namespace Privacy {

class ConsentService final : public CoreService, public IConsentService {
public:
    using RequiredServices = ServiceTypes<>;
    using InitializeAfterServices =
        ServiceTypes<AdvertisingId::AdvertisingIdService, Data::IDataService, Localization::ILocalizationService, UI::IUIService>;
    ~ConsentService() override { EndTasks(); }

    ConsentStatus GetConsentStatus(ConsentType type) const override;
    Event<ConsentType, ConsentStatus>& ConsentStatusChanged() override { return consentStatusChanged_; }
    void SetConsentStatus(ConsentType types, ConsentStatus status);  // neither saves it nor notifies anybody

    // An error leaves everything unchanged: answers from earlier views of the same request are dropped, too.
    Engine::Task<ConsentViewResult> AskForConsentAsync(ConsentType types);
    Engine::Task<ConsentViewResult> OpenConsentManagementAsync();  // where all answers can be changed

protected:
    void OnInitialize() override;
    void OnDeinitialize() override;

private:
    using Statuses = std::map<ConsentType, ConsentStatus>;
    struct ViewInfo {
        std::string typeName;
        ConsentType types;  // all that it is configured for
    };

    void FindViews();
    Engine::Task<> AskForConsentAutomatically();
    Engine::Task<ConsentViewResult> Show(std::shared_ptr<IConsentView> view, ConsentType types);
    void Apply(const std::vector<ConsentState>& answers, const Statuses& before);
    void Tell(ConsentType type, ConsentStatus status) { consentStatusChanged_.Raise(type, status); }

    std::shared_ptr<ConsentConfigNode> settings_;
    std::optional<ConsentStatusController> statuses_;  // empty if nothing is configured
    std::vector<ViewInfo> views_;                      // in the order in which they are shown
    ConsentType supportedConsentTypes_{};
    Event<ConsentType, ConsentStatus> consentStatusChanged_;
};

}  // namespace Privacy
}  // namespace Halvene

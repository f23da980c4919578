// What the player allows. It asks him through the views that the configuration names: for everything that he has not answered yet when the
// framework starts, and later whenever it is told to. Answers are saved.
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
    void SetConsentStatus(ConsentType types, ConsentStatus status);  // neither saved nor told

    // An error leaves all as it was, also what he has answered in an earlier view of the same asking.
    Engine::Task<ConsentViewResult> AskForConsentAsync(ConsentType types);
    Engine::Task<ConsentViewResult> OpenConsentManagementAsync();  // where he can change his mind about everything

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
    std::optional<ConsentStatusController> statuses_;  // none when nothing is configured
    std::vector<ViewInfo> views_;                      // in the order of asking
    ConsentType supportedConsentTypes_{};
    Event<ConsentType, ConsentStatus> consentStatusChanged_;
};

}  // namespace Privacy
}  // namespace Halvene

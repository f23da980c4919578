#pragma once
#include "presentation/localization/label.h"
#include "presentation/ui/modal_window.h"
#include "toolkit/canvas/button_controller.h"

#include <optional>

namespace Halvene::Privacy {

struct PrivacyPolicyTexts {
    bool areKeys = false;  // of translations
    std::string title, content, termsOfServiceLabel, privacyPolicyLabel, acknowledgeLabel, cancelMessage;
    std::string termsOfServiceUrl, privacyPolicyUrl;  // if empty, the link is disabled
};

// Stays open until the player accepts. A tap beside it or the back key only shows a message that says so.
class PrivacyPolicyWindow final : public UI::ModalWindow, public UI::IBackRequestHandler {
public:
    Engine::Task<> Ask(const PrivacyPolicyTexts& texts);  // ends when the player has accepted
    bool IsAsking() const { return accepted_.has_value(); }
    void ProcessBackRequest() override { ShowCancelMessage(); }

private:
    void Initialize() override;
    void Accept();
    void ShowCancelMessage();

    std::optional<Engine::Completion<>> accepted_;  // empty while the window is not asking
    std::string termsOfServiceUrl_, privacyPolicyUrl_;

    Engine::Handle<UI::Label> _title, _content, _termsText, _privacyText, _acknowledgeText, _cancelText;
    Engine::Handle<Tarnwick::ButtonController> _terms, _privacy, _acknowledge;
    Engine::Handle<Engine::Button> _around;  // everything beside the popup
    Engine::Handle<Engine::Object> _cancelMessage;

public:
    FIELDS_OF(ModalWindow, PrivacyPolicyWindow, _title, _content, _termsText, _privacyText, _acknowledgeText, _cancelText, _terms, _privacy,
              _acknowledge, _around, _cancelMessage)
};

}  // namespace Halvene::Privacy

#pragma once
#include "engine/canvas/graphics/text.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

struct ConfirmWindowParameters : WindowWithResultParameters<bool> {
    std::string Title;
    std::string Message;
    std::string ConfirmText;
    std::string RejectText;
    bool ConfirmIsPositive = true;             // which choice looks inviting: to confirm or to reject
    Engine::Handle<Engine::Object> Companion;  // template of a figure that looks over the window's edge; may be null
};

// A question with two answers. Closing the window rejects.
class ConfirmWindow final : public ModalWindow, public IWindowWithParameters<ConfirmWindowParameters> {
    void Initialize() override;
    void SetParameters(const ConfirmWindowParameters& parameters) override;
    void OnWillHide() override { question_.Tcs.Complete(false); }

    void PressPositive() { Answer(question_.ConfirmIsPositive); }
    void PressNegative() { Answer(!question_.ConfirmIsPositive); }
    void Answer(bool isConfirmed);
    void Accompany();

    Engine::Handle<Engine::Text> _titleText;
    Engine::Handle<Engine::Text> _messageText;
    Engine::Handle<ButtonController> _closeButton;
    Engine::Handle<ButtonController> _negativeButton;
    Engine::Handle<ButtonController> _positiveButton;
    Engine::Sprite _rejectSprite;   // of the negative button when it rejects
    Engine::Sprite _confirmSprite;  // and when it confirms
    Engine::Handle<Engine::Object> _above;
    Engine::Handle<Engine::Object> companion_;
    ConfirmWindowParameters question_;

public:
    FIELDS_OF(ModalWindow, ConfirmWindow, _titleText, _messageText, _closeButton, _negativeButton, _positiveButton, _rejectSprite,
              _confirmSprite, _above)
};

}  // namespace Tarnwick::Pellaro::UI

/*
 * Asks the player how to go on after a failure and hands the answer to the code that awaits it.
 * SetParameters keeps the question, and either button completes its Tcs: true to try again, false
 * for the alternative.
 */
#pragma once
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

struct BackendErrorWindowParameters : WindowWithResultParameters<bool> {  // true: try again
    bool IsIgnoreOptionAvailable = false;
    std::string IgnoreOptionText = {};
};

// The backend has failed. The player tries again or, if there is one, takes the alternative; the back key does neither.
class BackendErrorWindow final : public ModalWindow,
                                 public IBackRequestHandler,
                                 public IWindowWithParameters<BackendErrorWindowParameters> {
public:
    void SetParameters(const BackendErrorWindowParameters& parameters) override
    {
        // Completing the Tcs of this copy is what ends the wait in UiFacade::Ask.
        question_ = parameters;
        _ignoreButton->SetActive(question_.IsIgnoreOptionAvailable);
        _ignoreButton->SetupText(question_.IgnoreOptionText);
    }
    void ProcessBackRequest() override {}

private:
    void Initialize() override
    {
        _tryAgainButton->OnClicked().Join([this] { Answer(true); });
        _ignoreButton->OnClicked().Join([this] { Answer(false); });
    }
    void Answer(bool triesAgain)
    {
        // The window has to hide itself, because UiFacade::Ask hides it only while the question is
        // still unanswered.
        Hide().Forget();
        question_.Tcs.Complete(triesAgain);
    }

    Engine::Handle<ButtonController> _tryAgainButton;
    Engine::Handle<ButtonController> _ignoreButton;
    BackendErrorWindowParameters question_;

public:
    FIELDS_OF(ModalWindow, BackendErrorWindow, _tryAgainButton, _ignoreButton)
};

}  // namespace Tarnwick::Pellaro::UI

/*
 * Links a button to a tooltip: a click passes the text to IScreens, which UiFacade implements by
 * showing the TooltipsWindow.
 */
#pragma once
#include "toolkit/canvas/button_controller.h"
#include "toolkit/screens/screens.h"

namespace Tarnwick::Pellaro::UI {

// Shows a text from its template when its button is pressed.
class TooltipSimpleBehaviourController final : public Engine::Component {
public:
    void Inject(IScreens& screens) { screens_ = &screens; }
    // The handler uses screens_ only on a click, so Inject must have run by then.
    void OnCreated() override { _button->OnClicked().Join({this, &TooltipSimpleBehaviourController::ShowInfo}); }

private:
    void ShowInfo()
    {
        // Clicks are ignored while the component is inactive.
        if (IsActive()) screens_->ShowTooltipText(_infoText);
    }

    IScreens* screens_ = nullptr;
    Engine::Handle<ButtonController> _button;
    std::string _infoText;

public:
    FIELDS(TooltipSimpleBehaviourController, _button, _infoText)
};

}  // namespace Tarnwick::Pellaro::UI

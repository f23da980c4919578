/*
 * A yes-or-no popup in which one button quits the application and three others, the background
 * among them, only hide the window.
 */
#pragma once
#include "engine/window/application.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

// Asks whether the player wants to leave the game.
class ExitPopupWindow final : public ModalWindow {
    void Initialize() override
    {
        _confirmButton->OnClicked().Join({this, &ExitPopupWindow::Leave});
        // The loop goes over addresses, so it uses the fields themselves and copies no handles.
        for (auto* button : {&_cancelButton, &_closeButton}) (*button)->OnClicked().Join({this, &ExitPopupWindow::Hide});
        // Joined apart from the loop, because it is an Engine::Button with a clicked event and not
        // a ButtonController.
        _bgButton->clicked.Join({this, &ExitPopupWindow::Hide});
    }
    void Leave() { Engine::Application::Current().Quit(); }

    Engine::Handle<ButtonController> _confirmButton;
    Engine::Handle<ButtonController> _cancelButton;
    Engine::Handle<ButtonController> _closeButton;
    Engine::Handle<Engine::Button> _bgButton;

public:
    FIELDS_OF(ModalWindow, ExitPopupWindow, _confirmButton, _cancelButton, _closeButton, _bgButton)
};

}  // namespace Tarnwick::Pellaro::UI

#pragma once
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

// Tells the player that he goes up a league. Nobody opens it: the summary says it.
class OldLeaguePromotionWindow final : public ModalWindow {
private:
    void Initialize() override { _confirmButton->OnClicked().Join({this, &OldLeaguePromotionWindow::Hide}); }

    Engine::Handle<ButtonController> _confirmButton;

public:
    FIELDS_OF(ModalWindow, OldLeaguePromotionWindow, _confirmButton)
};

}  // namespace Tarnwick::Pellaro::UI

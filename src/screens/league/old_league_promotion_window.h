#pragma once
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

// Tells the player about a promotion. Unused: the summary says it instead.
class OldLeaguePromotionWindow final : public ModalWindow {
private:
    void Initialize() override { _confirmButton->OnClicked().Join({this, &OldLeaguePromotionWindow::Hide}); }

    Engine::Handle<ButtonController> _confirmButton;

public:
    FIELDS_OF(ModalWindow, OldLeaguePromotionWindow, _confirmButton)
};

}  // namespace Tarnwick::Pellaro::UI

#pragma once
#include "meta/game/game_facade.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

// This version of the game is too old to continue. The only way out leads to the store.
class ForceUpdateWindow final : public ModalWindow, public IBackRequestHandler {
public:
    void Inject(Game::GameFacade& game) { game_ = &game; }
    void ProcessBackRequest() override {}

private:
    void Initialize() override { _goToStoreButton->OnClicked().Join({this, &ForceUpdateWindow::GoToStore}); }
    void GoToStore() { game_->OpenGameStorePage(); }

    Game::GameFacade* game_ = nullptr;
    Engine::Handle<ButtonController> _goToStoreButton;

public:
    FIELDS_OF(ModalWindow, ForceUpdateWindow, _goToStoreButton)
};

}  // namespace Tarnwick::Pellaro::UI

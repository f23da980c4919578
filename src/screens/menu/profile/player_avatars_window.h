/*
 * Lets the player pick a face and keeps the pick apart from the profile until it is saved.
 * Confirming and the back request both go through Save, while the close button skips it.
 */
#pragma once
#include "engine/canvas/controls/scroll_view.h"
#include "meta/player/profile/player_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"
#include "screens/menu/profile/player_avatar_select_controller.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

// All faces to choose from. The close button keeps the old one. Both ways out lead back to PlayerWindow.
class PlayerAvatarsWindow final : public ModalWindow, public IBackRequestHandler {
public:
    void Inject(UiFacade& ui, Player::PlayerFacade& player, const DataFacade& data)
    {
        ui_ = &ui;
        player_ = &player;
        data_ = &data;
    }
    void ProcessBackRequest() override { SaveAndClose(); }

private:
    void Initialize() override;
    void OnWillShow() override;
    void Pick(int face);
    void SaveAndClose() { Save().Forget(); }
    Engine::Task<> Save();
    void Close();

    UiFacade* ui_ = nullptr;
    Player::PlayerFacade* player_ = nullptr;
    const DataFacade* data_ = nullptr;
    // Grows only in Initialize, so an index into it stays valid for as long as the window lives.
    std::vector<Engine::Handle<PlayerAvatarSelectController>> faces_;  // in the order of the catalogue
    Engine::Subscriptions clicks_;
    // An index into faces_, or a value outside it if the stored icon has no face.
    int picked_ = 0;
    // Checked at the start of Save, so that a second tap during a request starts no other.
    bool isSaving_ = false;

    Engine::Handle<Engine::ScrollView> _scrollRect;
    Engine::Handle<PlayerAvatarSelectController> _avatarTemplate;
    Engine::Handle<ButtonController> _closeButton;
    Engine::Handle<ButtonController> _confirmButton;

public:
    FIELDS_OF(ModalWindow, PlayerAvatarsWindow, _scrollRect, _avatarTemplate, _closeButton, _confirmButton)
};

}  // namespace Tarnwick::Pellaro::UI

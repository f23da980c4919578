#pragma once
#include "engine/canvas/controls/text_field.h"
#include "meta/player/profile/player_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

// The player's profile. Here players change their name, and from here they get to the choice of faces.
class PlayerWindow final : public ModalWindow {
public:
    void Inject(UiFacade& ui, Player::PlayerFacade& player)
    {
        ui_ = &ui;
        player_ = &player;
    }

private:
    void Initialize() override;
    void OnWillShow() override { ShowName(); }
    void ShowName() { _nameField->SetText(player_->PlayerData().Nick()); }
    void BeginName(const std::string& shown) { nameBefore_ = shown; }
    void FinishName(const std::string& written)
    {
        if (written != nameBefore_) SaveName(written).Forget();
    }
    Engine::Task<> SaveName(std::string written);
    void ShowEditAvatar();

    UiFacade* ui_ = nullptr;
    Player::PlayerFacade* player_ = nullptr;
    std::string nameBefore_;  // as the field showed it, which may be shorter than the real name

    Engine::Handle<Engine::TextField> _nameField;
    Engine::Handle<ButtonController> _editAvatarButton;
    Engine::Handle<ButtonController> _exitButton;
    Engine::Handle<ButtonController> _confirmButton;
    Engine::Handle<Engine::Button> _bgButton;

public:
    FIELDS_OF(ModalWindow, PlayerWindow, _nameField, _editAvatarButton, _exitButton, _confirmButton, _bgButton)
};

}  // namespace Tarnwick::Pellaro::UI

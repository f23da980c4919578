#include "screens/menu/profile/player_window.h"

#include "engine/text/utf8.h"
#include "screens/menu/profile/player_avatars_window.h"

#include <algorithm>

namespace Tarnwick::Pellaro::UI {

namespace {
// Breaks a line, changes the direction of the text, or is invisible.
bool IsControl(char32_t c)
{
    return c < 0x20 || (c >= 0x7f && c < 0xa0) || (c >= 0x2028 && c < 0x202f) || (c >= 0x2060 && c < 0x2070) || c == 0xfeff;
}
bool IsBlank(char32_t c) { return c == ' ' || c == 0xa0 || (c >= 0x2000 && c < 0x2010) || c == 0x202f || c == 0x205f || c == 0x3000; }

// Empty if nothing of it would be visible.
std::string NameFrom(std::string_view written)
{
    auto name = Engine::DecodeUtf8(written);
    std::erase_if(name, IsControl);
    name.erase(std::ranges::find_if_not(name.rbegin(), name.rend(), IsBlank).base(), name.end());
    name.erase(name.begin(), std::ranges::find_if_not(name, IsBlank));
    return Engine::EncodeUtf8(name);
}
}  // namespace

void PlayerWindow::Initialize()
{
    for (auto* button : {&_exitButton, &_confirmButton}) (*button)->OnClicked().Join({this, &PlayerWindow::Hide});
    _bgButton->clicked.Join({this, &PlayerWindow::Hide});
    _editAvatarButton->OnClicked().Join({this, &PlayerWindow::ShowEditAvatar});
    _nameField->selected.Join({this, &PlayerWindow::BeginName});
    _nameField->ended.Join({this, &PlayerWindow::FinishName});
}

// If the new name is empty, the old one stays.
Engine::Task<> PlayerWindow::SaveName(std::string written)
{
    auto name = NameFrom(written);
    if (!name.empty() && name != player_->PlayerData().Nick()) co_await player_->SetNickAsync(name);
    ShowName();
}

void PlayerWindow::ShowEditAvatar() { ui_->ShowWindow<PlayerAvatarsWindow>(); }

}  // namespace Tarnwick::Pellaro::UI

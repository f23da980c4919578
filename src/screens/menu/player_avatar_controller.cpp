#include "screens/menu/player_avatar_controller.h"

#include "screens/common/texts.h"
#include "screens/common/views/fading.h"

namespace Tarnwick::Pellaro::UI {

void PlayerAvatarController::Inject(Engine::Optional<Player::PlayerFacade> player, Engine::Optional<DataFacade> data)
{
    player_ = player ? &*player : nullptr;
    data_ = data ? &*data : nullptr;
}

void PlayerAvatarController::OnEnabled()
{
    if (!player_) return;
    player_->PlayerData().OnDataChange().Subscribe({shown_, this, &PlayerAvatarController::Refresh});
    Refresh();
}

void PlayerAvatarController::Refresh()
{
    auto& player = player_->PlayerData();
    _avatarImage->Take("Face", data_->GetPlayerIcon(player.IconIndex()));
    if (_nickText) _nickText->SetTextDirectly(player.Nick());
    if (_levelNumberText) _levelNumberText->SetTextDirectly(LevelText(player.Level()));
}

void PlayerAvatarController::SetVisible(bool isVisible)
{
    fade_.Kill();
    fade_ = Fade(*GetObject().Find<Engine::CanvasGroup>(), isVisible, _fadeDuration);
}

}  // namespace Tarnwick::Pellaro::UI

#include "screens/menu/player_avatar_controller.h"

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
    if (_levelNumberText) _levelNumberText->SetTextDirectly(std::to_string(player.Level() + 1));
}

void PlayerAvatarController::SetVisible(bool isVisible)
{
    auto& group = *GetObject().Find<Engine::CanvasGroup>();
    group.SetInteractable(isVisible);
    group.SetBlocksTouches(isVisible);
    fade_.Kill();
    fade_ = Engine::TweenValue(*this, group.Alpha(), isVisible, _fadeDuration, [&group](float alpha) { group.SetAlpha(alpha); }).Unscaled();
}

}  // namespace Tarnwick::Pellaro::UI

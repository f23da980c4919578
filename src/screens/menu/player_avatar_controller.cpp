/*
 * Draws a face, name and level from one PlayerData and redraws them whenever that data changes.
 * Inject sets the default player, and Setup can swap in another, whether or not the component is
 * active.
 */
#include "screens/menu/player_avatar_controller.h"

#include "screens/common/texts.h"
#include "screens/common/views/fading.h"

namespace Tarnwick::Pellaro::UI {

void PlayerAvatarController::Inject(Engine::Optional<Player::PlayerFacade> player, Engine::Optional<DataFacade> data)
{
    player_ = player ? &player->PlayerData() : nullptr;
    data_ = data ? &*data : nullptr;
}

void PlayerAvatarController::Setup(const Player::PlayerData& somebody)
{
    // Drops the subscription to the previous player first, or their changes would go on calling
    // Refresh.
    OnDisabled();
    player_ = &somebody;
    if (IsActive()) OnEnabled();
}

void PlayerAvatarController::OnEnabled()
{
    if (!player_) return;
    player_->OnDataChange().Subscribe({shown_, this, &PlayerAvatarController::Refresh});
    Refresh();
}

void PlayerAvatarController::Refresh()
{
    _avatarImage->Take("Face", data_->GetPlayerIcon(player_->IconIndex()));
    if (_nickText) _nickText->SetTextDirectly(player_->Nick());
    if (_levelNumberText) _levelNumberText->SetTextDirectly(LevelText(player_->Level()));
}

void PlayerAvatarController::SetVisible(bool isVisible)
{
    // Two fades at once would pull the same canvas group in two directions.
    fade_.Kill();
    fade_ = Fade(GetObject().Get<Engine::CanvasGroup>(), isVisible, _fadeDuration);
}

}  // namespace Tarnwick::Pellaro::UI

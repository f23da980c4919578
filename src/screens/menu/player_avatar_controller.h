#pragma once
#include "engine/animation/tween.h"
#include "engine/canvas/canvas_group.h"
#include "meta/outfits/photo.h"
#include "meta/player/profile/player_facade.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// The face of the player or of somebody else and, where there is room for them, the name and level. Follows all changes.
class PlayerAvatarController final : public Engine::Component {
public:
    void Inject(Engine::Optional<Player::PlayerFacade> player, Engine::Optional<DataFacade> data);
    void Setup(const Player::PlayerData& somebody);  // must stay alive while it is shown
    void SetVisible(bool isVisible);                 // fades; takes no taps while it is hidden

    void OnEnabled() override;
    void OnDisabled() override { shown_.End(); }

private:
    void Refresh();

    const Player::PlayerData* player_ = nullptr;  // the player's own until Setup; null if no scene provides it
    const DataFacade* data_ = nullptr;
    Engine::Subscriptions shown_;
    Engine::Tween fade_;

    Engine::Handle<Outfits::Photo> _avatarImage;
    Engine::Handle<Halvene::UI::Label> _nickText, _levelNumberText;
    float _fadeDuration = 0.2f;  // seconds

public:
    FIELDS(PlayerAvatarController, _avatarImage, _nickText, _levelNumberText, _fadeDuration)
};

}  // namespace Tarnwick::Pellaro::UI

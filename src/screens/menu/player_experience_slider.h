#pragma once
#include "engine/animation/tween.h"
#include "engine/canvas/controls/slider.h"
#include "meta/player/profile/player_facade.h"
#include "presentation/localization/label.h"
#include "toolkit/audio/audio_facade.h"
#include "toolkit/effects/vfx_effect.h"

namespace Tarnwick::Pellaro::UI {

// The player's level, and a bar that grows towards the next one. Both show only what has been presented to the player.
class PlayerExperienceSlider final : public Engine::Component {
public:
    void Inject(Engine::Optional<Player::PlayerFacade> player) { player_ = player ? &*player : nullptr; }

    void OnEnabled() override;
    void OnDisabled() override;

private:
    static float FilledBy(const Player::PlayerExperience& experience);
    void ShowLevel(int level);
    void Follow(const Player::PlayerExperience& experience);
    void Grow(float value);
    void Rest();

    const Player::PlayerFacade* player_ = nullptr;  // null if no scene provides it
    Engine::Subscriptions shown_;
    Engine::Tween growth_;
    AudioFacade::Source growing_;  // the sound while the bar grows

    Engine::Handle<Engine::Slider> _slider;
    Engine::Handle<Halvene::UI::Label> _levelText;
    Engine::Handle<VfxEffect> _growEffect;
    float _growSpeed = 0.8f;  // full bars per second
    std::string _audioKey;

public:
    FIELDS(PlayerExperienceSlider, _slider, _levelText, _growEffect, _growSpeed, _audioKey)
};

}  // namespace Tarnwick::Pellaro::UI

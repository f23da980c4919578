#pragma once
#include "engine/animation/animator.h"
#include "engine/animation/tween.h"
#include "engine/canvas/controls/slider.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// A team's health as two bars, one on top of the other. After a hit, the lower one follows with a delay.
class TeamHealthView final : public Engine::Component {
public:
    void Setup(int health, int maximum);  // for a new match
    void Refresh(int health);             // after a hit or healing, with effects
    void RefreshMax(int health, int maximum);
    void SetBoosted(bool isBoosted) { _healthBoostIndicator->SetActive(isBoosted); }
    void SetWinning(bool isWinning) { _winningIndicator->SetActive(isWinning); }

private:
    struct TweenSettings {
        float Duration = 0;  // seconds, like Delay
        Engine::Easing EaseType = Engine::Easing::OutQuad;
        float Delay = 0;
        FIELDS(TweenSettings, Duration, EaseType, Delay)
    };
    void Heal(int by);
    void Damage(int by);
    void StopTweens();
    void SetBars(int health);
    void Write(int health);
    Engine::Tween Count(const TweenSettings& settings, float from, std::function<void(int)> step);
    Engine::Tween Lower(const TweenSettings& settings, Engine::Slider& bar);

    int lastHp_ = 0, maxHp_ = 0;
    Engine::Tween topBar_, bottomBar_, text_;

    Engine::Handle<Engine::Slider> _topSlider, _bottomSlider;
    Engine::Handle<Halvene::UI::Label> _healthText, _damageText, _healText;
    Engine::Handle<Engine::Animator> _animator;  // with the triggers ShowDamage and ShowHeal
    TweenSettings _topBarSettings, _bottomBarSettings, _textSettings;
    Engine::Handle<Engine::Object> _healthBoostIndicator, _winningIndicator;

public:
    FIELDS(TeamHealthView, _topSlider, _bottomSlider, _healthText, _damageText, _healText, _animator, _topBarSettings, _bottomBarSettings,
           _textSettings, _healthBoostIndicator, _winningIndicator)
};

}  // namespace Tarnwick::Pellaro::UI

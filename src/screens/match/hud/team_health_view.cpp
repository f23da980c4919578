/*
 * Draws health as two bars and a text. Refresh compares the new health with lastHp_ and leads to
 * Heal, which sets everything at once, or to Damage, which starts three tweens, each with its own
 * settings. Each Refresh and Setup stops the old tweens first, since they would overwrite newer
 * values.
 */
#include "screens/match/hud/team_health_view.h"

#include <cmath>

namespace Tarnwick::Pellaro::UI {

namespace {
constexpr auto showDamage = "ShowDamage", showHeal = "ShowHeal";
}

// Shows the new health without the effects of a hit or of healing.
void TeamHealthView::Setup(int health, int maximum)
{
    StopTweens();
    lastHp_ = health;
    RefreshMax(health, maximum);
    SetBars(health);
    // A trigger that was set but not yet used would otherwise still play its effect after the
    // reset.
    _animator->ResetTrigger(showDamage);
    _animator->ResetTrigger(showHeal);
}

void TeamHealthView::RefreshMax(int health, int maximum)
{
    maxHp_ = maximum;
    for (auto& bar : {_topSlider, _bottomSlider}) bar->SetMaximum(static_cast<float>(maximum));
    Write(health);
}

void TeamHealthView::Refresh(int health)
{
    // Stores the new health and gets the old one in a single step: from 100 to 70, change is -30
    // and Damage gets 30.
    int change = health - std::exchange(lastHp_, health);
    StopTweens();
    if (change > 0) Heal(change);
    else Damage(-change);
}

void TeamHealthView::Heal(int by)
{
    // Healing can be reported before a raised maximum. The text then reads 120/120 and not
    // 120/100.
    maxHp_ = std::max(maxHp_, lastHp_);
    SetBars(lastHp_);
    Write(lastHp_);
    _healText->SetTextDirectly(fmt::format("+{}", by));
    _animator->SetTrigger(showHeal);
}

void TeamHealthView::Damage(int by)
{
    _damageText->SetTextDirectly(fmt::format("-{}", by));
    _animator->SetTrigger(showDamage);
    topBar_ = Lower(_topBarSettings, *_topSlider);
    bottomBar_ = Lower(_bottomBarSettings, *_bottomSlider);
    // lastHp_ already holds the new health, so adding the damage gives back the old one: 70 + 30
    // counts down from 100.
    text_ = Count(_textSettings, static_cast<float>(lastHp_ + by), [this](int health) { Write(health); });
}

Engine::Tween TeamHealthView::Lower(const TweenSettings& settings, Engine::Slider& bar)
{
    // Starts from the bar's present place, so a second hit during the fall goes on without a jump.
    return Count(settings, bar.Value(), [&bar](int health) { bar.SetValue(static_cast<float>(health)); });
}

Engine::Tween TeamHealthView::Count(const TweenSettings& settings, float from, std::function<void(int)> step)
{
    // Cuts to whole points, so the bars move in the same steps as the text.
    auto stepDown = [step = std::move(step)](float value) { step(static_cast<int>(std::floor(value))); };
    // Unscaled keeps the tweens running while the game's clock stands still.
    return Engine::TweenValue(*this, from, static_cast<float>(lastHp_), settings.Duration, stepDown)
        .After(settings.Delay)
        .With(settings.EaseType)
        .Unscaled();
}

void TeamHealthView::StopTweens()
{
    for (auto* tween : {&topBar_, &bottomBar_, &text_}) tween->Kill();
}

void TeamHealthView::SetBars(int health)
{
    for (auto& bar : {_topSlider, _bottomSlider}) bar->SetValue(static_cast<float>(health));
}

void TeamHealthView::Write(int health) { _healthText->SetTextDirectly(fmt::format("{}/{}", health, maxHp_)); }

}  // namespace Tarnwick::Pellaro::UI

/*
 * Plays the announcement of an unlocked feature: the icon pops up, flies to its target, and then
 * the window fades out and hides. Announce starts the appearance without waiting for it, so the
 * delay of the flight counts from the same moment.
 */
#include "screens/popup_queue/feature_unlock_window.h"

#include "toolkit/animation/tween_task.h"

namespace Tarnwick::Pellaro::UI {

using Engine::Easing;

Engine::Task<> FeatureUnlockWindow::Announce()
{
    Appear();
    FlyToTarget();
    co_await GetTask(flight_, {});
    Fade(0, _hideDuration);
    co_await GetTask(fading_, {});
    Hide().Forget();
}

void FeatureUnlockWindow::Appear()
{
    _iconImage->SetSprite(parameters_.Icon);
    _nameText->SetText(parameters_.Name);
    // An earlier flight may have left the icon at its target.
    _iconRoot->SetAnchoredPosition(_iconRootAnchoredPosition);
    auto& icon = _iconRoot->GetObject().GetTransform();
    icon.SetLocalScale(Engine::Vector3(0));
    ScaleTo(icon, Engine::Vector3(1), _showDuration).With(Easing::OutBack).Unscaled();
    // Fade starts from the current alpha, so it has to be 0 first.
    _canvasGroup->SetAlpha(0);
    Fade(1, _showDuration);
    audio_->Play(_showAudioKey, &GetObject());
}

void FeatureUnlockWindow::FlyToTarget()
{
    flight_.Kill();
    // Without a target, the icon stays where Appear put it.
    if (!parameters_.Target) return;
    auto& icon = _iconRoot->GetObject();
    // The icon moves in its parent's space, so the target's position is converted into it.
    auto target = icon.Parent()->GetTransform().ToLocal(parameters_.Target->GetTransform().Position());
    flight_ = MoveLocallyTo(icon.GetTransform(), target, 0).AtSpeed(_flySpeed).After(_flyDelay).With(Easing::OutCubic).Unscaled();
}

// The window blocks touches until it has gone, so that a hasty second tap does not reach the menu.
void FeatureUnlockWindow::Fade(float alpha, float seconds)
{
    fading_.Kill();
    auto step = [this](float value) { _canvasGroup->SetAlpha(value); };
    fading_ = TweenValue(*this, _canvasGroup->Alpha(), alpha, seconds, step).Unscaled();
}

}  // namespace Tarnwick::Pellaro::UI

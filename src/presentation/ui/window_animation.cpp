#include "presentation/ui/window_animation.h"

#include "engine/objects/object.h"
#include "presentation/ui/ui_element.h"

namespace Halvene::UI {

// The object first becomes active as the window begins to show.
void WindowAnimation::OnCreated()
{
    window_ = GetObject().Find<UIElement>();
    if (!_animation) _animation = GetObject().Find<Engine::Animation>();
    if (!window_ || !_animation) return;
    window_->WillShow.Subscribe({this, &WindowAnimation::PlayShowAnimation});
    window_->WillHide.Subscribe({this, &WindowAnimation::PlayHideAnimation});
    window_->Shown.Subscribe({this, &WindowAnimation::Finish});
    if (window_->IsShowing()) PlayShowAnimation();
}

void WindowAnimation::PlayShowAnimation() { Play(_showAnimation, _hideAnimation, window_->showTransitionTime); }
void WindowAnimation::PlayHideAnimation() { Play(_hideAnimation, _showAnimation, window_->hideTransitionTime); }

void WindowAnimation::Play(const std::string& clip, const std::string& opposite, float& transitionTime)
{
    if (!_animation) return;
    bool hasClip = !clip.empty() && _animation->Has(clip);
    bool turnsRound = !opposite.empty() && _animation->IsPlaying(opposite);
    if (turnsRound) _animation->SetSpeed(-1);
    else if (hasClip) _animation->Play(clip);
    if (!hasClip) return;
    window_->equalTransitionTime = false;
    transitionTime = _animation->Length(turnsRound ? opposite : clip);
}

// Without a transition, the clip jumps to its end. With one, it only has about a frame left and finishes normally.
void WindowAnimation::Finish()
{
    constexpr float frames = 0.1f;
    float end = _animation->Length(_showAnimation);
    if (!_showAnimation.empty() && _animation->IsPlaying(_showAnimation) && _animation->Time() < end - frames) _animation->SetTime(end);
}

}  // namespace Halvene::UI

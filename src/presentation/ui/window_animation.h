// Plays clips of the template as a window shows and hides; its transitions last as long as the clips. A transition that is reversed halfway
// plays its clip backwards.
#pragma once
#include "engine/animation/animation.h"

namespace Halvene::UI {

class UIElement;

class WindowAnimation final : public Engine::Component {
public:
    void OnCreated() override;

private:
    void PlayShowAnimation();
    void PlayHideAnimation();
    void Finish();
    void Play(const std::string& clip, const std::string& opposite, float& transitionTime);

    Engine::Handle<Engine::Animation> _animation;  // null: the one on its own object
    std::string _showAnimation = "Show";           // empty: none
    std::string _hideAnimation = "Hide";
    Engine::Handle<UIElement> window_;

public:
    FIELDS(WindowAnimation, _animation, _showAnimation, _hideAnimation)
};

}  // namespace Halvene::UI

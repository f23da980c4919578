// Lets a window come and go with clips of its template; its transitions last as long as these. A window that turns around half-way
// runs its clip backwards.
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

    Engine::Handle<Engine::Animation> _animation;  // none: that of its object
    std::string _showAnimation = "Show";           // empty: none
    std::string _hideAnimation = "Hide";
    Engine::Handle<UIElement> window_;

public:
    FIELDS(WindowAnimation, _animation, _showAnimation, _hideAnimation)
};

}  // namespace Halvene::UI

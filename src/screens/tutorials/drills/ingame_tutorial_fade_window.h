#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/canvas_group.h"
#include "screens/common/windows.h"

namespace Tarnwick::Pellaro::UI {

// Covers the pitch while a drill is set up. It is always open, above everything, and covers the pitch from the start.
class IngameTutorialFadeWindow final : public HudWindow {
public:
    Engine::Task<> FadeIn() { return Fade(true); }
    Engine::Task<> FadeOut() { return Fade(false); }
    bool IsInFadedInState() const { return isInFadedInState_; }  // covering, or about to
    bool IsTransitioning() const { return isTransitioning_; }

private:
    Engine::Task<> Fade(bool isIn)
    {
        if (isInFadedInState_ == isIn) co_return;
        isInFadedInState_ = isIn;
        isTransitioning_ = true;
        _cover->SetBlocksTouches(isIn);
        co_await Engine::PlayToEnd(_animation, isIn ? _fadeIn : _fadeOut);
        isTransitioning_ = isInFadedInState_ != isIn;  // the direction may have changed meanwhile
    }

    bool isInFadedInState_ = true;
    bool isTransitioning_ = false;

    Engine::Handle<Engine::Animation> _animation;
    Engine::Handle<Engine::CanvasGroup> _cover;
    std::string _fadeIn = "FadeIn";
    std::string _fadeOut = "FadeOut";

public:
    FIELDS_OF(HudWindow, IngameTutorialFadeWindow, _animation, _cover, _fadeIn, _fadeOut)
};

}  // namespace Tarnwick::Pellaro::UI

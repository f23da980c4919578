#pragma once
#include "engine/animation/animation.h"
#include "engine/description/operations.h"

// Plays a clip when a template's button calls it.
class AnimationController : public Engine::Component {
public:
    void PlayClickAnimation()  // from its start, even if it is already playing
    {
        if (_animation) _animation->Restart(_clickAnimation);
    }
    OPERATIONS(AnimationController, PlayClickAnimation)

private:
    Engine::Handle<Engine::Animation> _animation;
    std::string _clickAnimation;

public:
    FIELDS(AnimationController, _animation, _clickAnimation)
};

// Steps every tween once a frame.
#pragma once
#include "engine/animation/tween.h"

namespace Engine {

class Tweens {
public:
    static Tweens& Current();
    void Step();

private:
    friend class TweenState;
    std::vector<std::shared_ptr<TweenState>> tweens_;  // in the order of starting
};

}  // namespace Engine

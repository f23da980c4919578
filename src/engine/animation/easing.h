// How a movement accelerates and slows down.
#pragma once
#include "engine/description/names.h"

namespace Engine {

enum class Easing : std::uint8_t {
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InExpo,
    OutExpo,
    InOutExpo,
    InBack,
    OutBack,
    InOutBack,  // overshoots its ends
    InElastic,
    OutElastic,
    InOutElastic,  // overshoots several times
    InBounce,
    OutBounce,
    InOutBounce
};
ENUMERATORS(Easing, Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InQuart, OutQuart,
            InOutQuart, InExpo, OutExpo, InOutExpo, InBack, OutBack, InOutBack, InElastic, OutElastic, InOutElastic, InBounce, OutBounce,
            InOutBounce)

float Ease(Easing easing, float share);  // 0 at 0 and 1 at 1

}  // namespace Engine

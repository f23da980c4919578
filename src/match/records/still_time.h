#pragma once
#include "engine/time/clock.h"

namespace Tarnwick::Pellaro::Ingame {

// Stops the game's time for as long as any instance exists.
class StillTime {
public:
    StillTime()
    {
        if (count_++ > 0) return;
        scale_ = Engine::Clock::Current().Scale();
        Engine::Clock::Current().SetScale(0);
    }
    StillTime(const StillTime&) = delete;
    StillTime& operator=(const StillTime&) = delete;
    ~StillTime()
    {
        if (--count_ == 0) Engine::Clock::Current().SetScale(scale_);
    }

private:
    static inline int count_ = 0;
    static inline float scale_ = 1;  // to be restored
};

}  // namespace Tarnwick::Pellaro::Ingame

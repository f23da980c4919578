#pragma once
#include "engine/time/clock.h"

#include <cmath>

namespace Dravendt::Vantaplay {

// Decides when to request the next ad: not while one is loading, unless that takes too long, and later after each failure.
class AdLoading {
public:
    bool TryBegin()
    {
        constexpr double longestLoad = 5;  // seconds
        auto now = Engine::Clock::Current().RealSeconds();
        if (isLoading_ && now - since_ < longestLoad) return false;
        isLoading_ = true;
        since_ = now;
        return true;
    }
    void Succeed()
    {
        isLoading_ = false;
        failures_ = 0;
    }
    double Fail()  // the seconds until the next try: 1.4, 2, 2.8, 4 and so on
    {
        isLoading_ = false;
        return std::pow(2, ++failures_ / 2.0);
    }

private:
    bool isLoading_ = false;
    double since_ = 0;
    int failures_ = 0;  // in a row
};

}  // namespace Dravendt::Vantaplay

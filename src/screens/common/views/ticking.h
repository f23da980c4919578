#pragma once
#include "engine/time/clock.h"
#include "toolkit/audio/audio_facade.h"

namespace Tarnwick::Pellaro::UI {

// The sound of a running number.
class Ticking {
public:
    // Call it whenever the number changes; it limits how fast the ticks follow each other.
    void Tick(const std::string& sound, const Engine::Component& number)
    {
        constexpr double shortest = 0.07;  // seconds from one tick to the next
        auto* audio = AudioFacade::Instance();
        double now = Engine::Clock::Current().UnscaledNow();
        if (sound.empty() || !audio || now < next_) return;
        next_ = now + shortest;
        audio->Play(sound, &number.GetObject());
    }

private:
    double next_ = 0;
};

}  // namespace Tarnwick::Pellaro::UI

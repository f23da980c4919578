// Base of the system that has the rules begin the next one when something is over while the game runs:
//
//     class SeasonPassRenewalSystem final : public RenewalSystem {
//         bool IsOver() const override { return !season_.IsSeasonPassActive(); }
//         Engine::Task<> Renew() override { return season_.RefreshAsync(Backend::BackendCallLockUiType::None); }
//     };
//
// It asks at once. As long as that changes nothing, since the rules were not reached or know of no next one, it asks again now and then.
#pragma once
#include "engine/container/hooks.h"
#include "engine/flows/task.h"
#include "engine/time/clock.h"

namespace Tarnwick::Pellaro {

class RenewalSystem : public Engine::ITickable {
public:
    void Tick() final
    {
        auto now = Engine::Clock::Current().RealSeconds();
        if (!IsOver()) nextQuestion_ = now;
        else if (now >= nextQuestion_) {
            nextQuestion_ = now + secondsBetweenQuestions;
            Renew().Forget();
        }
    }

protected:
    virtual bool IsOver() const = 0;     // asked in every frame
    virtual Engine::Task<> Renew() = 0;  // without locking the screen: the player may be steering

private:
    static constexpr double secondsBetweenQuestions = 30;
    double nextQuestion_ = 0;
};

}  // namespace Tarnwick::Pellaro

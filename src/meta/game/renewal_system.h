// Base of systems that have the backend begin the next season, league or the like when one ends during the game:
//
//     class SeasonPassRenewalSystem final : public RenewalSystem {
//         bool IsOver() const override { return !season_.IsSeasonPassActive(); }
//         Engine::Task<> Renew() override { return season_.RefreshAsync(Backend::BackendCallLockUiType::None); }
//     };
//
// Renew is called at once, and again every 30 seconds while IsOver stays true: the backend may be unreachable or have no next one yet.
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
    virtual bool IsOver() const = 0;     // called every frame
    virtual Engine::Task<> Renew() = 0;  // must not lock the screen: the player may be steering

private:
    static constexpr double secondsBetweenQuestions = 30;
    double nextQuestion_ = 0;
};

}  // namespace Tarnwick::Pellaro

// What a shot asks of its presentation.
#pragma once
#include "engine/flows/completion.h"
#include "match/kicks/records.h"
#include "toolkit/observable/observable_property.h"

namespace Tarnwick::Pellaro::Ingame {

struct IShotStage {
    virtual ~IShotStage() = default;
    virtual Engine::Task<> ShowShotEffect(ShotData shot) = 0;  // the ball is kicked when it ends
};

struct NoShotStage : IShotStage {
    Engine::Task<> ShowShotEffect(ShotData) override { return Engine::CompletedTask(); }
};
inline NoShotStage noShotStage;

// Counts the taps that make a super shot stronger.
struct ISuperShotTaps {
    virtual ~ISuperShotTaps() = default;
    virtual Engine::Task<> Collect(ObservableProperty<float>& bonus, float perTap) = 0;  // ends when the time for them is over
};

}  // namespace Tarnwick::Pellaro::Ingame

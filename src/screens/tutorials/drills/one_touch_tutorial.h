#pragma once
#include "screens/tutorials/drills/ingame_tutorial_base.h"

namespace Tarnwick::Pellaro::Ingame {

// A friend passes, and the hero shoots at once. Other goals do not count.
class OneTouchTutorial final : public IngameTutorialBase {
public:
    using IngameTutorialBase::IngameTutorialBase;

private:
    void Setup(const DrillPoses& poses) override;
    Engine::Task<> RunNow() override;
    void Cleanup() override;
    Engine::Task<> HandleFailedFlow();

    int failedAttempts_ = 0;
};

}  // namespace Tarnwick::Pellaro::Ingame

#pragma once
#include "screens/tutorials/drills/ingame_tutorial_base.h"

namespace Tarnwick::Pellaro::Ingame {

// A teammate passes, and the hero has to shoot at once. Other goals do not count.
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

#pragma once
#include "screens/tutorials/drills/ingame_tutorial_base.h"

namespace Tarnwick::Pellaro::Ingame {

// The hero and a teammate pass the ball to each other. Each pass counts.
class PassingTutorial final : public IngameTutorialBase {
public:
    using IngameTutorialBase::IngameTutorialBase;

private:
    void Setup(const DrillPoses& poses) override;
    Engine::Task<> RunNow() override;
    void Cleanup() override;
    void SetGoalsActive(bool areActive);  // as targets to aim at
};

}  // namespace Tarnwick::Pellaro::Ingame

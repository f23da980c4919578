#pragma once
#include "screens/tutorials/drills/ingame_tutorial_base.h"

namespace Tarnwick::Pellaro::Ingame {

// Run and score. The others of the team who are on the pitch play as in a match.
class PlayGameTutorial : public IngameTutorialBase {
public:
    using IngameTutorialBase::IngameTutorialBase;

protected:
    void Setup(const DrillPoses& poses) override;
    Engine::Task<> RunNow() override;
};

}  // namespace Tarnwick::Pellaro::Ingame

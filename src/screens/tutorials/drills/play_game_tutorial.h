#pragma once
#include "screens/tutorials/drills/ingame_tutorial_base.h"

namespace Tarnwick::Pellaro::Ingame {

// The hero has to run and score. Teammates on the pitch play as in a match.
class PlayGameTutorial : public IngameTutorialBase {
public:
    using IngameTutorialBase::IngameTutorialBase;

protected:
    void Setup(const DrillPoses& poses) override;
    Engine::Task<> RunNow() override;
};

}  // namespace Tarnwick::Pellaro::Ingame

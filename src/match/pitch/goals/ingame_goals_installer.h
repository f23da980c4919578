#pragma once
#include "match/pitch/goals/ingame_goals_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameGoalsInstaller : public SceneInstaller<IngameGoalsFacade> {
    void Install(Engine::Container&) override {}

public:
    FIELDS_OF(SceneInstaller, IngameGoalsInstaller)
};

}  // namespace Tarnwick::Pellaro::Ingame

/*
 * Binds what TutorialFacade needs from its own module: the model, the two services and the match
 * data for the drills.
 */
#pragma once
#include "screens/tutorials/tutorial_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Tutorial {

class TutorialInstaller : public SceneInstaller<TutorialFacade, ITutorials> {
    void Install(Engine::Container& module) override
    {
        module.Bind<TutorialModel>();
        // The service receives this instance as const and copies it before it changes any
        // statistics.
        module.Bind<Ingame::IngameInitData>().FromInstance(_initData);
        module.Bind<TutorialIngameTutorialService>();
        module.Bind<TutorialTargetsService>();
    }

    std::shared_ptr<Ingame::IngameInitData> _initData;  // the teams on the pitch during lessons

public:
    FIELDS_OF(SceneInstaller, TutorialInstaller, _initData)
};

}  // namespace Tarnwick::Pellaro::Tutorial

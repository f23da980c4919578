/*
 * Puts together the touch input module: one model, shared by the system that reads touches and the
 * system that ends them when a window shows.
 */
#pragma once
#include "toolkit/input/input_facade.h"
#include "toolkit/input/input_systems.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick {

class InputInstaller : public SceneInstaller<InputFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<InputModel>();
        module.Bind<InputClearOnWindowShowSystem>();
        // The view comes from the scene, so `_touchArea` must be set before installation.
        module.Bind<InputTouchAreaView>().FromInstance(*_touchArea);
        module.Bind<InputReadTouchSystem>();
    }

    Engine::Handle<InputTouchAreaView> _touchArea;

public:
    FIELDS_OF(SceneInstaller, InputInstaller, _touchArea)
};

}  // namespace Tarnwick

/*
 * Puts the pool model, its default parent, the pool service and a clean-up system into the module
 * of ViewPoolFacade. The service works on the model, and the clean-up system on the service. Once
 * initialized, that system reacts to the loading screen by emptying the GameState scope, while
 * Persistent pools stay as they are.
 */
#pragma once
#include "toolkit/installers/scene_installer.h"
#include "toolkit/view_pools/loading_screen.h"
#include "toolkit/view_pools/view_pool_facade.h"

namespace Tarnwick {

// Destroys the pools of a game state once the loading window hides them.
class ViewPoolUnregisterLimitedPoolsSystem : public Engine::IInitializable {
public:
    ViewPoolUnregisterLimitedPoolsSystem(ViewPoolService& service, ILoadingScreen& loading) : service_(service), loading_(loading) {}
    void Initialize() override { loading_.OnLoadingShown().Subscribe({this, &ViewPoolUnregisterLimitedPoolsSystem::Unregister}); }

private:
    void Unregister() { service_.UnregisterAllPoolsAtScope(ViewPoolScope::GameState); }

    ViewPoolService& service_;
    ILoadingScreen& loading_;
};

class ViewPoolInstaller : public SceneInstaller<ViewPoolFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<ViewPoolModel>();
        // The handle must refer to a component by now, since it is dereferenced here.
        module.Bind<ViewPoolDefaultParent>().FromInstance(*_defaultParent);
        module.Bind<ViewPoolService>();
        module.Bind<ViewPoolUnregisterLimitedPoolsSystem>();
    }

    Engine::Handle<ViewPoolDefaultParent> _defaultParent;

public:
    FIELDS_OF(SceneInstaller, ViewPoolInstaller, _defaultParent)
};

}  // namespace Tarnwick

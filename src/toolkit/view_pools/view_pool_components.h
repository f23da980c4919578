// Components with which scenes and templates use pools.
#pragma once
#include "engine/routines/routine.h"
#include "toolkit/view_pools/view_pool_facade.h"

namespace Tarnwick {

struct PoolConfig {
    ViewPoolScope _scope = ViewPoolScope::Persistent;
    Engine::Handle<Engine::Object> _templateObject;
    int _initialSize = 0;
    FIELDS(PoolConfig, _scope, _templateObject, _initialSize)
};

// Registers the configured pools when its scene starts.
class ViewPoolSceneSetup : public Engine::Component {
public:
    void Inject(ViewPoolFacade& facade) { facade_ = &facade; }
    void OnCreated() override;

private:
    ViewPoolFacade* facade_ = nullptr;
    std::vector<PoolConfig> _configs;

public:
    FIELDS(ViewPoolSceneSetup, _configs)
};

// Belongs on a pooled template. Returns its object to the pool some time after each activation.
class ViewPoolAutoRelease : public Engine::Component {
public:
    void Inject(ViewPoolFacade& facade) { facade_ = &facade; }
    void OnEnabled() override;
    void OnDisabled() override;

private:
    Engine::Routine ReleaseLater();

    ViewPoolFacade* facade_ = nullptr;
    Engine::Routine waiting_;
    float _releaseDelay = 1;  // seconds of game time

public:
    FIELDS(ViewPoolAutoRelease, _releaseDelay)
};

}  // namespace Tarnwick

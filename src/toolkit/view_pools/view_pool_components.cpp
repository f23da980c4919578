/*
 * Connects scenes and templates to the pools: one component registers configured pools on
 * creation, the other releases its own object after a delay that starts anew at each activation.
 */
#include "toolkit/view_pools/view_pool_components.h"

#include "engine/log/console.h"
#include "engine/routines/routines.h"

namespace Tarnwick {

void ViewPoolSceneSetup::OnCreated()
{
    for (auto& config : _configs)
        if (config._templateObject) facade_->RegisterPool(*config._templateObject, config._initialSize, config._scope, true);
}

void ViewPoolAutoRelease::OnEnabled() { Engine::Routines::Current().StartOn(*this, waiting_ = ReleaseLater()); }

// Stops a pending release, so an object that was disabled early is not released by an old delay
// after its reuse.
void ViewPoolAutoRelease::OnDisabled() { Engine::Routines::Current().Stop(std::exchange(waiting_, {})); }

Engine::Routine ViewPoolAutoRelease::ReleaseLater()
{
    co_await Engine::GameSeconds(_releaseDelay);
    if (facade_) facade_->ReleaseObject(GetObject());
    else Engine::Console::Error("Missing viewPoolFacade. Object will not be released");
}

}  // namespace Tarnwick

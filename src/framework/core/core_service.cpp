/*
 * Gives both kinds of service the same sequence: check the state, run the derived class's hook,
 * then record the new state.
 */
#include "framework/core/core_service.h"

#include "engine/description/names.h"
#include "framework/log/log.h"

namespace Halvene {

namespace {
// Returns whether the service can change its state; if not, logs a warning.
bool CheckState(const ICoreService& service, bool initialize)
{
    // A start needs a stopped service (false != true) and a stop a running one (true != false).
    if (service.IsInitialized() != initialize) return true;
    if (initialize)
        Log::WarningFormat("Cannot initialize service of type '{0}'. It's already initialized.", Engine::FullName(typeid(service)));
    else Log::WarningFormat("Cannot deinitialize service of type '{0}'. It is not initialized.", Engine::FullName(typeid(service)));
    return false;
}
}  // namespace

Engine::Task<bool> CoreService::Initialize()
{
    if (CheckState(*this, true)) {
        // If this throws, the flag stays false and the service counts as not started.
        OnInitialize();
        isInitialized_ = true;
    }
    // Also true for a repeated call, since the service runs.
    return Engine::CompletedTask(true);
}

Engine::Task<> CoreService::Deinitialize()
{
    if (CheckState(*this, false)) {
        OnDeinitialize();
        isInitialized_ = false;
    }
    return Engine::CompletedTask();
}

Engine::Task<bool> AsyncCoreService::Initialize()
{
    // A false result leaves the service uninitialized, so StopServices will pass over it.
    if (CheckState(*this, true)) isInitialized_ = co_await OnInitialize();
    co_return isInitialized_;
}

Engine::Task<> AsyncCoreService::Deinitialize()
{
    if (!CheckState(*this, false)) co_return;
    co_await OnDeinitialize();
    isInitialized_ = false;
}

}  // namespace Halvene

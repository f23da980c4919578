/*
 * Binds the parts of the backend connection, from the saved model to the start-up systems. Calls
 * stay inside the game: the IFunctionHost bound here runs the functions of BackendRules. The rules
 * in turn work on the PlayerStore.
 */
#include "backend/backend_installer.h"

#include "backend/backend_model_storage.h"
#include "backend/calls/backend_call_mock_service.h"
#include "backend/start/backend_service.h"
#include "backend/start/connection_check.h"
#include "backend_rules/backend_rules.h"
#include "engine/time/clock.h"

namespace Tarnwick::Backend {

using Pellaro::BackendLogic::BackendRules;

void BackendInstaller::Install(Engine::Container& module)
{
    module.Bind<BackendModel>();
    module.Bind<BackendModelStorage>().As<IUserDataStorage>();
    module.Bind<PlayerStore>();
    // Built by a factory because the rules take a clock function; the lambda asks the clock at
    // each use, so no time is frozen at creation.
    module.Bind<BackendRules>().From([](Engine::Container& container) {
        return std::make_shared<BackendRules>(container.Resolve<PlayerStore>(), [] { return Engine::Clock::Current().UtcNow(); });
    });
    // Keeps a reference to the functions inside BackendRules, so the rules must outlive it.
    module.Bind<BackendCallMockService>().As<IFunctionHost>().From(
        [](Engine::Container& container) { return std::make_shared<BackendCallMockService>(container.Resolve<BackendRules>().functions); });
    module.Bind<BackendCallService>();
    module.Bind<AccountLinks>();
    module.Bind<BackendService>();
    module.Bind<BackendInitializeSystem>();
    module.Bind<BackendCheckConnectionSystem>();
}

}  // namespace Tarnwick::Backend

#include "backend/start/backend_service.h"

#include "backend/calls/backend_constants.h"
#include "data/records/general/messages.h"
#include "framework/log/log.h"

namespace Tarnwick::Backend {

Engine::Task<> BackendService::TryLogInAsync()
{
    model_.IsLoggingIn = true;
    KnowPlayer();
    co_await TakeStep([this] { return LoadPlayer(); }, screens_);
    model_.IsLoggingIn = false;
    SetSafely(model_.HasConnection, true);  // first, since many begin to call as soon as it is ready
    SetSafely(model_.IsBackendReady, true);
}

// There is one player on each device, and the rules are always as new as the game.
void BackendService::KnowPlayer()
{
    model_.PlayerId = "player";
    model_.StableCodeVersion = BackendConstants::CodeVersion;
}

Engine::Task<bool> BackendService::LoadPlayer()
{
    co_await storage_.Initialize({});
    co_await storage_.LoadDataToConsumerAsync(BackendModel::SaveKey, model_, model_, {});
    using namespace Tarnwick::BackendModel;
    auto answer = co_await calls_.CallMethod<StartClientResponse>("ApplicationStartClient", std::make_shared<StartClientParameters>());
    if (answer.IsError || !answer.Data || !answer.Data->UserData) {
        Halvene::Log::ErrorFormat("The player cannot be loaded: {0}", answer.Message.value_or(""));
        co_return false;
    }
    SetSafely(model_.UserData, answer.Data->UserData);
    co_return true;
}

}  // namespace Tarnwick::Backend

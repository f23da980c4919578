/*
 * Keeps the screens locked while calls run, and sends two of the client's switches to the backend
 * at the start. CallMethod holds a UiLock in its coroutine frame, so the lock lasts as long as the
 * call does. All locks share the counter uiLocks_.
 */
#include "backend/backend_facade.h"

#include "backend/player_store.h"
#include "data/records/general/messages.h"
#include "framework/log/log.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Backend {

BackendFacade::UiLock::UiLock(BackendFacade& facade, BackendCallLockUiType type)
    : facade_(facade),
      isLocking_(type == BackendCallLockUiType::Visible || type == BackendCallLockUiType::Silent)
{
    if (isLocking_) {
        ++facade_.uiLocks_;
        Engine::Guarded([this] { facade_.windows_.ShowUiLockWindow(); });
    } else if (type != BackendCallLockUiType::None) Halvene::Log::ErrorFormat("Not supported lock type: {0}", static_cast<int>(type));
}

BackendFacade::UiLock::~UiLock()
{
    if (isLocking_) --facade_.uiLocks_;
    // Overlapping calls keep the window: with two of them the counter goes 1, 2, 1, 0, and only 0
    // hides it.
    if (facade_.uiLocks_ == 0) Engine::Guarded([this] { facade_.windows_.HideUiLockWindow(); });
}

void BackendFacade::ReplaceUserData(const std::shared_ptr<Backend::UserData>& newUserData) { store_.ReplaceUserData(newUserData); }

Engine::Task<> BackendFacade::InitializeClientConfig(Engine::CancellationToken cancellation)
{
    // The switches are read below, so they must be initialized first.
    co_await WaitUntil([this] { return switches_.IsInitialized() && model_.IsBackendReady.Value(); }, cancellation);
    using Parameters = Tarnwick::BackendModel::BackendSetClientConfigParameters;
    using Keys = Pellaro::RemoteConfig::RemoteConfigKeys;
    auto parameters = std::make_shared<Parameters>(switches_.GetAbBoolValue(Keys::DisableMetaTutorial, false),
                                                   switches_.GetAbBoolValue(Keys::AdsLadderAlternativeRewards, false));
    // Goes to calls_ directly, so no screen is locked and HasConnection is not checked first.
    auto answer = co_await calls_.CallMethod(BackendConstants::SetClientConfigMethodName, parameters);
    if (answer.IsError)
        Halvene::Log::Error("Error setting client config on server. Error: " + answer.Message.value_or("") +
                            " Game will start with default values on server");
    // Set after an error as well: the flag means that the attempt is over, not that the server
    // took the values.
    model_.IsClientConfigSet = true;
}

}  // namespace Tarnwick::Backend

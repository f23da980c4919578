// The game's access to its backend: the player's state, and calls to named functions that change it.
//
//     auto answer = co_await backend.CallMethod<PurchasePerkResponseData>(name, PurchasePerkParameters(3), BackendCallLockUiType::Silent);
//
// Before a call completes, OnNewUserDataDiff reports what it has changed. While the connection is down, calls fail at once.
#pragma once
#include "backend/backend_surroundings.h"
#include "backend/calls/backend_call_service.h"
#include "backend/calls/backend_constants.h"
#include "backend/remote_switches.h"
#include "engine/container/kernel.h"
#include "engine/flows/cancellation.h"

namespace Tarnwick::Backend {

class PlayerStore;

class BackendFacade : public Engine::Kernel {
public:
    BackendFacade(Engine::Container& module, BackendModel& model, BackendCallService& calls, PlayerStore& store, IBackendWindows& windows,
                  const Pellaro::RemoteConfig::IRemoteSwitches& switches)
        : Kernel(module),
          model_(model),
          calls_(calls),
          store_(store),
          windows_(windows),
          switches_(switches)
    {
    }
    ~BackendFacade() { EndTasks(); }

    IReadOnlyObservableProperty<std::shared_ptr<Backend::UserData>>& UserData() const { return model_.UserData; }
    IReadOnlyObservableProperty<bool>& IsBackendReady() const { return model_.IsBackendReady; }
    IReadOnlyObservableProperty<bool>& HasConnection() const { return model_.HasConnection; }
    IReadOnlyObservableEvent<BackendMethodData>& OnMethodProcessed() const { return calls_.OnMethodProcessed; }
    // Only what has changed is set. A diff does not show removals from lists: compare with UserData for them, as KeysThatLeft does.
    IReadOnlyObservableEvent<Backend::UserData>& OnNewUserDataDiff() const { return calls_.OnNewUserDataDiff; }
    const std::map<std::string, std::string>& TitleData() const { return model_.TitleData; }
    const std::string& PlayerId() const { return model_.PlayerId; }
    bool IsClientConfigSet() const { return model_.IsClientConfigSet; }

    template <class Data = void, std::derived_from<Tarnwick::BackendModel::RequestParameters> Parameters>
    Engine::Task<BackendResponse<Data>> CallMethod(std::string methodName, Parameters parameters, BackendCallLockUiType lockUiType)
    {
        UiLock lock(*this, lockUiType);
        if (!model_.HasConnection.Value()) co_return ResponseFactory::NoInternetResponse();
        co_return co_await calls_.CallMethod<Data>(std::move(methodName), std::make_shared<Parameters>(std::move(parameters)));
    }

    void ReplaceUserData(const std::shared_ptr<Backend::UserData>& newUserData);
    void ShowNoConnectionTooltip() { windows_.ShowTooltipText(BackendConstants::GenericNoConnectionMessage); }
    Engine::Task<> InitializeClientConfig(Engine::CancellationToken cancellation);  // once at each start
    void AllowDeveloperFunctions() { calls_.AllowDeveloperFunctions(); }            // for the rest of the run

private:
    // Locks the screens for as long as it lives.
    class UiLock {
    public:
        UiLock(BackendFacade& facade, BackendCallLockUiType type);
        UiLock(const UiLock&) = delete;
        UiLock& operator=(const UiLock&) = delete;
        ~UiLock();

    private:
        BackendFacade& facade_;
        bool isLocking_;
    };

    BackendModel& model_;
    BackendCallService& calls_;
    PlayerStore& store_;
    IBackendWindows& windows_;
    const Pellaro::RemoteConfig::IRemoteSwitches& switches_;
    int uiLocks_ = 0;
};

}  // namespace Tarnwick::Backend

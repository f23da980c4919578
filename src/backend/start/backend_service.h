// Takes the game from its start to a loaded player. Until that is done, the backend is not ready and no feature starts.
#pragma once
#include "backend/calls/backend_call_service.h"
#include "backend/start/account_links.h"
#include "backend/start/start_screens.h"
#include "engine/container/hooks.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::Backend {

class BackendService : public Engine::TaskOwner {
public:
    BackendService(BackendModel& model, BackendCallService& calls, StorageFacade& storage, AccountLinks& links, IStartScreens& screens)
        : model_(model),
          calls_(calls),
          storage_(storage),
          links_(links),
          screens_(screens)
    {
    }
    ~BackendService() { EndTasks(); }
    Engine::Task<> TryLogInAsync();  // after a failure, waits until the player tries again

private:
    Engine::Task<bool> Enter();
    Engine::Task<bool> LogIn();
    bool DefineCodeVersions();
    std::optional<int> ReadTitleNumber(const std::string& key) const;
    bool IsTooOld() const;
    Engine::Task<bool> LoadPlayer();

    BackendModel& model_;
    BackendCallService& calls_;
    StorageFacade& storage_;
    AccountLinks& links_;
    IStartScreens& screens_;
};

class BackendInitializeSystem : public Engine::IInitializable {
public:
    explicit BackendInitializeSystem(BackendService& service) : service_(service) {}
    void Initialize() override { service_.TryLogInAsync().Forget(); }

private:
    BackendService& service_;
};

}  // namespace Tarnwick::Backend

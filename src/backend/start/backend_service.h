// The way from the start of the game to a loaded player. Until it has come to its end, the backend is not ready and no feature begins.
#pragma once
#include "backend/calls/backend_call_service.h"
#include "backend/start/start_screens.h"
#include "engine/container/hooks.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::Backend {

class BackendService : public Engine::TaskOwner {
public:
    BackendService(BackendModel& model, BackendCallService& calls, StorageFacade& storage, IStartScreens& screens)
        : model_(model),
          calls_(calls),
          storage_(storage),
          screens_(screens)
    {
    }
    ~BackendService() { EndTasks(); }
    Engine::Task<> TryLogInAsync();  // again and again, as long as the player wants to

private:
    void KnowPlayer();
    Engine::Task<bool> LoadPlayer();

    BackendModel& model_;
    BackendCallService& calls_;
    StorageFacade& storage_;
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

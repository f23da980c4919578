#pragma once
#include "backend/backend_facade.h"
#include "meta/game/balancing/balancing_facade.h"

namespace Tarnwick::Pellaro {

// Changes the tables as the backend says, as soon as it is ready.
class BalancingDownloadDiffSystem : public Engine::IInitializable, public Engine::IDisposable {
public:
    BalancingDownloadDiffSystem(BalancingModel& model, Backend::BackendFacade& backend) : model_(model), backend_(backend) {}

    void Initialize() override { backend_.IsBackendReady().Subscribe({this, &BalancingDownloadDiffSystem::ApplyPatch}, withCall); }
    void Dispose() override { backend_.IsBackendReady().Unsubscribe({this, &BalancingDownloadDiffSystem::ApplyPatch}); }

private:
    void ApplyPatch(bool isBackendReady);

    BalancingModel& model_;
    Backend::BackendFacade& backend_;
};

}  // namespace Tarnwick::Pellaro

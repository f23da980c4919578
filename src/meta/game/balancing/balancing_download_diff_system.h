#pragma once
#include "backend/backend_facade.h"
#include "meta/game/balancing/balancing_facade.h"

namespace Tarnwick::Pellaro {

// Applies the backend's patch to the tables as soon as the backend is ready.
class BalancingDownloadDiffSystem : public Engine::IInitializable {
public:
    BalancingDownloadDiffSystem(BalancingModel& model, Backend::BackendFacade& backend) : model_(model), backend_(backend) {}

    void Initialize() override { backend_.IsBackendReady().Subscribe({this, &BalancingDownloadDiffSystem::ApplyPatch}, withCall); }

private:
    void ApplyPatch(bool isBackendReady);

    BalancingModel& model_;
    Backend::BackendFacade& backend_;
};

}  // namespace Tarnwick::Pellaro
